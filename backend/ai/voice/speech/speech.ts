/*
 * Builds one `Speeches` and gives it to both the tool and the routes, so that a file made by a run
 * can be listed, downloaded and deleted. The pronunciations come from outside because others share
 * them.
 */
import type { Studio } from '#backend/ai/hub/ai-tool.ts'
import { newRoutes } from '#backend/core/api.ts'
import type { Backend } from '#backend/parts.ts'
import { type Pronunciations, pronunciationRoutes } from './pronunciations.ts'
import { addSampleSpeeches } from './sample-speeches.ts'
import { speechRoutes } from './speech-routes.ts'
import { speechTool } from './speech-tool.ts'
import { Speeches } from './speeches.ts'
import { SpokenAudios } from './spoken-audios.ts'

/** Texts read aloud. */
export function speech(backend: Backend, pronunciations: Pronunciations): ReturnType<Studio> {
  const speeches = new Speeches(new SpokenAudios(backend.clock), pronunciations)
  // Queued as a function, so the samples aren't added until it is called.
  backend.aiSamples.push(() => addSampleSpeeches(backend, speeches))
  const routes = newRoutes()
  routes.route('/', speechRoutes(backend, speeches))
  routes.route('/', pronunciationRoutes(pronunciations))
  return { routes, tools: [speechTool(speeches)] }
}
