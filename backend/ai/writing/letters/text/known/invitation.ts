import { inWrittenPersian } from '#backend/ai/hub/text-tools/written-persian.ts'
import { isSaid } from '#backend/ai/hub/words/is-said.ts'
import { nounAsWritten } from '../as-written.ts'
import type { Form } from '../forms/form.ts'
import { isSomebody } from '../readers.ts'
import { sentenceFor, time } from './facts.ts'

const invited =
  /^(?:(?:یه|یک) )?(?:(?:متن|پیام|نامه|کارت|ایمیل) )?دعوت(?:[ ‌]?نامه)?(?:‌ای)?(?: (?:رسمی|دوستانه|قشنگ))*(?: (?:از )?(?!به |برای )([^،]+?))? (?:به|برای|جهت) (.+)$/su
const toInvite =
  /^(?:می‌خوا(?:ه)?م |از )?([^،]+?)(?: ر[وا])? (?:به|برای) ([^،]+?) دعوت کن(?:م|ید)?(?: (?:به|برای))?(?:،| |$)(.*)$/su
const sad = /^(?:مراسم )?(?:ختم|ترحیم|چهلم|هفتم|سوم|سالگرد (?:فوت|درگذشت)|یادبود)/u

const place = (text: string) => nounAsWritten(text.replace(/ اینا(?= |$)/u, '')).replace(/^خانه (?=\S)/u, 'خانهٔ ')

/** «دعوت به تولد پسرم جمعه ساعت ۵ خونه مامانم اینا»: what, when and where, each on a line of its own. */
export function invitationIn(request: string): Form | undefined {
  const text = request.replace(/[.!\s]+$/u, '')
  const [, who, event, rest] = toInvite.exec(text) ?? []
  const [, named = who, asked = `${event}، ${rest}`] = invited.exec(text) ?? []
  // «دعوت‌نامه برای همکارا به مهمانی …»
  const [, guests = '', occasion = ''] = /^([^،]+?) (?:به|جهت) (.+)$/su.exec(asked) ?? []
  const isToGuests = !named && isSomebody(guests)
  const [reader, all] = isToGuests ? [guests, occasion] : [named, asked]
  if ((!event && !invited.test(text)) || (reader && !isSomebody(reader))) return undefined
  const when = new RegExp(`(?<![\\p{L}‌\\d۰-۹])(?:(?:در|برای) )?(${time})(?![\\p{L}‌\\d۰-۹])`, 'u').exec(all)
  const end = when?.index ?? all.indexOf('،')
  const what = nounAsWritten(all.slice(0, end < 0 ? undefined : end).replace(/[،\s]+$/u, ''))
  const [first = '', ...more] = (when ? all.slice(when.index + when[0].length) : end < 0 ? '' : all.slice(end))
    .split(/[،\n]|\.(?![\d۰-۹])/u)
    .map((piece) => piece.trim())
    .filter(Boolean)
  const isPlace = first !== '' && !/^(?:به|برای|بابت) /.test(first) && !isSaid(first) && first.split(' ').length < 9
  const told = (isPlace ? more : [first, ...more]).filter(Boolean).map((clause) => sentenceFor(clause, reader))
  // «دعوت به همکاری» is another letter.
  if (
    !what ||
    /^(?:همکاری|مصاحبه)/.test(what) ||
    isSaid(what) ||
    what.split(' ').length > 9 ||
    told.includes(undefined)
  )
    return undefined
  return {
    reader,
    subject: `دعوت به ${what}`,
    core: [
      `شما را به ${what} دعوت می‌کنم.`,
      `\nزمان: ${when ? nounAsWritten(when[1]!).replace(/ (?=ساعت )/u, '، ') : '[…]'}`,
      `\nمکان: ${isPlace ? place(first.replace(/^(?:در|توی?|محل|مکان|آدرس)[: ]+/u, '')) : '[…]'}`,
      ...told.map((sentence, index) => (index === 0 ? `\n${sentence}` : sentence!)),
    ],
    more: sad.test(what) ? '\nحضور شما موجب تسلی خاطر ماست.' : '\nحضور شما مایهٔ دلگرمی ماست.',
    mood: sad.test(what) ? 'sad' : 'warm',
  }
}

const event =
  /^(?:(?:یه |یک )?(?:نامه|ایمیل|پیام|اطلاعیه) )?(?:(?:به|برای) ([^،]+?) (?:بگو|بنویس|بزن|که|خبر بده)(?:ید)?(?: که)? )?((?:مراسم|جلسهٔ?|جشن|عروسی|ختم|کلاس|همایش|آزمون|امتحان|مسابقهٔ?|کارگاه) .+)$/su

/** «به فامیل بگو مراسم چهلم پدرم جمعه ساعت ۳ مسجد الزهرا»: it takes place. */
export function eventIn(request: string): Form | undefined {
  const text = request
    .replace(/[.!\s]+$/u, '')
    .replace(/^(.+)، (به [^،]+?) (?:بگو|بنویس|خبر بده|اطلاع بده)(?:ید)?$/su, '$2 بگو $1')
  const [, reader, told = ''] = event.exec(text) ?? []
  const when = new RegExp(`(?<![\\p{L}‌\\d۰-۹])(${time})(?![\\p{L}‌\\d۰-۹])`, 'u').exec(told)
  if (
    !when ||
    /[،؟?]/.test(told) ||
    isSaid(told) ||
    isSaid(inWrittenPersian(told, true)) ||
    (reader && !isSomebody(reader))
  )
    return undefined
  const what = nounAsWritten(told.slice(0, when.index).trim())
  const where = told
    .slice(when.index + when[0].length)
    .trim()
    .replace(/^(?:در|توی?) /u, '')
  if (!what.includes(' ') || where.split(' ').length > 6 || / (?:برای|به|از|با) /.test(` ${where} `)) return undefined
  return {
    reader,
    subject: what,
    core: [`${what} ${nounAsWritten(when[1]!)}${where && ` در ${place(where)}`} برگزار می‌شود.`],
    mood: sad.test(what) ? 'sad' : 'news',
  }
}
