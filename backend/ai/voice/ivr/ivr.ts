/*
 * Puts telephone messages together: it makes each store once and gives the same instances to the
 * routes and to the tool. That sharing is needed, because the tool fills what the routes read,
 * such as `previews`, where a second map would stay empty.
 */
import type { Studio } from '#backend/ai/hub/ai-tool.ts'
import type { Backend } from '#backend/parts.ts'
import type { Pronunciations } from '../speech/pronunciations.ts'
import { ivrRoutes } from './ivr-routes.ts'
import { ivrTool, type Previews } from './ivr-tool.ts'
import { OwnMusic } from './music/own-music.ts'
import { Projects } from './projects.ts'
import { Prompts } from './renders/prompts.ts'
import { Renders } from './renders/renders.ts'
import { addSampleProjects } from './sample-projects.ts'
import { SpokenLines } from './spoken-lines.ts'

/** The messages of telephone menus. Words are read as the user's dictionary says. */
export function ivr(backend: Backend, pronunciations: Pronunciations): ReturnType<Studio> {
  const ownMusic = new OwnMusic()
  const projects = new Projects(backend.clock)
  const prompts = new Prompts(new SpokenLines(backend.clock), pronunciations, ownMusic)
  const renders = new Renders(projects, prompts, backend.runs)
  const previews: Previews = new WeakMap()
  // Handed over as a function, so the samples are added when it is called, not while this is being
  // set up.
  backend.aiSamples.push(() => addSampleProjects(backend, projects, renders))
  return {
    routes: ivrRoutes(backend, { projects, prompts, renders, previews, ownMusic }),
    tools: [ivrTool({ model: backend.model, prompts, previews, renders })],
  }
}
