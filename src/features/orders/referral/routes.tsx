import { placeholderPage } from '#app/router/PlaceholderPage.tsx'
import type { Route } from '#core/navigation/route-table.ts'

const InvitePage = placeholderPage<{ code: string }>('دعوت دوستان')
const ReferralPage = placeholderPage('دعوت دوستان')

export const referralRoutes: Route[] = [
  { path: '/invite/:code', build: ({ params }) => <InvitePage code={params.code!} /> },
  { path: '/referral', build: () => <ReferralPage /> },
]
