import type { Studio } from '#backend/ai/hub/ai-tool.ts'
import { newRoutes } from '#backend/core/api.ts'
import { ivr } from './ivr/ivr.ts'
import { Pronunciations } from './speech/pronunciations.ts'
import { speech } from './speech/speech.ts'
import { translator } from './translator/translator.ts'

/** Translations, texts read aloud, and the messages of telephone menus. */
export const voiceStudio: Studio = (backend) => {
  const pronunciations = new Pronunciations()
  const parts = [translator(backend), speech(backend, pronunciations), ivr(backend, pronunciations)]
  const routes = newRoutes()
  for (const part of parts) if (part.routes) routes.route('/', part.routes)
  return { routes, tools: parts.flatMap(({ tools }) => tools) }
}
