/*
 * Writes the first scripts of a project's messages from its business details. readyLines looks up
 * the writer for a kind and hands it the business and a function that picks the wording for the
 * tone. Writers return their lines in spoken order and leave a falsy value where a detail is
 * missing; readyLines drops those, so no writer has to build its list conditionally.
 */
import type { Department, Kind } from './ivr-options.ts'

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

/**
 * A falsy value stands for a line that is left out, which allows the short form "detail &&
 * sentence".
 */
type Line = string | false | undefined
/** Picks the words for the tone. */
type Say = (formal: string, friendly: string, brief: string) => string

/**
 * Any tone other than "friendly" and "brief" gets the formal words.
 */
const sayFor =
  ({ tone }: Business): Say =>
  (formal, friendly, brief) =>
    tone === 'friendly' ? friendly : tone === 'brief' ? brief : formal

/** What callers press, behind the words that say for whom. */
export function keyLine(business: Business, words: string, key: string): string {
  // The two signs are written out as words; any other key follows the word for number as it is.
  const name = { '*': 'علامت ستاره', '#': 'علامت مربع' }[key] ?? `عدد ${key}`
  return words + sayFor(business)(`، ${name} را وارد کنید.`, `، ${name} را بزنید.`, `، ${name}.`)
}

/**
 * A row without a name or without a key can't be announced, so it is skipped. The key "0" is a
 * string that isn't empty and therefore counts.
 */
export const departmentsOf = ({ details }: Business): Department[] =>
  (details.departments ?? []).filter(({ name, key }) => name && key)

/** The beginning of the sentence that sends callers to it. */
export const departmentWords = (business: Business, name: string): string =>
  sayFor(business)(`برای ارتباط با ${name.replace(/^(?!واحد )/, 'واحد ')}`, `برای ${name}`, name)

export const operatorLine = (business: Business): string | undefined => {
  const { operator_key: key } = business.details
  const words = sayFor(business)('برای گفت‌وگو با اپراتور', 'برای حرف زدن با همکارمان', 'اپراتور')
  return key && keyLine(business, words, key)
}

/**
 * Adds a full stop unless the text already ends with a sentence mark. Callers check for empty text
 * first, since that would come out as a lone full stop.
 */
const ended = (text: string) => text.trim().replace(/(?<![.!?؟…])$/, '.')

/** Behind a colon stands whatever was typed. The form comes with hours, which mean nothing beside «شبانه‌روزی». */
function openingHours({ days = '', open, close }: Business['details']): Line {
  // Either end may be missing; what remains still reads as "from" or "until" alone.
  const hours = [open && `از ${open}`, close && `تا ${close}`].filter(Boolean).join(' ')
  // Days that speak of 24 hours, in either kind of digits, suppress the hours. Otherwise both are
  // joined: the days, a comma, then for example «از 08:00 تا 17:30».
  const all = [days, !/شبانه.?روز|24|۲۴/.test(days) && hours].filter(Boolean).join('، ')
  return all && `زمان پاسخگویی: ${ended(all)}`
}

/**
 * The Record type demands a writer for each Kind, so a new kind doesn't compile without its texts.
 */
const texts: Record<Kind, (business: Business, say: Say) => Line[]> = {
  // The brief tone has no words of thanks: its empty string is dropped later.
  welcome: ({ business_name: name }, say) => [
    say(
      `با سلام و احترام، به ${name || 'مجموعهٔ ما'} خوش آمدید.`,
      `سلام، به ${name || 'مجموعهٔ ما'} خوش آمدید.`,
      `سلام، ${name || 'خوش آمدید'}.`,
    ),
    say('از تماس شما سپاسگزاریم.', 'خوشحالیم که زنگ زدید.', ''),
  ],
  // Departments come in the order in which they were entered, the operator last. With neither, the
  // list is empty and so is the script.
  menu: (business) => [
    ...departmentsOf(business).map(({ name, key }) => keyLine(business, departmentWords(business, name), key)),
    operatorLine(business),
  ],
  after_hours: ({ details }, say) => [
    say('تماس شما بیرون از ساعت کاری ماست.', 'الان بیرون از ساعت کاری ماست.', 'اکنون بیرون از ساعت کاری است.'),
    openingHours(details),
    siteLine(details),
  ],
  // The first sentence gets its full stop from one branch or the other: from the typed reason
  // through ended, or directly when no reason is given.
  holiday: ({ details }, say) => [
    say('مجموعهٔ ما تعطیل است', 'این روزها تعطیل هستیم', 'تعطیل هستیم') +
      (details.holiday ? `: ${ended(details.holiday)}` : '.'),
    details.return && `بازگشت به کار: ${ended(details.return)}`,
    siteLine(details),
  ],
  queue: (_, say) => [
    say(
      'همکاران ما در حال پاسخگویی به دیگر تماس‌گیرندگان هستند.',
      'همهٔ همکاران ما پای تلفن هستند.',
      'لطفاً منتظر بمانید.',
    ),
    say('لطفاً منتظر بمانید؛ تماس شما به نوبت وصل می‌شود.', 'چند لحظه صبر کنید تا نوبت شما شود.', ''),
  ],
  invalid: (_, say) => [
    say(
      'عدد واردشده در فهرست نیست. لطفاً دوباره انتخاب کنید.',
      'این عدد در فهرست ما نبود؛ یک بار دیگر انتخاب کنید.',
      'عدد نادرست است؛ دوباره انتخاب کنید.',
    ),
  ],
  voicemail: (_, say) => [
    say(
      'لطفاً پس از شنیدن بوق، نام، شماره و پیام خود را بگویید.',
      'بعد از بوق، نام و پیامتان را بگویید تا با شما تماس بگیریم.',
      'پس از بوق پیام بگذارید.',
    ),
  ],
  promo: ({ details }) => [details.promo && ended(details.promo), siteLine(details)],
}

/** Not «نداریم», which some type there. */
const siteLine = ({ website = '' }: Business['details']): Line =>
  /\w\.\w/.test(website) && `نشانی ما در اینترنت: ${website.trim()}`

/**
 * A kind without texts gives an empty list instead of an error.
 */
export const readyLines = (kind: string, business: Business): string[] =>
  (texts[kind as Kind]?.(business, sayFor(business)) ?? []).filter((line): line is string => Boolean(line))
