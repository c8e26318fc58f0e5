import { isVerb } from '../words/verbs.ts'
import { wordPairs } from '../words/word-table.ts'

/** Present stems: «تونم» is written «توانم». */
const presentStems = wordPairs(`
تون=توان خوا=خواه دون=دان ر=رو گ=گوی د=ده ش=شو ذار=گذار خون=خوان مون=مان شین=نشین فت=افت وفت=افت ا=آی ار=آور
کن=کن گیر=گیر رس=رس دار=دار زن=زن فرست=فرست بر=بر خر=خر پرس=پرس نویس=نویس فهم=فهم خور=خور گرد=گرد ساز=ساز کش=کش بین=بین خواب=خواب فروش=فروش
شناس=شناس ترس=ترس پوش=پوش پز=پز انداز=انداز بند=بند شکن=شکن گذر=گذر ریز=ریز چسب=چسب افت=افت پسند=پسند پذیر=پذیر خند=خند لرز=لرز سوز=سوز
بار=بار چرخ=چرخ لنگ=لنگ پیچ=پیچ دوز=دوز باف=باف پاش=پاش بخش=بخش کوب=کوب مال=مال دو=دو رقص=رقص نال=نال دزد=دزد شور=شور پر=پر چین=چین جوش=جوش جنگ=جنگ چرخون=چرخان ترکون=ترکان پیچون=پیچان لرزون=لرزان گذرون=گذران
رسون=رسان گردون=گردان چسبون=چسبان ترسون=ترسان سوزون=سوزان پوشون=پوشان نشون=نشان خوابون=خوابان
`)
export const pastStems = wordPairs(`
تونست=توانست دونست=دانست خوند=خواند موند=ماند رسوند=رساند گردوند=گرداند برگردوند=برگرداند چسبوند=چسباند نشوند=نشاند ذاشت=گذاشت اومد=آمد یومد=یامد
`)
const endings = wordPairs('م=م ی=ی ه=د د=د یم=یم ید=ید ین=ید ن=ند')

/** «میخواد», «نمیام», «برمیگردن» */
function presentVerb(word: string): string | undefined {
  const [, prefix = '', may, rest = ''] = /^(بر|در|باز)?(ن?می)‌?(.+)$/.exec(word) ?? []
  if (!may || /^(?:میان|درمیان|میز|میل|میدان|میهن|میوه|میخ|میلاد|میهمان|می‌?دید$)/.test(word)) return undefined
  const before = `${prefix}${may}‌`
  for (const [ending, written] of endings) {
    if (!rest.endsWith(ending)) continue
    const stem = rest.slice(0, -ending.length)
    const known = presentStems.get(stem)
    // Only «میاد» and «میخواد» end so; «می‌خواند» may be a past.
    if (known && (ending !== 'د' || /^(?:ا|خوا)$/.test(stem))) return before + known + written
  }
  return /[تد]ن$/.test(rest) && isVerb(`می‌${rest}`) ? `${before}${rest}د` : undefined
}

const past = new RegExp(`^(ن?می‌?|ن)?(${[...pastStems.keys()].join('|')})(م|ی|یم|ید|ین|ن|ند|ه|ه‌\\S+)?$`)

function pastVerb(word: string): string | undefined {
  const [, prefix = '', stem, ending = ''] = past.exec(word) ?? []
  if (!stem) return undefined
  const written = { ین: 'ید', ن: prefix.includes('می') ? 'ند' : 'ن' }[ending] ?? ending
  return prefix.replace(/می$/, 'می‌') + pastStems.get(stem) + written
}

/** «بزنه», «نگیرن» */
export const wishedStems =
  '[بن](?:زن|گیر|فرست|نویس|خر|خور|پرس|رس|خواب|فهم|بین|کش|پوش|ساز|شور|دوز|پز|بند|شکن|ریز|چین|چسب|ترس|خند|بخش|گذر|پر|پیچ|فروش|شناس|بر|کن)|برگرد|برنگرد'
const wished = new RegExp(`^(${wishedStems})(ه|ن|ین)$`)

/** A spoken form of a verb as it is written; nothing for all others. */
export function writtenVerb(word: string): string | undefined {
  const known = pastVerb(word) ?? presentVerb(word)
  if (known) return known
  const [, stem, ending] = wished.exec(word) ?? []
  if (stem) return stem + endings.get(ending!)
  const isAsked = isVerb(word.replace('آ', 'ا')) && /ین$/.test(word) && !/(?:بین|شین|چین|بدین)$/.test(word)
  return isAsked ? word.replace(/ین$/, 'ید') : undefined
}
