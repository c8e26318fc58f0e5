import { ApiException } from '#core/api/api-exception.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { tellRefusal } from '#features/ai/hub/actions/tell-refusal.ts'
import { deleteKept } from '#features/ai/hub/texts/delete-kept.ts'
import { fileSaver } from '#platform/save-file.ts'
import { shareSheet } from '#platform/share-sheet.ts'
import { showToast } from '#ui/overlays/toast.ts'
import type { SpeechAudio } from '../speech-audio.ts'
import { forgetSpeechAudioFile, speechAudioFile } from '../speech-audio-file.ts'
import type { TextToSpeechState } from './text-to-speech-state.ts'

// What users do with a file that was made, from its card and from "my voices".

export function shareAudio(state: TextToSpeechState, audio: SpeechAudio) {
  const failureText = copyText('اشتراکگذاری انجام نشد. دوباره تلاش کنید.')
  return withFile(state, audio, { action: 'share', event: 'audio_shared', failureText }, share)
}

export function downloadAudio(state: TextToSpeechState, audio: SpeechAudio) {
  const failureText = copyText('ذخیرهٔ فایل انجام نشد. دوباره تلاش کنید.')
  return withFile(state, audio, { action: 'download', event: 'audio_downloaded', failureText }, async (file) => {
    let isSaved: boolean
    try {
      isSaved = await fileSaver.save(file)
    } catch {
      return share(file)
    }
    if (isSaved) showToast(copyText('ذخیره شد.'), 'success')
  })
}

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

const share = (file: File) => shareSheet.share({ title: copyText('تبدیل متن به صدا'), file })

interface FileAction {
  readonly action: 'share' | 'download'
  readonly event: string
  readonly failureText: string
}

async function withFile(
  state: TextToSpeechState,
  audio: SpeechAudio,
  { action, event, failureText }: FileAction,
  handOver: (file: File) => Promise<unknown>,
) {
  const work = async ({ signal }: { signal: AbortSignal }) => {
    try {
      const file = await speechAudioFile(state.container, audio)
      state.track(event, { format: audio.format ?? undefined })
      if (!signal.aborted) await handOver(file)
    } catch (failure) {
      if (failure instanceof ApiException) throw failure
      showToast(failureText, 'danger')
    }
  }
  await state.actions.perform(action, work, { onRefused: tellRefusal })
}
