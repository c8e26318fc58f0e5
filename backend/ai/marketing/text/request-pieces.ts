import { correctPersian } from '#backend/ai/hub/text-tools/persian-corrections.ts'
import { number } from '#backend/ai/hub/text-tools/times-and-amounts.ts'
import { matterOf, money } from './facts.ts'

const wish = '(?:می ?‌?خوا(?:م|هم|یم|هیم)|دوست دارم|لازم دارم)'
const work = '(?:متن تبلیغاتی|متن|کپشن|پست|استوری|تبلیغ|آگهی|ریلز|سناریو|محتوا|توضیحات)ی?'
const publishing = '(?:کنم|کنیم|بذارم|بزارم|بگذارم|بسازم|بنویس\\p{L}*)'

/** Greetings and what is said to the writer. */
const toWriter: RegExp[] = [
  /^(?:(?:سلام|درود|وقت(?:تون)? ?به ?خیر|وقت بخیر|خسته نباشید|لطفاً?|ممنون(?:م)?|مرسی|با تشکر|دوستان|عزیز(?:ان)?|خوبی(?:د|ن)?)(?!\p{L})[\s!]*)+/u,
  new RegExp(
    `^(?:من )?(?:${wish} )?(?:(?:برای|واسه) (?:پیج|اینستا|کانال|سایت|فروشگاه|مغازه|کافه|رستوران|سالن|کار|کسب)[\\p{L}‌ ]*? )?(?:${wish} )?(?:یه |یک )?${work}(?: خوب| جذاب| کوتاه)? ?(?:(?:${publishing}|${wish})?$|${publishing} که )`,
    'u',
  ),
  /^.{0,50}?(?:بنویس(?:ید|ی|ین)?|بگو(?:یید|ید)?) که /u,
  new RegExp(
    `^(?:${wish} )?(?:برام |برای من )?(?:${wish} )?(?:یه |یک )?${work}(?: [\\p{L}‌]+){0,2}? (?:برای|واسه|درباره[ٔ‌ی]*|در ?مورد|راجع به) (?:معرفی |تبلیغ |فروش (?!ویژه|فوق))?`,
    'u',
  ),
  new RegExp(`^${wish} (?=.*(?:بفروشم|معرفی کنم|تبلیغ کنم)$)`, 'u'),
  new RegExp(
    `(?: رو| را)? (?:(?:یه |یک )?${work} )?(?:بنویس\\p{L}*|بسازی?د?|درست کن(?:ید)?|بفروشم|معرفی کن(?:م|ید|یم)?|تبلیغ کن(?:م|ید|یم)?|${wish})$`,
    'u',
  ),
  /^(?:please )?write (?:an? )?(?:short |nice )*(?:caption|post|ad|text) (?:about|for) /i,
]

/** After these words a figure belongs to what stands before it. */
const bound =
  'بهترین|مناسب‌ترین|ارزان‌ترین|به|از|با|افزایش|کاهش|نحوه|نحوهٔ|هزینه|هزینهٔ|زیر|بالای|تا|روی|لیست|و|در|فقط|قیمت|گرم|گرمی|کیلو|کیلویی|تایی|عددی|نفره|ماهه|جفت|میلیون|میلیارد|همه ?‌?چیز?|هر \\S+'

/** People often write without commas: a price, an offer or the delivery then begins a piece of its own. */
const pieceWithin = new RegExp(
  `(?<=\\S+ \\S+)(?<!(?:${bound})) (?=(?:با |و |فقط |از |کیلویی |قیمت )*${money}|(?:با |تا )*${number} ?(?:درصد|٪|%) تخفیف|(?:در |به |با )?رنگ(?:‌های?)? (?!مو)|(?<!یم )که |(?:با |و )?(?:قیمت|ارسال|سایز|آدرس|نشانی|تلفن|شماره تماس|شروع از)(?!\\p{L}))`,
  'gu',
)

/** Not within figures such as "1,200" and names such as "shop.ir"; a question keeps its mark. */
const cuts = /\n+|[؛;!|]+|(?<=[؟?])\s*|(?<![\d۰-۹])[،,]|[،,](?![\d۰-۹])|\.(?=\s|$)| [-–—=] /u

export const wordCount = (text: string): number => text.split(/\s+/).filter(Boolean).length

const withoutWordsToWriter = (piece: string) =>
  toWriter.reduce((text, words) => text.replace(words, '').trim(), piece.trim())

/** English keeps its own commas. */
const corrected = (text: string) => (/\p{Script=Arabic}/u.test(text) ? correctPersian(text).output : text)

/** The writer sets emojis itself, where the brand wants any. */
const tidy = (piece: string) =>
  corrected(piece.replace(/(?:\p{Extended_Pictographic}|\ufe0f|\u200d)+/gu, '').replace(/^\s*(?:و|با|که) (?=\S)/, ''))
    .replace(/ (مون|تون|شون)(?!\p{L})/gu, '‌$1')
    .replace(/(?<!\p{L})(دست|خوش|کم|پر) (ساز|دوز|بافت|بو|رنگ|طعم|مصرف)م?(?!\p{L})/gu, '$1‌$2')
    .replace(/^[•▪*-]\s*/, '')
    .trim()

const property = /^(?:در |به |با )?(?:رنگ|سایز|طعم|مدل|طرح|ریجن|شامل|جنس)/

/** "رنگ مشکی، سفید، کرم" is one thing that is said, not three. */
function joinLists(pieces: readonly string[]): string[] {
  const joined: string[] = []
  for (const piece of pieces) {
    const last = joined.at(-1) ?? ''
    const isItem = (wordCount(piece) === 1 || /^\S+ و \S+$/.test(piece)) && matterOf(piece) === 'other'
    const isList = property.test(last) || (wordCount(last) === 1 && wordCount(piece) === 1) || last.includes('، ')
    if (isItem && isList) joined[joined.length - 1] = `${last}، ${piece}`
    else joined.push(piece)
  }
  return joined
}

/** What somebody has written out in sentences keeps them; "جنس: چرم، نخ" in a list is one piece. */
function cutUp(text: string): string[] {
  const lines = text.split('\n')
  const sentences = text.split(/[.!؟?]\s|\n/).filter(Boolean)
  if (text.length > 250 && wordCount(text) / sentences.length > 10) return sentences
  return lines.flatMap((line) =>
    lines.length > 1 && /^[^:،]{1,25}: [^:]+$/.test(line.trim()) ? [line] : line.split(cuts),
  )
}

const exclamation = /^(?:فوری|ویژه|جدید|مهم|توجه)$/

/** The single things that a request says, without what is meant for the writer. */
export const piecesOf = (text: string): string[] =>
  joinLists(
    cutUp(text)
      .map(withoutWordsToWriter)
      .flatMap((piece) => piece.split(pieceWithin))
      .map(tidy)
      .filter((piece) => /[\p{L}\p{N}]/u.test(piece) && !exclamation.test(piece)),
  )
