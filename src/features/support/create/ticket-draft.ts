import { copyText } from '#core/theme/copy-text.ts'
import { withoutDirectionMarks } from '#platform/direction-marks.ts'
import type { SupportOverview } from '../support-overview.ts'

/** What the user has entered for a new ticket. */
export interface TicketDraft {
  /** The order it is about. */
  readonly orderId: string | undefined
  /** Typed only where the server offers no topics. */
  readonly subject: string
  readonly body: string
  readonly categoryId: number | undefined
}

export type TicketField = 'category_id' | 'subject' | 'body' | 'attachments'
export type TicketErrors = ReadonlyMap<TicketField, string>

export const longestSubject = 200
export const longestBody = 10_000
const longestSnippet = 70

export const orderSubject = (orderId: string) => copyText('پیگیری سفارش ') + orderId

/** The subject to send: as it was typed, or else made of the topic and of how the message begins. */
export function composeSubject(draft: TicketDraft, { categories }: SupportOverview): string {
  if (categories.length === 0) return withoutDirectionMarks(draft.subject).trim()
  const topic = categories.find(({ id }) => id === draft.categoryId)?.name
  const title = draft.orderId ? orderSubject(draft.orderId) : (topic ?? copyText('درخواست پشتیبانی'))
  const body = withoutDirectionMarks(draft.body).trim().replace(/\s+/g, ' ')
  const snippet = body.length > longestSnippet ? `${cutTo(longestSnippet, body)}…` : body
  return cutTo(longestSubject, withoutDirectionMarks(snippet ? `${title} — ${snippet}` : title))
}

/** The text's first letters. An emoji counts as two: half of one would arrive as "�". */
const cutTo = (length: number, text: string) => text.slice(0, length).replace(/[\ud800-\udbff]$/, '')

export function validate(draft: TicketDraft, overview: SupportOverview): TicketErrors {
  const errors = new Map<TicketField, string>()
  const subject = composeSubject(draft, overview)
  const body = draft.body.trim()
  if (overview.categories.length > 0 && draft.categoryId === undefined && !draft.orderId) {
    errors.set('category_id', copyText('موضوع تیکت را انتخاب کنید.'))
  }
  if (subject.length < 5) errors.set('subject', copyText('موضوع را کمی کامل‌تر بنویسید (دست‌کم 5 حرف).'))
  if (subject.length > longestSubject) errors.set('subject', copyText('موضوع حداکثر 200 حرف است.'))
  if (body.length < 3) errors.set('body', copyText('متن پیام را بنویسید.'))
  if (body.length > longestBody) errors.set('body', copyText('متن پیام حداکثر 10000 حرف است.'))
  return errors
}
