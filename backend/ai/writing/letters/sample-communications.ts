import { Owner } from '#backend/core/owner.ts'
import { sampleMobile } from '#backend/core/sample-customer.ts'
import type { Backend } from '#backend/parts.ts'
import type { Communications } from './communications.ts'
import type { Brief } from './text/compose.ts'
import { writeText } from './written-text.ts'

const requests = [
  'یادآوری پرداخت فاکتور ۱۲۰۴ به مبلغ ۱۸ میلیون تومان به خانم صادقی',
  'درخواست سه روز مرخصی از شنبه به دلیل سفر خانوادگی به آقای رضایی',
  'شکایت از تأخیر در ارسال سفارش ۴۵۸۱',
  'رد محترمانهٔ دعوت به نمایشگاه به دلیل سفر کاری',
  'جلسهٔ هفتگی از این پس دوشنبه‌ها ساعت ۱۰ برگزار می‌شود.',
]
const letters = ['درخواست دو روز مرخصی از دوشنبه به دلیل جراحی کوچک', 'شکایت از قطعی اینترنت اداره', requests[0]!]
const sources = ['android', 'telegram', 'web', 'ios']

/** What the sample customer has had written: more than one page of e-mails, and one that still takes a minute. */
export function addSampleCommunications({ accounts, clock }: Backend, communications: Communications): void {
  const owner = new Owner(accounts.byMobile(sampleMobile)!)
  const add = (tool: 'email_writer' | 'letter_writer', request: string, index: number, daysAgo: number) => {
    const isLetter = tool === 'letter_writer'
    const text = writeText(briefOf(request, index), {
      signature: () => 'نیلوفر رستمی',
      head: isLetter ? () => ({ date_line: '۲ دی ۱۴۰۵', sender_block: '', recipient_block: 'مدیر محترم' }) : undefined,
    })
    const updatedAt = clock.iso(-daysAgo * 86_400)
    const source = sources[index % sources.length]!
    return communications.add(text, { owner, tool, type: isLetter ? 'letter' : 'email', updatedAt, source })
  }
  for (const [index, request] of letters.entries()) add('letter_writer', request, index, 12 - index * 4)
  for (let left = 30; left > 0; left--) add('email_writer', requests[left % requests.length]!, left, left)
  const latest = add('email_writer', requests[0]!, 1, 0)
  latest.isGenerating = true
  clock.after(60, () => {
    latest.isGenerating = false
  })
}

const briefOf = (request: string, index: number): Brief => ({
  request,
  incoming: '',
  tones: index % 3 === 0 ? ['formal', 'assertive'] : ['formal'],
  length: 'medium',
  language: 'fa',
  mustInclude: [],
  mustAvoid: [],
  attempt: 0,
})
