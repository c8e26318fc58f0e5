/*
 * Joins translation, speech and telephone messages into one studio. Speech and `ivr` get the same
 * `Pronunciations`, created anew for each backend, so they work from one store.
 */
import { joinStudios, type Studio } from '#backend/ai/hub/ai-tool.ts'
import { ivr } from './ivr/ivr.ts'
import { Pronunciations } from './speech/pronunciations.ts'
import { speech } from './speech/speech.ts'
import { translator } from './translator/translator.ts'

/** Translations, texts read aloud, and the messages of telephone menus. */
export const voiceStudio: Studio = (backend) => {
  const pronunciations = new Pronunciations()
  return joinStudios([translator, () => speech(backend, pronunciations), () => ivr(backend, pronunciations)])(backend)
}
