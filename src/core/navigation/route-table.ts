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
  readonly route: Route
  readonly parent: Row | undefined
  /** The segments of its path from the root. */
  readonly pattern: readonly string[]
}

/** The routes in list order, each before its children: the first that matches the whole path counts. */
export class RouteTable {
  readonly #rows: Row[] = []
  readonly #notFound: Route

  constructor(routes: readonly Route[], notFound: Route['build']) {
    this.#notFound = { path: '/*', build: notFound }
    this.#add(routes)
  }

  #add(routes: readonly Route[], parent?: Row) {
    for (const route of routes) {
      const segments = route.path.split('/')
      const pattern = route.path.startsWith('/') ? segments : [...(parent?.pattern ?? ['']), ...segments]
      const row = { route, parent, pattern }
      this.#rows.push(row)
      this.#add(route.children ?? [], row)
    }
  }

  /** The asked page last, its parents before it. */
  match(location: string, extra?: unknown): RouteMatch[] {
    const isSafe = isSafeLocation(location)
    const segments = pathOf(location).split('/')
    for (const row of isSafe ? this.#rows : []) {
      const params = paramsOf(row.pattern, segments)
      if (!params) continue
      const matches = [matchOf(row.route, location, params, extra)]
      for (let { parent } = row; parent; { parent } = parent) {
        matches.unshift(matchOf(parent.route, segments.slice(0, parent.pattern.length).join('/'), params))
      }
      return matches
    }
    return [matchOf(this.#notFound, isSafe ? location : '/not-found', {}, extra)]
  }
}

function paramsOf(pattern: readonly string[], path: readonly string[]): Record<string, string> | undefined {
  if (pattern.length !== path.length) return undefined
  const params: Record<string, string> = {}
  for (const [index, expected] of pattern.entries()) {
    const segment = path[index]!
    if (expected.startsWith(':') && segment) {
      const value = decoded(segment)
      if (value === undefined) return undefined
      params[expected.slice(1)] = value
    } else if (segment !== expected) return undefined
  }
  return params
}

/** Nothing when a "%" encodes nothing. */
function decoded(segment: string): string | undefined {
  try {
    return decodeURIComponent(segment)
  } catch {
    return undefined
  }
}

function matchOf(route: Route, location: string, params: PageState['params'], extra?: unknown): RouteMatch {
  const path = pathOf(location)
  const page: PageState = { location, path, params, query: queryOf(location), extra }
  return { ...page, route, identity: route.identity?.(page) ?? path }
}
