/*
 * Puts a user's own wording into one section and carries the correction it implies into the other
 * sections. It returns a new description and leaves the given one untouched.
 */
import { refuse } from '#backend/core/answers.ts'
import { correctionOf } from '../corrected-figures.ts'
import { type SectionValue, textOf, type WrittenDescription } from './written-description.ts'

/**
 * These take a list of strings and "faq" takes questions with answers; any other section takes a
 * single string.
 */
const lists = ['key_benefits', 'key_features', 'how_to_use', 'important_notes', 'keywords']

/** A section as its user has made it; each has its own kind of value. */
export function editedSection(text: WrittenDescription, section: string, value: SectionValue): WrittenDescription {
  const { sections, byHand, edits } = text
  const present = sections[section] ?? refuse('section', 'این بخش پیدا نشد.')
  // An empty list passes both this test and the next, so it is the length below that turns it
  // away.
  const isQuestions = Array.isArray(value) && value.every((item) => typeof item === 'object')
  const isList = Array.isArray(value) && value.every((item) => typeof item === 'string')
  const fits = section === 'faq' ? isQuestions : lists.includes(section) ? isList : typeof value === 'string'
  if (!fits || value.length === 0) refuse('value', 'متن این بخش خالی یا نادرست است.')
  const edit = { before: textOf(present), after: textOf(value) }
  const correct = correctionOf(edit)
  // The edited section is corrected here too, but the user's value overwrites it below because it
  // is spread last.
  const others = Object.entries(sections).map(([key, other]) => [key, withTexts(other, correct)])
  // A section edited twice stands once in byHand, while edits gets an entry for each edit.
  return {
    ...text,
    sections: { ...Object.fromEntries(others), [section]: value },
    byHand: [...new Set([...byHand, section])],
    edits: [...edits, edit],
  }
}

/**
 * Changes the strings and keeps the shape: a string stays a string, a list keeps its length, and
 * questions keep their answers.
 */
const withTexts = (value: SectionValue, change: (text: string) => string): SectionValue =>
  typeof value === 'string'
    ? change(value)
    : (value.map((item) =>
        typeof item === 'string' ? change(item) : { q: change(item.q), a: change(item.a) },
      ) as SectionValue)
