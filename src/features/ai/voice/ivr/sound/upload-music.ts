/*
 * Takes one audio file from the user, sends it and makes it the project's music. The consent is
 * checked before the picker opens and the size before anything is sent, so a refusal costs no
 * upload.
 */
import { copyText } from '#core/theme/copy-text.ts'
import { pickToolFiles } from '#features/ai/hub/actions/pick-tool-files.ts'
import { isTooLarge } from '#features/ai/hub/runs/file-limits.ts'
import type { IvrGeneratorState } from '../ivr-generator-state.ts'

/** Puts the user's own music under the messages. */
export async function uploadMusic(generator: IvrGeneratorState) {
  const { actions, repository, state } = generator
  const { uploadFormats: types, uploadMaxMb: maxMb } = state.config
  if (!state.hasMusicRights) {
    const text = 'پیش از آپلود تأیید کنید که حق استفادهٔ تجاری از این موسیقی را دارید.'
    return actions.refuse(copyText(text), 'validation')
  }
  const [file] = await pickToolFiles(actions, { types }, { isMultiple: false })
  if (!file) return
  if (isTooLarge(file, { maxMb })) {
    return actions.refuse(copyText('حجم فایل حداکثر {n} مگابایت است.', { n: maxMb }), 'validation')
  }
  const music = await generator.perform('upload', copyText('در حال ارسال موسیقی…'), ({ signal }) =>
    repository.uploadMusic(file, signal),
  )
  // Without a result the music setting stays as it was, so an earlier choice survives a failed
  // upload.
  if (music) generator.changeSetting('music', { mode: 'upload', upload_id: music.id, upload_name: music.name })
}
