import { isolateNumbers } from '#ui/text/isolate-numbers.ts'

const characters = new Map([
  ['amp', '&'],
  ['lt', '<'],
  ['gt', '>'],
  ['quot', '"'],
  ['apos', "'"],
  ['nbsp', '\u00a0'],
  ['zwnj', '\u200c'],
  ['ndash', '–'],
  ['mdash', '—'],
  ['hellip', '…'],
  ['laquo', '«'],
  ['raquo', '»'],
  ['times', '×'],
  ['rarr', '→'],
  ['larr', '←'],
])

/** "C++", "C#" and ".NET": in Persian text their marks would stand on the wrong side. */
const nameMarks = /(?<=[A-Za-z])[+#]+|(?<!\S)\.(?=[A-Za-z])/g

/** Between Latin names, it would have a Persian list of them run from the left. */
const persianComma = /[،؛](?=\s*[A-Za-z])/g

/** The words of a Markdown text as they are read. */
export function readableText(text: string): string {
  const decoded = text.replace(/&(?:#(\d{1,7})|#x([\da-f]{1,6})|([a-z]+));/gi, (reference, number, hex, name) => {
    if (name) return characters.get(name) ?? reference
    const code = hex ? Number.parseInt(hex, 16) : Number(number)
    return code > 0 && code <= 0x10ffff ? String.fromCodePoint(code) : reference
  })
  return isolateNumbers(decoded).replace(nameMarks, '\u200e$&\u200e').replace(persianComma, '$&\u200f')
}
