import { ref, shallowReactive } from 'vue'
import { safely } from '../safely'
import type { Address, Query } from './address'
import { type RouteName, registry } from './registry'

export interface StackEntry {
  /** Stays the same over a reload */
  readonly id: number
  route: RouteName
  options: Query
  /** Runs the page's load once more */
  reload(): void
}

export interface NavigationBar {
  title?: string
  color?: string
  background?: string
  button?: { text?: string; icon?: string; onTap(): void } | null
}

interface Scroller {
  top(): number
  scrollTo(top: number, ms?: number): Promise<void>
}

export interface PageEvents {
  load: [query: Query]
  ready: []
  show: []
  hide: []
  unload: []
  pullDown: []
  reachBottom: []
  pageScroll: [top: number]
  tabItemTap: []
  backPress: []
  leave: [goHome?: () => unknown]
}

type LifeEvent = 'load' | 'show' | 'hide' | 'unload'
type PageObserver = { [Event in LifeEvent]?: (entry: StackEntry) => void }

const observers: PageObserver[] = []

/** Follows the life of every page. An observer hears of an event before the page's own hooks. */
export function observePages(observer: PageObserver) {
  observers.push(observer)
}

let lastId = Date.now() // higher than the ids of the pages that a reload brings back

/** An opened page: what it was opened with, and the hooks of the components on it. */
export class Page implements StackEntry {
  readonly route: RouteName
  readonly options: Query
  readonly settings
  readonly navigationBar: NavigationBar
  /** Whether it is the page that the user sees */
  readonly active = ref(false)
  readonly isRefreshing = ref(false)
  /** How often its screen has begun anew */
  readonly beginnings = ref(0)
  /** Resolves when there is something to see, or when the page was closed before that */
  readonly opened: Promise<void>
  /** Whether it was open before the browser loaded the app anew: it may be built when the user has gone on since */
  wasOpen = false
  isLoaded = false
  isReady = false
  scroller: Scroller | null = null
  private endOpening!: () => void
  private readonly hooks = new Map<keyof PageEvents, Set<(...details: never) => unknown>>()

  constructor(
    { route, options }: Address,
    readonly id = ++lastId,
  ) {
    this.route = route as RouteName
    this.options = options
    this.settings = registry.pages[route]!
    this.navigationBar = shallowReactive({ title: this.settings.title })
    this.opened = new Promise((resolve) => {
      this.endOpening = resolve
    })
  }

  /** Its screen has been set up. */
  load() {
    this.isLoaded = true
    this.announce('load')
    if (this.active.value) this.announce('show')
  }

  ready() {
    this.isReady = true
    this.run('ready')
    this.endOpening()
  }

  show() {
    if (this.active.value) return
    this.active.value = true
    if (this.isLoaded) this.announce('show')
  }

  hide() {
    if (!this.active.value) return
    this.active.value = false
    if (this.isLoaded) this.announce('hide')
  }

  close() {
    this.active.value = false
    if (this.isLoaded) this.announce('unload')
    this.endOpening()
  }

  /** Builds its screen anew, which then knows nothing of what the user has done there. */
  beginAnew() {
    this.isLoaded = this.isReady = false
    this.beginnings.value++
  }

  reload() {
    this.run('load', this.options)
  }

  /** Runs what a pull down runs. */
  async refresh() {
    if (this.isRefreshing.value) return
    this.isRefreshing.value = true
    try {
      await Promise.all(this.run('pullDown'))
    } finally {
      this.isRefreshing.value = false
    }
  }

  on<Event extends keyof PageEvents>(event: Event, hook: (...details: PageEvents[Event]) => unknown) {
    const hooks = this.hooks.get(event) ?? new Set()
    this.hooks.set(event, hooks.add(hook))
    return () => {
      hooks.delete(hook)
    }
  }

  has(event: keyof PageEvents) {
    return Boolean(this.hooks.get(event)?.size)
  }

  /** Runs the hooks of an event and answers what they returned. */
  run<Event extends keyof PageEvents>(event: Event, ...details: PageEvents[Event]): unknown[] {
    return [...(this.hooks.get(event) ?? [])].map((hook) => safely(() => hook(...(details as never))))
  }

  private announce(event: LifeEvent) {
    for (const observer of observers) safely(() => observer[event]?.(this))
    if (event === 'load') this.run(event, this.options)
    else this.run(event)
  }
}
