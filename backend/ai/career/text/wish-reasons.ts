import { isAdjective, isNoun } from '#backend/ai/hub/words/dictionary.ts'
import { readWords } from '#backend/ai/hub/words/read-words.ts'

const end = '(?![\\p{L}‌])'
/** Ends what is asked for: «… رو حذف کن», «… بیاد بالا». */
const deed = new RegExp(
  `^(?:ب?کن(?:ید|ین)?|(?:بر|ور)دار(?:ید|ین|ش|شون)?|ن?نویس(?:ید|ین|ش)?|بنویس(?:ید|ین|ش)?|ن?گو|بگ(?:و|ید|ین)|ن?یار(?:ید|ین|ش)?|بیار(?:ید|ین|ش)?|ببر(?:ش)?|ب[ذز]ار(?:ید|ین|ش)?|بگذار(?:ید)?|ب?ش(?:ه|ود|ن)|ن?باش(?:ه|د|ن)|ن?یاد|بیاد|بره|برود|بزن(?:ید|ش)?|بده|بدید)${end}`,
  'u',
)
const aims = /^(?:اول|آخر|بالا|پایین|ته|سر|جلو)(?:ش|تر)?$/

/** What people say beside a wish: «… ادعای زیادیه», «منقضی شده», «نمیتونم ثابتش کنم». */
function isReason(words: readonly string[]): boolean {
  const text = words.join(' ')
  if (text === '' || /^(?:(?:اون|این|آن|پس|خب|یه|لطفا|خیلی|دیگه|فقط یه چیزی|ببین|راستی)[ ،]*)+$/.test(text)) return true
  const isOther =
    words.some((word) => deed.test(word)) ||
    /[\d۰-۹]|(?<![\p{L}‌])(?:به ?جز|غیر|مگر|ولی|اما|نه|هم|بقیه|فقط|جای|جاش|جایش|عوضش|بیشتر|کمتر|کوتاه\S*|طولانی\S*|بلند\S*|دراز\S*|زیاده?|کمه?|رسمی\S*|ساده\S*|توضیح|حذف|اضافه|طوری|جوری|مثل|انگار)(?![\p{L}‌])/u.test(
      text,
    )
  const isSaid = (word: string) =>
    /^(?:تره|.+تره|.{2,}[^ا]مش|ن?می ?‌?\S+|ن?شد\S*|ن?دار[مهد]|ندار\S*|نیست\S*|بود\S*|هست\S*|است)$/.test(word) ||
    (/ه$/.test(word) && !isNoun(word) && (isAdjective(word.slice(0, -1)) || isNoun(word.slice(0, -1))))
  return !isOther && (readWords(text).hasVerb() || words.some(isSaid))
}

const removal =
  /^(?:(?:(?:پاک|حذف)(?:ش)?(?: کن(?:ید|ین)?| شه| بشه)?)|(?:بر|ور)(?:ش)? ?دار(?:ید|ین|ش)?|ننویس(?:ید|ین|ش)?|نیار(?:ید|ین|ش)?|نباشه)$/

/** «خط دوم بدیهیه حذف», «کارت سلامتم باطل شده فعلا ننویسش»: the reason stands in the midst. */
function removalsIn(words: readonly string[]): string[] {
  const length = [2, 1].find((count) => removal.test(words.slice(-count).join(' ')))
  if (!length) return []
  const told = words.slice(0, -length)
  return told.flatMap((_, at) => {
    const [what, why] = [told.slice(0, -at - 1), told.slice(-at - 1)]
    if (what.length === 0 || !isReason(why) || /^(?:رو|را|هم|و|که|به|با)$/.test(what.at(-1)!)) return []
    const topic = what.join(' ').replace(/^(?:اون|این|دیگه) /, '')
    return [topic, topic.replace(/(?:‌ا)?م$/, '')].map((text) => `${text} را حذف کن`)
  })
}

/** A wish as it stands, and then without the reasons told before and behind it: the less is left out, the earlier. */
export function wishesIn(instruction: string): string[] {
  const words = instruction.split(/\s+/)
  const isBorder = (at: number) =>
    at === 0 || /[،,.؛!؟]$/.test(words[at - 1]!) || /^(?:چون|چونکه|آخه|که|تا)$/.test(words[at] ?? '')
  const ends = words.flatMap((word, at) => {
    if (at === words.length - 1 || isBorder(at + 1)) return [at + 1]
    // «۳۵ نیست ۵۳ تاست جابجا نوشتم»
    if (/[\d۰-۹]/.test(word)) return [at + 1, at + 2]
    return deed.test(word.replace(/[،,.]$/, '')) ? [at + 1, ...(aims.test(words[at + 1]!) ? [at + 2] : [])] : []
  })
  const wishes = ends.flatMap((to) =>
    words.slice(0, to).flatMap((_, from) => {
      const [before, behind] = [words.slice(0, from), words.slice(to)]
      // «عروسی دیگه نمیرم فقط محصول بمونه», «سه کارگاه نه، چهار تا»
      const isTorn = from > 0 && /^(?:فقط|ولی|و|هم|رو|را|که|به)$/.test(words[from]!)
      const isOpen = /^(?:نه|و|رو|را|به|با|از|که|هم)[،,]?$/.test(words[to - 1]!)
      return !isTorn && !isOpen && isReason(before) && isReason(behind)
        ? [{ text: words.slice(from, to).join(' '), left: to - from }]
        : []
    }),
  )
  const texts = wishes.toSorted((a, b) => b.left - a.left).map(({ text }) => text.replace(/[،,.؛]$/, ''))
  return [...new Set([instruction, ...texts, ...removalsIn(words)])].slice(0, 20)
}
