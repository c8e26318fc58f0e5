/*
 * Fetches the audio of a build or of a preview through the shared cache of attachments, and hands
 * a build's files over to be saved or shared. Saving and sharing both go through `fetchFile`,
 * which runs `renderFile` as an action of the generator; without a file from it, nothing is handed
 * over.
 */
import { ApiException } from '#core/api/api-exception.ts'
import { attachmentFilesProvider } from '#core/api/attachment-files.ts'
import { apiPath } from '#core/api/paths.ts'
import type { Container } from '#core/state/container.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { saveFile, shareFile } from '#features/ai/hub/result/hand-over-file.ts'
import type { IvrGeneratorState } from '../ivr-generator-state.ts'
import type { IvrRender, IvrRenderFile } from '../records/ivr-render.ts'

const filesTitle = 'ساخت صدای تلفن گویا'

interface WantedFile {
  readonly render: IvrRender
  /** Without one, the package of all files. */
  readonly file?: IvrRenderFile
}

interface FileOptions {
  /** In place of a copy that can't be played. */
  readonly again?: boolean
}

/** Downloaded once for all who play, save or share it. */
export async function renderFile(
  container: Container,
  { render, file }: WantedFile,
  options?: FileOptions,
): Promise<File> {
  const files = container.read(attachmentFilesProvider)
  // The cache's name for it: render `r1` gives `ivr/r1/package` for the package, and `ivr/r1/`
  // with the file's key for a single file.
  const id = `ivr/${render.id}/${file?.key ?? 'package'}`
  // The package has an endpoint to fall back on when it has no address of its own. A single file
  // has none, so without its `url` the error below is thrown.
  const address = file ? file.url : (render.packageUrl ?? apiPath`/ai/ivr/renders/${render.id}/files`)
  if (!address) throw new ApiException('NOT_FOUND', 'این فایل دیگر در دسترس نیست.')
  // Folders are cut off: `menu/welcome.mp3` becomes `welcome.mp3`, whose ending also decides the
  // type.
  const name = file?.name.split('/').at(-1) ?? 'varnelo-ivr.zip'
  return files.cachedAttachmentFile({ id, path: address, name, size: 0, mimeType: typeOf(name) }, options)
}

export async function previewFile(container: Container, runId: string, options?: FileOptions): Promise<File> {
  const preview = { path: apiPath`/ai/ivr/previews/${runId}`, name: 'preview.mp3', size: 0, mimeType: 'audio/mpeg' }
  return container.read(attachmentFilesProvider).cachedAttachmentFile(preview, options)
}

function typeOf(name: string): string {
  if (name.endsWith('.zip')) return 'application/zip'
  return name.endsWith('.mp3') ? 'audio/mpeg' : 'audio/wav'
}

export async function saveRenderFile(generator: IvrGeneratorState, wanted: WantedFile) {
  const file = await fetchFile(generator, 'save', wanted)
  if (file) await saveFile(file, copyText(filesTitle))
}

export async function shareRenderFiles(generator: IvrGeneratorState, wanted: WantedFile) {
  const file = await fetchFile(generator, 'share', wanted)
  if (file) await shareFile(file, copyText(filesTitle))
}

async function fetchFile(generator: IvrGeneratorState, action: 'save' | 'share', wanted: WantedFile) {
  const busyLabel = copyText('در حال دریافت فایل…')
  const file = await generator.perform(action, busyLabel, () => renderFile(generator.container, wanted))
  // Counted as soon as the file has arrived, before it is saved or shared.
  if (file) generator.track('ivr_file_downloaded', { file_type: wanted.file?.profile ?? 'zip' })
  return file
}
