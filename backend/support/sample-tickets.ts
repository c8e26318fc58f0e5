/*
 * Fills the support pages of the sample customer with past conversations. The tickets are written
 * down as plain data with relative times; `addSampleTickets` then replays each one through
 * `tickets`, opening it, adding its messages in order and marking it read at the right point. One
 * ticket shows every kind of message, two show other states, and nine closed ones make the list
 * long.
 */
import { sampleMobile } from '#backend/core/sample-customer.ts'
import type { Backend } from '#backend/parts.ts'
import { pdf, photo, refusedCode, type SampleFile, soundFile, voice } from './sample-files.ts'
import type { TicketStatus, Tickets } from './tickets.ts'

/**
 * `body` may be empty when files say it all.
 */
interface PastMessage {
  author: 'customer' | 'staff' | 'system' | 'assistant'
  body: string
  files?: SampleFile[]
  /** After the first message. */
  minutesLater?: number
}

interface PastTicket {
  subject: string
  /**
   * The name of a support topic, or null for a ticket without one.
   */
  category: string | null
  status: TicketStatus
  /**
   * Must reach further back than the last message's `minutesLater`, or that message would lie in
   * the future: 26 hours are 1560 minutes, enough for 1442.
   */
  hoursAgo: number
  messages: PastMessage[]
  /** Messages at the end that the customer hasn't seen. */
  unread?: number
}

const orders = 'گیفت کارت و سفارش‌ها'

/** Every kind of message, as they may come in one conversation. */
const codeTrouble: PastTicket = {
  subject: 'کد گیفت کارت اپل فعال نمی‌شود',
  category: orders,
  status: 'pending_customer',
  hoursAgo: 26,
  unread: 2,
  messages: [
    {
      author: 'customer',
      body: 'سلام، کدی که دیروز خریدم در App Store خطا می‌دهد. چند بار هم با دقت وارد کردم. عکسش را گذاشتم.',
      files: [refusedCode('XK7M-42QD-9RTL')],
    },
    {
      author: 'assistant',
      body: 'پیام شما ثبت شد. تا پاسخ همکارانم، راهنمای فعال‌سازی را در help.example.com/apple?from=ticket&step=2 ببینید.',
      minutesLater: 1,
    },
    {
      author: 'staff',
      body: 'سلام نیلوفر خانم، وقت به‌خیر. کد را بررسی کردم و سالم است. توضیح کاملش را در پیام صوتی گفتم.',
      files: [voice(14, true)],
      minutesLater: 12,
    },
    {
      author: 'customer',
      body: 'ممنون. منطقهٔ حساب من آمریکاست، این هم عکس تنظیمات و فاکتور خرید:',
      files: [refusedCode('US REGION', 265), refusedCode('XK7M-42QD', 330), pdf('فاکتور خرید.pdf', 'Invoice 99991')],
      minutesLater: 31,
    },
    {
      author: 'system',
      body: 'درخواست به بخش تحویل سپرده شد.',
      files: [pdf('گزارش بررسی.pdf', 'Report')],
      minutesLater: 40,
    },
    {
      author: 'staff',
      body: 'کد تازه‌ای برایتان فعال شد و در همان سفارش منتظر شماست:\nhttps://varnelo.example/account/orders/VL-99991\nمراحل وارد کردنش هم در این چهار عکس است.',
      files: [
        photo({ title: 'Step 1', hue: 210 }),
        photo({ title: 'Step 2', hue: 160 }),
        photo({ title: 'Step 3', hue: 290 }),
        photo({ title: 'Step 4', hue: 35 }),
      ],
      minutesLater: 1440,
    },
    {
      author: 'staff',
      body: '',
      files: [voice(6, false), soundFile('راهنمای صوتی.wav')],
      minutesLater: 1442,
    },
  ],
}

/**
 * Without `unread` the customer counts as having read everything.
 */
const waiting: PastTicket = {
  subject: 'پیگیری سفارش شماره مجازی',
  category: 'شماره مجازی',
  status: 'pending_support',
  hoursAgo: 1,
  messages: [{ author: 'customer', body: 'شماره را خریدم ولی پیامک تلگرام نمی‌رسد. می‌شود شماره را عوض کنید؟' }],
}

const solved: PastTicket = {
  subject: 'مبلغ شارژ به کیف پول اضافه نشد',
  category: 'پرداخت و کیف پول',
  status: 'resolved',
  hoursAgo: 80,
  messages: [
    { author: 'customer', body: '500 هزار تومان از کارتم کم شد ولی کیف پولم هنوز شارژ نشده.' },
    { author: 'staff', body: 'پرداخت شما پیدا شد و همین حالا به کیف پولتان اضافه شد.', minutesLater: 22 },
  ],
}

/** Older ones, more than fit on the first page of the list. */
const closed = [
  ['سؤال دربارهٔ سرور مجازی', 'سرور مجازی'],
  ['تغییر شمارهٔ موبایل حساب', 'حساب کاربری و احراز هویت'],
  ['اعتبار هوش مصنوعی کم شد', 'ابزارهای هوش مصنوعی'],
  ['فاکتور رسمی می‌خواهم', null],
  ['کد ایکس‌باکس برای منطقهٔ ترکیه', orders],
  ['تأیید مدارک چقدر طول می‌کشد؟', 'حساب کاربری و احراز هویت'],
  ['لغو سفارش استیم', orders],
  ['پیشنهاد: پرداخت قسطی', 'سایر موارد'],
  ['نصب سیستم‌عامل دوم روی سرور', 'سرور مجازی'],
].map(
  ([subject, category], index): PastTicket => ({
    subject: subject!,
    category: category!,
    status: 'closed',
    hoursAgo: 200 + index * 190,
    messages: [
      { author: 'customer', body: `سلام، ${subject}` },
      {
        author: 'staff',
        body: 'سلام، پیگیری کردم و نتیجه را برایتان پیامک کردم. اگر سؤال دیگری بود، در خدمتم.',
        minutesLater: 35,
      },
      { author: 'system', body: 'این تیکت بسته شد.', minutesLater: 4000 },
    ],
  }),
)

/** What the sample customer has written to support so far. */
export function addSampleTickets({ accounts, clock }: Backend, tickets: Tickets): void {
  // The sample customer must already have an account when this runs.
  const customer = accounts.byMobile(sampleMobile)!
  // What is left in `draft` is subject, category and status, which go to `tickets.open` unchanged.
  // Tickets are not opened by age: the one from 26 hours ago comes before the one from an hour
  // ago.
  for (const { hoursAgo, messages, unread = 0, ...draft } of [codeTrouble, waiting, solved, ...closed]) {
    // Hours and minutes both become seconds from now. In the first ticket 1440 minutes after 26
    // hours ago gives -93 600 + 86 400 = -7200, two hours ago.
    const at = (minutesLater: number) => clock.iso(-hoursAgo * 3600 + minutesLater * 60)
    const { thread } = tickets.open({ ...draft, customer, createdAt: at(0) })
    for (const [index, { author, body, files = [], minutesLater = 0 }] of messages.entries()) {
      // Reading happens just before the first unseen message is added. With seven messages and two
      // unread that is at index 5, so the last two stay new.
      if (index === messages.length - unread) thread.markRead(customer)
      // Only the customer's messages name a sender; for the others `from` is left out altogether.
      const from = author === 'customer' ? customer : undefined
      const message = thread.add({ author, ...(from && { from }), body, files, at: at(minutesLater) })
      // Details are kept under the file objects that the added message holds, not under the
      // samples, so they can only be set afterwards. The two lists are matched by position.
      for (const [place, file] of message.files.entries()) tickets.fileDetails.set(file, files[place]!.details ?? {})
    }
    // With nothing unread the index never reaches the number of messages, so the loop has not
    // marked the thread yet.
    if (unread === 0) thread.markRead(customer)
  }
}
