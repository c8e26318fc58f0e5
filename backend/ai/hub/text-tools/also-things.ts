import { isNoun } from '../words/dictionary.ts'
import { isVerb } from '../words/verbs.ts'
import type { Wording } from './reworded.ts'

/** «یه چکم» is "a cheque too", but «یه دوستم» a friend of mine. */
const ofMine =
  /^(?:دوست|همکار|فامیل|پسر|دختر|برادر|خواهر|آشنا|مادر|پدر|چشم|دست|پا|گوش|دندون|انگشت|دل|حال|خبر|کمک|یاد|بیست|قد)$/
const alsoThings = (word: string, thing?: string) =>
  (isNoun(thing!) || /^(?:کوچیک|کوچک|بزرگ|دیگه|جدید)$/.test(thing!)) &&
  !isNoun(`${thing}م`) &&
  !isVerb(`${thing}م`) &&
  !ofMine.test(thing!)
    ? ' هم'
    : word

/** Whoever speaks says «هم» with the letter that also means "my": «یه زنگم نزدین». */
export const alsoSaid: Wording[] = [
  // «یه بارم», «۱۴ اینچم»
  [
    /(?<=(?<!\p{L})(?:یه|یک|دو|سه|چند) (?:بار|روز|سال|نفر|دونه|ریال|تومن|کلمه))م(?!\p{L})|(?<=[\d۰-۹] ?(?:اینچ|تومن|نفر|کیلو|متر))م(?!\p{L})/gu,
    ' هم',
  ],
  // «یه زنگم نزدین», «موتورم دارم», «کفشم باید دربیاریم»
  [/(?<=(?<!دنبال )(?<![\p{L}‌])(?:یه|یک) (?:تیکه |تکه |کم |دونه )?(\p{L}{2,}))م(?![\p{L}‌])/gu, alsoThings],
  [/(?<=(?<![\p{L}‌])(\p{L}{3,}))م(?= (?:(?:دار|نمی‌?خوا)(?:م|یم)|ندار(?:ه|ن))(?!\p{L}))/gu, alsoThings],
  [/(?<=(?<![\p{L}‌])(\p{L}{3,}))م(?= (?:باید |نباید )?(?:در|بر)?(?:ن?می‌?|ب|ن)\p{L}+یم(?!\p{L}))/gu, alsoThings],
  [/(?<![\p{L}‌])راهنماییم(?= (?:کن|نکن|کرد|نکرد|می))/gu, 'راهنمایی‌ام'],
  // «چربیم بالاست»
  [
    /(?<=(?<![\p{L}‌])(\p{L}{2,}ی))م(?= (?:هم|رو|را|بالا|پایین|زیاد|درد|خراب)(?!\p{L}))/gu,
    (word, thing) => (isNoun(thing!) && !isNoun(`${thing}م`) ? '‌ام' : word),
  ],
]
