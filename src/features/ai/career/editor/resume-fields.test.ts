/*
 * Checks how resume fields turn back into stored sections, and how typed skill groups fare when
 * another version arrives. One resume fixture is flattened by `fieldsOf` and then stored again by
 * `sectionValue`. The later tests skip the resume and build bare skill fields with `groups`, which
 * go straight into `fieldsBeside`.
 */
import { expect, test } from 'vitest'
import { fieldsBeside, fieldsOf, sectionValue } from './resume-fields.ts'

/**
 * The second job has no `ref`, so it gets no field, and the project has no description, so it gets
 * none either. Both must come through storing untouched.
 */
const resume = {
  language: 'fa',
  content: {
    summary: 'طراح',
    experience: [
      { ref: 'a', role: 'طراح', bullets: ['یک', 'دو'], secret: { kept: true } },
      { role: 'بی‌نام', bullets: ['سه '] },
    ],
    projects: [{ ref: 'p', name: 'تقویم' }],
    skills: { groups: [{ name: 'ابزار', items: ['Figma', 'Git'] }] },
  },
}
const fields = fieldsOf(resume)

test('entries go back whole: only what has a field here changes, commas split skills and no sentences', () => {
  // A comma splits skills in either script but stays inside a bullet, where line breaks alone
  // divide. Blank lines and edge blanks go.
  const typed = { ...fields, 'experience/a/bullets': ' یک، دو \n\n سه', 'skills/0/items': 'Figma،Git, \nJest' }
  expect(sectionValue('experience', resume, typed)).toEqual([
    { ref: 'a', role: 'طراح', bullets: ['یک، دو', 'سه'], secret: { kept: true } },
    resume.content.experience[1],
  ])
  expect(sectionValue('projects', resume, typed)).toEqual(resume.content.projects)
  expect(sectionValue('skills', resume, typed)).toEqual({
    groups: [{ name: 'ابزار', items: ['Figma', 'Git', 'Jest'] }],
  })
})

/**
 * Gives name and items the same text, so `groups('b', 'c')` yields four fields with positions 0
 * and 1.
 */
const groups = (...names: string[]) =>
  Object.fromEntries(
    names.flatMap((name, index) => [
      [`skills/${index}/name`, name],
      [`skills/${index}/items`, name],
    ]),
  )

test.each([
  [
    'the server drops a group that was emptied',
    { typed: groups('', 'b', 'c'), stored: groups('b', 'c') },
    groups('b', 'c'),
    groups('', 'b', 'c'),
  ],
  [
    'somebody else adds a group',
    { typed: groups('a!', 'b'), stored: groups('a', 'b') },
    groups('x', 'a', 'b'),
    groups('x', 'a', 'b'),
  ],
  [
    'somebody else changes another group',
    { typed: groups('a!', 'b'), stored: groups('a', 'b') },
    groups('a', 'b2'),
    groups('a!', 'b2'),
  ],
])('no group of skills takes the place of another when %s', (_, { typed, stored }, now, shown) => {
  // In the first row the counts are 3, 2 and 2, and `now` equals `stored`, so the typed groups win
  // whole. In the second, 2, 2 and 3 with an unknown `now` let the newcomer win. Equal counts in
  // the third allow merging by field.
  expect(fieldsBeside(now, { typed, stored, unanswered: [] }).fields).toEqual(shown)
})

test('groups that the AI has put together stay together', () => {
  const [apart, together] = [groups('a', 'b', 'c'), groups('all')]
  // Counts of 3, 3 and 1 rule out merging, and nothing was typed beyond `stored`, so `now` is
  // taken.
  const { fields } = fieldsBeside(together, { typed: apart, stored: apart, unanswered: [together] })
  expect(fields).toEqual(together)
})
