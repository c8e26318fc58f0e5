import { detectTextDirection, detectTextDirectionByMajority } from '#ui/text/text-direction.ts'

/** Of a conversation's title: a Persian one full of Latin names is still read from the right. */
export const titleDirection = (title: string) =>
  detectTextDirection(title) === 'rtl' ? 'rtl' : detectTextDirectionByMajority(title)
