import { plainText } from '#backend/core/plain-text.ts'
import { isAdjective, isEntry, isNoun, isWritten } from '../words/dictionary.ts'
import { everydayRank, isUsual } from '../words/everyday-words.ts'
import { isPastStem, isVerb, joined } from '../words/verbs.ts'
import { wordList, wordSet } from '../words/word-table.ts'
import { weightsIn } from './learnt-weights.ts'
import { signOf } from './sentence-borders.ts'
import { asItStands } from './small-words.ts'
import { isQuality, writtenWord } from './spoken-endings.ts'
import { writtenVerb } from './spoken-verbs.ts'
import { adjectives, isName, spokenWords } from './spoken-words.ts'
import { months } from './times-and-amounts.ts'
import { places as placeNames } from './word-order.ts'

// Many spoken words are written in one of several ways, as their neighbours tell: «پیکم» is "my courier" or "the courier too",
// «گرفتن» "to take" or "they took". Here rules only say what a word may be; which of it is meant is told by weights that
// `scripts/learning/spoken-choices.ts` has learnt from messages and their written form.

/** What a word may be in writing, by what it then says. An empty one leaves it to the other rules. */
export type Options = Readonly<Record<string, string>>

const small: Record<string, Options> = {
  تو: { in: 'در', you: '', to: 'به', inside: 'داخل' },
  کی: { when: '', who: 'چه کسی' },
  اون: { that: 'آن', she: 'او' },
  اونم: { thatToo: 'آن هم', sheToo: 'او هم' },
  بهش: { toIt: 'به آن', toHer: 'به او' },
  ازش: { ofIt: 'از آن', ofHer: 'از او' },
  باهاش: { withIt: 'با آن', withHer: 'با او' },
  بده: { give: '', gives: 'بدهد', bad: 'بد است' },
  بره: { lamb: '', goes: 'برود' },
  بدن: { body: '', theyGive: 'بدهند' },
  بیان: { speech: '', theyCome: 'بیایند' },
  میان: { among: '', theyCome: 'می‌آیند' },
  ندید: { saw: '', giveNot: 'ندهید' },
  ندیم: { friend: '', weGiveNot: 'ندهیم' },
  ...Object.fromEntries(
    wordList('سال ماه هفته روز شب ساعت').map((unit) => [
      `${unit}ه`,
      { ofLength: '', lasts: `${unit} است که`, isTime: `${unit} است` },
    ]),
  ),
  رو: { object: 'را', on: 'روی', towards: '' },
  روش: { way: '', onIt: 'رویش' },
  جام: { cup: '', myPlace: 'جایم' },
  صدام: { name: '', myVoice: 'صدایم' },
  عموم: { everybody: '', uncle: 'عمویم' },
  گلو: { throat: '', flower: 'گل را' },
  درو: { harvest: '', door: 'در را' },
  نرم: { soft: '', stay: 'نروم' },
  برین: { name: '', go: 'بروید' },
  خطامون: { mistake: 'خطایمان', lines: 'خط‌هایمان' },
  کیو: { question: '', whom: 'چه کسی را' },
  کیه: { isWho: 'کیست', isWhen: 'چه زمانی است' },
}

const lasting = /^(?:بود|داشت|خواست|توانست|دانست|بایست)$/

function verbOptions(word: string): Options | undefined {
  const written = writtenVerb(word) ?? word
  const [, past = '', who = ''] = /^(\p{L}+[دت])(م|ی|یم|ید|ین|ن)$/u.exec(written) ?? []
  const stem = past.replace(/^(?:بر|در|باز)?نی?(?=..)/, '').replace('آ', 'ا')
  if (!past || !(isPastStem(stem) || isPastStem(past.replace('آ', 'ا')))) return undefined
  if (who === 'ن') return { doing: written, theyDid: `${past}ند`, theyHave: `${past}ه‌اند` }
  return lasting.test(stem) || !isVerb(written.replace('آ', 'ا'))
    ? undefined
    : { did: '', have: `${past}ه‌ا${who.replace('ین', 'ید')}` }
}

const isThing = (word: string) =>
  isNoun(word) || isAdjective(word) || everydayRank(word) !== undefined || spokenWords.has(word)

/** «دیروزم», «آبانم»: nobody has one; «دو روزم» and «این ماهم» are counted or pointed at. */
const days = new RegExp(
  `^(?:امروز|دیروز|پریروز|فردا|امشب|دیشب|پارسال|امسال|الان|همیشه|گاهی|عید|هیچ‌?کس|${months.filter((month) => month !== 'دی').join('|')})$`,
)
const counting = /^(?:[\d۰-۹]+|یک|یه|دو|سه|چهار|پنج|شش|شیش|هفت|هشت|نه|ده|بیست|چند|این|هر|هیچ)$/
const isTime = (thing: string, before: string) =>
  days.test(thing) ||
  (/^(?:روز|شب|ماه|سال|هفته|ساعت|دقیقه|بار|دفعه|تومن|تومان|نفر|تا)$/.test(thing) && counting.test(before))

/** Nobody says «پدرم» for «پدر هم». */
const kin = wordSet(
  'پدر مادر خواهر برادر پسر دختر شوهر همسر نامزد پدربزرگ مادربزرگ بابا مامان داداش آبجی خاله عمه خانم خانوم',
)

function mineOptions(word: string, isPlaced: boolean, before: string, whole?: string): Options | undefined {
  const [, thing = ''] = /^(.{2,}?)‌?م$/u.exec(word) ?? []
  // «حرف‌های دیروزم»
  if (days.test(thing) && /(?:ا|‌ها)ی$/.test(before)) return undefined
  if (isTime(thing, before)) return { too: `${thing} هم`, tooObject: `${thing} را هم` }
  if (
    !thing ||
    /^(?:خود|عزیز|نظر)$/.test(thing) ||
    kin.has(thing) ||
    isNoun(word) ||
    isVerb(word) ||
    writtenVerb(word) ||
    everydayRank(word) !== undefined
  )
    return undefined
  const written = writtenWord(thing)
  const isTheirs =
    /(?:[متش]|[متش]ون)$/.test(thing) && !isNoun(thing) && !spokenWords.has(thing) && everydayRank(thing) === undefined
  if (!isThing(thing) && !(isTheirs && written !== thing)) return undefined
  // «من دانشجوی حسابداریم», «ما همه کارمندیم»
  if (whole === 'ما' && /[^اوی]ی$/.test(thing)) return { we: '' }
  if (whole === 'من' && spokenWords.has(word)) return undefined
  if (whole === 'من') return isTheirs ? { amTheirs: `${written} هستم` } : { am: `${written} هستم` }
  return isTheirs
    ? {
        theirsToo: `${written} هم`,
        theirsTooObject: `${written} را هم`,
        // «قسطامم» says nothing of me.
        ...(!thing.endsWith('م') && { amTheirs: `${written} هستم` }),
      }
    : {
        // «دوستیم» is "we are friends", «گوشیم» "my phone".
        ...(/[^اوی]ی$/.test(thing) ? { we: '', myOwn: `${written}‌ام` } : { mine: '' }),
        too: `${written} هم`,
        tooObject: `${written} را هم`,
        am: `${!isPlaced && places.test(written) ? 'در ' : ''}${written} هستم`,
      }
}

/** «کلید رو میز» is "on the table". */
const surfaces =
  /^(?!کارت$)(?:میز|زمین|دیوار|صندلی|سقف|دست|سر(?=.)|پله|تخت|کاغذ|برگه|صفحه|سایت|گوشی|پاکت|جعبه|در|کار|حساب|شیشه|تابلو|فرش|مبل|قفسه|کابینت|بالکن|برچسب|بدنه|پیشخون|پیشخوان|حالت|بلندگو|پشت‌?ب[او]م|نیمکت|بوم|بام|شاخه|سیم|چمن|نرده|کاناپه|کف|زانو|پیشونی|فلش|دیش|دوش|شونه|مانیتور|قبض|تقویم)(?:‌?(?:ها\S*|ا?[متش]|ی[متش]?|[متش]ون))?ه?$/

const places = new RegExp(`^(?:${placeNames})$`)

const counted = wordSet('یک دو سه چهار پنج شش شیش هفت هشت نه ده بیست چقدر')

/** «کلاسو», but «پیکو» is a name. */
function objectOptions(word: string): Options | undefined {
  const [, thing = ''] = /^(.{2,})و$/u.exec(word) ?? []
  if (
    !thing ||
    spokenWords.has(word) ||
    isEntry(word) ||
    isVerb(word) ||
    writtenVerb(word) ||
    everydayRank(word) !== undefined
  )
    return undefined
  // «پرونده‌م»
  const written = writtenWord(thing).replace(/(?<=ه‌)(?=[متش]$)/, 'ا')
  if (/[متش]ون$/.test(thing) && written !== thing) return { itsObject: `${written} را` }
  return isUsual(thing) || written !== thing || counted.has(thing)
    ? { named: '', itsObject: `${written} را` }
    : undefined
}

/** With «ه» they are words of their own that hardly anybody means: «خونه یخه». */
const qualities = wordSet('ممنوع متوسط ریز یخ')

/** «کوچیکه», «برادرمه», «کنکوریه»: only «اون کوچیکه», «کوچیکه رو» and «کسیه که» are somebody or something. */
const onlySaysIs = (stem: string, before: string, behind: string) =>
  (isQuality(stem) ||
    qualities.has(stem) ||
    /^بی‌|..تر$|..[مش]$/.test(stem) ||
    (/[^ا]ی$/.test(stem) && everydayRank(stem) !== undefined)) &&
  !/^(?:این|اون|آن|همین|همون|یه|یک)$/.test(before) &&
  !/^(?:ر[وا]|که|اول|دوم)$/.test(behind)

function isOptions(word: string, isPlaced: boolean, before = '', behind = ''): Options | undefined {
  const [, stem = ''] = /^(.{2,})ه$/u.exec(word) ?? []
  // «خانم محمدیه»
  if (
    /^(?:خانم|آقای|دکتر|مهندس|استاد)$/.test(before) &&
    /ی$/.test(stem) &&
    !isName(word) &&
    everydayRank(word) === undefined
  )
    return { surelyIs: `${stem} است` }
  if (
    !stem ||
    /^(?:راه|طبقه|جمعه)$/.test(word) ||
    /^(?:سال|ماه|روز|هفته|شب|ساعت|نفر)[متش]?$/.test(stem) ||
    spokenWords.has(word) ||
    writtenVerb(word) ||
    isVerb(word) ||
    isPastStem(stem.replace('آ', 'ا')) ||
    // «تربت حیدریه»
    (/یه$/.test(word) && isName(word.slice(0, -2)))
  )
    return undefined
  const written = writtenWord(stem)
  // «این پسره بلد نیست»
  if (
    /^(?:این|اون|همون|همین)$/.test(before) &&
    isNoun(stem) &&
    !isQuality(stem) &&
    !isWritten(word) &&
    !isUsual(word) &&
    behind !== '.'
  )
    return { the: written }
  if (!(isThing(stem) || isName(stem) || isEntry(stem) || isUsual(stem))) return undefined
  // «پرستاریه» is no word of its own.
  const isWordToo = isWritten(word) || isUsual(word) || isName(word)
  return (adjectives.has(stem) || qualities.has(stem) || !isWordToo) && onlySaysIs(stem, before, behind)
    ? { surelyIs: `${written} است` }
    : {
        one: '',
        [isWordToo ? 'is' : 'surelyIs']: `${written} است`,
        ...(!isPlaced && !isNoun(word) && places.test(written) && { isThere: `در ${written} است` }),
      }
}

export interface Token {
  text: string
  at: number
  word: string
  sign: string
}

export const tokensOf = (text: string): Token[] =>
  [...text.matchAll(/[\p{L}\p{M}\p{N}‌]+|[،؛:.!؟?\n]/gu)].map(({ 0: text, index: at }) => {
    const plain = plainText(text)
    return /^[\p{L}\p{N}]/u.test(text)
      ? { text, at, word: joined(plain), sign: signOf(plain) }
      : { text, at, word: '.', sign: '.' }
  })

const views =
  'w0,t0,s0,w1,w-1,w2,w-2,s1,s-1,s2,s-2,c1 c-1,c1 c2,c-1 c-2,w-1 w1,s-1 s1,t0 w1,t0 w-1,t0 c1,t0 c-1,verb,kind,kind far,last,last kind,kind c-1,kind c1,no,no kind,me,me kind,end,first,v0,v0 c-1,who,who kind,done,done c-1,done w-1,done c1,end done,usual,usual end,usual c-1,usual c1,lies,lies c-1,lies kind'
    .split(',')
    .map((view) => view.split(' '))

/** «من مادر یکی از شاگرداتونم.»: who a clause speaks of that has no verb but the word at its end. */
function whoIsSaidIn(tokens: readonly Token[], at: number): string | undefined {
  if (!/^(?:\.|و|که|ولی|چون)$/.test(tokens[at + 1]?.word ?? '.')) return undefined
  const clause = tokens.slice(0, at)
  clause.splice(0, clause.findLastIndex(({ sign }) => sign === '.') + 1)
  const who = clause.findIndex(({ text }) => text === 'من' || text === 'ما')
  // «من زمینم …» has more to say.
  const isWhole = who >= 0 && who < 3 && clause.length - who > 1 && !clause.some(({ sign }) => sign.startsWith('V'))
  if (!isWhole || /^(?:از|به|با|برای|و)$/.test(clause[who - 1]?.text ?? '')) return undefined
  return clause[who + 1]!.text === 'و' ? 'ما' : clause[who]!.text
}

const governing =
  /^(?:برای|واسه|از|به|بدون|با|یا|در|تو|جهت|بابت|قبل|بعد|هنگام|موقع|حال|اجازه|امکان|حق|وقت|قصد|مشغول|روش|طرز|نحوه|بلد|هزینه|زمان|آموزش|دنبال|فکر)$/
/** «مهمونا رسیدن.», «پرسیدم گفتن …»: here it is what they did, and no «رسیدن». */
function isTheirDeed(tokens: readonly Token[], at: number): boolean {
  const clause = tokens.slice(0, at)
  clause.splice(0, clause.findLastIndex(({ sign }) => sign === '.') + 1)
  // «از پشتیبانی گفتن …»
  const isOffice = clause[0]?.text === 'از' && clause.length > 1 && clause.length < 5
  if (isOffice && /^(?:گفتن|اومدن|نوشتن|خواستن|پرسیدن)$/.test(tokens[at]!.text)) return true
  const rest = tokens.slice(at + 1)
  rest.length =
    Math.max(
      0,
      rest.findIndex(({ sign }) => sign === '.'),
    ) || rest.length
  // «دو تا موتوری خوردن زمین»
  const isEnd =
    (tokens[at + 1]?.word ?? '.') === '.' || (rest.length < 3 && rest.every(({ sign }) => /^[nL]/.test(sign)))
  const last = clause.at(-1)
  if (last && /^V[^Mb]/.test(last.sign) && isVerb(last.text)) return true
  return (
    isEnd &&
    clause.length > 1 &&
    !clause.some(({ text }) => isVerb(text)) &&
    !clause.slice(-3).some(({ text }) => governing.test(text))
  )
}

export function optionsAt(tokens: readonly Token[], at: number): Options | undefined {
  const { text, sign } = tokens[at] ?? { text: '', sign: '.' }
  if (sign === '.') return undefined
  // «تو از مهد بیارش», «تو شامتو بخور», «تو دست و صورتتو بشور»: nothing is done "in" an object.
  const isYou = () =>
    /^(?:از|به|با|برای)$/.test(tokens[at + 1]?.word ?? '') ||
    optionsAt(tokens, tokens[at + 2]?.text === 'و' ? at + 3 : at + 1)?.itsObject
  if (text === 'تو' && isYou()) return undefined
  // «میزنیم رو بنر», but «پولی که گرفتی رو پس بده»: nothing is done to what stands behind its verb.
  const isWhich = tokens.slice(Math.max(0, at - 6), at).some((token) => token.text === 'که')
  if (text === 'رو' && !isWhich && isVerb(tokens[at - 1]?.text ?? '') && /^[nxeaOH]/.test(tokens[at + 1]?.sign ?? ''))
    return { on: 'روی' }
  // «جایزه بچه‌ها رو بده»: only a thing has something on it.
  const next = tokens[at + 1]?.text ?? ''
  if (text === 'رو' && (isVerb(next) || /^(?:بده|بره|بدن|بدین|ندید)$/.test(next))) return { object: 'را' }
  // «اون موقع»
  if (text === 'اون' && /^(?:روز|شب|موقع|وقت|هفته|ماه|سال|جلسه|یکی|قبلی|دفعه|بار|طرف|قسمت|مدل)/.test(next))
    return { that: 'آن' }
  if (Object.hasOwn(small, text)) {
    const { lasts, ...others } = small[text]!
    // «ضمانتش سه ماهه.»
    return lasts && (tokens[at + 1]?.word ?? '.') === '.' ? others : small[text]
  }
  // «سر کلاسم», «یه انباره»
  const isPlaced = /^[PQD0]/.test(tokens[at - 1]?.sign ?? '')
  const [before = '', behind = ''] = [tokens[at - 1]?.text, tokens[at + 1]?.text]
  const verb = verbOptions(text)
  if (verb?.theyDid && isTheirDeed(tokens, at)) return { theyDid: verb.theyDid, theyHave: verb.theyHave! }
  return (
    verb ??
    mineOptions(text, isPlaced, before, whoIsSaidIn(tokens, at)) ??
    objectOptions(text) ??
    isOptions(text, isPlaced, before, behind)
  )
}

/** Further words tell nothing. */
const near = 15

/** All that speaks for or against what the word at `at` may be. */
export function signsAt(tokens: readonly Token[], at: number): string[] {
  const none = { word: '-', sign: '-' }
  const one = (index: number) => tokens[index] ?? none
  const before = tokens.slice(Math.max(0, at - near), at)
  before.splice(0, before.findLastIndex(({ sign }) => sign === '.') + 1)
  const behind = tokens.slice(at + 1, at + 1 + near)
  const end = behind.findIndex(({ sign }) => sign === '.')
  if (end >= 0) behind.length = end
  const next = behind.findIndex(({ sign }) => sign.startsWith('V'))
  const word = one(at).word
  const values: Record<string, string | number> = {
    t0: word.replace(/.$/, ''),
    v0: /^ن/.test(word) ? 'no' : '',
    verb: behind[next]?.word ?? '-',
    kind: behind[next]?.sign.slice(0, 3) ?? '-',
    far: Math.min(3, next),
    last: before.findLast(({ sign }) => sign.startsWith('V'))?.sign ?? '-',
    who: /(?:یم|ید|ین|ند|.|)$/.exec(behind[next]?.word ?? '')![0],
    done: before.some(({ word, sign }) => sign === 'R' || /..[متش]و$|..ونو$/.test(word)) ? 1 : 0,
    no: behind[next]?.word.startsWith('ن') ? 1 : 0,
    me: before.find(({ word }) => /^(?:من|ما|شما|تو|منم)$/.test(word))?.word ?? '',
    end: Math.min(3, behind.length),
    first: Math.min(3, before.length),
    lies: surfaces.test(one(at + 1).word) ? 1 : 0,
    // «کافه» is more usual than «کاف».
    usual: (everydayRank(word) ?? Infinity) <= (everydayRank(word.slice(0, -1)) ?? Infinity) ? 1 : 0,
  }
  for (const place of [-2, -1, 0, 1, 2]) {
    values[`w${place}`] = one(at + place).word
    values[`s${place}`] = one(at + place).sign
    values[`c${place}`] = one(at + place).sign.slice(0, 2)
  }
  return [
    '',
    ...views.map((view, index) => `${index} ${view.map((name) => values[name]).join(' ')}`),
    ...new Set(before.map(({ word }) => `b ${word}`)),
    ...new Set(behind.map(({ word }) => `a ${word}`)),
  ]
}

const weights = weightsIn(new URL('./spoken-choices.txt', import.meta.url))

export function chancesOf(
  names: readonly string[],
  signs: readonly string[],
  weightOf: (sign: string) => number,
): number[] {
  const sums = names.map((name) => Math.exp(signs.reduce((sum, sign) => sum + weightOf(`${name} ${sign}`), 0)))
  const all = sums.reduce((sum, one) => sum + one, 0)
  return sums.map((sum) => sum / all)
}

/** How sure some must be, since the word as it stands, or the other way to write it, makes sense, too. */
const doubtful: Record<string, number> = {
  who: 0.7,
  she: 0.8,
  too: 0.75,
  am: 0.85,
  is: 0.8,
  have: 0.9,
  theirsTooObject: 0.85,
}
const otherwise: Record<string, string> = { theirsTooObject: 'theirsToo' }

function choicesIn(text: string) {
  const tokens = tokensOf(text)
  return tokens.flatMap((token, at) => {
    const options = optionsAt(tokens, at)
    if (!options || text[token.at + token.text.length] === asItStands) return []
    const names = Object.keys(options)
    const chances = chancesOf(names, signsAt(tokens, at), (sign) => (weights().get(sign) ?? 0) / 100)
    const chance = Math.max(...chances)
    return [{ ...token, options, chances, chance, name: names[chances.indexOf(chance)]! }]
  })
}

type Choice = ReturnType<typeof choicesIn>[number]

/** Whether a word is surely meant as only people who speak mean it. «نترسیدن» and «مبارکیه» may stand in a book. */
export const hasMeantForm = (text: string): boolean =>
  choicesIn(text).some(
    ({ options, name, chance }) =>
      chance > 0.93 && Object.keys(options).length > 1 && options[name] && name !== 'have' && !options.theyDid,
  )

/** What is written alike, or says the same. */
const sameAs: Record<string, string> = {
  have: 'did',
  theyHave: 'theyDid',
  tooObject: 'too',
  theirsTooObject: 'theirsToo',
  surelyIs: 'is',
  isThere: 'is',
}

/** How sure a text that is sold has to be of each word: of those that were found wrong, most had a word below it. */
const surely: Record<string, number> = { that: 0.85, object: 0.95, on: 0.95, she: 0.99, among: 0.995, one: 0.985 }

/** Words that may be meant otherwise than they would be written. */
export const unsureWordsIn = (text: string): string[] =>
  choicesIn(text).flatMap(({ text, options, chances, name }) => {
    const written = (name: string) => options[name] || writtenWord(text)
    const isAlike = (other: string) =>
      written(other) === written(name) || (sameAs[other] ?? other) === (sameAs[name] ?? name)
    const chance = Object.keys(options).reduce((sum, other, at) => sum + (isAlike(other) ? chances[at]! : 0), 0)
    return chance < (surely[name] ?? 0.97) ? text : []
  })

function formOf({ options, chances, chance, name }: Choice, isFormal: boolean): string | undefined {
  // «رفتن»: whether they went or have gone is another question.
  if (options.theyDid) {
    const doing = options.doing ? chances[0]! : 0
    return doing > (isFormal ? 0.5 : 0.15)
      ? undefined
      : options[isFormal && chances.at(-1)! > 0.6 ? 'theyHave' : 'theyDid']
  }
  if (chance < (doubtful[name] ?? 0)) return options[otherwise[name] ?? '']
  return chance < (isFormal ? 0.5 : 0.6) || (name === 'have' && !isFormal) ? undefined : options[name]
}

/** The text with each such word as it is meant, where that is likely; what lasts until now only where one writes formally. */
export const inMeantForms = (text: string, isFormal: boolean): string =>
  choicesIn(text).reduceRight((written, choice) => {
    const form = formOf(choice, isFormal)
    return form ? written.slice(0, choice.at) + form + written.slice(choice.at + choice.text.length) : written
  }, text)
