import type { Department, Kind } from '../ivr-options.ts'

export interface Business {
  business_name: string
  business_type: string
  tone: string
  details: {
    days?: string
    open?: string
    close?: string
    holiday?: string
    return?: string
    website?: string
    promo?: string
    operator_key?: string
    departments?: Department[]
  }
}

type Tone = 'formal' | 'friendly' | 'brief'
type Line = string | false | undefined | ''

const officeHours = (days: string, hours: string) =>
  (days || hours) && `${hours ? 'ساعت' : 'روزهای'} پاسخگویی ${[days, hours].filter(Boolean).join('، ')} است.`

/** Many holidays are days of mourning: only of the others one says that they may be happy. */
const holidayWish = (holiday = '') =>
  /نوروز|سال نو|عید|یلدا|میلاد|ولادت/.test(holiday)
    ? `${holiday.replace(/^تعطیلات /, '')} مبارک!`
    : holiday && `به مناسبت ${holiday}،`

/** The lines of each message. "say" picks the words for the tone. */
const texts: Record<Kind, (business: Business, say: (words: Record<Tone, string>) => string) => Line[]> = {
  welcome: ({ business_name: name }, say) => [
    say({
      formal: `با سلام و احترام، به ${name || 'مجموعهٔ ما'} خوش آمدید.`,
      friendly: `سلام، خیلی خوش آمدید به ${name || 'مجموعهٔ ما'}.`,
      brief: `سلام، ${name || 'خوش آمدید'}.`,
    }),
    say({ formal: 'از تماس شما سپاسگزاریم.', friendly: 'خوشحالیم که زنگ زدید.', brief: '' }),
  ],
  menu: ({ details }, say) => [
    ...(details.departments ?? [])
      .filter(({ name, key }) => name && key)
      .map(({ name, key }) =>
        say({
          formal: `برای ارتباط با واحد ${name}، عدد ${key} را وارد کنید.`,
          friendly: `برای ${name}، عدد ${key} را بزنید.`,
          brief: `${name}، عدد ${key}.`,
        }),
      ),
    details.operator_key &&
      say({
        formal: `برای گفت‌وگو با اپراتور، عدد ${details.operator_key} را وارد کنید.`,
        friendly: `اگر می‌خواهید با همکارمان حرف بزنید، عدد ${details.operator_key} را بزنید.`,
        brief: `اپراتور، عدد ${details.operator_key}.`,
      }),
  ],
  after_hours: ({ details: { days = '', open = '', close = '', website } }, say) => [
    say({
      formal: 'تماس شما خارج از ساعت کاری ماست.',
      friendly: 'الان در دفتر نیستیم.',
      brief: 'اکنون خارج از ساعت کاری است.',
    }),
    officeHours(days, open && close && `از ${open} تا ${close}`),
    website && `در هر ساعت از شبانه‌روز می‌توانید به ${website} سر بزنید.`,
  ],
  holiday: ({ details }, say) => [
    say({
      formal: `به مناسبت ${details.holiday || 'تعطیلات'}، پاسخگوی تماس شما نیستیم.`,
      friendly: `${holidayWish(details.holiday)} این روزها تعطیل هستیم.`.trim(),
      brief: details.holiday ? `به مناسبت ${details.holiday} تعطیل هستیم.` : 'این روزها تعطیل هستیم.',
    }),
    details.return && `از ${details.return} دوباره در خدمت شما هستیم.`,
  ],
  queue: (_, say) => [
    say({
      formal: 'همکاران ما در حال پاسخگویی به دیگر تماس‌گیرندگان هستند.',
      friendly: 'همهٔ همکاران ما پای تلفن هستند.',
      brief: 'لطفاً منتظر بمانید.',
    }),
    say({
      formal: 'لطفاً منتظر بمانید؛ تماس شما به نوبت وصل می‌شود.',
      friendly: 'چند لحظه صبر کنید، زود نوبت شما می‌شود.',
      brief: '',
    }),
  ],
  invalid: (_, say) => [
    say({
      formal: 'عدد واردشده در فهرست نیست. لطفاً دوباره انتخاب کنید.',
      friendly: 'این عدد در فهرست ما نبود؛ یک بار دیگر انتخاب کنید.',
      brief: 'عدد نادرست است؛ دوباره انتخاب کنید.',
    }),
  ],
  voicemail: (_, say) => [
    say({
      formal: 'لطفاً پس از شنیدن بوق، نام، شماره و پیام خود را بگویید.',
      friendly: 'بعد از بوق، نام و پیامتان را بگویید تا با شما تماس بگیریم.',
      brief: 'پس از بوق پیام بگذارید.',
    }),
  ],
  promo: ({ details: { promo, website } }) => [
    promo || 'برای آگاهی از پیشنهادهای تازهٔ ما، با همکارانمان صحبت کنید.',
    website && `جزئیات را در ${website} ببینید.`,
  ],
}

/** The ready text for a kind of message. */
export function composeLines(kind: string, business: Business): string[] {
  const tone = (['formal', 'friendly', 'brief'] as const).find((known) => known === business.tone) ?? 'formal'
  const write = texts[kind as Kind]
  return write ? write(business, (words) => words[tone]).filter((line): line is string => Boolean(line)) : []
}

const additions: Partial<Record<Kind, string>> = {
  welcome: 'برای بهتر شدن خدمات، این گفت‌وگو ضبط می‌شود.',
  menu: 'برای شنیدن دوبارهٔ فهرست، کلید ستاره را بزنید.',
  after_hours: 'اگر پیام بگذارید، نخستین روز کاری با شما تماس می‌گیریم.',
  queue: 'از شکیبایی شما سپاسگزاریم.',
}

/** As the AI writes it: with a pause, and a little more than the template. */
export function writeLines(kind: string, business: Business): string[] {
  const lines = composeLines(kind, business)
  const addition = additions[kind as Kind]
  return addition ? [...lines, '', addition] : lines
}
