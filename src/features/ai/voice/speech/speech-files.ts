import { copyText } from '#core/theme/copy-text.ts'
import { tellRefusal } from '#features/ai/hub/actions/tell-refusal.ts'
import type { ToolWork } from '#features/ai/hub/actions/tool-actions.ts'
import { saveFile, shareFile } from '#features/ai/hub/result/hand-over-file.ts'
import { deleteKept } from '#features/ai/hub/texts/delete-kept.ts'
import type { SpeechAudio } from '../speech-audio.ts'
import { forgetSpeechAudioFile, speechAudioFile } from '../speech-audio-file.ts'
import type { TextToSpeechState } from './text-to-speech-state.ts'

// What users do with a file that was made, from its card and from "my voices".

export const shareAudio = (state: TextToSpeechState, audio: SpeechAudio) =>
  handOver(state, audio, { action: 'share', event: 'audio_shared' }, shareFile)

export const downloadAudio = (state: TextToSpeechState, audio: SpeechAudio) =>
  handOver(state, audio, { action: 'download', event: 'audio_downloaded' }, saveFile)

/** True once it is gone. */
export async function deleteAudio(state: TextToSpeechState, audio: SpeechAudio): Promise<boolean> {
  const isDeleted = await deleteKept(state.actions, {
    question: { title: copyText('حذف فایل صوتی'), message: copyText('این فایل صوتی برای همیشه حذف شود؟') },
    call: () => state.repository.deleteAudio(audio.id),
  })
  if (!isDeleted) return false
  forgetSpeechAudioFile(state.container, audio)
  if (state.state.result?.audio?.id === audio.id) state.dropResult()
  return true
}

async function handOver(
  state: TextToSpeechState,
  audio: SpeechAudio,
  { action, event }: { action: 'share' | 'download'; event: string },
  give: (file: File, title: string) => Promise<unknown>,
) {
  const work = async ({ signal }: ToolWork) => {
    const file = await speechAudioFile(state.container, audio)
    state.track(event, { format: audio.format ?? undefined })
    if (!signal.aborted) await give(file, copyText('تبدیل متن به صدا'))
  }
  await state.actions.perform(action, work, { onRefused: tellRefusal })
}
