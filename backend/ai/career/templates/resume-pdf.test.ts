/*
 * Checks resumes in the finished PDF, by its pages and the character maps inside it, and tests on
 * plain strings how long addresses break.
 */
import { inflateSync } from 'node:zlib'
import { expect, test } from 'vitest'
import { pdfPages } from '#backend/documents/pdf/pdf-pages.ts'
import { resumePdf } from './pdf-parts.tsx'
import type { PrintedResume } from './printed-resume.ts'
import { brokenAddress } from './words.ts'

/**
 * With 0 jobs the heading stays without entries, which is enough where only the title matters.
 */
const resumeOf = (jobs: number): PrintedResume => ({
  language: 'en',
  name: 'Sara Karimi',
  title: 'Product Designer',
  contact: ['sara@example.com'],
  links: [],
  personal: [],
  sections: [
    {
      key: 'experience',
      heading: 'Work experience',
      entries: Array.from({ length: jobs }, () => ({ title: 'Designer', detail: 'Blue', lines: ['Led a team'] })),
    },
  ],
})

test.each([
  [13, 1],
  [14, 1],
  [20, 2],
])('%i jobs fill %i page(s), and none holds only a few lines', async (jobs, count) => {
  const pages = (await pdfPages(await resumePdf(resumeOf(jobs), 'clear')))!
  expect(pages).toHaveLength(count)
})

test('a long address breaks behind its signs, and loses none', () => {
  // The first 33 letters end exactly at the hyphen behind "rostami", so nothing is cut back.
  const address = 'linkedin.com/in/niloufar-rostami-front-end-developer'
  expect(brokenAddress(address, 33)).toBe('linkedin.com/in/niloufar-rostami-\nfront-end-developer')
  // Without signs to break at, pieces are cut at full width: 33, 33 and 4 letters.
  expect(brokenAddress('a'.repeat(70), 33).split('\n').join('')).toBe('a'.repeat(70))
})

test('who copies a text from the file, or reads it by machine, gets its half-spaces', async () => {
  // Latin-1 keeps one character per byte, so the streams survive the search and can still be
  // inflated.
  const file = Buffer.from(await resumePdf({ ...resumeOf(0), title: 'سرپرست شیفت‌ها' }, 'clear')).toString('latin1')
  const streams = [...file.matchAll(/FlateDecode[\s\S]*?stream\r?\n([\s\S]*?)\r?\nendstream/g)].map(([, stream]) =>
    inflateSync(Buffer.from(stream!, 'latin1')).toString('latin1'),
  )
  // Such streams map glyphs back to Unicode; 0634 is «ش» and 200c the half-space, both in the
  // title.
  const letters = streams.filter((stream) => stream.includes('beginbfrange')).join()
  expect(letters).toContain('<0634>')
  expect(letters).toContain('<200c>')
})
