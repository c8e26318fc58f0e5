import { type JsonMap, readMapList, readStringField } from '#core/api/json.ts'
import { apiClientProvider } from '#core/api/providers.ts'
import { userDataProvider } from '#core/api/session/user-data.ts'
import { videoToolKindFromWord } from '../media/video-tool-kind.ts'

/** An AI tool as the server describes it. */
interface AiToolDefinition {
  readonly slug: string
  /** Its location in the application; may be empty. */
  readonly path: string
  readonly resultKind: string
}

const readAiTool = (tool: JsonMap): AiToolDefinition => ({
  slug: readStringField(tool, 'slug'),
  path: readStringField(tool, 'path'),
  resultKind: readStringField(tool, 'result_kind'),
})

const videoWords = new Map([
  ['video_generation', 'generator'],
  ['video_face_swap', 'face_swap'],
  ['video_character_swap', 'character_swap'],
])

export function aiToolRoutePath({ slug, path, resultKind }: AiToolDefinition): string {
  const video = videoToolKindFromWord(slug) ?? videoToolKindFromWord(videoWords.get(resultKind))
  return video ? `/ai/tools/${video.routeWord}` : path || `/ai/tools/${slug}`
}

/** The tools that this user is offered. */
export const aiToolCatalogueProvider = userDataProvider('aiToolCatalogue', async (ref) => {
  const answer = await ref
    .watch(apiClientProvider)
    .get('/ai/tools', (data) => readMapList(data, 'tools').map(readAiTool))
  return answer.data
})
