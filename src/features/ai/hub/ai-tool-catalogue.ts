import { type JsonMap, readMapList, readStringField } from '#core/api/json.ts'
import { apiClientProvider } from '#core/api/providers.ts'
import { userDataProvider } from '#core/api/session/user-data.ts'
import { videoToolKindFromWord } from './video-tool-kind.ts'

/** An AI tool as the server describes it. */
type AiToolDefinition = ReturnType<typeof AiToolDefinition.fromJson>

const AiToolDefinition = {
  fromJson: (json: JsonMap) => ({
    slug: readStringField(json, 'slug'),
    /** Its location in the application; may be empty. */
    path: readStringField(json, 'path'),
    resultKind: readStringField(json, 'result_kind'),
  }),
}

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
    .get('/ai/tools', (data) => readMapList(data, 'tools').map(AiToolDefinition.fromJson))
  return answer.data
})
