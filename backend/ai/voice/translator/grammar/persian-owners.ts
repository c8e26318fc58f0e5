import { plainPersian } from '../words/read-words.ts'
import { isOfKind } from './company.ts'
import { isBare, isSomebody, people } from './english-things.ts'
import type { Thing } from './meaning.ts'
import { adjectiveOf } from './persian-words.ts'

/** Whose it is only shows where it can be no person's: "کیفیتش". */
export const attributes =
  /^(price|quality|color|size|code|battery|screen|warranty|weight|cost|link|file|photo|result|date|taste|material|fabric|heel|sole|sleeve|collar|smell|lens|sound|speed|memory|handle|cable|box|packaging|door|key|model|length|width|design|delivery|engine|handle|lid|kitchen|yard|rent|address|ending|brake|wheel|tire|button|zip|zipper|pocket|strap|cover|motor|remote control|filter|lamp|salt|sauce|bumper|charger|lock|window|roof|warranty card)$/

const spans =
  /^(minute|hour|day|week|month|year|time|noon|morning|afternoon|evening|night|spring|summer|autumn|winter)$/

/** A noun without anything else, whatever belongs to it. */
const isMere = (owner: Thing) => isBare({ ...owner, owner: undefined })

const isEater = ({ en }: Thing) =>
  /^(noon|morning|afternoon|evening|night|day)$/.test(en) || (isSomebody(en) && !/^(seller|baker|cook)$/.test(en))

const isObject = ({ en }: Thing) =>
  isSomebody(en) || ['place', 'vehicle', 'container', 'furniture', 'clothes', 'food'].some((kind) => isOfKind(en, kind))

/** What they work with or own stands behind them. */
const ofTrade = /^(owner|coach|repairman|technician|officer|player|painter|supervisor)$/

/** Whether the second of two nouns may say whose the first one is: "نشانی فروشگاه". */
export const canOwn = (owner: Thing, thing: Thing): boolean =>
  !owner.isOne &&
  // "بستنی چه طعم‌هایی دارید؟"
  !/^(which|what|how many)$/.test(owner.before?.en ?? '') &&
  // "دو قطعه عکس"
  !(thing.en === 'part' && owner.en === 'photo') &&
  // "مطب دکتر" says it already.
  !(thing.en === "doctor's office" && owner.en === 'doctor') &&
  // "برای دو شب اتاق می‌خواهم"
  !((thing.count || thing.isPlural) && spans.test(thing.en)) &&
  // "فروشنده جواب …": no seller belongs to an answer.
  !(
    people.test(thing.en) &&
    isMere(owner) &&
    !isOfKind(owner.en, 'business') &&
    !(thing.en === 'guest' && owner.en === 'wedding') &&
    !/^(employee|teacher|driver|manager|student|family|child)$/.test(thing.en)
  ) &&
  // "ناهار ماکارونی …": pasta for lunch.
  !(/^(breakfast|lunch|dinner)$/.test(thing.en) && isBare(owner) && !isOfKind(owner.en, 'place')) &&
  !(/^(breakfast|lunch|dinner)$/.test(thing.en) && owner.also) &&
  // "پیشخدمت سفارش …": nor has an order a waiter.
  !(
    !people.test(thing.en) &&
    isSomebody(thing.en) &&
    isBare(owner) &&
    !isOfKind(owner.en, 'place') &&
    !ofTrade.test(thing.en)
  ) &&
  // "کیک سه طبقه" has them, "آب قطعه" is cut off.
  !(owner.count && /^(floor|bedroom|person)$/.test(owner.en)) &&
  !(/^(part|thing|case|way|kind|side|piece|amount|middle|end|bottom)$/.test(owner.en) && isMere(owner)) &&
  // "نانوایی سر کوچه" is there.
  !/^(end|beginning) of /.test(owner.en) &&
  // "بعد از عمل غذا …", "ظهر ناهار …", "برای بچه‌ها شیرینی …": that is what they eat.
  !(isOfKind(owner.en, 'food') && (isEater(thing) || (isOfKind(thing.en, 'event') && !isOfKind(owner.en, 'meal')))) &&
  // "راننده وانت شماره …", "معلم سؤال …"
  !(/^(number|address|name|price|color|question|answer|message)$/.test(owner.en) && isObject(thing)) &&
  // "کلاس پنجم اردو رفت"
  !(thing.en === 'class' && thing.qualities.length > 0 && isBare(owner) && !isOfKind(owner.en, 'place')) &&
  !(owner.isKept && /^(any|every|no|another|each|who$|this$|it$|.+ing$)/.test(owner.en)) &&
  // "رنگ کرم" is no cream's.
  !(thing.en === 'color' && isMere(owner) && adjectiveOf(plainPersian(owner.fa))) &&
  // "نان شیرین" is sweet, and not Shirin's.
  !(owner.isKept && adjectiveOf(plainPersian(owner.fa))) &&
  !/^(one|two|three|four|five|six|seven|eight|nine|ten)$/.test(owner.en) &&
  !/^\d|(tomans|rials|dollars|euros|percent|%)$/.test(owner.en) &&
  !/^(hour|minute|time)$/.test(owner.en) &&
  !(spans.test(owner.en) && owner.before?.en !== 'this' && !/^(past|next)$/.test(owner.qualities[0]?.en ?? ''))

/** "کفش سایز ۴۰" */
export const inSize = (thing: Thing, { en, label, qualities: [quality] }: Thing): Thing | undefined => {
  if (en !== 'size' || thing.label || !(label || quality)) return undefined
  const size = label ? `in size ${label.en}` : `in a ${quality!.en} size`
  return { ...thing, isOne: !thing.isKind, label: { fa: '', en: size } }
}

/** Somebody's, but nobody has said whose. */
export const isFree = (thing: Thing | undefined): boolean =>
  (thing?.also !== undefined && isFree(thing.also.thing)) || belongsToNobody(thing)

const belongsToNobody = (thing: Thing | undefined): boolean =>
  thing?.owner?.person === undefined
    ? thing?.owner !== undefined && isFree(thing.owner)
    : thing.owner.person === 2 && !thing.owner.en && !attributes.test(thing.en)
