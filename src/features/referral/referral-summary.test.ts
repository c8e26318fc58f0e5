/*
 * Makes sure that empty answers fail to load, so that no default passes for real data.
 */
import { expect, test } from 'vitest'
import { loadFromEmptyAnswers } from '#core/api/fake-server.ts'
import { referralSummaryProvider } from './providers.ts'

test('an answer without any data does not say that the programme is paused', async () => {
  await expect(loadFromEmptyAnswers(referralSummaryProvider)).rejects.toThrow()
})
