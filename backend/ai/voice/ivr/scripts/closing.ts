import { asMeant } from '#backend/ai/hub/text-tools/persian-corrections.ts'
import { asSentence } from '#backend/ai/hub/text-tools/rewrite-text.ts'
import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { fill, isClause, isSentence, type Tone, without } from './sentences.ts'
import { isTime } from './times.ts'

const feasts =
  'تعطیلات, نوروز, نوروز باستانی, سال نو, سال جدید, عید, عید فطر, عید سعید فطر, عید قربان, عید سعید قربان, عید غدیر, عید سعید غدیر, عید غدیر خم, عید مبعث, یلدا, شب یلدا, نیمهٔ شعبان'.split(
    ', ',
  )
const occasions =
  /^(?:(?:اول|آخر) )?(?:ایام|تعطیل(?:ات|ی)|عید|نوروز|سال نو|شب|روز|تاسوعا|عاشورا|اربعین|شهادت|رحلت|وفات|ارتحال|میلاد|ولادت|مبعث|نیمهٔ?|سالگرد|جشن|یلدا|سیزده|ماه|محرم|رمضان|فاطمیه|هفتهٔ?|دههٔ?)(?!\p{L})/u

/** Many holidays are days of mourning: a wish is only for those that are surely happy. */
export function holidayLine(holiday: string, tone: Tone): string {
  const end = tone === 'formal' ? 'مجموعهٔ ما تعطیل است.' : 'این روزها تعطیل هستیم.'
  if (!holiday) return end
  const reason = without('به مناسبت|به دلیل|به علت|به خاطر|بخاطر|برای|بابت', holiday).replace(
    /^(?:روز )?تعطیلی? (?=رسمی)/,
    'تعطیلات ',
  )
  // «به خاطر قطعی گاز بسته ایم»
  const meant = asMeant(holiday)
  if (/(?<!\p{L})(?:تعطیله|بسته[\s\u200c]?ا?ست|تعطیل است)(?!\p{L})|حضوری هستیم$/u.test(meant))
    return asSentence(holiday)
  if (isClause(reason) || isSentence(meant) || / به (?:دلیل|علت|خاطر|مناسبت) /.test(reason)) {
    if (/تعطیل|بسته|نیست|نمی|باز /.test(meant) && isSentence(meant)) return asSentence(holiday)
    return `${holiday.startsWith('چون ') ? `${holiday}،` : asSentence(reason)} ${end}`
  }
  if (/ تعطیل$/.test(reason)) return `${reason} هستیم.`
  // «تعطیلی پنجشنبه‌ها»
  const time = without('تعطیلی', reason)
  if (time !== reason && isTime(time)) return `${time} تعطیل هستیم.`
  // «بین دو ترم»
  if (isTime(reason) || /^(?:بین|در|طی|وسط|از|تا|هنگام|موقع|قبل از|بعد از|پس از|پیش از) /.test(reason))
    return `${reason} تعطیل هستیم.`
  if (tone === 'friendly' && readWords(reason).isAllOf(feasts)) {
    return fill('feast', tone, { name: without('تعطیلات', reason) })
  }
  return fill('holiday', tone, { reason: `${occasions.test(reason) ? 'مناسبت' : 'دلیل'} ${reason}` })
}

const soon = /^(?:به[\s\u200c]?زودی|زود|هرچه زودتر)$/

/** When the place opens again: what is no plain day stands there as its owner says it. */
export function returnLine(day: string): string {
  const until = without('تا', day)
  if (until !== day && (isTime(until) || /^(?:اطلاع|خبر) (?:بعدی|ثانوی)$/.test(until))) {
    return `این تعطیلی ${day} ادامه دارد.`
  }
  if (soon.test(day) || (isTime(day) && /^(?:بعد|پس) از /.test(day))) return `${day} دوباره در خدمت شما هستیم.`
  // «دو هفته», «هفتهٔ بعد از عید»
  const isDay = isTime(day) && (/شنبه|جمعه|فردا|ساعت/.test(day) || !/^\S+ (?:روز|هفته|ماه)(?: دیگر| دیگه)?$/.test(day))
  return isDay ? `از ${without('از', day)} دوباره در خدمت شما هستیم.` : `بازگشت به کار: ${asSentence(day)}`
}
