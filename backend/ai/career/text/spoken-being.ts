import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { isVerb } from '#backend/ai/hub/words/verbs.ts'
import { givenNames } from './given-names.ts'
import { cityIn, roleIn } from './read-parts.ts'

const isKnown = (word: string) => givenNames.has(word) || [roleIn(word), cityIn(word)].includes(word)

/** «پرستارم» as «پرستار هستم»: the verb that spoken Persian hides in a letter. «معلم» and «مریم» stay. */
export function withWrittenBeing(clause: string): string {
  const written = clause.replace(/([\p{L}‌]+?)(‌ا)?م(?= |[،,]|$)/gu, (word, stem, isApart) =>
    !isKnown(word) && (isKnown(stem) || (isApart && !isVerb(word))) ? `${stem} هستم` : word,
  )
  // Nobody says «من» without a verb.
  return /^من /.test(written) && !readWords(written).hasVerb() ? written.replace(/م$/, ' هستم') : written
}

const others = new Set(
  'تیم اینستاگرام تلگرام سیستم فیلم علوم لوازم چرم سیم گندم خانم مردم مهم یکم دوم سوم چهارم پنجم ششم هفتم هشتم نهم دهم امام قائم خاتم اعظم اسلام پیام نظام استخدام اقدام اعلام حمام بادام پرچم رستم جهرم قم بم ایلام اسلام‌ شبنم ترحم ترمیم تنظیم تعلیم کرم نجم جم مترجم مقیم حکیم اقلیم سهام هجدهم بیستم'.split(
    ' ',
  ),
)

/** «پارکینگم» may hide one too: whoever reads it as a name would print it. */
export function mayHideVerb(name: string): boolean {
  const last = name.split(' ').at(-1)!
  return last.endsWith('م') && !others.has(last) && !isKnown(last)
}
