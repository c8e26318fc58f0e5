import { isName } from '#backend/ai/hub/text-tools/spoken-words.ts'
import { isAdjective, isWritten } from '#backend/ai/hub/words/dictionary.ts'
import { isUsual } from '#backend/ai/hub/words/everyday-words.ts'
import { isSaid } from '#backend/ai/hub/words/is-said.ts'
import { isParticiple, predicatesIn } from '#backend/ai/hub/words/predicates.ts'
import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { isVerb } from '#backend/ai/hub/words/verbs.ts'
import { wordSet } from '#backend/ai/hub/words/word-table.ts'
import { plainText } from '#backend/core/plain-text.ts'
import { thirdPerson } from './to-reader/you-forms.ts'

/** They say what is wanted, or are said in quite other words, such as «فوت کرده» («درگذشت»). */
const small = wordSet(`
برای واسه بابت خاطر بخاطر درباره مورد راجع جهت مناسبت براش ازش بهش برام بهم
نامه ایمیل پیام پیامک متن یادداشت بنویس بنویسید بگو بگید بگم بده بزن بفرست بپرس بخواه خواهش تقاضا کن کنید خبر اطلاع جواب پاسخ تشکر تبریک تسلیت
سلام خسته نباشید وقت بخیر ممنون مرسی لطفا میخوام میخواستم میشه خیلی کوتاه قشنگ زیبا رسمی محترمانه مودبانه دوستانه
فوت کرده کردن شده شدن کرد شد داده دست دنیا رفته مامان بابا مامانش باباش مامانم بابام زنگ بزنه
`)

const piecesOf = (text: string) => text.split(/[^\p{L}\p{M}\p{N}‌]+/u).map((word) => ({ word, left: bonesOf(word) }))

/** What stays of a word, spoken, written or said to the reader: «نون» and «نان», «اومده» and «آمدید». */
const bonesOf = (word: string) =>
  plainText(word)
    .replaceAll('\u200c', '')
    .replace(/^ن?می(?=..)/, '')
    .replace(/[اویه]/g, '')

/** What a text is wanted for: a letter without them is another one. */
const kinds = wordSet('خداحافظی دلداری رزرو استعفا اعتراض عذرخواهی')

/** «به کسایی که ثبت‌نام کردن بگو» */
const whoItIs = /^(?:به|از|برای) [^،]+? که [^،]+? (?=(?:بگو|بنویس)(?: |$))/u

/** What was typed and stands nowhere in the letter, where that is more than a turn of phrase. It knows nothing of how that was made. */
export function lostWords(request: string, letter: string, most = 2): string[] {
  const kept = piecesOf(`${letter} ${letter.replaceAll('\u200c', ' ')}`)
  const isKept = (bones: string) =>
    kept.some(
      ({ left }) =>
        left.startsWith(bones.slice(0, most === 0 ? 3 : 2)) ||
        (most > 0 && bones[2] && left.startsWith(bones.slice(1, 3))),
    )
  const lost = piecesOf(request.replace(whoItIs, ''))
    .filter(
      ({ word, left }) => left.length > 1 && !small.has(plainText(word).replaceAll('\u200c', '')) && !isKept(left),
    )
    .map(({ word }) => word)
  return lost.length > most || lost.some((word) => kinds.has(word)) ? lost : []
}

/** «درباره چک برگشتی آقای محمدی.» names a subject and says nothing of it. */
export const onlyNames = (sentence: string): string | undefined => {
  const [, topic = ''] = /^(?:دربار(?:ه‌ی|ه|هٔ)|در مورد|راجع به|در خصوص) ([^،.؟!:\n]+)[.]?$/u.exec(sentence) ?? []
  return topic && !isVerb(plainText(topic.split(' ').at(-1)!)) ? topic : undefined
}

/** Verbs that no table knows («ببینمتان»), what else may follow one, and what a clause behind it goes on with. */
const mayFollow = /^(?:ب|ن|در)\S*(?:م|د|ید|یم)(?:ش|تان)?$|^(?:یا|نه|و|در|چیست|را|آفرین|تبریک|مرسی|برای(?:م|مان|تان))$/
const isVerbBehind = (word: string) => mayFollow.test(word) && !isAdjective(plainText(word))

/** «هزینه‌اش شده ۴۵ میلیون», «افتاد ساعت ۴ همان جا»: said behind its verb, and clear all the same. */
const isWhenOrWhere =
  /^(?:[\d۰-۹]|ساعت |تا |از |داخل |روی |کنار |جلوی |هنوز|الان|امروز|فردا|دیروز|همین|همان|هفته |ماه |شنبه|یک‌?شنبه|دوشنبه|سه‌?شنبه|چهارشنبه|پنج‌?شنبه|جمعه)(?:\S* ?){0,5}$/u

/** «توپتان افتاده حیاط ما», «می‌خواهم مرجوع کنم گوشی خراب است»: only who speaks goes on behind the verb like this. */
export function behindVerb(text: string): string | undefined {
  const { list } = readWords(text)
  const verbs = predicatesIn(list)
  for (const [index, at] of verbs.entries()) {
    const { clause, text: verb } = list[at]!
    const next = list.findIndex((word, other) => other > at && word.clause !== clause)
    const tail = list.slice(at + 1, next < 0 ? undefined : next).map((word) => word.text)
    const isLast = list[verbs[index + 1] ?? -1]?.clause !== clause
    // «با آن که …», «پولی که …», «تعطیل است به خاطر فوت مادرم»
    const goesOn =
      list[next]?.text === 'که' ||
      verb === 'باید' ||
      /^(?:بابت|به (?:خاطر|دلیل|علت))/.test(tail.join(' ')) ||
      /^می.شود \d/.test(`${verb} ${tail[0]}`) ||
      isWhenOrWhere.test(tail.join(' ')) ||
      tail.some(isVerbBehind)
    if (isLast && tail.length > 0 && !goesOn) return [verb, ...tail].join(' ')
  }
  return undefined
}

const isPlace = /خیابان|کوچه|پلاک|میدان|آدرس|نشانی|طبقه|واحد|ساعت|شماره|کد |تومان|درصد|[\d۰-۹]{4}/u

/** «کندند», «منتظرم», «دست ماست» */
const saysSomething = (word: string, isLast: boolean) =>
  isVerb(plainText(word)) ||
  isParticiple(plainText(word)) ||
  thirdPerson(word) !== undefined ||
  /..ست$/.test(word) ||
  (isLast && (/..یم$/.test(word) || (/..م$/.test(word) && isAdjective(plainText(word.slice(0, -1))))))

/**
 * «به مدیر کارخانه نامهٔ دسته‌جمعی», «لغو قرارداد چون …»: what says nothing by itself was meant for the writer of the letter. An
 * address or a number may stand behind a sentence.
 */
export function saysNothing(text: string): string | undefined {
  const clauses = text.split(/[،؛؟!\n]|\.(?![\d۰-۹])/u).map((clause) => clause.trim())
  return clauses.find((clause, index) => {
    const [main = ''] = clause.split(/ (?:چون|زیرا) /)
    const words = main.split(' ')
    return (
      words.length > 2 &&
      ((/^(?:لغو|درخواست|تقاضای?|نامه|پاسخ|جواب|معرفی) /.test(main) &&
        !/می‌|(?:دار|کرد|داد)\S*م(?!\p{L})|ید$|ست$/u.test(main)) ||
        !isSaid(main)) &&
      !words.some((word, at) => saysSomething(word, at === words.length - 1)) &&
      !/ را /.test(main) &&
      // «…، اسمش ستایش رضایی کلاس پنجم»
      (index === 0 ? !isPlace.test(main) : /^(?:لغو|درخواست|نامه|معرفی) /.test(main)) &&
      !/^(?:چون|زیرا|اگر|نه|یا|مثل|مخصوصاً|به نظر|به هر حال|با توجه|ممنون|ببخشید|شرمنده) /.test(main)
    )
  })
}

/** «عصره», «ایمیلمم», «تو این مدرسه ن»: an ending that nobody writes, behind a known word. */
export const strangeWordsIn = (text: string): string[] =>
  (text.match(/[\p{L}\p{M}‌]+/gu) ?? []).filter((word) => {
    const isKnown = (one: string) =>
      [one, plainText(one)].some((form) => isWritten(form) || isVerb(form) || isUsual(form))
    const [, stem] = /^(..+?)(?:ایی?|[اهن]|(?<=[یم])م)$/u.exec(word) ?? []
    return word === 'ن' || (stem !== undefined && !isKnown(word) && !isName(word) && isKnown(stem))
  })

/** «لطفاً حرکت ساعت ۵ صبح از میدان تجریش لباس گرم بیاورید»: so much at once, and done to nothing, is two sentences. */
export const asksTooMuch = (text: string): boolean =>
  text
    .split(/[،؛:؟!.\n]| (?:و|که|یا|چون|ولی|اما|اگر|زیرا|وقتی|وگرنه|تا) /)
    .some((clause) => /لطفاً (?!.* را ).*بیا(?:ی|ور)ید/u.test(clause) && clause.trim().split(/\s+/).length > 8)
