/*
 * Checks for two pages that they ask the back end again as the page's clock moves on, but not once
 * the page has been left.
 */
import { expect, test } from 'vitest'
import { leave } from '../helpers/come-back.ts'
import { openApp } from '../helpers/open-app.ts'

test.each([
  ['/ai/videos', '/ai/video/generations'],
  ['/ai/tools/resume-builder', '/ai/resumes'],
])('%s follows what is being made, but not in the background', async (path, call) => {
  const { page, backend } = await openApp({ path: '/ai/tools', signedIn: true })
  backend.clock.freeze()
  await page.clock.install()
  await page.goto(new URL(path, page.url()).href)
  const asked = () => backend.log.requests.filter((request) => request.path.endsWith(call)).length
  await expect.poll(asked).toBe(1)
  await page.waitForTimeout(1000)
  await page.clock.fastForward(10_000)
  await expect.poll(asked).toBe(2)

  await page.waitForTimeout(1000)
  await leave(page)
  await page.clock.fastForward(60_000)
  // Gives a request real time to arrive; without it the count could be read too early and pass.
  await page.waitForTimeout(1000)
  expect(asked()).toBe(2)
})
