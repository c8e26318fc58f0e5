import { averages } from './averages.ts'
import { conversions } from './conversions.ts'
import { money } from './money.ts'
import { quantities } from './quantities.ts'
import { rates } from './rates.ts'
import { ratios } from './ratios.ts'
import { sequences } from './sequences.ts'
import { shapes } from './shapes.ts'
import { shares } from './shares.ts'
import { sides } from './sides.ts'
import { stories } from './stories.ts'
import { triangles } from './triangles.ts'
import { unknownNumbers } from './unknown-numbers.ts'
import type { WordProblem } from './word-problem.ts'

/** What stands beside them has to be understood as well: one more word may ask for something else. */
export const wordProblems: readonly WordProblem[] = [
  ...shapes,
  ...triangles,
  ...sides,
  ...averages,
  ...money,
  ...shares,
  ...rates,
  ...ratios,
  ...conversions,
  ...quantities,
  ...sequences,
  ...stories,
  ...unknownNumbers,
]
