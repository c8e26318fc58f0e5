import { isAdjective } from '#backend/ai/hub/words/dictionary.ts'
import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { isFewYears } from './clause-kinds.ts'
import { isBusiness } from './crafts.ts'
import { placeInEnglish } from './places-in-english.ts'
import { isName } from './position-names.ts'
import { roleIn } from './read-parts.ts'
import { isWorkplace } from './roles-and-places.ts'

/** «۷ سال ایران ایر مهماندار بودم»: the place goes without «در». */
const withPlaceMarked = (said: string) => {
  const [, time = '', been = ''] = /^((?:قبلاً )?(?:\S+ (?:سال|ماه)(?: و نیم)? )?)(.+) بودم$/.exec(said) ?? []
  const names = been.split(' ')
  const role = names.findIndex((_, at) => at > 0 && roleIn(names.slice(at).join(' ')) === names.slice(at).join(' '))
  const place = names.slice(0, Math.max(role, 0)).join(' ')
  const isPlace =
    time !== '' &&
    place !== '' &&
    !/(?:^| )(?:در|با|از|به|برای|کمک|سر|و|هم|من|خودم)(?: |$)/.test(place) &&
    !roleIn(place) &&
    !isBusiness(place) &&
    !isAdjective(place) &&
    isName(place)
  return isPlace ? `${time}در ${been} بودم` : undefined
}

/** The same said the way it is written, where speaking has left out or moved a word. */
export function inPlainOrder(said: string): string | undefined {
  // «مدرکم لیسانس حسابداری است»
  const [, degree] = /^(?:مدرک|تحصیلات|رشته)(?:م|‌ام) (.+?)(?: است|(?<=آباد|ان|ی)ه)$/.exec(said) ?? []
  if (degree) return degree
  // «… هستم داروخانه ۱۳ آبان. ۵ ساله.»
  const [, few = ''] = /^(.+) است$/.exec(said) ?? []
  if (isFewYears.test(few)) return few
  // «قبلش فوق‌دیپلم کامپیوتر گرفتم از دانشگاه …»
  const [, studies] = /^(?:قبل|بعد) از آن ((?:فوق|دیپلم|لیسانس|کارشناسی|کاردانی|ارشد)\S* .*گرفتم.*)$/.exec(said) ?? []
  if (studies) return studies
  // «راننده هستم الان»
  const [, being] = /^(.+ هستم) (?:اکنون|حالا)$/.exec(said) ?? []
  if (being) return `اکنون ${being}`
  // «… و از اون به بعد در بیمارستان آریا …»
  const [, since] = /^از آن (?:به بعد|موقع|زمان) (در .* هستم)$/.exec(said) ?? []
  if (since) return `اکنون ${since}`
  // «الان: کافه رستوران گلستان سرآشپز»
  const [, today = ''] = /^(?:اکنون|حالا): (.+)$/.exec(said) ?? []
  if (today && !readWords(today).hasVerb()) return `اکنون ${today} هستم`
  // «الان اسنپ»
  const [, employer = ''] = /^(?:اکنون|حالا) (?:هم )?(?:در )?(\S+(?: \S+){0,3})$/.exec(said) ?? []
  if (
    employer &&
    !readWords(employer).hasVerb() &&
    (placeInEnglish(employer) || (isWorkplace(employer) && employer.includes(' ')))
  )
    return `اکنون در ${employer} کار می‌کنم`
  // «۳ سال در کافه بودم باریستا»
  const [, where = '', verb, role = ''] = /^(.*در .+) (بودم|هستم) (\S+(?: \S+)?)$/.exec(said) ?? []
  if (role && roleIn(role) === role && !roleIn(where)) return `${where} ${role} ${verb}`
  return withPlaceMarked(said)
}
