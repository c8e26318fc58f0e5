/*
 * Checks the conversion of sections to editable text and back, including texts that do not return
 * unchanged.
 */
import { expect, test } from 'vitest'
import { ProductContent } from '../product-content.ts'
import { editableText, sectionValueOf } from './section-text.ts'

/**
 * Holds blank lines within an answer, a question without an answer, a line break within an item,
 * and spaces around a title.
 */
const content = ProductContent.fromJson({
  sections: {
    faq: [
      { q: 'جنس؟', a: 'چرم.\n\n \nطبیعی است.' },
      { q: 'رنگ؟', a: '' },
    ],
    key_features: ['سبک', 'دو\nجیب'],
    title: ' کیف ',
  },
})

test('no part of an answer gets lost in the editor, and no question that still lacks its answer', () => {
  const text = editableText(content, 'faq')
  // The blank lines within the answer close up, since one would begin a new question when read
  // back.
  expect(text).toBe('جنس؟\nچرم.\nطبیعی است.\n\nرنگ؟')
  expect(sectionValueOf(text, 'faq')).toBeUndefined()
  // Carriage returns go first; then the run of blank lines counts as one separator, giving three
  // blocks.
  expect(sectionValueOf(`${text}\r\nمشکی\r\n\r\n  \r\nوزن؟\r\n۲ کیلو\r\n`, 'faq')).toEqual([
    { q: 'جنس؟', a: 'چرم. طبیعی است.' },
    { q: 'رنگ؟', a: 'مشکی' },
    { q: 'وزن؟', a: '۲ کیلو' },
  ])
})

test('a list has one item in each line, a text stays as it is', () => {
  expect(editableText(content, 'key_features')).toBe('سبک\nدو جیب')
  expect(sectionValueOf(' سبک \n\n زیبا\r\n', 'key_features')).toEqual(['سبک', 'زیبا'])
  expect([editableText(content, 'title'), sectionValueOf(' کیف\nچرم ', 'title')]).toEqual([' کیف ', 'کیف\nچرم'])
})
