import { z } from 'zod'

/** As the application's fields count: a letter outside the usual planes, such as "🙂", is one. */
export const upTo = (most: number) => z.string().refine((text) => [...text].length <= most, `more than ${most} letters`)
