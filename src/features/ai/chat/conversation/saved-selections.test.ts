/*
 * Fills the saved selections past their limit of 60 and checks which ones remain.
 */
import { expect, test } from 'vitest'
import { testContainer } from '#core/api/fake-server.ts'
import { savedSelectionsProvider } from './saved-selections.ts'

test('the 60 conversations whose model was chosen last keep it, numbers as ids too', () => {
  const selections = testContainer().read(savedSelectionsProvider)
  selections.saveSelection('first', 'a')
  selections.saveSelection(null, 'b')
  // Counts down, so that keys sorted as numbers would make 43 the oldest. These 58 ids and the two
  // before them fill the 60 places.
  for (let id = 100; id > 42; id -= 1) selections.saveSelection(String(id), 'c')
  // Saving again moves this one to the end, so the next new id pushes out the null entry instead.
  selections.saveSelection('first', 'd')
  selections.saveSelection('last', 'e')
  expect([null, '100', '43', 'first', 'last'].map((id) => selections.readSelection(id))).toEqual([
    null,
    'c',
    'c',
    'd',
    'e',
  ])
})
