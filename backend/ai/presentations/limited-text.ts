import { z } from 'zod'

/** As the application's fields count: a letter outside the usual planes, such as "🙂", is one. */
export const upTo = (most: number) => z.string().refine((text) => [...text].length <= most, `more than ${most} letters`)

/** As the counter below a long text counts: neither vowel marks nor half-spaces. */
export const readableLength = (text: string): number => text.match(/[^\p{M}\u200c\u200d]/gu)?.length ?? 0
