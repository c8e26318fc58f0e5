import { type Attachment, attachmentFilesProvider } from '#core/api/attachment-files.ts'
import type { ApiClient } from '#core/api/client.ts'
import { asIs, type JsonMap, readMapList } from '#core/api/json.ts'
import { readMadeRecord } from '#core/api/made-record.ts'
import { apiPath } from '#core/api/paths.ts'
import { apiClientProvider } from '#core/api/providers.ts'
import type { Container } from '#core/state/container.ts'
import { provider } from '#core/state/providers.ts'
import { AiImage } from './ai-image.ts'
import type { ImageToolConfig } from './image-tool-config.ts'

const uploadTimeout = 120_000

/** The calls for the user's photos. Their files come from `imageAttachment`. */
class AiImageRepository {
  constructor(private readonly api: ApiClient) {}

  /** Photos that users have brought, each with what was made of it. */
  async listImages(): Promise<AiImage[]> {
    const { data } = await this.api.get('/ai/images', asIs)
    return readMapList(data, 'images').map(AiImage.fromJson)
  }

  async fetchAiImage(id: string): Promise<AiImage> {
    const { data } = await this.api.get(apiPath`/ai/images/${id}`, asIs)
    return readImage(data)
  }

  async upload(
    file: File,
    { uploadPath, uploadTool, uploadField }: ImageToolConfig,
    signal: AbortSignal,
  ): Promise<AiImage> {
    const body = new FormData()
    body.set('tool', uploadTool)
    body.set(uploadField, file)
    const { data } = await this.api.post(uploadPath, asIs, { body, signal, answerTimeout: uploadTimeout })
    return readImage(data)
  }

  async deleteImage(id: string): Promise<void> {
    await this.api.delete(apiPath`/ai/images/${id}`, asIs)
  }

  /** Puts another background behind what was cut out: that makes a new image. */
  async setBackground(id: string, background: string, color?: string): Promise<AiImage> {
    const body = { background, ...(color && { color }) }
    const { data } = await this.api.post(apiPath`/ai/images/${id}/background`, asIs, { body })
    return readImage(data)
  }

  /** For the server's own count: nobody misses it. */
  async recordShared(id: string): Promise<void> {
    await this.api.post(apiPath`/ai/images/${id}/events`, asIs, { body: { name: 'image_shared' } }).catch(() => {})
  }
}

const readImage = (data: JsonMap) => AiImage.fromJson(readMadeRecord(data, 'image'))

export const aiImageRepositoryProvider = provider(
  'aiImageRepository',
  (ref) => new AiImageRepository(ref.watch(apiClientProvider)),
)

/** A small one to look at, all of it, or the file as users keep it. */
type ImageFile = 'preview' | 'full' | 'download'

const queries = { preview: '?size=preview', full: '', download: '?download=1' }

const fileId = (id: string, kind: ImageFile) => `image/${id}/${kind}`

export function imageAttachment({ id, format, mime, fileSize }: AiImage, kind: ImageFile) {
  const ending = format?.replace(/^jpeg$/, 'jpg') ?? 'png'
  return {
    id: fileId(id, kind),
    path: apiPath`/ai/images/${id}/file` + queries[kind],
    name: `varnelo-${id}.${ending}`,
    size: kind === 'preview' ? 0 : fileSize,
    mimeType: kind === 'preview' ? '' : (mime ?? ''),
  } satisfies Attachment
}

/** The image's file to keep or share, under a name of the application's own. */
export async function imageFile(container: Container, image: AiImage, kind: ImageFile): Promise<File> {
  const attachment = imageAttachment(image, kind)
  const file = await container.read(attachmentFilesProvider).cachedAttachmentFile(attachment)
  return new File([file], attachment.name, { type: file.type })
}

/** After it was deleted, with all that was made of it. */
export function forgetImageFiles(container: Container, { id, derived }: AiImage) {
  const files = container.read(attachmentFilesProvider)
  for (const each of [id, ...derived.map((image) => image.id)]) {
    for (const kind of ['preview', 'full', 'download'] as const) files.forget(fileId(each, kind))
  }
}
