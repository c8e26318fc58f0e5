import { ages } from './ages.ts'
import { averages } from './averages.ts'
import { chemistry } from './chemistry.ts'
import { conversions } from './conversions.ts'
import { counting } from './counting.ts'
import { money } from './money.ts'
import { percents } from './percents.ts'
import { polygons } from './polygons.ts'
import { ratios } from './ratios.ts'
import { sequences } from './sequences.ts'
import { unknownNumbers } from './unknown-numbers.ts'
import type { WordProblem } from './word-problem.ts'

/** What stands beside them has to be understood as well: one more word may ask for something else. */
export const wordProblems: readonly WordProblem[] = [
  ...ages,
  ...polygons,
  ...averages,
  ...money,
  ...percents,
  ...ratios,
  ...conversions,
  ...sequences,
  ...counting,
  ...chemistry,
  ...unknownNumbers,
]
