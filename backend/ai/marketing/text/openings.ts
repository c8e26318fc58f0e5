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

const aboutThing: Partial<Record<Kind, (thing: string) => Opening[]>> = {
  class: (thing) => [plain(thing), question(`دنبال ${thing} هستید؟`)],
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
]

/** First lines, the one that fits best at the beginning. */
export function persianOpenings(request: Request): Opening[] {
  const { kind, subject, isTold } = request
  if (isTold) return [subject.endsWith('؟') ? question(subject) : plain(subject)]
  const isSold = kind === 'goods' || kind === 'offer'
  if (isSold) return (kind === 'goods' && isGoodsAlone(subject) ? forSale : aroundOffer)(subject)
  return aboutThing[kind]?.(subject) ?? [plain(subject)]
}

/** "دم کردن قهوه" of "آموزش دم کردن قهوه". */
export const adviceTopic = (subject: string): string =>
  subject.replace(/^(?:آموزش|راهنمای|طرز|روش|طریقهٔ?|شیوهٔ?|نحوهٔ?) (?:(?:تهیه|پخت)[ٔ‌ی]* )?/u, '')

export const englishOpenings = ({ kind, subject }: Request): Opening[] =>
  kind === 'goods' || kind === 'offer'
    ? [plain(subject), plain(`Introducing: ${subject}`), invitation(`Have a look: ${subject}`)]
    : [plain(subject)]
