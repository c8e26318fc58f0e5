/*
 * Follows entries from a parsed import through the first ticks to the selection that a merge
 * sends.
 */
import { expect, test } from 'vitest'
import { CareerImport } from '../career-profile.ts'
import { firstTicked, importReviewSelection } from './import-review.ts'

test('guesses start unticked; what is ticked goes back as it came, and sections without any are left out', () => {
  // The extra `other` field shows that an entry is handed back whole.
  const [sure, guess] = [
    { name: 'React', other: [1] },
    { name: 'Vue', status: 'needs_review' },
  ]
  const found = CareerImport.fromJson({
    candidate: { sections: { skills: [sure, guess], awards: [{ title: 'جایزه', status: 'needs_review' }] } },
  })
  // `awards` holds only a guess, so its key is missing altogether.
  expect(importReviewSelection(found, firstTicked(found))).toEqual({ skills: [sure] })
  expect(importReviewSelection(found, new Set())).toEqual({})
})
