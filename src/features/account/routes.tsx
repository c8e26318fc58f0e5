import { earlyPage, lazyPage } from '#core/navigation/lazy-page.ts'
import { queryText } from '#core/navigation/page-parameters.ts'
import type { Route } from '#core/navigation/route-table.ts'
import { LostCodePage } from './sign-in/LostCodePage.tsx'

const AccountPage = earlyPage(async () => (await import('./overview/AccountPage.tsx')).AccountPage)
const LoginPage = lazyPage(async () => (await import('./sign-in/LoginPage.tsx')).LoginPage)
const OtpVerificationPage = lazyPage(
  async () => (await import('./sign-in/OtpVerificationPage.tsx')).OtpVerificationPage,
)
const SessionsPage = lazyPage(async () => (await import('./sessions/SessionsPage.tsx')).SessionsPage)

export const accountTab: Route = { path: '/account', tab: 4, build: () => <AccountPage /> }

export const accountRoutes: Route[] = [
  {
    path: '/login',
    build: (page) => <LoginPage redirect={queryText(page, 'redirect')} />,
    children: [
      {
        path: 'code',
        build: ({ extra }) => {
          // `extra` travels with the navigation and is not part of the address, so a reload or a
          // direct link to `/login/code` arrives without it.
          if (!Array.isArray(extra)) return <LostCodePage />
          // Position gives the meaning: the challenge comes first, then the redirect. Whoever
          // opens this page must pass them in that order.
          const [challenge, redirect] = extra
          return <OtpVerificationPage challenge={challenge} redirect={redirect} />
        },
      },
    ],
  },
  { path: '/security/sessions', build: () => <SessionsPage /> },
]
