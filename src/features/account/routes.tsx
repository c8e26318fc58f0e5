import { placeholderPage } from '#app/router/PlaceholderPage.tsx'
import { queryText } from '#app/router/page-parameters.ts'
import type { Route } from '#core/navigation/route-table.ts'

const AccountPage = placeholderPage('حساب کاربری')
const LoginPage = placeholderPage<{ redirect?: string | undefined }>('ورود به حساب')
const OtpVerificationPage = placeholderPage<{ challenge: unknown; redirect?: string | undefined }>('کد تأیید')
const SessionsPage = placeholderPage('دستگاهها و نشستها')

export const accountTab: Route = { path: '/account', tab: 4, build: () => <AccountPage /> }

export const accountRoutes: Route[] = [
  {
    path: '/login',
    build: (page) => <LoginPage redirect={queryText(page, 'redirect')} />,
    children: [
      {
        path: 'code',
        // The sign-in page hands over the challenge and the way back; a link or a reload cannot.
        build: ({ extra }) => {
          if (!Array.isArray(extra)) return <LoginPage />
          const [challenge, redirect] = extra
          return <OtpVerificationPage challenge={challenge} redirect={redirect} />
        },
      },
    ],
  },
  { path: '/security/sessions', build: () => <SessionsPage /> },
]
