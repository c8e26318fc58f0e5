import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { isDenial, isPastStem, isVerb } from '#backend/ai/hub/words/verbs.ts'
import { kindsIn, placesOf } from './kinds.ts'

/** Only where the sentence tells how many: «دو خط موازی …» may as well be three. */
const isCounted =
  /(?<!(?:^|\s)(?:با|از|در|به|هر|بین|میان|مجموع|جمع|درجهٔ?))(?<=\s)(?:دو|سه|چهار|پنج|هفت|هشت)(?= (?!برابر)\S+(?: \S+){0,2} (?:دارد|دارند|داشت|داشتند)$)/
const otherCount = new Map(
  ['دو سه', 'چهار پنج', 'هفت هشت'].flatMap((pair) => {
    const [one, other] = pair.split(' ') as [string, string]
    return [
      [one, other],
      [other, one],
    ] as [string, string][]
  }),
)

const pastVerbs =
  'بود|شد|کرد|داشت|گرفت|رسید|داد|یافت|ساخت|نوشت|برد|رفت|ماند|گفت|خواند|دید|سرود|بست|کشید|زد|خورد|نامید|گذاشت|پذیرفت|شنید|پرسید|خرید|فرستاد|پرداخت|بخشید|جنگید|فروخت|شناخت|شکست'
/** With «است» they are verbs; «بسته» and «داده» may as well be something else. */
const participles = 'شده|کرده|بوده|داشته|گرفته|رسیده|یافته|ساخته|نوشته|رفته|گذاشته'
/** Of the words in «ده» and «ته» that are no verbs, the usual ones. */
const plainWords =
  'معده|روده|پرده|خانواده|قاعده|فایده|استفاده|عده|وعده|جاده|عقیده|پدیده|دنده|زنده|ساده|آماده|پیچیده|گسترده|وابسته|ماده|هسته|رشته|دسته|پراکنده|برجسته|آینده'

const persianEnds: [RegExp, string][] = [
  [/(?<=\s)نیست$/, 'است'],
  [/(?<=\s)نیستند$/, 'هستند'],
  [/(?<=\s)ندار(د|ند|ه|ن)$/, 'دار$1'],
  [/(?<=\s)نمی(?=(?:\u200c|ا|فت)\S+$)/, 'می'],
  [/(?<=\s)می(?=(?:\u200c|ا|فت)\S+$)/, 'نمی'],
  [new RegExp(`(?<=\\s)(${participles}) است$`), 'ن$1 است'],
  [new RegExp(`(?<=\\s)(${participles})(\\u200cاند| اند| بود| بودند)$`), 'ن$1$2'],
  [new RegExp(`(?<=\\s)(?!(?:${plainWords}) )(\\S+[دت]ه) (?:است|بود|بودند)$`), ''],
  [/(?<=\s)است$/, 'نیست'],
  [/(?<=\s)هستند$/, 'نیستند'],
  [/(?<=\s\S*[^ه\s])\u200cاند$/, ' نیستند'],
  [/(?<=\s)دار(د|ند|ه|ن)$/, 'ندار$1'],
  [new RegExp(`(?<=\\s)((?:${pastVerbs})(?:ند)?)$`), 'ن$1'],
  [/(?<=\s)ا((?:نداخت|فتاد)(?:ند)?)$/, 'نی$1'],
  [/(?<=\s)آ((?:مد|ورد)(?:ند)?)$/, 'نیا$1'],
]

const orders: [RegExp, string][] = [
  // «نگه ندارید»
  [/^نداری/, 'داری'],
  [/^(در|بر|باز)ن(?=ی|دار|گرد)/, '$1'],
  [/^(بر|باز)(?=دار|گرد)/, '$1ن'],
  [/^درب/, 'درن'],
  [/^ن(?=کن|شو(?!ی))/, ''],
  [/^(?=کن|شو|ده|نمایی)/, 'ن'],
  [/^ن/, 'ب'],
  [/^ب/, 'ن'],
]

/** The first verb of a plain sentence, not that of a part with "which". */
const englishMiddles: [RegExp, string][] = [
  [/\b(is|are|was|were|will|must) not\b/, '$1'],
  [/\b(?:can ?not|can't)\b/, 'can'],
  [/\bcan\b/, 'cannot'],
  [/\b(is|are|was|were|will)\b/, '$1 not'],
]
const englishClause = /\b(?:that|which|who|when|where|while|and)\b.*\b(?:is|are|was|were|can|will)\b/

/** Words that leave a sentence true, or half true, when its verb is turned round. */
const slippery =
  /(?:^|\s)(?:اگر|اگه|شاید|ممکن|گاهی|بعضی|برخی|بیشتر|معمولا|معمولاً|اغلب|فقط|تنها|هیچ|یا|نه|باید|نباید|می‌شود(?= (?!و ))|می‌توان|می‌توانند?|چه|ولی|اما|some|many|most|may|maybe|sometimes|often|usually|only|or|if|no|never)(?=\s|$)/i

/** «مثل خواهم رفت» */
const isExample = /^(?:مثل|مانند|مثلا|مثلاً|مثال|برای مثال|به عنوان مثال|برای نمونه|for example|e\.g\.)[\s:،]/i

/** The opposite of a plain sentence: in Persian the verb stands at the end. Nothing where that isn't sure to be wrong. */
export const turned = (sentence: string): string | undefined => withContrary(sentence) ?? denied(sentence)

/** «بگذارید» for «نگذارید», and the other way round. Nothing for what tells nobody to do something. */
export function turnedOrder(word: string): string | undefined {
  if (!/(?:ید|ین)$/.test(word) || /^ن?می|^(?:نامید|نبودید|بودید)$/.test(word) || isPastStem(word)) return undefined
  const rule = orders.find(([pattern]) => pattern.test(word))
  return rule && (isVerb(word.replace(/^(?:در|بر|باز)(?=[بن])/, '')) || /ان(?:ید|ین)$/.test(word))
    ? word.replace(...rule)
    : undefined
}

/** With the verb turned round, whatever else it says. */
function denied(sentence: string): string | undefined {
  const text = plain(sentence)
  const last = text.split(' ').at(-1)!
  const order = turnedOrder(last)
  if (order && !/[؟?]$/.test(sentence)) return text.slice(0, -last.length) + order
  // What must be done may not be left.
  if (
    /^\S+(?: \S+)* ن?باید /.test(text) &&
    text.split('باید').length === 2 &&
    !/ (?:اگر|مگر|یا|بین|حداقل|حداکثر|فقط|بیشتر|کمتر) |[\d۰-۹]/.test(` ${text}`)
  )
    return text.replace(/ (ن?)باید /, (_, no) => (no ? ' باید ' : ' نباید '))
  if (slippery.test(text) || isExample.test(text) || /[؟?]$/.test(sentence)) return undefined
  if (!/\p{Script=Arabic}/u.test(text)) return englishClause.test(text) ? undefined : replaced(text, englishMiddles)
  return replaced(text, persianEnds)
}

/** Without the text's own "not": «تاول را بترکانید» for «تاول را نترکانید». */
export function affirmed(sentence: string): string | undefined {
  const denies = (text: string) => readWords(text).list.some(({ text: word }) => isDenial(word))
  const other = denies(sentence) && !/هرگز|هیچ|اصلا|به جز|مگر/.test(sentence) ? denied(sentence) : undefined
  return other && !denies(other) ? other : undefined
}

const plain = (sentence: string) => sentence.trim().replace(/[.؟!]$/, '')

function replaced(text: string, rules: readonly [RegExp, string][]): string | undefined {
  const rule = rules.find(([pattern]) => pattern.test(text))
  // What may be a verb or not has no opposite.
  return rule?.[1] ? text.replace(...rule) : undefined
}

/** Says "south" for "north", where nothing else in it may be the other way round. */
function withContrary(sentence: string): string | undefined {
  const text = plain(sentence)
  if (slippery.test(text) || /[؟?]$/.test(sentence) || /^یکی از|هر (?:دو|سه|چهار|پنج|هفت|هشت)(?=\s|$)/.test(text))
    return undefined
  if (readWords(text).list.some(({ text: word }) => isDenial(word))) return undefined
  const count = isCounted.exec(text)?.[0]
  if (count) return text.replace(isCounted, otherCount.get(count)!)
  const found = kindsIn(text).flatMap((kind) =>
    kind.role === 'contrary' ? placesOf(kind, text).map((place) => ({ ...place, kind })) : [],
  )
  const [only] = found
  const other = only?.kind.members.find((member) => member !== only.member)
  return found.length === 1 ? `${text.slice(0, only!.start)}${other}${text.slice(only!.end)}` : undefined
}
