import { expect, test } from 'vitest'
import { Navigator } from '#core/navigation/navigator.ts'
import type { Route } from '#core/navigation/route-table.ts'
import { navigateAfterSignIn } from './after-sign-in.ts'

const route = (path: string, rest: Partial<Route> = {}): Route => ({ path, build: () => null, ...rest })
const routes = [
  route('/home', { tab: 0 }),
  route('/account', { tab: 1 }),
  route('/login', { children: [route('code')] }),
  route('/wallet'),
  route('/product'),
]

test.each([
  ['the page that asked, once', ['/product?a=1'], '/product?a=1', '/home /product?a=1'],
  ['another page than the one beneath', ['/product'], '/wallet', '/home /product /wallet'],
  ['a page with nothing beneath', [], '/wallet', '/home /wallet'],
  ['a tab', [], '/account', '/account'],
  ['home', [], undefined, '/home'],
  ['the page beneath, for want of a target', ['/product'], undefined, '/home /product'],
  ['home instead of another site', [], '//shop.test', '/home'],
  ['home instead of another site, written otherwise', [], '/\\shop.test', '/home'],
  ['home instead of another site, hidden by what browsers leave out', [], '/\t/shop.test', '/home'],
  ['home instead of the sign-in', [], '/login?redirect=/wallet', '/home'],
  ['home instead of what is no location', [], 'wallet', '/home'],
])('leads to %s', (_, beneath, redirect, shown) => {
  const navigator = new Navigator({ routes, notFound: () => null, home: '/home' })
  for (const location of [...beneath, '/login', '/login/code']) void navigator.push(location)
  navigateAfterSignIn(navigator, redirect)
  const { tab, pages } = navigator.state
  expect([tab, ...pages].map(({ location }) => location).join(' ')).toBe(shown)
})
