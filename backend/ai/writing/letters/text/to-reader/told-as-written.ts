import { reworded, type Wording } from '#backend/ai/hub/text-tools/reworded.ts'
import { inWrittenPersian } from '#backend/ai/hub/text-tools/written-persian.ts'
import { isPastStem } from '#backend/ai/hub/words/verbs.ts'
import { plainText } from '#backend/core/plain-text.ts'
import { spokenPhrases } from '../spoken-phrases.ts'

/** «حساب کردن» is spoken for «حساب کردند». */
const theyDid = (word: string) => {
  const stem = plainText(word.slice(0, -1))
  return isPastStem(stem) || isPastStem(stem.replace(/^نی?/, '')) ? `${word}د` : word
}
/** «برای ثبت کردن», «بدون اجازه گرفتن» */
const notGoverned = '(?<!(?<!\\p{L})(?:برای|از|به|بدون|با|و|یا|تا) (?:\\S+ )?)'
const soon = 'حالا|الان|دوباره|ولی|اما|هنوز|دیروز|امروز|اصلاً?|چون|سرویس'

/** Forms that mean one thing where somebody is spoken of, and may mean others elsewhere: «بده», «بهش», «تو». */
const wordings: Wording[] = [
  [
    /(?<!(?<!\p{L})(?:حال|وضع)\S* |خیلی |اوضاع )(?<![\p{L}‌])(ن|ب)ده(?=[\s،.؟!]|$)(?! (?:تا|نفر|روز|هزار|میلیون|سال|ماه|درصد|دقیقه|عدد))/gu,
    '$1دهد',
  ],
  [/(?<![\p{L}‌])(ن|ب)ره(?=[\s،.؟!]|$)/gu, '$1رود'],
  [/(?<![\p{L}‌])نگه(?=[.؟!]?$)/gu, 'نگوید'],
  [/(?<=\S )بیان(?! (?:کرد|شد|ن?می|داشت))(?![\p{L}‌])/gu, 'بیایند'],
  [/(?<!(?:درد|کل|تمام|به|از|و|روی|پوست) )(?<=\S )([نب])دن(?=[\s،.؟!]|$)/gu, '$1دهند'],
  [/(?<=منتظر\S* |بیدار |معطل )نمونه(?![\p{L}‌])/gu, 'نماند'],
  // «جمعه جاش میام», «کتابی که ازش گرفتم»
  [/(?<![\p{L}‌])جاش(?= (?:ن?می|وایس|بر|اومد|رفت))/gu, 'به جای او'],
  [/(?<![\p{L}‌])ازش(?! (?:استفاده|آب|بو|دود|صدا|عکس|کار|خوشم|راضی|می‌?ریز))(?![\p{L}‌])/gu, 'از او'],
  [/(?<![\p{L}‌])بهش(?! (?:نیاز|احتیاج|فکر|وصل|اضافه|دست|علاقه|ربط|بچسب))(?![\p{L}‌])/gu, 'به او'],
  [/(?<![\p{L}‌])باهاش(?= (?:تمرین|صحبت|حرف|تماس|قرار|کار کرد|راه|بیا|می‌?یا|هماهنگ|مشورت|موافق))/gu, 'با او'],
  // «رو دو بار حساب کردن یکیش …», «قبول نکردن دلیلش …», «سرویس کردن حالا …»
  [/(?<= ر[وا] (?:[^\s،.]+ ){0,4})(?<!(?<!\p{L})(?:برای (?:\S+ )?|از |به ))\p{L}+[دت]ن(?= )/gu, theyDid],
  [new RegExp(`${notGoverned}(?<=\\S )(?:ن\\p{L}+[دت]ن(?= |$)|\\p{L}+[دت]ن(?= (?:${soon})(?!\\p{L})))`, 'gu'), theyDid],
  // «اتاقی که دادن با اون که …»
  [/(?<=\p{L}ی که )(\p{L}+[دت]ن)(?= )/gu, '$1د'],
  // «کارت سوختش رو»
  [/(?<=\p{L}{2}[مش](?:ون)?) رو (?!(?:به|زمین|میز|دیوار|هم|پله|صندلی|تخت) )/gu, ' را '],
  [/(?<=\p{L}) رو (?=(?:توی?|چ[یه] ?کار|چی|کی|کجا|چند|چطور) )/gu, ' را '],
  [/(?<!(?<!\p{L})(?:به|از|با|برای|و) )(?<![\p{L}‌])توی?(?= \p{L})/gu, 'در'],
]

/** What is told of somebody, as it is written. */
export const toldAsWritten = (told: string): string =>
  inWrittenPersian(reworded(told, [...wordings, ...spokenPhrases]), true)
