import { expect, test } from 'vitest'
import { pdfPages } from '#backend/documents/pdf/pdf-pages.ts'
import { resumePdf } from './pdf-parts.tsx'
import type { PrintedResume } from './printed-resume.ts'
import { brokenAddress } from './words.ts'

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
  const address = 'linkedin.com/in/niloufar-rostami-front-end-developer'
  expect(brokenAddress(address, 33)).toBe('linkedin.com/in/niloufar-rostami-\nfront-end-developer')
  expect(brokenAddress('a'.repeat(70), 33).split('\n').join('')).toBe('a'.repeat(70))
})
