import { mkdir, mkdtemp, rm } from 'node:fs/promises'
import type { TestProject } from 'vitest/node'
import { buildApplication } from '../../scripts/setup/build-application.ts'
import { requireChromium } from '../../scripts/setup/chromium.ts'

declare module 'vitest' {
  interface ProvidedContext {
    /** Where the built application lies. */
    application: string
  }
}

/** Builds the application once for all journeys, in a folder of this run's own. */
export default async function setup(project: TestProject) {
  requireChromium()
  await mkdir('.cache', { recursive: true })
  const folder = await mkdtemp('.cache/journeys-')
  await buildApplication({
    outDir: folder,
    pages: ['keep-tokens', 'core-page', 'navigator-page'].map((name) => `e2e/support/${name}.html`),
  })
  project.provide('application', folder)
  return () => rm(folder, { recursive: true, force: true })
}
