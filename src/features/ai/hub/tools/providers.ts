import { userDataProvider } from '#core/api/session/user-data.ts'
import { family } from '#core/state/providers.ts'
import { aiToolsRepositoryProvider } from '../runs/ai-tools-repository.ts'

// Guests and customers get other limits, so both load again with each session. What stands there stays until then:
// it is nobody's secret, and a form drawn from it must not lose its text when a guest signs in.

/** The tools that this user is offered. */
export const aiToolCatalogueProvider = userDataProvider(
  'aiToolCatalogue',
  (ref) => ref.watch(aiToolsRepositoryProvider).fetchAiToolCatalogue(),
  { keepsValue: true, reloadOn: ['all'] },
)

export const aiToolBySlugProvider = family((slug: string) =>
  userDataProvider('aiTool', (ref) => ref.watch(aiToolsRepositoryProvider).fetchAiToolDefinition(slug), {
    keepsValue: true,
  }),
)
