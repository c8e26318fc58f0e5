import { crc32, inflateRawSync } from 'node:zlib'
import { expect, test } from 'vitest'
import { wordFile } from './word-file.ts'

/** Reads an archive the way programs do: from its directory, which stands at the end. */
function unzip(archive: Uint8Array): Map<string, string> {
  const bytes = Buffer.from(archive)
  const end = bytes.length - 22
  let entry = bytes.readUInt32LE(end + 16)
  const files = new Map<string, string>()
  for (let count = bytes.readUInt16LE(end + 10); count > 0; count -= 1) {
    const [sum, packed, size] = [16, 20, 24].map((offset) => bytes.readUInt32LE(entry + offset))
    const name = bytes.toString('utf8', entry + 46, entry + 46 + bytes.readUInt16LE(entry + 28))
    const start = bytes.readUInt32LE(entry + 42)
    const contentStart = start + 30 + bytes.readUInt16LE(start + 26) + bytes.readUInt16LE(start + 28)
    const content = inflateRawSync(bytes.subarray(contentStart, contentStart + packed!))
    expect([bytes.toString('latin1', start, start + 4), content.length, crc32(content)]).toEqual([
      'PK\x03\x04',
      size,
      sum,
    ])
    files.set(name, content.toString())
    entry += 46 + name.length
  }
  return files
}

function expectWellFormed(xml: string): void {
  const open: string[] = []
  for (const [, close, name, isEmpty] of xml.matchAll(/<(\/?)([\w:]+)(?:\s[\w:]+="[^"<]*")*\s*(\/?)>/g)) {
    if (close) expect(open.pop()).toBe(name)
    else if (!isEmpty) open.push(name!)
  }
  expect(open).toEqual([])
  expect(xml.replace(/<[^<>]*>/g, '')).not.toMatch(/[<>]|&(?!\w+;)/)
}

test('a Persian document reads from right to left, with its Latin words kept whole', () => {
  const files = unzip(
    wordFile({
      title: 'گزارش <بازار> & کار\u0001',
      blocks: [
        { heading: 'خلاصه', level: 2 },
        { paragraph: ['زبان C++ و ', { text: 'منبع', link: 'https://example.com/گزارش?a=1&b="2"' }] },
        { paragraph: [{ text: 'نشانی خراب', link: 'http://' }] },
        { list: ['یک'], numbered: true },
        { list: ['یک'], numbered: true },
        { table: [['کشور', 'سهم'], ['ایران']] },
        { paragraph: 'Written in English (only this).', direction: 'ltr' },
      ],
    }),
  )
  for (const xml of files.values()) {
    expectWellFormed(xml)
    expect(xml).not.toContain('\u0001')
  }

  const document = files.get('word/document.xml')!
  expect(document.match(/<w:p>/g)!.length).toBe(document.match(/<w:bidi\/>/g)!.length)
  expect(document).toContain('<w:pPr></w:pPr><w:r><w:rPr></w:rPr><w:t xml:space="preserve">Written in')
  expect(document).toContain('<w:r><w:rPr></w:rPr><w:t xml:space="preserve">C++\u200e</w:t></w:r>')
  expect(document.match(/<w:numId w:val="\d"/g)).toEqual(['<w:numId w:val="2"', '<w:numId w:val="3"'])
  expect(document.match(/<w:tc>/g)).toHaveLength(4)
  expect(files.get('word/_rels/document.xml.rels')!.match(/Target="http[^"]*"/g)).toEqual([
    'Target="https://example.com/%DA%AF%D8%B2%D8%A7%D8%B1%D8%B4?a=1&amp;b=%222%22"',
  ])
})

test('an English letter reads from left to right', () => {
  const document = unzip(wordFile({ title: 'Leave', blocks: [{ paragraph: 'Dear Sara,' }] })).get('word/document.xml')
  expect(document).toContain('Dear Sara,</w:t>')
  expect(document).not.toMatch(/bidi|rtl/)
})
