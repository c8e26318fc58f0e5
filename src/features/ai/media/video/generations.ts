import { userDataProvider } from '#core/api/session/user-data.ts'
import { family } from '#core/state/providers.ts'
import { videoToolKindFromWord } from '#features/ai/hub/video-tool-kind.ts'
import { videoRepositoryProvider } from './video-repository.ts'

/** The user's videos, the latest first: of the tool with that `apiWord`, or of "all". */
export const videoGenerationsProvider = family((tool: string) =>
  userDataProvider(
    'videoGenerations',
    (ref) => ref.watch(videoRepositoryProvider).listVideoGenerations(videoToolKindFromWord(tool)),
    { reloadOn: ['ai'] },
  ),
)
