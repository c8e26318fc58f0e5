import { type Brief, turn } from './brief.ts'
import { asidesFor, closingsOf } from './invitations.ts'
import type { Request } from './read-request.ts'

/** What is said below the user's own words: what fits such news, or an offer to answer questions. */
export function besideFor(brief: Brief, request: Request, count: number): string[] {
  const closings = brief.language === 'fa' ? closingsOf(request) : []
  return closings.length > 0 ? [turn(closings, count)] : asidesFor(brief, request)
}
