import { withoutDirectionMarks } from '#platform/direction-marks.ts'

/** Letters as most people type them: no accents and blanks, Persian ones for Arabic ones, one kind of digits. */
const plain = (text: string) =>
  withoutDirectionMarks(text)
    .toLowerCase()
    .normalize('NFD')
    .replace(/[\p{M}\s\u200c\u0640'’-]/gu, '')
    .replaceAll('ي', 'ی')
    .replaceAll('ك', 'ک')
    .replace(/[۰-۹]/g, (digit) => String(digit.charCodeAt(0) - 0x6f0))

/** Whether one of the texts holds what somebody looks for, however they write it. */
export function holdsWords(texts: readonly (string | null | undefined)[], query: string): boolean {
  const wanted = plain(query)
  return texts.some((text) => text && plain(text).includes(wanted)) || wanted === ''
}
