import { attachmentFilesProvider } from '#core/api/attachment-files.ts'
import { apiPath } from '#core/api/paths.ts'
import type { Container } from '#core/state/container.ts'
import type { SpeechAudio } from './speech-audio.ts'

const types = new Map([
  ['m4a', 'audio/mp4'],
  ['ogg', 'audio/ogg'],
  ['wav', 'audio/wav'],
])

const idOf = ({ id }: Pick<SpeechAudio, 'id'>) => `speech/${id}`

/** One download for all who play, share or save it. `again` takes the place of a copy that can't be played. */
export function speechAudioFile(
  container: Container,
  audio: Pick<SpeechAudio, 'id' | 'format' | 'fileUrl'>,
  { again = false } = {},
): Promise<File> {
  const { id, format, fileUrl } = audio
  const attachment = {
    id: idOf(audio),
    path: fileUrl ?? apiPath`/ai/audio/${id}/file`,
    name: `varnelo-speech.${format ?? 'mp3'}`,
    size: 0,
    mimeType: types.get(format ?? '') ?? 'audio/mpeg',
  }
  return container.read(attachmentFilesProvider).cachedAttachmentFile(attachment, { again })
}

/** After the speech was deleted. */
export const forgetSpeechAudioFile = (container: Container, audio: Pick<SpeechAudio, 'id'>) =>
  container.read(attachmentFilesProvider).forget(idOf(audio))
