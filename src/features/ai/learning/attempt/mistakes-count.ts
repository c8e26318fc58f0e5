import { clamp } from '#core/clamp.ts'
import { type EducationToolConfig, limitOf } from '../records/education-config.ts'

/** How many questions to ask about what went wrong: two for each mistake. */
export function mistakesCount(incorrect = 1, config: Pick<EducationToolConfig, 'limits'>): number {
  const wanted = clamp(2 * incorrect, 3, 1000)
  const most = limitOf(config, 'max_questions', 10)
  return most < 1 ? wanted : Math.min(wanted, most)
}
