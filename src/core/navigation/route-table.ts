import { type MatchFunction, match } from 'path-to-regexp'
import type { ReactNode } from 'react'
import { isSafeLocation, pathOf, queryOf } from './location.ts'

/** What a page learns from the place where it was opened. */
export interface PageState {
  /** Path and query. */
  readonly location: string
  readonly path: string
  readonly params: Readonly<Record<string, string>>
  readonly query: URLSearchParams
  /** What the opener handed over in memory. Absent when a link or a reload opened the page. */
  readonly extra: unknown
}

export interface Route {
  /** Below its parent unless it begins with "/"; ":name" stands for one segment. */
  readonly path: string
  readonly build: (page: PageState) => ReactNode
  /** The position of the tab whose root this is. */
  readonly tab?: number
  /** Two openings of a route with the same identity are the same page, which keeps its state. The path by default. */
  readonly identity?: (page: PageState) => string
  readonly children?: readonly Route[]
}

export interface RouteMatch extends PageState {
  readonly route: Route
  readonly identity: string
}

interface Row {
  /** The route with its parents, outermost first, each with its path from the root. */
  readonly chain: readonly { route: Route; depth: number }[]
  readonly matches: MatchFunction<Record<string, string>>
}

/** The routes in list order, each before its children: the first that matches the whole path counts. */
export class RouteTable {
  readonly #rows: Row[] = []
  readonly #notFound: Route

  constructor(routes: readonly Route[], notFound: Route['build']) {
    this.#notFound = { path: '/*path', build: notFound }
    this.#add(routes, [], '')
  }

  #add(routes: readonly Route[], parents: Row['chain'], base: string) {
    for (const route of routes) {
      const path = route.path.startsWith('/') ? route.path : `${base}/${route.path}`
      const chain = [...parents, { route, depth: path.split('/').length }]
      this.#rows.push({ chain, matches: match(path, { sensitive: true, trailing: false }) })
      this.#add(route.children ?? [], chain, path)
    }
  }

  /** The asked page last, its parents before it. */
  match(location: string, extra?: unknown): RouteMatch[] {
    const path = pathOf(location)
    const found = isSafeLocation(location) ? this.#find(path) : undefined
    if (!found) return [matchOf(this.#notFound, isSafeLocation(location) ? location : '/not-found', {}, extra)]
    const segments = path.split('/')
    const parents = found.chain
      .slice(0, -1)
      .map(({ route, depth }) => matchOf(route, segments.slice(0, depth).join('/'), found.params, undefined))
    return [...parents, matchOf(found.chain.at(-1)!.route, location, found.params, extra)]
  }

  #find(path: string) {
    for (const { chain, matches } of this.#rows) {
      const result = matchOrNothing(matches, path)
      if (result) return { chain, params: result.params }
    }
    return undefined
  }
}

function matchOrNothing(matches: Row['matches'], path: string) {
  try {
    return matches(path)
  } catch {
    // A "%" that encodes nothing.
    return false
  }
}

function matchOf(route: Route, location: string, params: PageState['params'], extra: unknown): RouteMatch {
  const path = pathOf(location)
  const page: PageState = { location, path, params, query: queryOf(location), extra }
  return { ...page, route, identity: route.identity?.(page) ?? path }
}
