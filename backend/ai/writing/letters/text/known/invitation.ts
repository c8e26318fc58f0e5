import { inWrittenPersian } from '#backend/ai/hub/text-tools/written-persian.ts'
import { isSaid } from '#backend/ai/hub/words/is-said.ts'
import { nounAsWritten } from '../as-written.ts'
import type { Form } from '../forms/form.ts'
import { isSomebody } from '../readers.ts'
import { type Facts, time } from './facts.ts'

const sad = /^(?:مراسم )?(?:ختم|ترحیم|چهلم|هفتم|سوم|سالگرد (?:فوت|درگذشت)|یادبود)/u

const place = (text: string) => nounAsWritten(text.replace(/ اینا(?= |$)/u, '')).replace(/^خانه (?=\S)/u, 'خانهٔ ')

/** What, when and where, each on a line of its own. */
export function invitationTo({ reader, what, when, place: where, told }: Facts): Form {
  const isSad = sad.test(what)
  return {
    reader,
    subject: `دعوت به ${what}`,
    core: [
      `شما را به ${what} دعوت می‌کنم.`,
      `\nزمان: ${when?.replace(/ (?=(?:از )?ساعت )/u, '، ') ?? '[…]'}`,
      `\nمکان: ${where ? place(where.replace(/^(?:در|توی?|محل|مکان|آدرس)[: ]+/u, '')) : '[…]'}`,
      ...told.map((sentence, index) => (index === 0 ? `\n${sentence}` : sentence)),
    ],
    more: isSad ? '\nحضور شما موجب تسلی خاطر ماست.' : '\nحضور شما مایهٔ دلگرمی ماست.',
    mood: isSad ? 'sad' : 'warm',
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
