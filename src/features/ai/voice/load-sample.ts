import { attachmentFilesProvider } from '#core/api/attachment-files.ts'
import type { Container } from '#core/state/container.ts'
import type { LoadAudio } from '#ui/audio/audio-player.ts'

/** For a `SampleButton`: a voice's sample or a piece of music, where the API has it. */
export const loadSample =
  (container: Container, path: string): LoadAudio =>
  (again) => {
    const sample = { path, name: 'sample.mp3', size: 0, mimeType: 'audio/mpeg' }
    return container.read(attachmentFilesProvider).cachedAttachmentFile(sample, { again })
  }
