import type { Brief } from './brief.ts'
import { withHalfSpaces } from './request-pieces.ts'

// Whoever asks for a film often tells how it is to be filmed. Nobody says that to the camera; it stands in the script as a note.

const ofMaking =
  /(?<!\p{L})(?:(?:جلوی?|پشت|رو به) دوربین|کادر|زیرنویس|آهنگ|صداگذاری|نریشن|timelapse|تایم ?‌?لپس|فیلم می‌گیر|دیده ش|شمارش معکوس|حرف ن?(?:زیاد )?می‌?زن)/iu
/** «صدای کاغذ باشه», «دخترم بپوشه بچرخه»: what is to happen, unless it has to, or would. */
const wished =
  /(?<!\p{L})(?:ن?باشه|[بن]شه|نده|[بن](?:دم|گم|گیره|زنه|پوشه|چرخه|خوره|یاد|ذاره|ذارم|خنده|خندن|فهمه|فهمن|خره|سازم|کشه))(?!\p{L})/u
const ruled =
  /(?<!\p{L})(?:باید|نباید|اگ[هر]|تا|که|چرا|چطور\S*|وقتی|شاید|ممکنه|بهتره|قراره|ن?می‌تون\S+|متن|درباره\S*|موضوع|فیلم|ویدیو|کلیپ|ریلز)(?!\p{L})/u
const atEnd = /^ ?(?:و |بعد )?(?:آخرش?م?|اولش?|در پایان)(?: |$).*(?:بگ|نشون|فقط)/u

const isNote = (clause: string) =>
  ofMaking.test(clause) || atEnd.test(clause) || (wished.test(clause) && !ruled.test(clause))

/** A request without what is for whoever films it. */
export function filmed(brief: Brief): { brief: Brief; notes: string[] } {
  const [first = '', ...others] = withHalfSpaces(brief.request).split(/(?<=[،,!؟?\n]|\.(?= |$))/u)
  // How long it is to be, the form asks.
  const [sound] = / (?:فقط|با) (?:موزیک|آهنگ|موسیقی)(?!\p{L})/u.exec(first) ?? []
  const notes = others
    .filter((clause) => isNote(clause) && !/ثانیه/.test(clause))
    .concat(sound ?? [])
    .map((clause) => clause.replace(/^[\s،,.]+|[\s،,.]+$/gu, ''))
  const request = [first.replace(sound ?? '', ''), ...others.filter((clause) => !isNote(clause))]
    .join('')
    .replace(/[\s،,]+$/u, '')
  return { brief: { ...brief, request }, notes }
}
