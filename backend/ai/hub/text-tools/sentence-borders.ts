import { plainText } from '#backend/core/plain-text.ts'
import { isAdjective, isEntry, isNoun, isWritten } from '../words/dictionary.ts'
import { isParticiple, predicatesIn } from '../words/predicates.ts'
import { isPastStem, isVerb, joined } from '../words/verbs.ts'
import { wordList } from '../words/word-table.ts'
import { weightsIn } from './learnt-weights.ts'

// Who types as one speaks sets no marks. Where one sentence ends and the next begins is told by weights that
// `scripts/learning/sentence-borders.ts` has learnt from messages whose borders are known.

/** The kinds of words that begin or end sentences, or belong to the verb before them: «رفتم خونه». */
const kinds = new Map(
  Object.entries({
    R: 'رو را',
    B: 'لطفا ممنون مرسی ممنونم ببخشید ببخشین شرمنده دستت دستش دستتون خدا مبارک مبارکه اگه اگر فقط شاید باید بیا ایشالا متاسفانه حتما هرکی هر',
    Q: 'کی چی چه چرا چطور چطوری کجا چقدر چند کدوم ایا چیکار چکار چجوری چنده',
    P: 'به از با برای واسه تو توی در روی سر پیش دنبال دم جلوی پشت زیر کنار داخل بدون بابت بین بهش ازش باهاش براش بهم ازم برام باهام پیشش دنبالش بهت ازت برات',
    T: 'امروز فردا دیروز امشب دیشب پریروز پسفردا صبح ظهر عصر شب شبا شبها صبحها عصرا جمعه شنبه هفته ماه سال ساعت الان حالا زود دیر بعد بعدا قبل همیشه دوباره هنوز روز پارسال امسال زودتر دیرتر بعدش',
    L: 'خونه مدرسه کار بازار دکتر بیمارستان شمال سفر مسافرت سربازی اداره مغازه پارک بیرون اونجا اینجا فرودگاه خونمون خونتون خونشون تعمیر حموم بانک دانشگاه شهرستان مهد کلاس سینما خرید پایین بالا جلو عقب ازمایشگاه درمانگاه مطب داروخونه مرخصی ماموریت شهرداری کلانتری دادگاه روستا باغ رستوران هتل استخر باشگاه کتابخونه نونوایی تعمیرگاه شرکت کارخونه انبار مسجد تالار حرم تهران شیراز اصفهان مشهد تبریز کرج قم رشت یزد کیش',
    D: 'من ما شما خودم خودش خودت خودمون خودتون خودشون این اون همه یکی کسی بقیه',
    0: 'یه یک دو سه چهار پنج شش هفت هشت ده بیست سی صد هزار میلیون تومن تومان درصد چندتا نفر',
  }).flatMap(([kind, words]) => wordList(words).map((word): [string, string] => [word, kind])),
)
const joins = new Set(wordList('و که ولی اما چون تا یا وگرنه زیرا هم نه'))

const ofStems = (stems: string) =>
  new RegExp(`^(?:بر|در|وا)?(?:ن?می|[بن])?ی?(?:${stems})(?:ه|م|ی|یم|ید|ین|ن|ند|د|ش|مش|هش|نش)?$`)
/** What a verb does to the words around it: «می‌خوام» waits for another one, behind «ریختم» may stand where to. */
const verbs: [string, RegExp][] = [
  ['M', /^(?:ن?می(?:خوا|تون|توان|ذار|ترس|ش[هو])|ن?باید|ن?(?:خواست|تونست|توانست)|قراره?$|لازمه?$|ممکنه$|بذار|نذار)/],
  ['b', ofStems('بود|شد|ش|شو|باش|هست|یست|داشت|دار')],
  ['l', ofStems('کرد|کن|زد|زن|گرفت|گیر|کشید|کش|خورد|خور')],
  ['s', ofStems('گفت|گ|گو|دید|بین|دونست|دون|دان|فهمید|فهم|شنید|پرسید|پرس')],
  [
    'v',
    ofStems(
      'رفت|ر|اومد|امد|ا|ای|رسید|رس|برگشت|گشت|برگرد|گرد|برد|بر|اورد|ار|فرستاد|فرست|ریخت|ریز|گذاشت|ذاشت|ذار|گذار|انداخت|نداخت|نداز|افتاد|افت|فت|داد|د',
    ),
  ],
]
const personal = /(?:یم|ید|ین|ند|م|ی|ن|ه|د)$/

/** «فرستادن» may be "they sent". */
const isTheyDid = (word: string) =>
  /[تد]ن$/.test(word) && [word, word.replace(/^نی?/, '')].some((one) => isPastStem(one.slice(0, -1)))

/** «اینجاییم», «عیده», «سختمه», «اینه»: in no dictionary, but what is left of them is. */
const saysIs = (word: string) =>
  /^(?:این|اون|همین|همون|چی)ه$/.test(word) ||
  (/(?:[اوی]یی?م|[^ی]یم|ه)$/.test(word) &&
    !isEntry(word) &&
    !isWritten(word) &&
    [/ئه$/, /ه$/, /[متش]ه$/, /یم$/, /ییم$/].some((ending) => ending.test(word) && isEntry(word.replace(ending, ''))))

function moodOf(text: string, word: string): string | undefined {
  if (isTheyDid(word)) return word.startsWith('ن') ? 'n' : 'q'
  if (/^ن?ی?برگشته$|^بیا[دن]$/.test(word)) return word.endsWith('ه') ? 'd' : 'w'
  if (isVerb(text)) {
    if (/^ن?می/.test(word)) return 'm'
    const isPast = [word, word.replace(/^نی?/, '')].some(
      (one) => isPastStem(one) || isPastStem(one.replace(personal, '')),
    )
    return isPast ? 'p' : /^[بن]/.test(word) ? 'w' : 'o'
  }
  if (predicatesIn([{ text, clause: 0 }]).length > 0) return isParticiple(text) ? 'd' : 's'
  return saysIs(word) ? 's' : undefined
}

function signIn(text: string): string {
  const word = joined(text)
  if (joins.has(word)) return `C${word}`
  const kind = kinds.get(word)
  if (kind && /[RBQ]/.test(kind)) return kind
  const mood = /^\d/.test(word) ? undefined : moodOf(text, word)
  if (mood) return `V${verbs.find(([, pattern]) => pattern.test(word))?.[0] ?? 'o'}${mood}${word.at(-1)}`
  if (kind || /^\d|شنبه$/.test(word)) return kind ?? (/^\d/.test(word) ? '0' : 'T')
  if (isNoun(text)) return 'n'
  if (isAdjective(text)) return 'a'
  if (isEntry(text)) return 'e'
  return /[مش]$/.test(word) ? `O${word.at(-1)}` : /(?:ها|های|ا)$/.test(word) ? 'H' : 'x'
}

const signs = new Map<string, string>()
export function signOf(text: string): string {
  const sign = signs.get(text) ?? signIn(text)
  if (signs.size > 20_000) signs.clear()
  signs.set(text, sign)
  return sign
}

interface Word {
  word: string
  sign: string
  /** Where it ends in the text. */
  end: number
}

/** «می خوام» and «معده م» are one word each. */
const wordsOf =
  /(?:(?<![\p{L}\u200c])ن?می (?=\p{L}{2}))?[\p{L}\p{M}\p{N}\u200c]+(?: (?:ها\p{L}*|م|ش|ت|ست?|مون|شون|تون|مو|شو|ترین?|ای|ام|اش|ایم)(?![\p{L}\u200c]))*/gu

/** The words of a text between its marks. */
export function stretchesOf(text: string): Word[][] {
  const stretches: Word[][] = []
  let last = 0
  for (const { 0: found, index } of text.matchAll(wordsOf)) {
    const plain = plainText(found)
      .replaceAll(' ', '\u200c')
      .replace(/^\u200c+|\u200c+$/g, '')
    if (!plain) continue
    if (stretches.length === 0 || /\S/.test(text.slice(last, index))) stretches.push([])
    last = index + found.length
    stretches.at(-1)!.push({ word: joined(plain), sign: signOf(plain), end: last })
  }
  return stretches
}

const isVerbal = ({ sign }: Word) => sign.startsWith('V')

/** What is looked at together; each line of the weights begins with the place of one of them here. */
const views = `
w0,w1,s0,s1,c0 c1,s0 s1,cp c0 c1,c0 c1 c2,c1 c2,w0 c1,c0 w1,wp c0,wp w0,w2,far next,far many if,far verb other,far verb3 other3,far done doing next,far lw,far join,long far,far verb2 next if,far c1 next,far me you,far ask next,
far verb3 done c1,far more,far verb3 other3 done doing,far nw,far who whom if,which far next,which far verb2 c1,which far done doing more,far beside verb2,far kind verb3
`
  .replaceAll('\n', '')
  .split(',')
  .map((view) => view.split(' '))

const withPronoun = /^(?:از|به|برا|واس|باها|پیش|کنار|دنبال)(?:[متش]ون|[متش])$/

/** All that speaks for or against a border behind the word at `at`, where a sentence began at `from`. */
export function signsAt(words: readonly Word[], from: number, at: number): string[] {
  const none = { word: '', sign: '-' }
  const one = (index: number) => {
    const found = index < from ? none : (words[index] ?? { word: '$', sign: '$' })
    return withPronoun.test(found.word) ? { word: found.word, sign: 'P' } : found
  }
  const said = words.slice(from, at + 1)
  const rest = words.slice(at + 1)
  const last = said.findLastIndex(isVerbal)
  const next = rest.findIndex(isVerbal)
  const verb = said[last] ?? none
  const other = rest[next] ?? none
  const before = rest.slice(0, next < 0 ? undefined : next)
  const that = said.findLastIndex(({ word }) => word === 'که')
  const isWhich = that > 0 && !isVerbal(said[that - 1]!)
  const values: Record<string, string | number> = {
    w0: one(at).word,
    w1: one(at + 1).word,
    w2: one(at + 2).word,
    wp: one(at - 1).word,
    s0: one(at).sign,
    s1: one(at + 1).sign,
    cp: one(at - 1).sign.slice(0, 2),
    c0: one(at).sign.slice(0, 2),
    c1: one(at + 1).sign.slice(0, 2),
    c2: one(at + 2).sign.slice(0, 2),
    far: last < 0 ? 'n' : Math.min(3, said.length - 1 - last),
    next: next < 0 ? 'n' : Math.min(5, next),
    many: Math.min(3, said.filter(isVerbal).length),
    if: said.some(({ word }) => /^(?:اگ[هر]|وقتی|هر|هرک[یس])$/.test(word)) ? 2 : that >= 0 ? 1 : 0,
    verb: verb.sign,
    verb2: verb.sign.slice(0, 2),
    verb3: verb.sign.slice(0, 3),
    other: other.sign,
    other3: other.sign.slice(0, 3),
    me: verb.sign.slice(3),
    you: other.sign.slice(3),
    who: verb.sign.slice(0, 2) + verb.sign.slice(3),
    whom: other.sign.slice(0, 2) + other.sign.slice(3),
    lw: verb.word,
    nw: other.word,
    done: said.some(({ sign }) => sign === 'R') ? 1 : 0,
    doing: before.some(({ sign }) => sign === 'R') ? 1 : 0,
    join: before.findLast(({ sign }) => /^C(?!هم|نه)/.test(sign))?.word ?? '',
    ask: before.some(({ sign }) => sign === 'Q') ? 1 : 0,
    more: next < 0 ? 0 : Math.min(2, rest.slice(next + 1).filter(isVerbal).length),
    long: Math.min(5, at - from),
    which: isWhich ? 1 + Math.min(2, said.slice(that).filter(isVerbal).length) : 0,
    beside: last > 0 ? said[last - 1]!.word : '',
    kind: last > 0 ? said[last - 1]!.sign.slice(0, 2) : '',
  }
  return views.map((view, index) => `${index} ${view.map((name) => values[name]).join(' ')}`)
}

const weights = weightsIn(new URL('./sentence-borders.txt', import.meta.url))

/** How likely a sentence ends behind each word but the last, over all places where it may have begun. */
function chances(words: readonly Word[]): number[] {
  let began = new Map([[0, 1]])
  return words.slice(1).map((_, at) => {
    const still = new Map<number, number>()
    let ends = 0
    for (const [from, chance] of began) {
      const sum = signsAt(words, from, at).reduce(
        (sum, sign) => sum + (weights().get(sign) ?? 0),
        weights().get('') ?? 0,
      )
      const end = 1 / (1 + Math.exp(-sum / 100))
      ends += chance * end
      if (chance * (1 - end) > 0.01) still.set(from, chance * (1 - end))
    }
    began = still.set(at + 1, ends)
    return ends
  })
}

/** «از غذای | مهدتون» */
const goesOnWith = /^(?!ن?می|ب|چای$).*(?:ها|\p{L}\p{L}ا|و)ی$/u
/** «بیام دیدنت» */
const goesOn = /^(?:و|که|ولی|اما|چون|یا|تا|وگرنه|زیرا|دیدن(?:[تش]|تون|شون)?)$/

const isLasting = /^(?:سال|ماه|هفته|روز|ساعت|وقت|مدت)ی?ه$/

/** «نفس کشیدن سخته», «داره خراب میشه», «داشته باش», «گفت چیزی نیست» */
const isOneVerb = (word: Word, rest: readonly Word[], before?: Word) =>
  /^باش/.test(rest[0]!.word) ||
  /^گفته?$/.test(word.word) ||
  // «خوانده می‌شود», but «شکسته میشه عوض کنین»
  (/ه$/.test(word.word) && /^(?:است|ن?بود|ن?شد[ه]?|ن?می‌?شو[دن]|نیست)/.test(rest[0]!.word)) ||
  (/^V.q/.test(word.sign) && /^V.s/.test(rest[0]!.sign)) ||
  // «میشه بزرگش کرد»
  (/^(?:ن?می|ب|ن)ش(?:ه|ود)$/.test(word.word) && /^V.p[تد]$/.test(rest.find(isVerbal)?.sign ?? '')) ||
  (/^دار(?:م|ه|ی|یم|ن)$/.test(word.word) &&
    // «دارم دنبال این کتاب می‌گردم», but «جلسه دارم بعدش میام»
    [
      rest[0],
      /^[naexH]/.test(before?.sign ?? '') && !isLasting.test(before!.word) ? rest[1] : rest.find(isVerbal),
    ].some((one) => one?.sign.endsWith(`m${word.word.at(-1)}`) && !/^(?:می(?:خوا|تون)|نمی)/.test(one.word)))

/** «با گرون شدن شارژ مخالفم» */
const isNamed = (words: readonly Word[], at: number) =>
  /^V.q/.test(words[at]!.sign) &&
  words.slice(Math.max(0, at - 2), at).some(({ sign }) => sign === 'P' || sign === 'Cتا')

/** «بسته رسید», «تولدت مبارک», «کد ۸۸۱۲»: they end without a verb. */
const endsItself = ({ word, sign }: Word) => sign === '0' || /^(?:رسید|مبارک\S*|بخیر|نه|ممنون\S*|مرسی)$/.test(word)

/** «بیام گواهی | پزشک …»: behind a verb of motion only a place surely belongs to it, and one does: «اومد | خونه چی شده». */
const isPlaceInDoubt = (words: readonly Word[], at: number) =>
  (words[at - 1]?.sign.startsWith('Vv') === true && /^[naexH]$/.test(words[at]!.sign)) ||
  (words[at]!.sign.startsWith('Vv') && words[at + 1]?.sign === 'L')

/** «گفتین جوابش | عصر میاد» */
const isOwnedInDoubt = (words: readonly Word[], at: number) =>
  words[at]!.sign.startsWith('O') && words[at - 1]?.sign.startsWith('V') === true

/** «واریز کردم | ۶۵۰ تومن رسیدشم دارم»: the sum may belong to either; «۳۵۰ تومن میشه» is a sentence. */
const isSumInDoubt = ([first, ...rest]: readonly Word[]) => {
  const unit = rest.findIndex(({ word }) => /^توم[ا]?ن$/.test(word))
  return first?.sign === '0' && unit >= 0 && unit < 2 && !rest[unit + 1]?.sign.startsWith('Vb')
}

/**
 * The text with a comma wherever one sentence ends and the next begins. Where that isn't sure everywhere, it is the likeliest
 * reading. Whoever has set marks has set all that matter. Also how likely sentences end where they may.
 */
export function withCommas(text: string): { text: string; isSure: boolean; ends: { at: number; chance: number }[] } {
  const stretches = stretchesOf(text)
  const ends: { at: number; chance: number }[] = []
  let isSure = true
  let marked = ''
  let start = 0
  for (const words of stretches) {
    let from = 0
    for (const [at, chance] of chances(words).entries()) {
      const rest = words.slice(at + 1)
      const isJoined = goesOn.test(rest[0]!.word)
      // «یه هفته مرخصی می‌خوام از شنبه»: what has no verb and hangs on a preposition belongs to what stands before it.
      const isTail = (rest[0]!.sign === 'P' || /^واس/.test(rest[0]!.word)) && !rest.some(isVerbal)
      // «۶۵۰ هزار تومن اضافه رو برگردونن»
      const isSum = words.slice(from, at + 1).every(({ sign }) => sign === '0')
      const isEnd =
        !isJoined &&
        !isTail &&
        !isSum &&
        !goesOnWith.test(words[at]!.word) &&
        !isOneVerb(words[at]!, rest, words[at - 1]) &&
        !isNamed(words, at)
      // «من دندونام | …» says nothing yet.
      const least = at - from < 2 ? 0.97 : 0.75
      if (isEnd && (chance > least || endsItself(words[at]!) || words.slice(from, at + 1).some(isVerbal))) {
        // «نمی‌تونم», «شد» and «رسید» go on more often than others.
        const isDoubted = /^V[Mb]|^n/.test(words[at]!.sign)
          ? chance < 0.65
          : chance < (isVerbal(words[at]!) ? 0.6 : 0.5)
        const isOther = isPlaceInDoubt(words, at) || isOwnedInDoubt(words, at) || isSumInDoubt(rest)
        if (chance > 0.25 && (isDoubted || isOther)) isSure = false
        ends.push({ at: words[at]!.end, chance: isOther ? chance * 0.8 : chance })
        if (chance > 0.5) {
          marked += `${text.slice(start, words[at]!.end)}،`
          start = words[at]!.end
        }
      }
      if (isJoined || start === words[at]!.end) from = at + 1
    }
  }
  return { text: marked + text.slice(start), isSure: isSure || stretches.length > 1, ends }
}
