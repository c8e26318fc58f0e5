/*
 * Builds a whole deck and searches its unzipped XML, because XML 1.0 doesn't allow a vertical tab
 * and programs may refuse a file that has one.
 */
import JSZip from 'jszip'
import { expect, test } from 'vitest'
import { presentationFile } from './presentation-file.ts'

test('what was copied from a presentation program, with its line breaks, makes a file that opens', async () => {
  const slide = { id: 'sld-1', layout: 'bullets', title: 'کارها', bullets: ['تماس\vدر شیراز'], notes: 'اول\vدوم' }
  const deck = { title: 'گزارش', theme: 'professional', font: 'tahoma', slides: [slide] }
  const { content } = await presentationFile(deck, { aspectRatio: '16:9', language: 'fa' })
  // All XML parts are read, so the notes are covered as well as the slides.
  const parts = (await JSZip.loadAsync(content)).file(/\.xml$/)
  const texts = (await Promise.all(parts.map((part) => part.async('string')))).join('')
  expect(texts).toContain('تماس در شیراز')
  expect(texts).not.toContain('\v')
})
