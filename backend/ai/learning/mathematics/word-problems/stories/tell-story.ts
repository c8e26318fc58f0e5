import { plainQuestion, withDecimals } from '../../plain-question.ts'
import { withoutCourtesy } from '../../question-words.ts'
import { changed, missing } from './changes.ts'
import { compared, related } from './comparisons.ts'
import { withNouns } from './name-amounts.ts'
import { nameOf } from './nouns.ts'
import { converted, multiplied } from './products.ts'
import { readStory } from './read-clauses.ts'
import { shared } from './shares.ts'
import type { Story } from './story.ts'
import { isCoin, isFamiliar } from './story-parts.ts'
import { doneSoFar, otherPart, restored, totalled } from './totals.ts'

interface WordedFormula {
  formula: string
  unit?: string
  reason: string
  /** Things, of which there is no half. */
  isCounted: boolean
}

const hours = (_: string, whole: string, minutes: string) => `${Number(whole) + Number(minutes) / 60} ساعت`

/** What people leave out, or add though it changes nothing. */
const habits: [RegExp, string][] = [
  [/(?<!\p{L})یه(?!\p{L})/gu, '1'],
  [/\d+ عیار|به ?(?:طور|صورت) (?:متوسط|میانگین)/g, ''],
  [/1 روز (?=\d+ (?:نفر|دانش ?آموز) غایب)/g, ''],
  [/ ست(?!\p{L})/gu, ' است'],
  [/جمع کل[\s?]*$/, 'جمعا چقدر می شود'],
  [/(?<!\d )(?:سال|ماه|هفته) (?:پیش|قبل|گذشته)(?!\p{L})/gu, 'پارسال'],
  [/(\d+) کیلو و (\d{3}) گرم/g, '$1.$2 کیلو'],
  [/(\d+) متر و (\d\d) سانت(?:ی ?متر)?/g, '$1.$2 متر'],
  [/قیمت (?:نهایی|جدید)(?:ش| آن)?[\s?]*$/, 'چقدر می شود'],
  [/(?:در|طی|تو|توی) این \d+ (?:روز|هفته|ماه)(?!\p{L})/gu, ''],
  [/(?:در )?(?:روز|هفته|ماه|بار|دفعه) (?:ی )?(?:اول|دوم|سوم|چهارم|پنجم|بعد|بعدی)(?!\p{L})/gu, 'سپس'],
  [/(?<!\p{L})بدون (?:سود|بهره|کارمزد)(?!\p{L})/gu, ''],
  [/(\d+) قسط(?=.*(?:ماهی|هر ماه|هر قسط|قسطی))/g, '$1 ماه'],
  [/هر قسط(?:ش)?(?!\p{L})|قسطی(?!\p{L})/gu, 'ماهی'],
  [/سرعت (\d+)(?!\d| ?(?:کیلو ?)?متر)(?=.*(?:کیلومتر|ساعت)|(?<=(?:کیلومتر|ساعت).*))/g, 'سرعت $1 کیلومتر بر ساعت'],
]
const longest = 500
/** In the order in which they are sure of themselves. */
const ways = [
  converted,
  related,
  compared,
  shared,
  doneSoFar,
  restored,
  otherPart,
  changed,
  missing,
  totalled,
  multiplied,
]

/** «نیم کیلو گوشت کیلویی ۶۰۰ هزار تومان» asks without a question. */
function readWritten(text: string): Story | undefined {
  const story = readStory(text)
  if (story || /چند|چقد|چه/.test(text)) return story
  const price = readStory(`${text.replace(/[\s.?]+$/, '')} چقدر می شود`)
  return price?.amounts.length === 2 && price.amounts.some(({ per }) => per) ? price : undefined
}

/** Of «۱۵۰ هزار تومان» nobody spends 45; «۴۵ تومن» is said for 45 thousand. */
function isInThousands({ amounts }: Story): boolean {
  const sums = amounts.filter(({ noun, isShare }) => isCoin(noun) && !isShare).map(({ value }) => Number(value))
  return sums.some((sum) => sum < 500) && sums.some((sum) => sum >= 10_000)
}

/** The formula of a story of one or two steps, in which every word is understood or only names somebody or something. */
export function tellStory(text: string): WordedFormula | undefined {
  const plain = text.length <= longest ? plainQuestion(text) : undefined
  const read =
    plain &&
    readWritten(
      habits
        .reduce((story, [habit, meant]) => story.replace(habit, meant), withDecimals(withoutCourtesy(plain)))
        .replace(/(\d+) ساعت و (15|30|45) دقیقه(?=.* (?:بر|در) ساعت)/g, hours)
        .replace(/(\d+) دوجین/g, (_, count: string) => `${Number(count) * 12} تا`),
    )
  const story = read && withNouns(read)
  if (!story || !isFamiliar(story) || isInThousands(story)) return undefined
  // What "the rest" is, only halves of a group tell.
  for (const way of story.clauses.some(({ isRest }) => isRest) ? [shared] : ways) {
    const told = way(story)
    if (told === undefined) continue
    if (told === false) return undefined
    const { formula, reason, noun, per } = told
    // «۸ میلیون» is money without a name.
    const unit = noun && [noun.unit === 'پول' ? '' : nameOf(noun), per && `در ${nameOf(per)}`].filter(Boolean).join(' ')
    return { formula, reason, isCounted: noun !== undefined && !noun.unit, ...(unit !== undefined && { unit }) }
  }
  return undefined
}
