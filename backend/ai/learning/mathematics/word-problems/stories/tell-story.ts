import { inMinutes, plainQuestion, withDecimals } from '../../plain-question.ts'
import { withoutCourtesy } from '../../question-words.ts'
import { changed, missing } from './changes.ts'
import { compared, related } from './comparisons.ts'
import { withNouns } from './name-amounts.ts'
import { isNamed, nameOf } from './nouns.ts'
import { converted, multiplied } from './products.ts'
import { readStory } from './read-clauses.ts'
import { isConfirmed } from './second-look.ts'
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

/** «من و ۳ تا دوستم» are four. */
const friends =
  /(?<!\p{L})من و (\d+)(?: تا| نفر)?(?: از)? (?:دوست|رفیق|همکار|همکلاسی)(?:ام|م|هام|هایم|انم|ای من)?(?!\p{L})/gu

/** What people leave out, or add though it changes nothing. */
const habits: [RegExp, string][] = [
  [/(?:در )?سال 1[34]\d\d(?!\d)/g, ''],
  [/\d+ عیار|به ?(?:طور|صورت) (?:متوسط|میانگین)/g, ''],
  [/1 روز (?=\d+ (?:نفر|دانش ?آموز) غایب)/g, ''],
  [/ ست(?!\p{L})/gu, ' است'],
  [/دستم(?:و| را| رو) می ?گیر[هد]/g, 'دستم میاد'],
  [/برابرش(?!\p{L})/gu, 'برابر آن'],
  [/خواه(?:م|د|یم|ند) داشت/g, 'دارد'],
  [/فاصله (?:ی )?(?:بین )?2 (?=\p{L})/gu, 'فاصله '],
  [/(?<=^[^%]*(?:چند|چقدر)[^%]*)بوده(?: است)?[\s?]*$/, 'بود'],
  [/جمع کل[\s?]*$/, 'جمعا چقدر می شود'],
  [/(?<!\d )(?:سال|ماه|هفته) (?:پیش|قبل|گذشته)(?!\p{L})/gu, 'پارسال'],
  [/(\d+) کیلو و (\d{3}) گرم/g, '$1.$2 کیلو'],
  [/(\d+) متر و (\d\d) سانت(?:ی ?متر)?/g, '$1.$2 متر'],
  [/قیمت (?:نهایی|جدید)(?:ش| آن)?[\s?]*$/, 'چقدر می شود'],
  [/(?:در|طی|تو|توی) این \d+ (?:روز|هفته|ماه)(?!\p{L})/gu, ''],
  [/(?:در )?(?:روز|هفته|ماه|بار|دفعه) (?:ی )?(?:دوم|سوم|چهارم|پنجم)(?!\p{L})/gu, 'سپس'],
  [/(?<!\d )(?:در )?(?:روز|هفته|ماه|بار|دفعه) (?:ی )?(?:اول|بعد|بعدی)(?!\p{L})/gu, 'سپس'],
  [/(?<!\p{L})بدون (?:سود|بهره|کارمزد)(?!\p{L})/gu, ''],
  [/(\d+) قسط(?=.*(?:ماهی|هر ماه|هر قسط|قسطی))/g, '$1 ماه'],
  [/هر قسط(?:ش)?(?!\p{L})|قسطی(?!\p{L})/gu, 'ماهی'],
  [/سرعت (\d+) کیلومتر(?! (?:بر|در) )/g, 'سرعت $1 کیلومتر بر ساعت'],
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
  return sums.some((sum) => sum <= 500) && sums.some((sum) => sum >= 10_000)
}

/** «متولد ۱۳۴۵» is no amount. */
const hasYear = ({ amounts }: Story) => amounts.some(({ value, noun }) => /^1[34]\d\d$/.test(value) && !isNamed(noun))

/** «۱۵ گاو و ۲۰ گوسفند چند پا دارند؟» counts what the text doesn't. */
const parts = '(?:تا |عدد )?(?:پا|چرخ|بال|چشم|گوش|دست|شاخ)(?!\\p{L})'
const partsAsked = new RegExp(`(?:چند|چقد)\\p{L}* ?${parts}`, 'u')
const partsTold = new RegExp(`\\d ?${parts}`, 'u')

/** «از ساعت ۸ صبح تا ۲ بعدازظهر» tells no amounts. */
const timeOfDay = /\d+ ?(?:صبح|ظهر|عصر|شب) تا (?:ساعت )?\d|ساعت \d[\d./]*(?: و [\d/]+)? تا (?:ساعت )?\d/

/** «دو سوم قبول شدن؛ چند نفر قبول نشدن؟» */
const asksOtherwise = /(?<!\p{L})(\p{L}{2,})(?!\p{L}).*چند .* ن\1$/u

/** «۳ در ۴ متر» is a surface, «۲۵ تا ۲۵ تا» are heaps, and how much dearer something became is no share of its price. */
const isOther = (text: string) =>
  (partsAsked.test(text) && !partsTold.test(text)) ||
  timeOfDay.test(text) ||
  asksOtherwise.test(text) ||
  /\d در \d|شتاب|چند % (?:گران|گرون|ارزان|ارزون|تخفیف|کم|زیاد|بیش|افزایش|کاهش|سود|ضرر|رشد|افت)|(?<![\d.])(\d+(?:\.\d+)?) (\p{L}+) (?:و )?\1 \2/u.test(
    text,
  )

/** Of these there are halves, too. */
const poured = /^(?:پیمانه|قاشق|لیوان|فنجان|استکان)/

/** The formula of a story of one or two steps, in which every word is understood or only names somebody or something. */
export function tellStory(text: string): WordedFormula | undefined {
  const question = text.length <= longest ? plainQuestion(text) : undefined
  const plain =
    question &&
    habits
      .reduce(
        (story, [habit, meant]) => story.replace(habit, meant),
        withDecimals(withoutCourtesy(question).replace(/(?<!\p{L})یه(?!\p{L})/gu, '1')),
      )
      .replace(/(\d+) ساعت و (15|30|45) دقیقه(?=.* (?:بر|در) ساعت|(?<= (?:بر|در) ساعت .*))/g, hours)
      .replace(/^.* (?:بر|در) ساعت .*$/, inMinutes)
      .replace(friends, (_, count: string) => `${Number(count) + 1} نفر`)
      .replace(/(\d+) دوجین/g, (_, count: string) => `${Number(count) * 12} تا`)
  const read = plain && readWritten(plain)
  const story = read && !hasYear(read) ? withNouns(read) : undefined
  if (!plain || isOther(plain) || !story || !isFamiliar(story) || isInThousands(story)) return undefined
  // What "the rest" is, only halves of a group tell.
  for (const way of story.clauses.some(({ isRest }) => isRest) ? [shared] : ways) {
    const told = way(story)
    if (told === undefined) continue
    if (told === false) return undefined
    const { formula, reason, noun, per } = told
    // «۸ میلیون» is money without a name.
    const unit = noun && [noun.unit === 'پول' ? '' : nameOf(noun), per && `در ${nameOf(per)}`].filter(Boolean).join(' ')
    if (!isConfirmed(plain, { formula, unit })) return undefined
    return {
      formula,
      reason,
      isCounted: noun !== undefined && !noun.unit && !poured.test(unit ?? ''),
      ...(unit !== undefined && { unit }),
    }
  }
  return undefined
}
