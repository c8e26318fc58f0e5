import { isNoun } from '../words/dictionary.ts'
import { isVerb } from '../words/verbs.ts'
import { wordList, wordPairs, wordSet } from '../words/word-table.ts'

type Table = [spoken: string, written: string][]

/** «رسوندم» and «می‌رسونم» are written «رساندم» and «می‌رسانم»; so are these. */
const causatives = wordList('رس گرد چسب ترس سوز پوش خواب چرخ ترک پیچ لرز گذر پر کش فهم خند تک گنج دو جوش خیس رقص')
const andCausatives = (table: string, ending: string, written: string): Table => [
  ...wordPairs(table),
  ...causatives.map((stem): Table[number] => [stem + ending, stem + written]),
]

/** Present stems that are spoken otherwise than written: «تونم» is «توانم». */
const shortStems = andCausatives(
  'تون=توان خوا=خواه دون=دان ر=رو گ=گوی د=ده ش=شو ذار=گذار خون=خوان مون=مان نشون=نشان سپر=سپار',
  'ون',
  'ان',
)
export const presentStems: ReadonlyMap<string, string> = new Map([
  ...shortStems,
  ...wordPairs('شین=نشین فت=افت وفت=افت ا=آی ار=آور نداز=انداز'),
  ...wordList(`
    نشین کن گیر رس دار زن فرست بر خر پرس نویس فهم خور گرد ساز کش بین خواب فروش شناس ترس پوش پز انداز بند شکن گذر ریز چسب افت پسند پذیر خند لرز سوز
    بار چرخ لنگ پیچ دوز باف پاش بخش کوب مال دو رقص نال دزد شور پر چین جوش جنگ ارز گنج کار تاب مک جو کوش بوس پوس خراش تراش ترک ده رو شو شنو شمر شمار سنج آموز پرداز طلب رنج فشار گزین انگار نگر نواز میر خار
  `).map((stem): Table[number] => [stem, stem]),
])
export const pastStems = new Map(
  andCausatives(
    `
    تونست=توانست دونست=دانست خوند=خواند موند=ماند نشوند=نشاند ذاشت=گذاشت اومد=آمد یومد=یامد
    وایساد=ایستاد وایستاد=ایستاد
    `,
    'وند',
    'اند',
  ),
)
/** «اوردن», «شیکست» */
const pastSpellings = new Map([...pastStems, ...wordPairs('اورد=آورد یورد=یاورد شیکست=شکست')])
/** Only behind «می»: «میومد», «میوفتاد» */
const pastBehindMi = wordPairs('ومد=آمد وفتاد=افتاد ورد=آورد')
const endings = wordPairs('م=م ی=ی ه=د د=د یم=یم ید=ید ین=ید ن=ند')

/** «میاد» and «بخواد»; «می‌خواند» may be a past. */
const endsInD = /^(?:ی?ا|خوا)$/

/** Words of their own, or written forms of another person: «بره», «نرم», «نمونه», «بیایم». */
const otherWords = wordSet(
  'بره برن نرم بده نده بدن بدی نمونه نمونی بدون بتون نتون ندون نمون نشون نگین نگه ندیم ندید بیان بیایم بیاید نیایم نیاید نشین بشین بتونه بدین بری نری نشینید نشینم نشینی نشینیم برید بخوان نخوان نشوند نیای میری',
)

/** What one wishes, may or must do, by all persons: «بگین», «نذارن», «بیفته», «برگردون». */
export const wishes: ReadonlyMap<string, string> = new Map(
  [...shortStems, ...wordPairs('یا=یای یار=یاور یفت=یفت نداز=ینداز شین=نشین')].flatMap(([spoken, written]) =>
    (spoken === 'گردون' ? ['بر', 'برن', 'ب', 'ن'] : ['ب', 'ن']).flatMap((before) =>
      [...endings, ...(/ون$|ذار|نداز/.test(spoken) ? [['', ''] as const] : [])]
        .filter(([ending]) => ending !== (endsInD.test(spoken) ? 'ه' : 'د'))
        .map(([ending, its]): Table[number] => [before + spoken + ending, before + written + its])
        .filter(([word]) => !otherWords.has(word)),
    ),
  ),
)

/** «میخواد», «نمیام», «برمیگردن» */
function presentVerb(word: string): string | undefined {
  const [, prefix = '', may, rest = ''] = /^(بر|در|باز)?(ن?می)‌?(.+)$/.exec(word) ?? []
  if (
    !may ||
    /^(?:میان|درمیان|میز(?!ن(?:[میهند]|یم|ین|ید|ند)$)|میل(?!رز)|میدان|میهن|میوه|میخ(?:ک|ی|م|ش|‌.*|ها.*)?$|میهمان|می‌?دید$)/.test(
      word,
    )
  )
    return undefined
  const before = `${prefix}${may}‌`
  for (const [ending, written] of endings) {
    if (!rest.endsWith(ending)) continue
    const stem = rest.slice(0, -ending.length)
    const known = presentStems.get(stem)
    if (known && (ending !== 'د' || endsInD.test(stem))) return before + known + written
  }
  return /[تد]ن$/.test(rest) && isVerb(`می‌${rest}`) ? `${before}${rest}د` : undefined
}

const pastOf = (before: string, stems: ReadonlyMap<string, string>) =>
  new RegExp(`^(${before})(${[...stems.keys()].join('|')})(م|ی|یم|ید|ین|ن|ند|ه|ه‌\\S+)?$`)
const past = pastOf('(?:بر|در|باز)?(?:ن?می‌?|ن)?', pastSpellings)
const longPast = pastOf('(?:بر|در|باز)?ن?می‌?', pastBehindMi)

function pastVerb(word: string): string | undefined {
  const [, prefix = '', stem, ending = ''] = past.exec(word) ?? longPast.exec(word) ?? []
  // «پرونده» is a file.
  if (!stem || (ending.startsWith('ه') && isNoun(word.replace(/‌.*/, '')))) return undefined
  const written = { ین: 'ید', ن: prefix.includes('می') ? 'ند' : 'ن' }[ending] ?? ending
  return (prefix.replace(/می$/, 'می‌') + (pastSpellings.get(stem) ?? pastBehindMi.get(stem)) + written).replace(
    /^نآ/,
    'نیا',
  )
}

/** «بزنه», «نگیرن» */
const wishedStems =
  '[بن](?:زن|گیر|فرست|نویس|خر|خور|پرس|رس|خواب|فهم|بین|کش|پوش|ساز|شور|دوز|پز|بند|شکن|ریز|چین|چسب|ترس|خند|بخش|گذر|پر|پیچ|فروش|شناس|بر|کن|لرز|سوز|پذیر|پسند|شنو|شمر|سنج|میر|پرداز|جوش|چرخ|بار|کار|لنگ|کوب|مال|رقص|دزد|خار|تاب|کوش|بوس|خراش|تراش|ترک|نال|باف|پاش|جنگ|گنج)|بر(?:ن?گرد|ن?دار)'
const wished = new RegExp(`^(${wishedStems})(ه|ن|ین)$`)

/** A spoken form of a verb as it is written; nothing for all others. */
export function writtenVerb(word: string): string | undefined {
  // «ورداشتم»
  const usual = word.replace(/^ور(?=ن?می‌?دار|ن?دار|داشت)/, 'بر')
  if (otherWords.has(usual)) return undefined
  const known = wishes.get(usual) ?? pastVerb(usual) ?? presentVerb(usual)
  if (known) return known
  const [, stem, ending] = wished.exec(usual) ?? []
  if (stem) return stem + endings.get(ending!)
  if (usual !== word) return usual
  // «نگین» is also a gem.
  const isAsked =
    !isNoun(word) && isVerb(word.replace('آ', 'ا')) && /ین$/.test(word) && !/(?:بین|شین|چین|بدین)$/.test(word)
  return isAsked ? word.replace(/ین$/, 'ید') : undefined
}
