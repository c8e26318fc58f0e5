import { aToF } from './frames-a-f.ts'
import { being } from './frames-be.ts'
import { gToM } from './frames-g-m.ts'
import { nToZ } from './frames-n-z.ts'

/**
 * What each English verb takes, and how Persian says it. Small letters are words, capitals what stands in their place:
 * O, X and Y things, W somebody who then does V, V another verb, G what ends with "-ing", S a sentence and Q a question.
 * "O:person" is of one of these kinds, "O=photo" one of these words, "[device]" the kind of the subject. Behind "~"
 * stands "s" for what is so for a while, and "i" for what has no subject in Persian.
 */
export const verbFrames = [being, aToF, gToM, nToZ].map((rows) => rows.trim()).join('\n')
