import type { Passage } from './lines.ts'
import { turnedOrder } from './turn-sentence.ts'

const sign =
  /^(?:در )?(?:ابتدا|اول|سپس|(?:بعد|پس) از آن|بعد(?! از)|پایان(?: کار)?|آخر سر|آخر کار|آخرش|آخر(?! (?:روز|شب|هفته|ماه|سال|وقت|ساعت))|نهایت|حالا)،? /
/** «برای کاردستی اول …»: what all of it is for. */
const aim = /^برای \S+(?: \S+){0,4} (?=(?:اول|ابتدا) )/
/** «در سوختگی اول …», «برای وضو اول …»: the word would tell its place. */
const place = /(?<= )(?:اول|ابتدا|آخر) (?!(?:روز|شب|هفته|ماه|سال|وقت|ساعت)(?: |$))/
const announced = /طرز|دستور(?!\u200c?العمل)|روش|نحوه|چگونه|چطور/
/** In these the order is all. */
const ordered = /مراحل|طرز تهیه/

/** What a text tells to do one after the other; nothing where it says nothing of an order. */
export function stepsIn(sentences: readonly Passage[], title = ''): Passage[] {
  const signs =
    sentences.filter(({ text }) => sign.test(text) || /^برای .* (?:اول|ابتدا) /.test(text)).length +
    Number(announced.test(title)) +
    Number(ordered.test(title))
  // «کاغذ را تا کنید. روی آن قلب بکشید»
  let object = ''
  const steps = sentences.flatMap((sentence) => {
    const task = sentence.text.replace(aim, '').replace(sign, '').replace(place, '')
    const text = firstTask(object ? task.replace(/^((?:روی|داخل|در|به|با) )?آن (?=\S)/, `$1${object} `) : task)
    object = /^(\S+(?: \S+)?) را /.exec(text ?? '')?.[1] ?? object
    return text ? [{ ...sentence, text }] : []
  })
  return signs > 1 && steps.length > 3 ? steps : []
}

/** «سپس …», «بعد از مشتری عذرخواهی کنید»: says something of the order. */
export const tellsOrder = ({ text }: Passage): boolean =>
  sign.test(text) || /^بعد |(?: |^)(?:اول|ابتدا|آخر|پایان|سپس) /.test(text)

/** «جک را قرار دهید» of «سپس جک را قرار دهید و ماشین را بالا ببرید» */
function firstTask(text: string): string | undefined {
  const words = text.split(' ')
  const end = words.findIndex((word, index) => index > 1 && (isOrder(word) || /^می‌\S+یم$/.test(word)))
  const task = words.slice(0, end + 1)
  const isClear =
    task.length > 2 &&
    task.length < 13 &&
    !/[:؟]|(?:^| )(?:آن|این|همین|اگر|قبل|پیش|بعد|پس|سپس)(?: |$)/.test(task.join(' '))
  return end > 0 && isClear ? task.join(' ') : undefined
}

/** «بکشید», but not «نکشید» */
const isOrder = (word: string) => word !== 'باید' && /^(?:در|بر|باز)?ن/.test(turnedOrder(word) ?? '')
