import { learntWeights } from '#backend/ai/hub/text-tools/learnt-weights.ts'
import { signOf } from '#backend/ai/hub/text-tools/sentence-borders.ts'
import { isEntry } from '#backend/ai/hub/words/dictionary.ts'
import { isPastStem, isVerb } from '#backend/ai/hub/words/verbs.ts'
import { endsItself, isRelative, isTopic } from '../possessions.ts'
import { hasMark, isHuman, isObject, isPerson, isPreposition, type Token } from './words.ts'
import { thirdPerson } from './you-forms.ts'

// «بگو بیاد کتابش رو ببره»: who comes, and whose book is it? Weights tell, which `scripts/learning/spoken-of.ts` has learnt from
// messages of which that is known.

const joins = /^(?:که|و|یا|چون|ولی|اما|اگر|زیرا|وقتی|وگرنه|تا)$/
const helping = /^(?:است|ن?بود(?:م|ی|یم|ید|ند)?|باشن?د|شده?|ن?شدند)$/
const impersonal = /^(?:لازم|بهتر|قرار|ممکن|مهم|کافی|خوب) (?:است|نیست|ن?بود|ن?شد)$/
const asks = /^(?:کی|چه|چرا|چطور|کجا|ایا|چند|چقدر|چیست|کدام)$/

/** «ندادن» is also said for «ندادند». */
const isInfinitive = (plain: string) =>
  /..[دت]ن$/.test(plain) && [plain, plain.replace(/^نی?/, '')].some((one) => isPastStem(one.slice(0, -1)))

const them = /^(?:او|اوست|ایشان|ان|انها|(?:برای|خود|پیش|همراه|کنار|دنبال|سراغ|نزد)ش(?:ان)?)$/

/** What may speak of the reader: somebody's deed, or somebody's thing. */
export function kindAt(words: readonly Token[], at: number): 'deed' | 'own' | undefined {
  const { word, text } = words[at]!
  const next = words[at + 1]
  const verb = thirdPerson(word)
  // «لازم نیست بیاد», «میشه بیاد»
  if (/^ن?می\u200cش(?:ود|د)$/.test(text) || impersonal.test(`${words[at - 1]?.text} ${text}`)) return undefined
  // «کند شده»
  if (word === 'کند' && /^(?:است|شد|ن?بود|می‌ش|کار)/.test(next?.word ?? '')) return undefined
  if (verb) return verb.mood === 'done' && next && !hasMark(next) && helping.test(next.text) ? undefined : 'deed'
  const plain = text.replaceAll('\u200c', '')
  if (isInfinitive(plain)) return 'deed'
  if (them.test(plain)) return 'own'
  const isOwned =
    /..ش(?:ان)?$/.test(plain) &&
    !/^(?:بعد|قبل|اول|اخر|همه|بقیه)ش$/.test(plain) &&
    !endsItself.has(plain) &&
    (plain === 'چکش' || !isEntry(plain))
  return isOwned ? 'own' : undefined
}

const readerKinds: [string, RegExp][] = [
  ['c', /^\S+ (?:\S+ )?(?:پسر|دختر|بچه|فرزند|نوه|مادر|مامان|پدر|بابا)\S*م(?: |$)|^(?:مربی مهد|مهد)/],
  ['m', /(?:ها|ان|ا)(?:م|مون|مان|ی .*)?$|^(?:گروه|خانواده|فامیل|اولیا|اعضا|بچه ?‌?ها)/],
  [
    'o',
    /^(?:شرکت|اداره|بانک|بیمه|شهرداری|سازمان|هتل|رستوران|فروشگاه|مهد|مدرسه|باشگاه|آموزشگاه|داروخانه|داروخونه|بیمارستان|خدمات|پشتیبانی|آژانس|تعمیرگاه|دانشگاه|وزارت|دفتر|کارخ|تامین|پلیس|کلانتری|دادگاه|منابع|حسابداری|کارگزینی|صندوق|مخابرات|پست|مترو)/,
  ],
  ['n', /م(?: |$)/],
]
const kindOfReader = (reader: string) => readerKinds.find(([, pattern]) => pattern.test(reader))?.[0] ?? '1'

const classOf = (word: Token | undefined): string =>
  !word
    ? '-'
    : isRelative(word)
      ? /م$/.test(word.text)
        ? 'Rm'
        : /ش(?:ان)?$/.test(word.text)
          ? 'Rs'
          : 'R'
      : isHuman(word)
        ? 'H'
        : isPerson(word)
          ? 'P'
          : /ها$/.test(word.text)
            ? 'M'
            : /..م$/.test(word.text)
              ? 'm'
              : /..ش$/.test(word.text)
                ? 's'
                : 'n'

interface Message {
  /** As the writer calls them. */
  reader: string
  /** It ends with a question mark. */
  isQuestion: boolean
}

/** All that tells whether the word at this place speaks of the reader, given what was decided before. */
export function signsAt(
  words: readonly Token[],
  at: number,
  isReader: readonly boolean[],
  { reader, isQuestion }: Message,
): string[] {
  const kind = kindAt(words, at)!
  const { word, text } = words[at]!
  let from = at
  while (from > 0 && !hasMark(words[from]!) && !joins.test(words[from - 1]!.text)) from--
  const isVerbal = (index: number) => thirdPerson(words[index]!.word) !== undefined || isVerb(words[index]!.text)
  // Behind another verb begins something new.
  for (let index = at - 1; index >= from; index--)
    if (isVerbal(index) && !isObject(words[index + 1])) {
      from = index + 1
      break
    }
  let to = at + 1
  while (to < words.length && !hasMark(words[to]!) && !joins.test(words[to]!.text)) to++
  const field = words.slice(from, at)
  const object = field.findLastIndex(isObject)
  const isFree = (one: Token) => isTopic(one) && !isPreposition(one) && !isPreposition(words[words.indexOf(one) - 1])
  // «فیش حقوقی آبانم را»: all of it is what something is done to.
  const behind = field.slice(object + 1)
  const topics = behind.filter(isFree)
  const told = field.slice(0, Math.max(0, object)).filter(isFree)
  const before = words.slice(0, at)
  const lastVerb = before.findLastIndex((_, index) => isVerbal(index))
  const lastDeed = before.findLastIndex((_, index) => kindAt(words, index) === 'deed')
  const who = (index: number) =>
    index < 0
      ? '-'
      : isReader[index]
        ? 'y'
        : kindAt(words, index) === 'deed'
          ? 'x'
          : /یم$|م$/.test(words[index]!.word)
            ? 'i'
            : /ید$/.test(words[index]!.word)
              ? 'Y'
              : 'o'
  const others = before.filter((one, index) => isHuman(one) && !isReader[index])
  const earlier = before.map((one) => one.text.replace('\u200c', ' ')).join(' ')
  const verb = thirdPerson(word)
  const end = words[to]
  const values: Record<string, string | number> = {
    r: kindOfReader(reader),
    rw: reader.split(' ')[0]!,
    mood: verb ? verb.mood + (verb.areSeveral ? 's' : '') : kind === 'deed' ? 'inf' : /شان$/.test(text) ? 's' : '1',
    word: text,
    stem: kind === 'deed' ? signOf(text).slice(0, 3) : text.replace(/‌?ا?ش(?:ان)?$/, ''),
    sub: classOf(topics[0]),
    subs: Math.min(3, topics.length),
    subw: topics[0]?.text ?? '-',
    lastc: classOf(behind.filter((one) => isTopic(one)).at(-1)),
    obj: object >= 0 ? 1 : 0,
    told: classOf(told[0]),
    front: Math.min(4, told.length),
    prev: words[at - 1]?.text ?? '^',
    prevs: words[at - 1] ? signOf(words[at - 1]!.text).slice(0, 2) : '^',
    next: end === words[at + 1] && end && hasMark(end) ? '،' : (words[at + 1]?.text ?? '$'),
    nexts: words[at + 1] ? signOf(words[at + 1]!.text).slice(0, 2) : '$',
    open: words[from - 1] && !hasMark(words[from]!) ? words[from - 1]!.text : '،',
    isNext: from > 0 && !hasMark(words[from]!) && isVerbal(from - 1) ? 1 : 0,
    first: words[from]?.text ?? '',
    ask: words.slice(from, to).some((one) => asks.test(one.text)) || (end ? /[؟?]/.test(end.gap) : isQuestion) ? 1 : 0,
    if: before.findLast((one) => joins.test(one.text) || hasMark(one))?.text ?? '-',
    last: who(lastVerb),
    deed: who(lastDeed),
    others: others.length > 0 ? classOf(others.at(-1)) : '-',
    some: isReader.slice(0, at).some(Boolean) ? 1 : 0,
    len: Math.min(3, at - from),
    any: /(?:^| )(هر ?ک[سی]|کسی|یکی|همه) (?!از )/.exec(`${earlier} `)?.[1] ?? '-',
    two: words[at - 2]?.text ?? '^',
    topic: classOf(
      before.find((one, index) => isTopic(one) && !isObject(words[index + 1]) && !isPreposition(words[index - 1])),
    ),
    said: words.slice(0, from).some(({ text }) => /^(?:گفت|گفته|می\u200cگوید|می\u200cگویند)$/.test(text)) ? 1 : 0,
    ends: !end ? '$' : hasMark(end) ? '،' : end.text,
    start: from === 0 ? 1 : 0,
    nv:
      words
        .slice(at + 1, to + 6)
        .find((one) => thirdPerson(one.word) || isVerb(one.text))
        ?.word.slice(-1) ?? '-',
  }
  return views[kind].map(
    (view, index) => `${kind === 'own' ? index + 100 : index} ${view.map((name) => values[name]).join(' ')}`,
  )
}

const listOf = (text: string) =>
  text
    .trim()
    .split(/[,\n]\s*/)
    .map((view) => view.split(' '))
const views = {
  deed: listOf(
    `mood,mood r,mood sub,mood sub r,mood sub obj,word,stem mood,stem mood sub,prev,prev mood,prev stem,subw,subw mood,lastc mood,told mood obj,front mood,front told mood,front told sub mood,next,nexts mood,open,open mood,isNext last mood,isNext last sub,ask mood,ask mood sub,if mood,last mood,last mood sub,deed mood,deed mood sub,others mood,others mood sub,some mood,len mood,start mood sub,rw mood,r stem mood,obj mood stem,subs mood,subs mood obj,others deed mood sub,prev sub,first mood,prevs mood sub,any mood,any mood sub,any deed mood,two prev,two prev stem,topic mood sub,said mood,said r mood,ends mood,sub stem,sub stem mood r,last r mood,others r mood,deed isNext mood`,
  ),
  own: listOf(
    `mood,mood r,stem,stem mood,sub,sub mood,subs,subw,told,prev,prevs,prev stem,next,nexts,stem nexts,others,others mood,others sub,others r,some,some others,last,last sub,len,start,start stem,start sub,first,rw,r others,ask,deed,deed others,obj,nv,nv stem,nv sub,len sub others,any,two,topic stem,topic others,said,sub nv r,others nv,r sub,r others sub,prev nexts`,
  ),
}

export const chanceOf = learntWeights(new URL('./spoken-of.txt', import.meta.url))
/** What is less sure was wrong every third time. */
export const doubt = 0.07

/** Which words speak of the reader; nothing where one of them isn't sure. */
export function spokenOf(words: readonly Token[], message: Message, isDeed = false): boolean[] | undefined {
  const isReader = words.map(() => false)
  for (const at of words.keys()) {
    if (!kindAt(words, at)) continue
    const chance = chanceOf(signsAt(words, at, isReader, message))
    // Whoever is thanked has done it, unless somebody else surely has.
    const most = isDeed ? 0.1 : 0.5
    if (!isDeed && Math.min(chance, 1 - chance) > doubt) return undefined
    isReader[at] = chance > most
  }
  // «اون بیاد» is one thing.
  const isTorn = words.some(
    ({ text }, at) =>
      /^(?:او|ان)$/.test(text) &&
      isReader[at] &&
      !isPreposition(words[at - 1]) &&
      !isObject(words[at + 1]) &&
      !isReader.slice(at + 1).some(Boolean),
  )
  return isTorn ? undefined : isReader
}
