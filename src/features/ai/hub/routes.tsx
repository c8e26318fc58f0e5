import type { Route } from '#core/navigation/route-table.ts'
import { placeholderPage } from '#ui/layout/PlaceholderPage.tsx'

const AiAccountPage = placeholderPage('اعتبار و اشتراک')
const AiToolsCataloguePage = placeholderPage('ابزارهای هوش مصنوعی')

export const aiHubRoutes: Route[] = [
  { path: '/ai/account', build: () => <AiAccountPage /> },
  { path: '/ai/tools', build: () => <AiToolsCataloguePage /> },
]
