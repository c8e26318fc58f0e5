import { expect, test } from 'vitest'
import type { UpdatePolicy } from '#core/config/app-config.ts'
import { MemoryPreferences } from '#platform/preferences.ts'
import { SoftUpdatePrompt } from './soft-update-prompt.ts'

const preferences = new MemoryPreferences()

const policy = (latestVersion: string, change: Partial<UpdatePolicy> = {}): UpdatePolicy => ({
  forceUpdate: false,
  softUpdate: true,
  updateUrl: 'https://shop.example/app',
  message: '',
  latestVersion,
  ...change,
})

async function startWith(update: UpdatePolicy) {
  const prompt = new SoftUpdatePrompt(preferences, { track: () => {} })
  prompt.open()
  await prompt.showSoftUpdateBanner(update)
  return prompt
}

test('offers each version once, over all starts', async () => {
  const offered = async (update: UpdatePolicy) => (await startWith(update)).state.offered?.latestVersion
  expect(await offered(policy('3.1.0', { updateUrl: null }))).toBeUndefined()
  expect(await offered(policy('3.1.0', { softUpdate: false }))).toBeUndefined()
  expect(await offered(policy('3.1.0'))).toBe('3.1.0')
  expect(await offered(policy('3.1.0'))).toBeUndefined()
  expect(await offered(policy('3.2.0'))).toBe('3.2.0')
})

test('offers one version at most in a run', async () => {
  const prompt = await startWith(policy('4.0.0'))
  prompt.dismiss()
  await prompt.showSoftUpdateBanner(policy('4.1.0'))
  expect(prompt.state.offered).toBeNull()
})
