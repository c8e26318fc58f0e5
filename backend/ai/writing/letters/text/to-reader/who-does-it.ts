import { wordSet } from '#backend/ai/hub/words/word-table.ts'
import { isOneOfOthers, isTopic } from '../possessions.ts'
import { isDoneTo, isHuman, isObject, isPerson, isPreposition, isWhole, type Token } from './words.ts'
import type { ThirdPerson } from './you-forms.ts'

/** Who does what a clause tells: whoever wrote it, who reads it, somebody else, or a thing. */
export type Doer = 'writer' | 'reader' | 'person' | 'thing'

export interface Deed {
  /** All that stands before the verb. */
  field: readonly Token[]
  /** Who has done something last, and of whom or what has been spoken. */
  last?: Doer
  known?: Doer
  /** Without a mark before it, or with «و». */
  isNext: boolean
  isJoined: boolean
  /** Somebody else was named before. */
  hasOthers: boolean
  /** «کارگرها ستون را کج زدند» */
  wereSeveral: boolean
  /** «هر کس پول نداده بیاورد» */
  isAnybody: boolean
  /** «تشکر کن که …»: whoever is thanked has done it. */
  isDeed: boolean
  /** «آقای یاوری», of whom «می‌فرستن» says nothing. */
  isOne: boolean
  /** The reader is a firm whose people do things, or one to whom others' deeds are reported. */
  isOffice: boolean
  isAuthority: boolean
  /** «درستش می‌کنه؟» */
  isQuestion: boolean
}

/** They do things by themselves: «سیستم اسم من را ثبت نکرده». */
const machines = wordSet(`
سیستم سایت دستگاه برنامه اپلیکیشن نرمافزار اینترنت سامانه کنتور دوربین خودپرداز عابربانک کارتخوان مودم پرینتر چاپگر اسکنر گوشی لپتاپ تبلت کامپیوتر شارژر باتری تلویزیون
کولر یخچال فریزر لباسشویی ظرفشویی جاروبرقی مایکروویو اجاق فر بخاری پکیج ابگرمکن شوفاژ پنکه هود پمپ موتور ماشین خودرو اسانسور ایفون دزدگیر سگ گربه خروس
`)
export const isMachine = ({ text }: Token) =>
  machines.has(text.replaceAll('\u200c', '').replace(/(?:م|ش|مان|شان)$/, '')) || machines.has(text)
/** What things do too, or what nobody does: «آماده شود», «عقب بیفتد». */
const happens =
  /^(?:است|هست|هستند|نیست|نیستند|ن?بود(?:ند)?|ن?باشن?د|ن?(?:می‌|ب)?شون?د|ن?(?:می‌)?شد(?:ند)?|ن?شده(?:‌اند)?|ن?(?:می‌|ب)?(?:مان|ماند|رس|افت|یفت|رسید|افتاد)(?:د|ه|ند|ه‌اند)?)$/
/** Only people are. */
const feels =
  /^(?:ضامن|شریک|ناراحت|نگران|عصبانی|دلخور|مطمین|خوشحال|مراقب|مواظب|منتظر|اماده|حاضر|موافق|راضی|متوجه|مزاحم|پشیمان|بدقول|دعوت|مهمان|مرخص|بستری|بازنشسته|خسته|مریض|سوار|پیاده|موفق|سلامت|خوشبخت|بیدار|بیکار|بدهکار|طلبکار|برنده|جریمه|اخراج|قایل|اول|دوم|سوم)(?:م|ش|مان|شان)?$/
/** «تبریک بگو که دانشگاه قبول شده» */
const reaches = /^(?:قبول|برنده|موفق|استخدام|انتخاب|مدیر|رییس|دکتر|پدر|مادر|معاون)$/
const asks = /^(?:کی|چه|چرا|چطور|کجا|ایا|چند|چقدر)$/
/** «یادش می‌رود», «خوشش آمد»: nobody does that. */
const comesOver = /^(?:یاد|خوش|حواس|خواب|خیال|مبارک|دل|درد|گریه|خنده)(?:م|ش|مان|شان)$/
const onlyPeople =
  /^ن?(?:می‌)?(?:گفت|گوی|خواست|خواه|توانست|توان|خرید|خر|فرستاد|فرست|نوشت|نویس|پرسید|پرس|دانست|دان|گذاشت|گذار|فروخت|فروش|پرداخت|شست|شور|شوی|پخت|پز|دوخت|دوز)(?:د|ند|ه|ه‌اند)?$/
const moves = /^ن?(?:می‌)?ی?(?:آمد|امد|آی|رفت|رو|برگشت|ایستاد|نشست)(?:د|ند|ه|ه‌اند)?$/
const ofPeople =
  /^(?:وصل|پول|رسید|جواب|قول|تحویل|حقوق|اجازه|تخفیف|خبر|اطلاع|انجام|پس|وقت|پرداخت|واریز|ارسال|قبول|تایید|رعایت|پارک|امضا|تماس|زحمت|کمک|رسیدگی|لطف|صحبت|حرف|بدهی|نوبت|ثبت|حساب|قرض|گوش|سفارش|صادر|رزرو|لغو|هل|زنگ|درس|یاد|تعمیر|نصب|مرتب|تمیز|دقت|عوض|صبر|پیگیری|موافقت|توضیح|بررسی|معرفی|راهنمایی|تمدید|چک|امتحان|اجاره|شارژ|قسط|کرایه|شهریه|خسارت|عیدی|سنوات|تسویه|رد|اضافه|پیدا|گم)$/
const owns = /^(?:وقت|نظر|تمایل|پول|نوبت|جا|فرصت|قصد|سوالی?|بدهی|کاری|مشکلی|لازم|نیاز|احتیاج)$/
/** «کار نمی‌کند», «صدا را می‌دهد» */
const ofThings =
  /^(?:کار|صدا|صدای|درد|بو|بوی|نور|نشت|چکه|گیر|فرق|طول|اب|یخ|اتش|قطع|وجود|امکان|فرو|ایراد|مشکل|گرم|سرد|ورم|تغییر|ضمانت|هزینه|ارزش|اهمیت|ادامه|خطا|ارور|پیغام|جوش|نم|هوا)$/
const stolen = /^(?:دزدید|برد|شکست|کشت|زد|ریخت|بست|برید)(?:ند|ه‌اند)?$/
/** «زدم», and no «زنگ». */
const light =
  /^ن?(?:می‌|ب)?(?:کرد|کن|داد|ده|زد|زن|گرفت|گیر|داشت|دار|کشید|کش)(?:م|ی|د|ه|(?<=[دت])ن|یم|ید|ند|ه‌\S+)?(?:ش|شان)?$/

/** They make a verb of the noun before them. */
export const isLight = (token: Token | undefined): boolean => light.test(token?.text ?? '')

const places = /^(?:خانه|انجا|اینجا|فرودگاه|ایستگاه|مسافرت|سفر|مرخصی|بیرون|بازار|خرید|شمال)$/
const ready = /^(?:اماده|حاضر)$/
const isPlace = (field: readonly Token[], at: number) =>
  isPreposition(field[at]) || isPreposition(field[at - 1]) || places.test(field[at]!.text)

const adverbs =
  /^(?:اصلا|هنوز|همیشه|دوباره|دیشب|دیروز|امروز|امشب|فردا|هم|فقط|حتی|باز|الان|اکنون|زود|دیر|صبح|ظهر|عصر|شب|شب\u200c?ها|صبح\u200c?ها|هر|مدام)$/

/** «واریز کرد», «فرستاد» */
export const isOfPeople = (field: readonly Token[], verb: string) =>
  onlyPeople.test(verb) ||
  (light.test(verb) && field.slice(-2).some(({ text }) => ofPeople.test(text) || text === 'پولش'))

/** Who or what may do it: neither an object, nor a place, nor a time. */
function subjectOf(field: readonly Token[], verb: string): Token | undefined {
  const isHumans = isOfPeople(field, verb)
  const object = field.findLastIndex(isObject)
  // «علی کتاب را آورد», «بلندگو صبح زود بچه‌ها را بیدار می‌کند»; but «پول سرویس را»
  const told = field.slice(0, Math.max(object, 0))
  const at = told.findIndex(isTopic)
  const [first, next] = [told[at], told[at + 1]]
  const isApart =
    first &&
    next &&
    !isDoneTo(field, at) &&
    !isPreposition(told[at - 1]) &&
    told.slice(at + 1).some(isTopic) &&
    (adverbs.test(next.text) ||
      // «قرص‌ها حالم را بد کرده»: nothing belongs behind «قرص‌ها».
      /ها$/.test(first.text) ||
      // «استاد آمار اصلاً جواب ایمیل‌ها را نمی‌دهد»
      told.slice(at, told.findLastIndex(isTopic)).some(({ text }) => adverbs.test(text)) ||
      isWhole(first) ||
      (isMachine(first) && (/م$|^ما$|^من$/.test(told.at(-1)!.text) || (/^ن?می‌/.test(verb) && !isHumans))) ||
      // «کارفرما بیمه‌ام را رد نکرده»
      (isOneOfOthers(first) && /(?:م|مان)$|^(?:من|ما)$/.test(told.at(-1)!.text)))
  if (isApart) return first
  const rest: Token[] = []
  let isWithin = false
  for (const word of field.slice(object + 1)) {
    if (/^برای/.test(word.text) && !isPreposition(word)) continue
    // «مسافرت می‌رود»
    if (isPreposition(word) || (moves.test(verb) && places.test(word.text))) isWithin = true
    else if (isWithin) isWithin = isTopic(word) && !/(?:م|ش|مان|تان|شان)$/.test(word.text)
    else if (isTopic(word)) rest.push(word)
  }
  // Behind what it is done to, only people are named.
  if (object >= 0) return rest.find((word) => isHuman(word) || (isMachine(word) && !isHumans))
  const isComplement = rest.at(-1) === field.at(-1) && (light.test(verb) || happens.test(verb))
  return isComplement && rest.length === 1 ? undefined : rest[0]
}

interface Reading extends Deed, ThirdPerson {
  word: string
  subject?: Token
  hasObject: boolean
  nouns: readonly string[]
  /** The last of them. */
  beside: string
  /** «مراقب باشن» */
  isFelt: boolean
}

/** Who does what a verb says of a third person; nothing where it isn't sure. */
export function doerOf(verb: ThirdPerson, word: string, deed: Deed): Doer | undefined {
  const { field, last, isJoined, isAnybody, hasOthers, isOne, isDeed, isQuestion } = deed
  const nouns = field.filter(({ text }) => !/^(?:هم|را)$/.test(text)).map(({ text }) => text)
  const found = subjectOf(field, word)
  // «حوله تمیز نیاوردن»: one thing isn't several.
  const isSubject = found && (!verb.areSeveral || isPerson(found) || /ها|ان$/.test(found.text) || happens.test(word))
  // «ضامن وامم می‌شود»
  const subject = isSubject && !(happens.test(word) && feels.test(found.text)) ? found : undefined
  const reading: Reading = {
    ...deed,
    ...verb,
    word,
    subject,
    hasObject: field.some(isObject),
    nouns,
    beside: nouns.at(-1) ?? '',
    isFelt: nouns.slice(-2).some((noun, at, two) => feels.test(noun) && two[at - 1] !== 'روز'),
  }
  if (isAmbiguous(reading)) return undefined
  if (reading.beside === 'فوت') return hasOthers ? 'person' : undefined
  const isWish = verb.mood === 'wish'
  // «کارشناس بفرستن»
  if (isWish && /فرست/.test(word) && found && found === field.at(-1)) return 'reader'
  // «خودش جایی نمیره؟»
  const isThemselves = field.some(({ text }, at) => text === 'خودش' && !isPreposition(field[at - 1]))
  // «مراقب باشن», but «لیفتراک آماده باشه»
  const shallFeel = isWish && happens.test(word) && reading.isFelt && !(subject && ready.test(reading.beside))
  // «مامان حالش خوبه، نگران نباشه»: behind a mark it is the reader who should.
  if (isThemselves || shallFeel) return hasOthers && (isThemselves || deed.isNext) ? undefined : 'reader'
  // «دو نفر اضافه کنه», «خوش اومده»
  if ((isWish && subject?.text === 'نفر') || (reading.beside === 'خوش' && moves.test(word))) return 'reader'
  // «که دانشگاه قبول شده»
  if (isDeed && reaches.test(reading.beside) && happens.test(word) && !(subject && isHuman(subject))) return 'reader'
  // «کاربرها نمی‌توانند»
  const areThey = verb.areSeveral && onlyPeople.test(word) && /ها$/.test(subject?.text ?? '')
  // «دادگاه چهارشنبه است و مدارک رو آماده کنه»
  if (subject && (isHuman(subject) || areThey || (isPerson(subject) && !happens.test(word)))) return 'person'
  // «کلاس اولی‌ها کتاب ندارن»
  const isTheirs = field.some(
    (one, at) => /ها$/.test(one.text) && !isObject(field[at + 1]) && !isPreposition(field[at - 1]),
  )
  if (verb.areSeveral && !isWish && isTheirs && /دار|مد|رفت|شد|توان|خواه/.test(word)) return 'person'
  // «که تازه عروسی کرده»
  if (isDeed && light.test(word)) return 'reader'
  // «کارگرها کج زدند، بیاید ببیند»
  if (isWish && last === 'person' && deed.wereSeveral && !verb.areSeveral && !subject) return 'reader'
  // «یکی در رو باز میذاره», «جای پارکم رو هر روز یکی اشغال می‌کنه», «۲ میلیون رفته به حساب …»
  const isSomeones = field.some(({ text }, at) => {
    // «یکی از لوله‌ها رو عوض کرده»
    const end = field[at + 1]?.text === 'از' ? at + 3 : at + 1
    return text === 'یکی' && !isObject(field[end]) && !isPreposition(field[at - 1])
  })
  if (!isWish && isSomeones) return 'person'
  if (!isWish && moves.test(word) && field.some(({ text }) => /^(?:میلیون|هزار|میلیارد|تومان|پول)$/.test(text)))
    return 'thing'
  // «یکی بیاد», «یکی از همسایه‌ها وسیله گذاشته»
  if (nouns.includes('یکی') && (isWish ? moves.test(word) || /^ب?یا/.test(word) : field.some(isHuman))) return 'person'
  if (verb.areSeveral && !isWish) {
    // «جبرانی می‌ذارن؟»
    if (isQuestion) return 'reader'
    // «قرارداد رو می‌فرستن»
    const isAsked = nouns.some((noun) => asks.test(noun))
    if (isOne && !isAsked && !isDeed && !happens.test(word)) return 'person'
  }
  if (last === 'person' && (isJoined || isAnybody)) return 'person'
  if (isNobodys(reading)) {
    // «هدیهٔ پسرم … خوشش آمد»: whom did it please?
    const isTheirs = comesOver.test(reading.beside) && /شا?ن?$/.test(reading.beside)
    return isTheirs && (hasOthers || field.some(isHuman)) ? undefined : 'thing'
  }
  if (happens.test(word)) return whoIs(reading)
  return isWish ? whoShall(reading) : whoDoes(reading)
}

/** «کیک رو اون بگیره», «مشتری ترکیه پیش‌پرداخت رو ریخت», «کارتخوان پول رو کم کرده»: who? */
function isAmbiguous({ field, nouns, hasObject, subject, word, mood, isAuthority }: Reading): boolean {
  const told = hasObject ? field.slice(0, field.findIndex(isObject)).filter(isTopic) : []
  return (
    (nouns.includes('ان') && !hasObject && nouns.length - nouns.lastIndexOf('ان') < 3) ||
    field.at(-1)?.text === 'ان' ||
    // «شرکت من رو اخراج کرده», told an authority
    (!subject && told.length > (isAuthority && mood !== 'wish' ? 0 : 2) && isPerson(told[0]!)) ||
    (!subject && told.length > 1 && mood !== 'wish' && isMachine(told[0]!) && !isOfPeople(field, word))
  )
}

/** «یادش می‌رود», «دستش درد نکند», «خونه رو آب گرفته», «پام رو میزنه» */
const isNobodys = ({ beside, nouns, word }: Reading) =>
  comesOver.test(beside) ||
  (beside === 'درد' && /^دست/.test(nouns.at(-2) ?? '')) ||
  // «سفر افتاد هفتهٔ بعد»
  (/افتاد/.test(word) && beside !== 'راه') ||
  // «بیست کارتن کم آمده»
  (beside === 'کم' && /مد/.test(word)) ||
  (/^(?:پا|نم$|آفت|افت|کپک|یخ$)/.test(beside) && /زد|زن/.test(word)) ||
  /^(?:باد|طوفان|سیل|باران|زلزله)$/.test(beside) ||
  (/گرفت/.test(word) && nouns.some((noun) => /^(?:اب|برف|اتش|دود|مه)$/.test(noun)))

/** Of whom one says what they are: «نگران است», «قبول شده», «جلوی در باشد». */
function whoIs({ field, subject, beside, isFelt, mood, areSeveral, ...deed }: Reading): Doer | undefined {
  const { last, known, isJoined, isDeed, hasOthers } = deed
  // «گواهی رو لازم دارم، کی آماده میشه؟»
  if (ready.test(beside) && (subject || last === 'writer' || mood === 'now')) return 'thing'
  if (isFelt && (!subject || areSeveral) && !(isJoined && last === 'thing')) return hasOthers ? undefined : 'reader'
  // «اگر پرداخت نشود»
  if (subject || /^(?:پرداخت|واریز|تسویه|انجام|حل)$/.test(beside)) return 'thing'
  if (isDeed && field.some(isTopic)) return 'reader'
  const isThere = !field.some((word, at) => isTopic(word) && !isPlace(field, at))
  const isWished = mood === 'wish' && (field.length > 0 || !known)
  // «هر وقت خونه بود»
  if (isThere && (isWished || places.test(beside))) return hasOthers ? undefined : 'reader'
  return known ?? (mood === 'wish' ? undefined : 'thing')
}

/** Who is asked to do it. */
function whoShall(reading: Reading): Doer | undefined {
  const { field, nouns, last, isNext, isDeed, hasOthers, hasObject, areSeveral } = reading
  if (isDeed) return 'person'
  // «پارسا بیاد خونه ما با هم درس بخونن»
  if (last === 'person' && isNext && !nouns.includes('لطفا'))
    return areSeveral && field.some(({ text }) => text === 'هم') ? 'person' : undefined
  // «دنبال دخترم میام، با سرویس نره»: who?
  const isHandled = !isNext && /(?:ده|کن|زن|گیر|خر|فرست|گذار|آور)ن?د$/.test(reading.word)
  return hasOthers && !hasObject && !isHandled && !isOfPeople(field, reading.word) ? undefined : 'reader'
}

function whoDoes(reading: Reading): Doer | undefined {
  const { word, field, subject, hasObject, nouns, beside, areSeveral, ...deed } = reading
  const { known, isJoined, hasOthers, isDeed, isQuestion } = deed
  if (/^ن?(?:دارن?د|داشت)$/.test(word)) {
    const isTheirs =
      (owns.test(beside) && (!subject || subject.text === beside)) ||
      (beside === 'خالی' && owns.test(nouns.at(-2) ?? '')) ||
      (isQuestion && hasObject) ||
      (areSeveral && !known)
    if (isTheirs && !hasOthers) return 'reader'
    // «اگر ماشین دارد», «تلفظم ضعیف است، کلاس هم دارد؟»: who?
    const had = nouns.filter((noun) => !/^(?:[\d۰-۹]+|لازم|نیاز|احتیاج|(?:اشکال|ایراد|عیب|مشکل)ی?)$/.test(noun))
    const isAlso = isQuestion && field.some(({ text }) => text === 'هم')
    const isUnsaid =
      !isJoined && (isAlso || (hasObject && !subject) || (had.length === 1 && (isQuestion || !deed.last)))
    return isUnsaid ? undefined : (known ?? 'thing')
  }
  const isHumans = isOfPeople(field, word)
  if (subject) {
    // «طرف مقابل صلح می‌خواهد»
    if (!hasObject && onlyPeople.test(word) && field.filter(isTopic).length > 2) return undefined
    // «پول اضافه گرفته», but «کنتور عدد اشتباه نشان می‌دهد»
    if (known !== 'person' && isHumans && (isDeed || ofPeople.test(subject.text) || onlyPeople.test(word)))
      return 'reader'
    if (hasOthers || ofThings.test(beside) || moves.test(word)) return 'thing'
    // «کلاس خصوصی ساعتی چند میگیره»; «فرصت جبران میده؟»
    return nouns.some((noun) => asks.test(noun)) ? 'reader' : isQuestion && light.test(word) ? undefined : 'thing'
  }
  // «یه مشتری پسندیده، کی میتونه بیاد»: who?
  if (known === 'person')
    return !isJoined && (asks.test(nouns[0] ?? '') || /توان|خواه/.test(word)) ? undefined : 'person'
  // «برنامه را نصب کردم، لایسنس می‌خواهد»
  if (/می‌خواه/.test(word) && field.length > 0 && !isQuestion && !nouns.some((noun) => asks.test(noun))) return undefined
  // «دستفروش‌ها جلوی مغازه را گرفتند»
  const first = field.findIndex(isTopic)
  const hasOwnDoer = /ها$/.test(field[first]?.text ?? '') && !isObject(field[first + 1])
  if (areSeveral && hasObject && hasOwnDoer) return 'person'
  if (
    isHumans ||
    (areSeveral && deed.isOffice && !hasOthers && (!stolen.test(word) || nouns.includes('حساب') || beside === 'برگشت'))
  )
    return 'reader'
  // «میزها شکسته»
  if (!hasObject && /^(?:شکست|ترکید|سوخت|پرید)/.test(word)) return 'thing'
  if (ofThings.test(beside) && !(hasObject && field.at(-1)?.text === beside)) return 'thing'
  if (isQuestion && !isJoined) return 'reader'
  // «دلم براش تنگ شده و کی میاد»
  if (moves.test(word) && nouns.some((noun) => asks.test(noun)) && !hasOthers) return 'reader'
  if (known === 'thing') return isJoined ? 'thing' : undefined
  if (areSeveral && deed.isAuthority) return 'person'
  // «سه تا از کارگرها نیامدند»
  if (areSeveral && !isDeed && !hasObject && field.some(isHuman)) return 'person'
  if (areSeveral && !isDeed)
    return stolen.test(word) && !nouns.includes('اشتباه')
      ? 'person'
      : hasObject || moves.test(word)
        ? 'reader'
        : undefined
  if (isDeed) return 'reader'
  return !hasOthers && (hasObject || moves.test(word)) ? 'reader' : undefined
}
