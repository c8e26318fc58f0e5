import { expect, test } from 'vitest'
import { safeExportFileName } from './save-file.ts'

test.each([
  ['a: b/?c', 'pdf', 'a_ b_c.pdf'],
  ['رزومهٔ \u2066علی\u2069\u200cها', 'pdf', 'رزومهٔ علی\u200cها.pdf'],
  ['Report.DOCX', 'docx', 'Report.DOCX'],
  ['report.docx', 'pdf', 'report.pdf'],
  ['REPORT.DOCX', 'pdf', 'REPORT.DOCX.pdf'],
  ['../../etc', 'md', 'document.._.._etc.md'],
  ['', 'mp3', 'document.mp3'],
])('"%s" is saved for %s as "%s"', (name, extension, saved) => {
  expect(safeExportFileName(name, extension)).toBe(saved)
})

test('a long name is cut between two letters, so that the phone’s disk takes it with its ending', () => {
  expect(safeExportFileName(`ا${'هٔ'.repeat(80)}.PDF`, 'pdf')).toBe(`ا${'هٔ'.repeat(48)}.PDF`)
})
