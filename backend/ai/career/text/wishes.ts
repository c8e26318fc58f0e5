import { whatIsWrong } from '#backend/ai/hub/guard/what-is-wrong.ts'
import { correctPersian } from '#backend/ai/hub/text-tools/persian-corrections.ts'
import { inTone, sentencesOf } from '#backend/ai/hub/text-tools/rewrite-text.ts'
import { inWrittenPersian } from '#backend/ai/hub/text-tools/written-persian.ts'
import { isAdjective, isNoun } from '#backend/ai/hub/words/dictionary.ts'
import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { languageOf } from '../career-facts.ts'
import { wordPattern } from './vocabulary.ts'
import { withWrittenObject } from './wording.ts'

type Change = (lines: string[]) => string[]

/** Many words for what one says as well. */
const wordy: [RegExp, string][] = [
  [
    /(?<!\p{L})(?:واقعاً|واقعا|در واقع|به نوعی|راستش|البته|به خوبی|به طور کلی|به‌طور کلی|همواره|همیشه|خیلی|بسیار|کاملاً|کاملا|به میزان|به تعداد|علاوه بر این،) /gu,
    '',
  ],
  [/(?<!\p{L})(?:به منظور|به‌منظور|در راستای|در جهت|جهت) /gu, 'برای '],
  [/(?<!\p{L})(?:با استفاده از|به وسیلهٔ|به وسیله|به کمک) /gu, 'با '],
  [/(?<!\p{L})(?:(?:در طول|در طی|طی|به) )مدت (?=\S+ (?:سال|ماه) )/gu, ''],
  [/(?<!\p{L})(?:در طول|در طی|طی) /gu, 'در '],
  [/(?<!\p{L})و همچنین /gu, 'و '],
  [/(?<!\p{L})به صورت (?=(?:روزانه|هفتگی|ماهانه|منظم|مستمر|مداوم) )/gu, ''],
  [/(?<!\p{L})می‌باش(?=م)/gu, 'هست'],
  [/(?<!\p{L})می‌باشد(?!\p{L})/gu, 'است'],
  [/(?<!\p{L})مورد (\S+) قرار (?:داد|می‌داد)(?=م)/gu, '$1 می‌کرد'],
  // The verb says who.
  [/(?<=^|[.!؟] )من (?=(?!و )\p{L})/gu, ''],
  [/\b(?:in order to|so as to) /gi, 'to '],
  [/\b(?:really|successfully|very|basically) /gi, ''],
]

/** Each line as it is where another wording would say something else. */
const lineByLine =
  (change: (line: string) => string): Change =>
  (lines) =>
    lines.map((line) => {
      const other = change(line)
      return whatIsWrong('same', line, other).length === 0 ? other : line
    })

/** The same in fewer words: no line and no fact goes. */
const concise = lineByLine((line) => wordy.reduce((text, [pattern, word]) => text.replace(pattern, word), line))

const formal = lineByLine((line) =>
  languageOf(line) === 'fa' ? inWrittenPersian(inTone(withWrittenObject(line), 'formal')) : line,
)

const simple = lineByLine((line) => (languageOf(line) === 'fa' ? inTone(withWrittenObject(line), 'simple') : line))

export const styles: Record<string, Change> = { professional: formal, concise, simple }

const corrected: Change = (lines) => lines.map((line) => correctPersian(line).output)

const wishes: [words: string, change: Change][] = [
  ['کوتاه کوتاه‌تر کوتاهتر کوتاه‌ترش کوتاهش خلاصه خلاصه‌تر خلاصه‌اش مختصر مختصرتر short shorter brief concise', concise],
  [
    'قوی قوی‌تر قویتر رسمی رسمی‌تر رسمیتر رسمی‌ترش حرفه‌ای حرفه‌ای‌تر کتابی کتابی‌تر بهتر بهترش قشنگ قشنگ‌تر قشنگتر زیباتر مودبانه formal professional better',
    formal,
  ],
  ['ساده ساده‌تر سادهتر ساده‌ترش روان روان‌تر روانتر simple simpler plain', simple],
  ['غلط غلط‌گیری غلط‌هاش غلط‌هایش املا املایی املایی‌هاش نگارشی ویرایش نیم‌فاصله نیم‌فاصله‌هاش spelling typos', corrected],
]
const aroundWishes =
  'لطفا لطفاً ممنون مرسی سلام این رو را بخش متن جمله قسمت خیلی کمی یکم یه یک کم هم و تر ترش گیری لحن لحنش متنش کن کنید کنی بکن بنویس بنویسید بشه باشد باشه شود بشود به صورت درست تصحیح اصلاح علامت علامت‌های محاوره‌ای‌ها fix correct make it this please the text more and a bit'.split(
    ' ',
  )

const word = '(?:(?:کلمهٔ?|کلمه‌ی|واژهٔ?|عبارت) )?[«"“]?([^«»"“”]+?)[»"”]?'
const without = new RegExp(
  `(?:بدون|حذف) ${word}(?: (?:باشد|باشه|شود|بنویس))?$|^${word} (?:را|رو) (?:حذف کن|بردار|پاک کن|ننویس)$|without (?:the word )?[“"]?([^“”"]+?)[”"]?$`,
  'iu',
)
const instead = new RegExp(
  `^(?:به ?جای|جای) ${word}،? (?:بنویس|بگذار|بذار) ${word}$|^${word} (?:را|رو) (?:به|با) ${word} (?:تغییر بده|تبدیل کن|عوض کن|جایگزین کن)$`,
  'u',
)
const sentence = /^جمل(?:ه|هٔ|ه‌ی) (اول|دوم|سوم|آخر)(?: را| رو)? (?:حذف کن|بردار|پاک کن)$/

/** What an instruction asks for; nothing where any of it isn't understood. */
export function readInstruction(instruction: string): Change | undefined {
  const wish = instruction.trim().replace(/[.!؟]+$/, '')
  const place = sentence.exec(wish)?.[1]
  if (place) return withoutSentence(['اول', 'دوم', 'سوم'].indexOf(place))
  const [old, other] = instead.exec(wish)?.slice(1).filter(Boolean) ?? []
  if (old && other) return (lines) => lines.map((line) => line.replace(wordPattern(old, 'gu'), () => other))
  const removal = without.exec(wish)
  const gone = removal?.slice(1).find(Boolean)
  const rest = readWords(removal ? wish.replace(removal[0], ' ') : wish)
  const asked = wishes.filter(([words]) => rest.says(...words.split(' ')))
  const isClear =
    rest.list.length === 0 || rest.isAllOf([...aroundWishes, ...asked.flatMap(([words]) => words.split(' '))])
  const steps = asked.map(([, change]) => change)
  if (gone) steps.push((lines) => lines.map((line) => withoutPhrase(line, gone)).filter(Boolean))
  return isClear && steps.length > 0 ? (lines) => steps.reduce((all, step) => step(all), lines) : undefined
}

/** Without «مشتری», «مشتری اصلی ما …» would be no sentence: such a line stays. */
function withoutPhrase(line: string, phrase: string): string {
  const parts = line.split(wordPattern(phrase, 'gu'))
  const hasOthers = parts.slice(1).some((behind) => isAdjective(/^ ([\p{L}‌]+)/u.exec(behind)?.[1] ?? ''))
  return isNoun(phrase) && hasOthers ? line : parts.join('').replace(/\s+/g, ' ').trim()
}

/** The last one for -1. A job has its sentences in lines of their own. */
const withoutSentence =
  (index: number): Change =>
  (lines) => {
    const all = lines.length === 1 ? sentencesOf(lines[0]!) : lines
    const left = all.toSpliced(index, 1)
    return index >= all.length || left.length === 0 ? lines : lines.length === 1 ? [left.join(' ')] : left
  }
