import { isBare, people } from './english-things.ts'
import type { Thing } from './meaning.ts'

/** Whose it is only shows where it can be no person's: "کیفیتش". */
export const attributes =
  /^(price|quality|color|size|code|battery|screen|warranty|weight|cost|link|file|photo|result|date|taste|material|fabric|heel|sole|sleeve|collar|smell|lens|sound|speed|memory|handle|cable|box|packaging|door|key|model|length|width|design|delivery|engine|handle|lid)$/

const spans =
  /^(minute|hour|day|week|month|year|time|noon|morning|afternoon|evening|night|spring|summer|autumn|winter)$/

/** Whether the second of two nouns may say whose the first one is: "نشانی فروشگاه". */
export const canOwn = (owner: Thing, thing: Thing): boolean =>
  !owner.isOne &&
  // "مطب دکتر" says it already.
  !(thing.en === "doctor's office" && owner.en === 'doctor') &&
  // "برای دو شب اتاق می‌خواهم"
  !((thing.count || thing.isPlural) && spans.test(thing.en)) &&
  // "فروشنده جواب …": no seller belongs to an answer.
  !(people.test(thing.en) && isBare(owner) && !/^(teacher|driver|manager|student|family|child)$/.test(thing.en)) &&
  !(owner.isKept && /^(any|every|no|who$|this$|it$)/.test(owner.en)) &&
  !/^\d|(tomans|rials|dollars|euros|percent|%)$/.test(owner.en) &&
  !/^(hour|minute|time)$/.test(owner.en) &&
  !(spans.test(owner.en) && owner.before?.en !== 'this' && !/^(past|next)$/.test(owner.qualities[0]?.en ?? ''))

/** "کفش سایز ۴۰" */
export const inSize = (thing: Thing, { en, label }: Thing): Thing | undefined =>
  en === 'size' && label && !thing.label
    ? { ...thing, isOne: true, label: { fa: '', en: `in size ${label.en}` } }
    : undefined
