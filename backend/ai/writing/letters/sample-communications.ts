import { Owner } from '#backend/core/owner.ts'
import { sampleMobile } from '#backend/core/sample-customer.ts'
import type { Backend } from '#backend/parts.ts'
import type { Communications } from './communications.ts'
import type { WrittenText } from './letter-parts.ts'

interface Sample {
  reader: string
  subject: string
  body: string
}

const invoice = {
  reader: 'سرکار خانم صادقی',
  subject: 'یادآوری پرداخت فاکتور ۱۲۰۴',
  body: 'فاکتور ۱۲۰۴ به مبلغ ۱۸ میلیون تومان هنوز پرداخت نشده است. خواهشمندم زمان پرداخت را به من خبر دهید.',
}
const emails: Sample[] = [
  invoice,
  {
    reader: 'جناب آقای رضایی',
    subject: 'درخواست سه روز مرخصی از شنبه',
    body: 'به دلیل سفری خانوادگی، خواهشمندم با سه روز مرخصی من از شنبه موافقت فرمایید.',
  },
  {
    reader: 'پشتیبانی محترم',
    subject: 'تأخیر در ارسال سفارش ۴۵۸۱',
    body: 'سفارش ۴۵۸۱ هنوز به دستم نرسیده است. لطفاً وضعیت آن را پیگیری کنید و زمان تحویل را به من بگویید.',
  },
  {
    reader: 'برگزارکنندگان گرامی',
    subject: 'پاسخ دعوت به نمایشگاه',
    body: 'از دعوت شما به نمایشگاه سپاسگزارم. متأسفانه به دلیل سفری کاری نمی‌توانم در آن شرکت کنم.',
  },
  {
    reader: 'همکاران گرامی',
    subject: 'زمان تازهٔ جلسهٔ هفتگی',
    body: 'جلسهٔ هفتگی از این پس دوشنبه‌ها ساعت ۱۰ برگزار می‌شود.',
  },
]
const letters: Sample[] = [
  {
    reader: 'مدیر محترم',
    subject: 'درخواست دو روز مرخصی',
    body: 'به دلیل جراحی کوچکی، خواهشمندم با دو روز مرخصی من از دوشنبه موافقت فرمایید.',
  },
  {
    reader: 'مدیر محترم',
    subject: 'قطعی اینترنت اداره',
    body: 'اینترنت اداره چند روز است که قطع می‌شود و کار ارباب‌رجوع عقب می‌افتد. خواهشمندم دستور رسیدگی دهید.',
  },
  invoice,
]
const sources = ['android', 'telegram', 'web', 'ios']

/** What the sample customer has had written: more than one page of e-mails, and one that still takes a minute. */
export function addSampleCommunications({ accounts, clock }: Backend, communications: Communications): void {
  const owner = new Owner(accounts.byMobile(sampleMobile)!)
  const add = (tool: 'email_writer' | 'letter_writer', sample: Sample, index: number, daysAgo: number) => {
    const isLetter = tool === 'letter_writer'
    const updatedAt = clock.iso(-daysAgo * 86_400)
    const source = sources[index % sources.length]!
    return communications.add(textOf(sample, isLetter), {
      owner,
      tool,
      type: isLetter ? 'letter' : 'email',
      updatedAt,
      source,
    })
  }
  for (const [index, letter] of letters.entries()) add('letter_writer', letter, index, 12 - index * 4)
  for (let left = 30; left > 0; left--) add('email_writer', emails[left % emails.length]!, left, left)
  const latest = add('email_writer', invoice, 1, 0)
  latest.isGenerating = true
  clock.after(60, () => {
    latest.isGenerating = false
  })
}

const textOf = ({ reader, subject, body }: Sample, isLetter: boolean): WrittenText => ({
  brief: {
    isLetter,
    request: body,
    incoming: '',
    tones: ['formal'],
    length: 'medium',
    mustInclude: [],
    mustAvoid: [],
  },
  language: 'fa',
  isPrivate: false,
  drafted: body,
  parts: {
    ...(isLetter && { date_line: '۲ دی ۱۴۰۵', sender_block: '', recipient_block: reader }),
    subject,
    [isLetter ? 'salutation' : 'greeting']: isLetter ? 'با سلام و احترام' : `${reader}، سلام`,
    body,
    closing: 'با احترام',
    signature: 'نیلوفر رستمی',
  },
  alternatives: { short: subject.split(' ').slice(0, 2).join(' '), clear: `دربارهٔ ${subject}` },
})
