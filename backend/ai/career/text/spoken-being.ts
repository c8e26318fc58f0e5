import { isAdjective, isNoun, isWritten } from '#backend/ai/hub/words/dictionary.ts'
import { givenNames } from '#backend/ai/hub/words/given-names.ts'
import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { isVerb } from '#backend/ai/hub/words/verbs.ts'
import { isCraftsman } from './crafts.ts'
import { cityIn, roleIn } from './read-parts.ts'
import { findSkills } from './vocabulary.ts'

const isKnown = (word: string) =>
  givenNames.has(word) || [roleIn(word), cityIn(word), findSkills(word)[0]?.text].includes(word)

/** Where somebody may say what they are. */
const startsAnew = /(?:^|[،,.؛] ?|(?:هستم|بودم|من|بنده|اکنون|می‌کنم) )$/u

/** «سه تا شاگردم», «رئیسم»: somebody else. */
function isSomebodyElse(before: string, stem: string, behind: string): boolean {
  const verb = readWords(behind.replace(/[،,.؛\n].*/s, '')).list.find(({ text }) => isVerb(text))?.text
  // «مدیرم راضیه»
  const isTheirs = (verb !== undefined && !/م$/.test(verb)) || /^ \S+یه(?=[،,.؛\n]|$)/.test(behind)
  return isTheirs || /^(?:شاگرد|رئیس|استاد|همکار|صاحبکار)$/.test(stem) || /(?:^| )(?:تا|از|به|با|برای) $/.test(before)
}

/** «پرستارم», «راننده کامیونم» with «هستم»: the verb that spoken Persian hides in a letter. «معلم» and «مریم» stay. */
export function withWrittenBeing(sentence: string): string {
  return sentence.replace(
    /(?<![\p{L}‌])([\p{L}‌]{2,}?)(‌ا|(?<=و)ا)?م(?=[\s،,.؛]|$)/gu,
    (word, letters: string, apart: string | undefined, at: number) => {
      // «نونوام» is «نونوا», «محتوام» «محتوا»; «خودروام» isn't «خودروا».
      const whole = `${letters}ا`
      const stem = apart === 'ا' && (isKnown(whole) || isNoun(whole)) ? whole : letters
      const [before, behind] = [sentence.slice(0, at), sentence.slice(at + word.length)]
      const [, earlier = '', previous = ''] = /^(.*?)(\S+) $/su.exec(before) ?? []
      // «برنامه نویسم», «عینک سازم»
      const trade = `${previous} ${stem}`
      const isParted =
        roleIn(trade) === trade ||
        (previous !== '' &&
          startsAnew.test(earlier) &&
          /^(?:زن|ساز|نویس|کش|پز|دوز|باف|گیر|پیچ|شور|فروش|بند|سنج|شناس|بردار)$/.test(stem))
      // «شاگردها رو خودم آموزش دادم»
      if (/^(?:خودم|خانم|تخصصم)$/.test(word)) return word
      // «علف‌ها را کنده‌ام», «اهرم»
      if (/(?:^| )را (?:\S+ )?$/.test(before) || (isNoun(word) && !isParted) || isAdjective(word)) return word
      // «مربی مهدم هستم» has it twice.
      if (/^ هستم(?: |[،,.]|$)/.test(behind) && isNoun(stem) && endsRole(before, word)) return stem
      // «فروشگاه باسلام هستم»: the verb is there.
      if (
        /^ (?:را|هستم|بودم|شد|بود|است|هست|کرد|(?:خیلی )?(?:خوب|عالی|بالا|قوی|زیاد|تند|ضعیف|محدود)(?:ه|ست| است))(?: |[،,.]|$)/.test(
          behind,
        )
      )
        return word
      // «میلادم»
      if ((/^ن?می/.test(word) && !givenNames.has(letters)) || isKnown(word) || (isVerb(word) && !isParted)) return word
      const isRole = isKnown(stem) || isParted || (startsAnew.test(before) && isCraftsman(stem))
      const isBeing =
        (isRole && !isSomebodyElse(before, stem, behind)) ||
        // «مغازه‌ام را …» is a shop of one’s own.
        (apart && /^(?:[،,.؛]|$| و | [\d۰-۹]+ سال )/.test(behind) && !/^(?:بچه|خانه|خانواده)/.test(stem)) ||
        endsRole(before, word) ||
        // «دانشجوی ترم آخر گرافیکم هنر و معماری»
        (/(?:^|[،,.؛]\s*|من )دانشجوی [^،,.؛]*$/.test(before) &&
          isNoun(letters) &&
          !isNoun(word) &&
          letters.length > 3) ||
        // «من گیمرم و …»
        (/(?:^|[،,.؛]\s*)من $/.test(before) && /^(?:[،,.؛]|$| و )/.test(behind) && !isWritten(word))
      return isBeing ? `${stem} هستم` : word
    },
  )
}

/** «راننده کامیونم», «مربی مهدم»: what begins with a role and has no verb yet ends with one. */
function endsRole(before: string, word: string): boolean {
  if (!mayHideVerb(word)) return false
  const words = before.trim().split(/\s+/)
  return [1, 2, 3, 4].some((length) => {
    const phrase = words.slice(-length).join(' ')
    const role = roleIn(phrase)
    return (
      role !== undefined &&
      // «برق‌کار» is «برقکار».
      phrase.replaceAll('‌', '').startsWith(role.replaceAll('‌', '')) &&
      !/[،,.؛\d۰-۹]|(?:^| )(?:در|از|به|با|برای|که|را|هم|زیر|روی|پیش)(?: |$)/.test(phrase) &&
      !readWords(phrase).hasVerb()
    )
  })
}

/** What ends with «م» by itself, beside the dictionary's nouns. */
const others = new Set(
  `
  اینستاگرام علوم لوازم مردم مهم قائم لازم مستقیم قدیم کروم گرم خام عام ارقام اقلام احشام ایام هنگام نجوم رسوم معلوم بی‌سیم بیسیم گریم مکرم پریم پرم فوم فارم هم جرایم
  مراسم احکام اعلام اجسام اندام استخدام مفاهیم متراکم مقاوم مداوم منظم دائم
  `
    .trim()
    .split(/\s+/),
)

/** «پارکینگم» may hide one too: whoever reads it as a name would print it. */
export function mayHideVerb(name: string): boolean {
  const last = name.split(/[ ‌]/).at(-1)!
  // «اوتیسم»
  return last.endsWith('م') && !/(?<!نو)یسم$/.test(last) && !isNoun(last) && !others.has(last) && !isKnown(last)
}

/** «مدیرعامل بداخلاقه»: a whole sentence, and not as one writes it. */
export function endsAsSpoken(text: string): boolean {
  const last = text.split(' ').at(-1)!
  return /‌ست$/.test(last) || (last.endsWith('ه') && !isWritten(last) && !isKnown(last))
}
