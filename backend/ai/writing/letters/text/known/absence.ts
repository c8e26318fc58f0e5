import { say } from '#backend/ai/hub/text-tools/say.ts'
import { isName } from '#backend/ai/hub/text-tools/spoken-words.ts'
import { nounAsWritten } from '../as-written.ts'
import type { Form } from '../forms/form.ts'
import { sentenceFor, time } from './facts.ts'

const child = '(?:پسر|دختر|بچه|فرزند|نوه)(?:‌?ا?م|‌?مون)'
const named = new RegExp(`(?<!\\p{L})(${child})(?: (\\p{L}+))?(?=[\\s،]|$)`, 'u')
const school = /(?<!\p{L})(?:معلم|مدیر|مدرسه|ناظم|معاون|مربی|مهد|دبستان|دبیرستان|مهدکودک|سرویس)/u
const away =
  /(?<![\p{L}‌])(?:نمیاد|نمی‌آد|نمی‌تونه (?:بیاد|بره)|غایبه?|غیبت (?:داره|کرده|داشته|می‌کنه)|نیومده?|نتونست(?:ه)? بیاد|نتونه بیاد)(?: (?:بوده?|هست|است|می‌شه))?(?: (?:مدرسه|کلاس|مهد|سر کلاس|سرکلاس))?(?![\p{L}‌])/u
const order =
  /(?:^|، )(?:(?:یه |یک )?(?:نامه|ایمیل|پیام) )?به ([^،]+?) (?:بگو|بنویس|بزن|که|خبر بده|اطلاع بده)(?:ید)?(?: که)?(?=[\s،]|$)،? ?/u
const isReason =
  /^چون |مریض|بیمار|تب |سرما|نوبت|وقت |دکتر|دند[او]ن|شکسته|عمل |بستری|مسافرت|سفر|مهم[او]ن|حالش|درد|امتحان|مسابقه|عروسی|مراسم|ختم/u
const told = /^(?:چون |زیرا |آخه )?(?:که )?(.+)$/u

/** «به معلم پسرم بگو فردا نمیاد چون مریضه»: who is away, when and why. */
export function absenceIn(request: string): Form | undefined {
  const [found = '', reader = ''] = order.exec(request) ?? []
  if (!away.test(request) || !school.test(request)) return undefined
  // «معلم دخترم سارا» names her where the sentence doesn't.
  const text = request
    .replace(found, found.startsWith('،') ? '' : ' ')
    .replace(/[.!\s]+$/u, '')
    .trim()
  const [, kid, name = ''] = named.exec(text) ?? named.exec(reader) ?? []
  const who = isName(name) ? `${kid} ${name}` : kid
  if (!who || /[؟?]/.test(text)) return undefined
  const [gone] = away.exec(text)!
  const isPast = /یومد|تونست|بود|کرد|داشت/.test(gone)
  const rest = text.replace(who, ' ').replace(gone, ' ◌ ')
  const whens = [...rest.matchAll(new RegExp(`(?<![\\p{L}‌\\d۰-۹])(?:روز )?(${time})(?![\\p{L}‌\\d۰-۹])`, 'gu'))]
  const left = (whens[0] ? rest.replace(whens[0][0], ' ') : rest).replaceAll('◌', '،')
  const reasons = left
    .split(/[،.]| و (?=[^\s]+ )|(?<= )و(?= )/u)
    .map((one) => one.trim())
    .filter((one) => one && !/^(?:و|چون|که|تا)$/.test(one))
  const sentences = reasons.map((one) => sentenceFor(told.exec(one)![1]!))
  const [reason] = sentences
  // «گواهی دکتر داره» is no reason.
  if (whens.length > 1 || sentences.length > 1 || (reasons[0] && !(reason && isReason.test(reasons[0]))))
    return undefined
  const when = whens[0] && nounAsWritten(whens[0][1]!)
  const one = nounAsWritten(who)
  const isForSchool = !/راننده|سرویس/.test(reader)
  return {
    reader: reader.replace(new RegExp(` ${child}.*$`, 'u'), '') || undefined,
    subject: `غیبت ${one}`,
    core: [say`${one} ${when} ${isPast ? 'غایب بود' : 'نمی‌آید'}${reason && `، چون ${reason.replace(/\.$/, '')}`}.`],
    more: isForSchool ? 'خواهشمندم غیبت او را موجه بدانید.' : undefined,
    mood: isForSchool ? 'request' : 'news',
  }
}
