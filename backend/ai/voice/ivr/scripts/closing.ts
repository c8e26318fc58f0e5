import { asSentence } from '#backend/ai/hub/text-tools/rewrite-text.ts'
import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { fill, isTold, type Tone, without } from './sentences.ts'
import { isTime } from './times.ts'

const feasts =
  'نوروز, نوروز باستانی, سال نو, سال جدید, عید, عید فطر, عید سعید فطر, عید قربان, عید سعید قربان, عید غدیر, عید سعید غدیر, عید غدیر خم, عید مبعث, یلدا, شب یلدا, نیمهٔ شعبان'.split(
    ', ',
  )
const occasions =
  /^(?:(?:اول|آخر) )?(?:ایام|تعطیل(?:ات|ی)|عید|نوروز|سال نو|شب|روز|تاسوعا|عاشورا|اربعین|شهادت|رحلت|وفات|ارتحال|میلاد|ولادت|مبعث|نیمهٔ?|سالگرد|جشن|یلدا|سیزده|ماه|محرم|رمضان|فاطمیه|هفتهٔ?|دههٔ?)(?!\p{L})/u

const because = 'به مناسبت|(?:به[\\s\\u200c]?|ب)(?:دلیل|علت|خاطر)|برای|بابت'

/** Says itself whether callers are served: «تا شنبه نیستیم», «کلاس‌ها مجازی است». */
const saysHowOpen = /تعطیل|بسته|نیستی?م|پاسخ|جواب|برگزار|حضوری|مجازی|آنلاین|اینترنتی|دورکار|ارسال/

/** Many holidays are days of mourning: a wish is only for those that are surely happy. */
export function holidayLine(holiday: string, tone: Tone): string {
  const end = tone === 'formal' ? 'مجموعهٔ ما تعطیل است.' : 'این روزها تعطیل هستیم.'
  if (!holiday || /^(?:تعطیل|بسته)$/.test(holiday)) return end
  const isSaid = isTold(holiday)
  if (isSaid && saysHowOpen.test(holiday)) return asSentence(holiday)
  // «تعطیلی مدارس به خاطر آلودگی»
  if (isSaid || new RegExp(`\\S (?:${because}) `).test(holiday)) {
    return new RegExp(`^(?:چون|${because}) `).test(holiday) ? `${holiday}، ${end}` : `${asSentence(holiday)} ${end}`
  }
  const reason = without(because, holiday).replace(/^(?:روز )?تعطیلی? (?=رسمی)/, 'تعطیلات ')
  const time = without('تعطیلی', reason).replace(/(?<!روز\S*) تعطیل$/, '')
  if (isTime(time)) return `${time} تعطیل هستیم.`
  // «بین دو ترم», «طبق بخشنامه»
  if (/^(?:بین|در|طی|وسط|از|تا|هنگام|موقع|قبل|بعد|پس|پیش|با|به|بنا|طبق|مطابق|مثل) /.test(reason)) {
    return `${reason} تعطیل هستیم.`
  }
  const feast = without('تعطیلات', reason)
  if (tone === 'friendly' && readWords(feast).isAllOf(feasts)) return fill('feast', tone, { name: feast })
  return fill('holiday', tone, { reason: `${occasions.test(reason) ? 'مناسبت' : 'دلیل'} ${reason}` })
}

/** When the place opens again: what is no plain day stands there as its owner says it. */
export function returnLine(day: string): string {
  const until = without('تا', day)
  if (until !== day && (isTime(until) || /^(?:اطلاع|خبر) (?:بعدی|ثانوی)$/.test(until))) {
    return `این تعطیلی ${day} ادامه دارد.`
  }
  // «دو هفته», «بعد از ظهر»
  const isDay =
    isTime(day) &&
    (/شنبه|جمعه|فردا|ساعت/.test(day) || !/^\S+ (?:روز|هفته|ماه|سال)(?: دیگر| دیگه)?$|^(?:بعد|پس) /.test(day))
  return isDay ? `از ${without('از', day)} دوباره در خدمت شما هستیم.` : `بازگشت به کار: ${asSentence(day)}`
}
