import type { Component } from 'vue'

export interface PageSettings {
  title: string
  /** Whether the kit draws the title bar */
  titleBar: boolean
  screen(): Promise<{ default: Component }>
}

export interface TabSettings {
  route: string
  text: string
  /** Names of the icon font */
  icon: string
  selectedIcon: string
}

export interface PageRegistry {
  pages: Record<string, PageSettings>
  /** The first is the home page */
  tabs: TabSettings[]
  /** Other names of a route, as older links have them */
  aliases: Record<string, string>
  /** Route → the first folders of the pages that are loaded ahead once it has opened */
  preload: Record<string, string[]>
}

export let registry: PageRegistry = { pages: {}, tabs: [], aliases: {}, preload: {} }

export function definePages(pages: PageRegistry) {
  registry = pages
}

/** The registered name of a route, '' when it has none. An empty route stands for the home page. */
export function findRoute(route: string): string {
  const name = registry.aliases[route] ?? (route || registry.tabs[0]?.route || '')
  return Object.hasOwn(registry.pages, name) ? name : ''
}

export const isTab = (route: string) => registry.tabs.some((tab) => tab.route === route)
