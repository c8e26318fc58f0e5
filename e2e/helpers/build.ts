import type { TestProject } from 'vitest/node'
import { buildForTests } from '../../scripts/setup/build-application.ts'
import { requireChromium } from '../../scripts/setup/chromium.ts'

declare module 'vitest' {
  interface ProvidedContext {
    /** Where the built application lies. */
    application: string
  }
}

/** Once for all journeys. */
export default async function setup(project: TestProject) {
  requireChromium()
  project.provide('application', await buildForTests(['dev.html']))
}
