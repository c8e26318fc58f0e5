/*
 * Checks the rules of version numbers: an edit must name the latest one, equal content adds none,
 * and restoring adds one on top instead of dropping later ones.
 */
import { expect, test } from 'vitest'
import { Clock } from './clock.ts'
import { Versions } from './versions.ts'

const openLetter = () => new Versions(new Clock(), { subject: 'مرخصی', lines: ['سلام'] })

test('an edit from an older version is refused and changes nothing', () => {
  const letter = openLetter()
  letter.edit(1, { label: 'ویرایش' }, (draft) => draft.lines.push('با احترام'))
  expect(() => letter.edit(1, { label: 'ویرایش' }, (draft) => draft.lines.pop())).toThrow(
    expect.objectContaining({ code: 'CONFLICT', status: 409 }),
  )
  expect([letter.number, letter.content.lines]).toEqual([2, ['سلام', 'با احترام']])
})

test('an edit that changes nothing makes no version', () => {
  const letter = openLetter()
  letter.edit(1, { label: 'اصلاح نگارش' }, (draft) => {
    draft.subject = draft.subject.trim()
  })
  expect(letter.json()).toHaveLength(1)
})

test('restoring keeps what came in between', () => {
  const letter = openLetter()
  letter.edit(1, { label: 'ویرایش' }, (draft) => {
    draft.lines = []
  })
  letter.restore(2, 1)
  // Versions 1 and 3 hold the same content object here. The edit works on a copy, or this push
  // would reach version 1 too.
  letter.edit(3, { label: 'ویرایش' }, (draft) => draft.lines.push('بدرود'))
  letter.restore(4, 1)
  expect(letter.content.lines).toEqual(['سلام'])
  expect(letter.json().map(({ version }) => version)).toEqual([5, 4, 3, 2, 1])
  // 5 is the latest, so it is the missing 9 that fails.
  expect(() => letter.restore(5, 9)).toThrow('پیدا نشد')
})
