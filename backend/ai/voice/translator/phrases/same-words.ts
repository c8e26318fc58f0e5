import { englishNameOf } from '../grammar/english-words.ts'
import { verbFormOf } from '../grammar/persian-verbs.ts'
import { adjectiveOf, nounOf } from '../grammar/persian-words.ts'
import type { Token } from '../grammar/tokens.ts'
import type { Person, VerbForm } from '../grammar/verb-form.ts'
import { type Language, plainPersian } from '../words/read-words.ts'

/** Words that say the same in every phrase, on the left as they are compared. */
const sameWords = {
  fa: `
الان = اکنون، حالا، هم‌اکنون
هم = نیز
خیلی = بسیار
گوشی = موبایل
اپلیکیشن = اپ
رایگان = مجانی
بروم = برم
بروی = بری
بروید = برید، برین
برویم = بریم
بروند = برن
ان‌شاءالله = ایشالا، ایشالله، انشالله، انشالا
ممنون = مرسی
باشد = باشه
`,
  en: `
package = parcel
apartment = flat
someone = somebody
anyone = anybody
everyone = everybody
no one = nobody
mom = mum, mommy, mummy
dad = daddy
ok = okay
movie = film
cancelled = canceled
color = colour
colors = colours
neighbor = neighbour
neighbors = neighbours
favorite = favourite
tire = tyre
license = licence
center = centre
apologize = apologise
elevator = lift
dentist = dentist's
until = till
his = her
`,
}

const readSame = (table: string) =>
  new Map(
    table
      .trim()
      .split('\n')
      .map((line) => line.split(' = ') as [string, string])
      .flatMap(([word, others]) =>
        others.split(/[،,] /).map((other) => [plainPersian(other), plainPersian(word)] as const),
      ),
  )
const same = { fa: readSame(sameWords.fa), en: readSame(sameWords.en) }

/** "تو" and "شما" are both you. */
const asOne = (person: Person) => (person === 1 ? 4 : person)

const request = 'می‌شود که'

/** Without its sign "میشه کمکم کنی" asks as well. */
export function isAsked(
  tokens: readonly Token[],
  from: Language,
  isQuestion: boolean | undefined,
): boolean | undefined {
  const [first] = isQuestion === undefined && from === 'fa' ? comparable(tokens, from) : []
  const form = first?.same === request ? formOf(first.plain) : undefined
  return form?.infinitive === 'شدن' || form?.person === 1 ? true : isQuestion
}

const isWord = ({ plain }: Token) => /[\p{L}\d⟦$€£%]/u.test(plain)

/** The words of a phrase as they are compared: alike in spoken and written language, and to one person or several. */
export const comparable = (tokens: readonly Token[], from: Language): Token[] =>
  tokens.filter(isWord).flatMap(from === 'fa' ? persianWord : englishWord)

function persianWord(token: Token, at: number, words: readonly Token[]): Token[] {
  const { plain } = token
  const before = words[at - 1]?.plain ?? ''
  const next = words[at + 1]?.plain ?? ''
  // "رسیده" is as good as "رسیده است", "دو روز است که مریضم" as "دو روز است مریضم", "رمزم را یادم رفت" as "رمزم یادم رفت".
  const isSpare =
    plain === 'آیا' ||
    (plain === 'است' && formOf(before)?.tense === 'perfect') ||
    (plain === 'که' && before === 'است') ||
    (plain === 'را' && /^یاد(م|ت|ش)/.test(next))
  if (isSpare) return []
  // "میشه کمک کنی؟", "ممکنه کمک کنی؟", "می‌تونی کمک کنی؟"
  const last = at === 0 ? formOf(words.at(-1)!.plain) : undefined
  const asked = last?.tense === 'wish' && last.person !== 2 ? formOf(plain) : undefined
  const isMay = asked?.tense === 'present' && !asked.isNegative && /^(شدن|توانستن)$/.test(asked.infinitive)
  if (isMay) return [{ ...token, same: request }]
  const [, owned = ''] = /^(.+(?:م|ت|ش|تان|مان|تون|مون))و$/.exec(plain) ?? []
  // "جوابتو", "گوشیمو"
  if (owned && !nounOf(plain) && (nounOf(owned)?.owner !== undefined || isState.test(owned)))
    return [
      { ...token, plain: owned, same: persianSame(owned, '', '') },
      { plain: 'را', written: 'را' },
    ]
  // "اینترنتم قطعه"
  if (plain === 'قطعه' && next === '')
    return ['قطع', 'است'].map((word) => ({ plain: word, written: word, same: persianSame(word, '', '') }))
  const [, number = '', unit = ''] = /^(.+?)(روز|ماه|سال)ه$/.exec(plain) ?? []
  // "سه‌روزه مریضم": for three days.
  if (number && adjectiveOf(plain)) {
    const count = { plain: number, written: number }
    const isSpan = next !== 'است' && next !== ''
    return isSpan
      ? [count, { plain: unit, written: unit }, { plain: 'است', written: 'است', same: persianSame('است', '', '') }]
      : [count, { plain: `${unit}ه`, written: `${unit}ه` }]
  }
  return [{ ...token, same: persianSame(plain, before, next) }]
}

const isState = /^حال(م|ت|ش|[متش][او]ن)$/

/** "کردین" is as good as "کردید"; "نداره" is no wish. */
export function formOf(word: string): VerbForm | undefined {
  const plain = same.fa.get(word) ?? word
  const form = verbFormOf(plain) ?? verbFormOf(plain.replace(/ین$/, 'ید'))
  if (form?.tense !== 'wish') return form
  // "بیاید" is what one writes, and what one says to several.
  if (form.infinitive === 'آمدن' && form.person === 2) return { ...form, person: 4 }
  return form.infinitive === 'داشتن' ? { ...form, tense: 'present' } : form
}

function persianSame(word: string, before: string, next: string): string {
  const plain = same.fa.get(word) ?? word
  const noun = nounOf(plain)
  // "هست؟" asks whether there is any.
  const form = plain === 'هست' ? undefined : formOf(plain)
  // "بسته‌ام" is my package.
  if (noun?.owner !== undefined && (!form || form.tense === 'perfect'))
    return [noun.fa, noun.isPlural, asOne(noun.owner)].join()
  if (form) return Object.values({ ...form, person: asOne(form.person) }).join()
  // "تو خیلی خوبی" is you, "تو یخچال" is in it.
  const isYou = () => next === '' || /^(به|از|با|برای|مثل)$/.test(before) || adjectiveOf(next) || formOf(next)
  if (/^توی?$/.test(plain)) return plain === 'تو' && isYou() ? 'شما' : 'در'
  // "حرفای"
  const linked = /^(.+)ای$/.exec(plain)?.[1]
  if (linked && !noun && nounOf(linked)) return `${linked}های`
  return plain
    .replace(/^(حال|دم|مزاحم|قربان|فدای?)ت$/, '$1تان')
    .replace(/([متش])ون$/, '$1ان')
    .replace(/ین$/, 'ید')
    .replace(/^(ن?می.+)ه$/, '$1د')
}

function englishWord(token: Token, at: number, words: readonly Token[]): Token[] {
  const { plain } = token
  const before = words[at - 1]?.plain ?? ''
  const next = words[at + 1]?.plain ?? ''
  // "I have to go", "I need to go" and "I must go"
  if (/^(have|has|need|needs)$/.test(plain) && next === 'to' && /^(i|you|we|they|he|she|it|just)$/.test(before))
    return [{ ...token, same: 'must' }]
  if (
    plain === 'to' &&
    /^(have|has|need|needs)$/.test(before) &&
    /^(i|you|we|they|he|she|it|just)$/.test(words[at - 2]?.plain ?? '')
  )
    return []
  const isPlan = (first: number) =>
    /^(am|is|are)$/.test(words[first]?.plain ?? '') &&
    words[first + 1]?.plain === 'going' &&
    words[first + 2]?.plain === 'to' &&
    words[first + 3] !== undefined &&
    !/^(the|a|an|my|your|his|her|our|their|work|school|university|bed|class|lunch|dinner|⟦.*)$/.test(
      words[first + 3]!.plain,
    ) &&
    !englishNameOf(words[first + 3]!.plain)
  // "I am going to be late" and "I will be late"
  if (isPlan(at)) return [{ ...token, same: 'will' }]
  if (isPlan(at - 1) || isPlan(at - 2)) return []
  if (plain === 'could' && /^(i|you|we)$/.test(next)) return [{ ...token, same: 'can' }]
  return [{ ...token, same: same.en.get(plain) ?? plain }]
}
