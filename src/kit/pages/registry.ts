import type { Component } from 'vue'
import type { QueryValues } from './address'

/** The pages of the app by their routes. src/pages.ts fills it. */
// biome-ignore lint/suspicious/noEmptyInterface: the kit doesn't know the app's pages
export interface Routes {}

/** A route as the page stack holds it, without the leading "/" */
export type RouteName = keyof Routes
export type Route = `/${RouteName}`

/** A route with its query as one text, of which `isRegistered` has found the page or which `linkTo` has written. */
export type Link = string & { readonly isLink: true }

/**
 * What a page is opened with. Its owner adds it in its own keys.ts, and leaves the "?" to what the screen can do without:
 *
 *     declare module '@/kit/pages/registry' {
 *       interface Queries {
 *         '/mine/thing': { id: string; share?: 1 }
 *       }
 *     }
 *
 * A route that isn't among them takes any query.
 */
// biome-ignore lint/suspicious/noEmptyInterface: the owners of the pages fill it
export interface Queries {}

/** The query that follows a route or link in a call. */
export type GivenQuery<To> = To extends keyof Queries
  ? Record<never, never> extends Queries[To]
    ? [query?: Queries[To]]
    : [query: Queries[To]]
  : [query?: QueryValues]

/** The query as it reaches the screen. An address from outside may lack any part of it. */
export type QueryOf<To extends keyof Queries> = { readonly [Key in keyof Queries[To]]?: string }

export interface PageSettings {
  title: string
  /** Whether the kit draws the title bar */
  titleBar: boolean
  screen(): Promise<{ default: Component }>
}

export interface TabSettings {
  route: RouteName
  text: string
  /** Names of the icon font */
  icon: string
  selectedIcon: string
}

type FirstFolder<Path> = Path extends `${infer Name}/${string}` ? Name : never
type Folder = FirstFolder<RouteName>

export interface PageRegistry {
  pages: Record<string, PageSettings>
  /** The first is the home page */
  tabs: TabSettings[]
  /** Other names of a route, as older links have them */
  aliases: Record<string, RouteName>
  /** Route → the first folders of the pages that are loaded ahead once it has opened */
  preload: Partial<Record<RouteName, Folder[]>>
}

export let registry: PageRegistry = { pages: {}, tabs: [], aliases: {}, preload: {} }

export function definePages(pages: PageRegistry) {
  registry = pages
}

/** The registered name of a route, '' when it has none. An empty route stands for the home page. */
export function findRoute(route: string): RouteName | '' {
  const name = registry.aliases[route] ?? (route || registry.tabs[0]?.route || '')
  return Object.hasOwn(registry.pages, name) ? (name as RouteName) : ''
}

export const isTab = (route: string) => registry.tabs.some((tab) => tab.route === route)
