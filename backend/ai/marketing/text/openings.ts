import { isOwnNews } from './invitations.ts'
import { isAddressed } from './occasions.ts'
import type { Kind, Request } from './read-request.ts'
import { isGoodsAlone } from './things.ts'

export interface Opening {
  text: string
  type: 'news' | 'question' | 'invitation' | 'plain'
}

const news = (text: string): Opening => ({ text, type: 'news' })
const question = (text: string): Opening => ({ text, type: 'question' })
const invitation = (text: string): Opening => ({ text, type: 'invitation' })
const plain = (text: string): Opening => ({ text, type: 'plain' })

/** Of things alone one asks who looks for them: nobody looks for «پیتزا داوود شعبه ونک». */
const forSale = (thing: string): Opening[] => [
  plain(thing),
  question(`دنبال ${thing} هستید؟`),
  invitation(`یک پیشنهاد: ${thing}`),
  plain(`${thing}؛ اگر دنبالش هستید، اینجاست`),
  invitation(`به دوستی که ${thing} می‌خواهد خبر بدهید`),
]

/** Around a name that nobody knows more of. */
const aboutName = (name: string, kind: Kind): Opening[] => [
  plain(name),
  ...(kind === 'greeting' ? [invitation(`همراهان عزیز، ${name}`)] : []),
  ...(kind === 'greeting' || /^قبل و بعد |[:\d۰-۹]|شنبه|جمعه| دنبال |(?<!\p{L})(?:شدن|گم|قطع|لغو)(?!\p{L})/u.test(name)
    ? []
    : [plain(`معرفی: ${name}`)]),
]

const aboutThing: Partial<Record<Kind, (thing: string) => Opening[]>> = {
  class: (thing) => [plain(thing), invitation(`به دوستانتان هم بگویید: ${thing}`), plain(`یک قدم تازه: ${thing}`)],
  event: (thing) => [invitation(`دعوتید به ${thing}`), plain(thing), plain(`یادتان بماند: ${thing}`)],
  hiring: (thing) => [
    plain(thing),
    question(`دنبال کار هستید؟ ${thing}`),
    invitation(`به دوستی که دنبال کار است خبر بدهید: ${thing}`),
  ],
  advice: (topic) => [
    plain(topic),
    invitation(`این پست را نگه دارید: ${topic}`),
    invitation(`به دوستی که به کارش می‌آید نشان بدهید: ${topic}`),
  ],
}

/** Only arrivals and discounts are good news for everybody. */
const isGoodNews = /(?:رسید|آمد|اومد|موجود شد|شارژ شد|آماده شد)$|تخفیف|حراج/

const aroundOffer = (text: string): Opening[] => [
  ...(isGoodNews.test(text) ? [news(`خبر خوب: ${text}`)] : []),
  plain(text),
  invitation(`به دوستانتان هم بگویید: ${text}`),
  invitation(`یک پیشنهاد: ${text}`),
]

/** «تولدت مبارک» is said to one person, not to all. */
const toOne =
  /(?<!\p{L})(?:(?:تولد|سالگرد|روز|عید|دوست|رفتن|نبودن|بودن|یاد|جای?|بر[اه]|به|از|دل‌?تنگ)(?:ت|تم)|برات|بهت|ازت)(?!\p{L})/u

/** Sentences stay as they are, whatever stands before them. */
function aroundSentence(request: Request): Opening[] {
  const { subject, kind } = request
  if (subject.endsWith('؟'))
    return [question(subject), question(`یک سؤال: ${subject}`), question(`شما بگویید: ${subject}`)]
  if (kind === 'sorrow' || kind === 'moment') return [plain(subject)]
  if (isAddressed.test(subject) || toOne.test(subject)) return [plain(subject)]
  return [
    plain(subject),
    invitation(`همراهان عزیز، ${subject}`),
    ...(kind === 'news' && !isOwnNews(request) ? [plain(`خواستیم بدانید: ${subject}`)] : []),
  ]
}

/** First lines, the one that fits best at the beginning. */
export function persianOpenings(request: Request): Opening[] {
  const { kind, subject, isTold } = request
  if (isTold) return aroundSentence(request)
  const isSold = kind === 'goods' || kind === 'offer'
  if (isSold) return (kind === 'goods' && isGoodsAlone(subject) ? forSale : aroundOffer)(subject)
  return aboutThing[kind]?.(subject) ?? (isOwnNews(request) ? [plain(subject)] : aboutName(subject, kind))
}

/** "دم کردن قهوه" of "آموزش دم کردن قهوه". */
export const adviceTopic = (subject: string): string =>
  subject.replace(/^(?:آموزش|راهنمای|طرز|روش|طریقهٔ?|شیوهٔ?|نحوهٔ?) (?:(?:تهیه|پخت)[ٔ‌ی]* )?/u, '')

export const englishOpenings = ({ kind, subject }: Request): Opening[] =>
  kind === 'goods' || kind === 'offer'
    ? [plain(subject), plain(`Introducing: ${subject}`), invitation(`Have a look: ${subject}`)]
    : [plain(subject)]
