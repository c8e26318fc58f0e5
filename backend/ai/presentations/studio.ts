import type { Studio } from '#backend/ai/hub/ai-tool.ts'
import { sampleMobile } from '#backend/core/sample-customer.ts'
import { presentationRoutes } from './presentation-routes.ts'
import { presentationTool } from './presentation-tool.ts'
import { Presentations } from './presentations.ts'
import { addSamplePresentations } from './sample-presentations.ts'

/** Slides made of texts and topics, and the PowerPoint file. */
export const presentationStudio: Studio = ({ accounts, aiSamples, clock, files, model, uploads }) => {
  const presentations = new Presentations(clock)
  aiSamples.push(() => addSamplePresentations(presentations, clock, accounts.byMobile(sampleMobile)!))
  return { tools: [presentationTool(presentations, uploads, model)], routes: presentationRoutes(presentations, files) }
}
