import { languages } from './english-things.ts'
import { isThingOfKind as isOfKind } from './kinds.ts'
import type { Extra, Thing } from './meaning.ts'
import { persianThing } from './persian-nouns.ts'
import type { Person } from './verb-form.ts'

const prepositions: Record<string, string> = {
  to: 'به',
  into: 'به',
  from: 'از',
  with: 'با',
  for: 'برای',
  in: 'در',
  at: 'در',
  on: 'در',
  inside: 'داخل',
  about: 'دربارهٔ',
  without: 'بدون',
  near: 'نزدیک',
  'next to': 'کنار',
  except: 'به جز',
  before: 'قبل از',
  after: 'بعد از',
  behind: 'پشت',
  'in front of': 'جلوی',
  under: 'زیر',
  by: 'با',
  of: 'از',
  via: 'از طریق',
  than: 'از',
  through: 'از طریق',
  until: 'تا',
  between: 'بین',
  'instead of': 'به‌جای',
  'because of': 'به دلیل',
  'in case of': 'در صورت',
  'out of reach of': 'دور از دسترس',
  during: 'هنگام',
  since: 'از زمان',
  'on the back of': 'پشت',
  'at the back of': 'ته',
  'on the front of': 'روی',
  'at the bottom of': 'پایین',
  'at the top of': 'بالای',
  'on top of': 'روی',
  'in the middle of': 'وسط',
  'at the end of': 'آخر',
  'at the beginning of': 'اول',
  'on the other side of': 'آن طرف',
  'away from': 'دور از',
  'as part of': 'به‌عنوان بخشی از',
  'in addition to': 'علاوه بر',
  'along with': 'همراه با',
  'together with': 'همراه با',
  'according to': 'طبق',
  'regardless of': 'صرف‌نظر از',
  'close to': 'نزدیک',
  against: 'در برابر',
  toward: 'به سمت',
  towards: 'به سمت',
  onto: 'روی',
  upon: 'روی',
  among: 'بین',
  throughout: 'در سراسر',
  past: 'بعد از',
  despite: 'با وجود',
  besides: 'علاوه بر',
  facing: 'رو به',
  unlike: 'برخلاف',
  across: 'آن طرف',
  beyond: 'فراتر از',
  opposite: 'روبه‌روی',
  outside: 'بیرون',
  above: 'بالای',
  below: 'زیر',
  along: 'در امتداد',
  around: 'اطراف',
  as: 'به‌عنوان',
  'in the name of': 'به نام',
  'on the way to': 'در راه',
}
/** On them one is «در»: "on the bus", "on page 12". Elsewhere "on" is «روی». */
const insideOf =
  /(^| )(account|balcony|mountains|island|beach|coast|farm|street|road|highway|motorway|avenue|boulevard|page|list|menu|team|trip|tour|side|television|TV|radio|campus|website|platform|market|day|date|ship|board|occasion|channel|exam|test|diet|purchase|order|way|floor|visit|stay|birthday|flight|journey)$/

const isOnTop = ({ en, fa, isKept }: Thing) =>
  /^(زمین|تخته|لینک|دکمه|گزینه|آیکون)/.test(fa) ||
  (!isKept &&
    !insideOf.test(en) &&
    !['vehicle', 'event'].some((kind) => isOfKind(en, kind)) &&
    !/^(site|internet|app|email|phone|computer|laptop|Telegram|Instagram|WhatsApp|network|chat)$/.test(en))

export function placeText({ preposition = '', thing }: Extra, subject: Person): string {
  // "Bring it with you", "Close the door behind you"
  const isOwn = thing!.person === subject && subject !== 2
  if (isOwn) return `${preposition === 'behind' ? 'پشت سر' : prepositions[preposition]} خود`
  const said = persianThing(
    /^(as|without|before|after|instead of|during|in case of)$/.test(preposition) &&
      !/^(minute|hour|day|week|month|year|while|moment)$/.test(thing!.en)
      ? { ...thing!, isOne: false, isPlural: thing!.isPlural && (preposition !== 'without' || thing!.isCertain) }
      : thing!,
    { subject },
  )
  // "It doesn't fit through the door"
  if (preposition === 'through' && isOfKind(thing!.en, 'place'))
    return /(door|window|gate|tunnel|entrance|exit)$/.test(thing!.en) ? `از ${said}` : `از میان ${said}`
  // "I sold it for 100 dollars"
  if (preposition === 'for' && thing!.isKept && /(یورو|دلار|تومان|پوند|ریال)$/.test(said)) return `به قیمت ${said}`
  // "without any problems"
  if (preposition === 'without' && thing!.isAny) return `بدون هیچ ${said}`
  // "a table for two"
  if (preposition === 'for' && /^([۰-۹]{1,2}|دو|سه|چهار|پنج|شش|هفت|هشت|نه|ده)$/.test(said)) return `برای ${said} نفر`
  if (preposition === 'in' && languages.test(thing!.en)) return `به ${said}`
  if (preposition === 'in' && /letters?$|^(pencil|pen|ink)$/.test(thing!.en)) return `با ${said}`
  // "in the morning and in the evening"
  if (preposition === 'in' && /^(morning|afternoon|evening|middle)$/.test(thing!.en)) return said
  if (preposition === 'into' && /(piece|cube|slice|strip|part|group|half|section)$/.test(thing!.en)) return `به ${said}`
  if (preposition === 'into' && !languages.test(thing!.en) && !/languages?$/.test(thing!.en)) return `داخل ${said}`
  if (preposition === 'during' && /^(day|week|month|year|night|summer|winter)$/.test(thing!.en)) return `در طول ${said}`
  if (/^(at|to)$/.test(preposition) && said === 'کار') return 'سر کار'
  if (preposition === 'on the way to' && said === 'کار') return 'در راه محل کار'
  if (preposition === 'at' && /^(table|desk)$/.test(thing!.en)) return `سر ${said}`
  if (preposition === 'at' && thing!.en === 'door') return `دم ${said}`
  if (preposition === 'at' && /(dentist|doctor|vet)$/.test(thing!.en)) return `پیش ${said}`
  if (preposition === 'on' && /(^| )(bike|bicycle|motorcycle|motorbike)$/.test(thing!.en)) return `با ${said}`
  // "a stain on your shirt"
  if (preposition === 'since' && isOfKind(thing!.en, 'meal')) return `از ${said} تا حالا`
  if (preposition === 'since' && /^(school|childhood|university|birth)$/.test(thing!.en)) return `از ${said}`
  if (preposition === 'on' && isOnTop(thing!)) return `روی ${said}`
  return `${prepositions[preposition]} ${said}`
}
