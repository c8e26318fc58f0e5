import { inTone } from '#backend/ai/hub/text-tools/rewrite-text.ts'
import { hasSpokenIs } from '#backend/ai/hub/text-tools/spoken-is.ts'
import { isSaid } from '#backend/ai/hub/words/is-said.ts'
import { isPriced, matterOf } from './facts.ts'
import { asksForAdvice } from './read-request.ts'
import { hasVerb, toldIn } from './request-pieces.ts'
import type { WrittenScript } from './script.ts'

// Whoever asks for a film often tells what is to be seen in it, or how it is to be, and not what is to be said.

/** Of making the film, of who asks for it, or of who will see it. */
const ofFilm =
  /(?<!\p{L})(?:ریل|ویدیو|کلیپ|سناریو|فیلم|کپشن|بیننده|مخاطب|چالش|دوربین|کادر|زیرنویس|ثانیه|آهنگ|موضوع|طنز|ایده)|می‌خوا(?:م|یم|ستم)(?!\p{L})/u
/** «سه اشتباه که …» and «آموزش …» promise more than their name. */
const promise =
  /^(?:\S+ )?(?:تا )?(?:اشتباه|نکته|راه|ترفند|دلیل|روش|نشونه|نشانه|مدل|لغت|حرکت|سؤال|سوال)\S*(?!\p{L})|^(?:آموزش|طرز|نحوه|روش|راهنمای?|نگهداری|انتخاب|اشتباهات|فرق|تفاوت|مقایسه) /u
/** «سه نکته …: باتری، سریال، دوربین» keeps it. */
const kept = /^[^:]+: [^،]+، ./su
/** «وقتی مشتری می‌گه گرونه», «یکی میاد …»: something to be acted, and said by nobody. */
const isActed =
  /^(?:وقتی|لحظه‌ای که|یکی|(?:یه|یک) (?:پسر|دختر|مرد|زن|خانم|آقا|مشتری|بچه)\S*|مشتری)(?!\p{L})[^،]*(?:می‌|میاد|که)/u

const offered = ['price', 'offer', 'delivery', 'phone', 'time', 'place']

/** Who asks has something to answer. */
const question = /^(?:اینکه )?(?:چرا|چطور|چطوری|چجوری|چگونه|چی|چه|کدوم|آیا)(?!\p{L})/u

/** Whether it can be filmed and said as it stands. */
export function isFilm({ scenes }: WrittenScript, isPlanned: boolean, request: string): boolean {
  const { text } = toldIn(request)
  const own = text.split(/[،؛.!؟?\n]+\s*/).filter(Boolean)
  if (own.some((said) => ofFilm.test(said) || isActed.test(said))) return false
  if (isPlanned) return scenes.length > 2
  const sentences = own.filter(
    (said) => / /.test(said) && (hasVerb(said) || hasSpokenIs(said) || isSaid(inTone(said, 'formal'))),
  )
  // Below one piece of news stands what one says to everybody whom it concerns.
  const isNews = sentences.length === 1 && own.length === 1 && scenes.length === 2 && !asksForAdvice(text)
  const isIntroduction = /معرفی|فروش|اجاره/.test(request) && own.length > 2
  const isOffer = own.length > 2 && own.some((said) => isPriced(said) || offered.includes(matterOf(said)))
  return (
    (isNews || kept.test(text) || sentences.length > 1 || isOffer || isIntroduction) &&
    (!promise.test(text) || kept.test(text)) &&
    !question.test(own.at(-1) ?? '') &&
    !/[؟?][^؟?]*[؟?]/.test(text)
  )
}
