import { ApiException } from '#core/api/api-exception.ts'

/** For deletions: a lost answer has the user delete the same thing again. */
export function unlessGone(failure: unknown) {
  if (!(failure instanceof ApiException && failure.kind === 'NOT_FOUND')) throw failure
}

/** The same as an error card has it. */
export const isGoneCode = (code: string | undefined): boolean => code === 'NOT_FOUND' || code === 'not_found'
