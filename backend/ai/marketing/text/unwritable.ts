import { isSaid } from '#backend/ai/hub/words/is-said.ts'
import { isPersianInLatin, persianLettersWanted } from '#backend/ai/hub/words/latin-persian.ts'
import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { isSad } from '#backend/ai/hub/words/sad-news.ts'
import { wordList } from '#backend/ai/hub/words/word-table.ts'
import type { Brief } from './brief.ts'
import { requestOf } from './caption.ts'
import { isPriced } from './facts.ts'
import { closingsOf } from './invitations.ts'
import { doubtAbout } from './left-out.ts'
import { hasVerb, toldIn, wordCount } from './request-pieces.ts'
import { wishOf } from './wishes.ts'

/** Words that ask for a thought of the writer's own, of which it has none. */
const thoughts = wordList(`
انگیزشی عاشقانه شعر بیت دلنوشته احساسی طنز خنده‌دار فلسفی ادبی غمگین عکس عکسم سلفی غروب طلوع منظره خاطره دلتنگی
همسرم مادرم پدرم دخترم پسرم دوستم خواهرم برادرم عشقم تولدم پست ریلز متن
`)

/** Thoughts, plans and answers to somebody: no post, and nothing that could be made of the user's words. */
const otherWork = new RegExp(
  `^(?:(?:یه|یک|چند(?: تا)?) )?(?:${[
    '(?:متن )?بیو|شعار|ایده',
    '(?:تقویم|برنامه|استراتژی|پلن)[ٔ‌ی]* (?:محتوا|انتشار|پست)',
    '(?:اسم|نام) (?:برای|واسه)',
    '(?:جواب|پاسخ)(?: (?:به|برای))? (?:کامنت|مشتری|نظر|پیام|دایرکت)',
  ].join('|')})`,
  'u',
)
const otherTool = 'ابزار «ایمیل‌نویس» به پیام‌های رسیده پاسخ می‌دهد'

export function workOfOthers(text: string, example = 'کیک شکلاتی، سفارش از یک روز قبل'): string | undefined {
  const [work] = otherWork.exec(text) ?? []
  return (
    work &&
    `«${work}» کار این ابزار نیست${/^(?:جواب|پاسخ)/.test(work) ? `؛ ${otherTool}` : ''}. اینجا چیزی را بنویسید که می‌خواهید در پست یا آگهی بیاید؛ مثلاً: «${example}».`
  )
}

export const moreWanted = 'دو سه نکته یا جملهٔ خودتان را هم بنویسید؛ متن از همان‌ها ساخته می‌شود.'

/** Wished for by many, and nothing that rules could do. */
const unmet = /(?<!\p{L})(?:طنز|خنده[ ‌]?دار|بامزه|شعر|جوک|جا\S* (?:ر[وا] )?خالی بذار|اسم\S* اول \S+ بیاد)(?!\p{L})/u

const draftWith = (unclear: string, text: string): string =>
  `نمی‌دانیم «${unclear}» برای خواننده است یا فقط برای ما. متن شما تا اینجا این است:\n\n${text}\n\nاگر درست است، همین را بردارید؛ وگرنه فقط چیزی را بنویسید که خواننده باید بخواند.`

/** Why a caption or an ad isn't sold: also where nobody can say that all of a request is in it, and nothing else. */
export function whyUnsure(brief: Brief): string | undefined {
  const reason = whyUnwritable(brief)
  if ((reason && reason !== moreWanted) || brief.language !== 'fa' || wishOf(brief.request)) return reason
  const { text } = toldIn(brief.request)
  const doubt = text && doubtAbout(brief)
  return doubt ? draftWith(doubt, text) : reason
}

/** Why no text can be made of it that would be true, or worth its price. */
export function whyUnwritable(brief: Brief): string | undefined {
  const { request, language } = brief
  if (isPersianInLatin(request)) return persianLettersWanted
  if (!/\p{Script=Arabic}/u.test(request)) return
  if (language === 'fa' && wishOf(request)) return
  const { text, unclear, isOrdered } = toldIn(request)
  const example = isSad(readWords(request)) ? 'مراسم یادبود پدرم، جمعه ساعت ۱۶' : 'کیک شکلاتی، سفارش از یک روز قبل'
  if (unclear) return draftWith(unclear, text)
  const [wish] = unmet.exec(request) ?? []
  if (wish && isOrdered && !text.includes(wish))
    return `«${wish}» از ما برنمی‌آید؛ از خودمان چیزی به حرف شما اضافه نمی‌کنیم.${wordCount(text) > 3 ? ` متن ساده‌اش این است:\n\n${text}` : ''}`
  const work = workOfOthers(request.trim(), example) ?? workOfOthers(text, example)
  if (work) return work
  const read = requestOf(brief)
  // «ماهی ۳ میلیون با صبحانه سرویس جدا ساعت ۷ تا ۱۶»: nobody reads that, and we don't know where to part it.
  const isUnparted = language === 'fa' && isPriced(text) && !/[،,](?![\d۰-۹])|[\n؛:.!؟]/.test(text)
  const run = read.isTold
    ? [read.subject].find((piece) => wordCount(piece) > 9)
    : read.facts
        .map((fact) => fact.text)
        .find((piece) => wordCount(piece.replace(/[\d۰-۹]+|(?<!\p{L})(?:و|هزار|میلیون|تومن|تومان)(?!\p{L})/gu, '')) > 5)
  if (isUnparted && run) return `میان چیزهای جدا در «${run}» ویرگول بگذارید تا هر کدام در خط خودش بیاید.`
  const isName =
    read.facts.length === 0 &&
    closingsOf(read).length === 0 &&
    !(isOrdered ? isSaid : hasVerb)(text) &&
    !/مبارک|ممنون|مرسی/.test(text)
  const isUnknown = ['news', 'greeting', 'sorrow'].includes(read.kind)
  const isBare =
    isName &&
    isUnknown &&
    ((isOrdered && wordCount(text) < 6) ||
      /^معرفی [^:]+$/.test(text) ||
      wordCount(text) === 1 ||
      // «مراسم چهلم پدرم، جمعه ساعت ۳» says when.
      (!/[\d۰-۹]/.test(text) && readWords(text).has(...thoughts)))
  const isEmpty = read.kind === 'advice' && read.facts.length === 0 && !/: \S| اول .+ (?:بعد|سپس) /.test(text)
  // «متن برای روز پدر که بابام فوت کرده» tells whom it is for, and nothing that could be posted.
  const isAboutGrief = isOrdered && read.kind === 'sorrow' && /^(?:\S+ ){1,4}که /.test(text)
  // «کپشن انگیزشی برای باشگاه» names no more than that.
  const isOneWord = isOrdered && read.facts.length === 0 && wordCount(text) === 1 && !isSaid(text)
  if (!text || isOneWord || isBare || isEmpty || isAboutGrief) return moreWanted
  if (language !== 'en') return
  const unknown = [read.subject, ...read.facts.map((fact) => fact.text)].filter((piece) =>
    /\p{Script=Arabic}/u.test(piece),
  )
  if (unknown.length > 0) return englishWanted(unknown)
}

export const englishWanted = (unknown: readonly string[]): string =>
  `انگلیسی این کلمه‌ها را نمی‌دانیم: ${[...new Set(unknown)].map((piece) => `«${piece}»`).join('، ')}. انگلیسی‌شان را کنارشان در پرانتز بنویسید.`
