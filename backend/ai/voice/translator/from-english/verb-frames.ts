import { aToB } from './frames-a-b.ts'
import { being } from './frames-be.ts'
import { fromC } from './frames-c.ts'
import { dToF } from './frames-d-f.ts'
import { fromG } from './frames-g.ts'
import { hToK } from './frames-h-k.ts'
import { lToM } from './frames-l-m.ts'
import { nToR } from './frames-n-r.ts'
import { fromS } from './frames-s.ts'
import { fromT } from './frames-t.ts'
import { uToZ } from './frames-u-z.ts'

/**
 * What each English verb takes, and how Persian says it. Small letters are words, capitals what stands in their place:
 * O, X and Y things, W somebody who then does V, V another verb, G what ends with "-ing", S a sentence and Q a question.
 * "O:person" is of one of these kinds, "O=photo" one of these words, "[device]" the kind of the subject. Behind "~"
 * stands "s" for what is so for a while, and "i" for what has no subject in Persian.
 */
export const verbFrames = [being, aToB, fromC, dToF, fromG, hToK, lToM, nToR, fromS, fromT, uToZ]
  .map((rows) => rows.trim())
  .join('\n')
