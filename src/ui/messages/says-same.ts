import { withoutDirectionMarks } from '#platform/direction-marks.ts'

/** Servers have line breaks of their own, and what is shown has marks that order it. */
const plain = (text: string) => withoutDirectionMarks(text).trim().replace(/\s+/g, ' ')

/** What the marketplace puts in the place of telephone numbers, ids and links. */
const cover = /•+|\*{2,}/

/** Whether a message in a conversation is the one that was sent: another may have come from the user's second phone. */
export function saysSame(sent: string, shown: string | null): boolean {
  const parts = plain(shown ?? '').split(cover)
  const pattern = parts.map((part) => part.replace(/[\\^$.*+?()[\]{}|]/g, '\\$&')).join('.+')
  return new RegExp(`^${pattern}$`).test(plain(sent))
}
