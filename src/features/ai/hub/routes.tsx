import { lazyPage } from '#core/navigation/lazy-page.ts'
import { queryText } from '#core/navigation/page-parameters.ts'
import type { Route } from '#core/navigation/route-table.ts'

const AiAccountScreen = lazyPage(async () => (await import('./credits/AiAccountScreen.tsx')).AiAccountScreen)
const AiToolsCatalogScreen = lazyPage(
  async () => (await import('./catalogue/AiToolsCatalogScreen.tsx')).AiToolsCatalogScreen,
)

export const aiHubRoutes: Route[] = [
  { path: '/ai/account', build: (page) => <AiAccountScreen returnTag={queryText(page, 'back')} /> },
  { path: '/ai/tools', build: () => <AiToolsCatalogScreen /> },
]
