/*
 * Ties two paths to pages whose modules are imported dynamically, inside a callback, and so stay
 * out of the static imports here.
 */
import { lazyPage } from '#core/navigation/lazy-page.ts'
import type { Route } from '#core/navigation/route-table.ts'

const InviteLandingPage = lazyPage(async () => (await import('./InviteLandingPage.tsx')).InviteLandingPage)
const ReferralPage = lazyPage(async () => (await import('./ReferralPage.tsx')).ReferralPage)

export const referralRoutes: Route[] = [
  { path: '/invite/:code', build: ({ params }) => <InviteLandingPage code={params.code!} /> },
  { path: '/referral', build: () => <ReferralPage /> },
]
