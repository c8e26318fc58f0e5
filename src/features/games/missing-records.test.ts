/*
 * Checks that empty answers make the Steam home and wallet providers reject, so that a page shows
 * an error with them.
 */
import { expect, test } from 'vitest'
import { loadFromEmptyAnswers } from '#core/api/fake-server.ts'
import { steamHomeProvider, steamWalletProvider } from './providers.ts'

test.each([
  ['games', () => loadFromEmptyAnswers(steamHomeProvider)],
  ['wallet', () => loadFromEmptyAnswers(steamWalletProvider)],
])('an answer without the Steam %s is a failure, not an empty shop', async (_, load) => {
  await expect(load()).rejects.toThrow()
})
