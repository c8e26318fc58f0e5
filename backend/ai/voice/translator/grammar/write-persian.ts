import { byItself, objectPrepositions } from '../words/verbs.ts'
import { languages, people } from './english-things.ts'
import type { Clause, Extra, Thing } from './meaning.ts'
import { conjugate, fittingVerb, passiveOf } from './persian-verbs.ts'
import type { Person, Tense } from './verb-form.ts'

const pronouns = ['من', 'تو', 'او', 'ما', 'شما', 'آن‌ها']

/** What is written of the sound between a noun and what belongs to it: "خانهٔ من", "هوای سرد". */
function withLink(word: string): string {
  const end = word.split(/[ \u200c]/).at(-1)!
  if (/(?<![اوی])ه$/.test(word) && !/(راه|ماه|گروه|گاه|^ده|کوتاه|سیاه)$/.test(end)) return `${word}ٔ`
  return /([ا]|[^ی‌]و)$/.test(word) && /(ا|جو|مو|رو|پتو|بو|نیکو)$/.test(end) ? `${word}ی` : word
}

/** "کلیدها", "کارت‌های بانکی" */
function withPlural(noun: string): string {
  const [first = '', ...others] = noun.split(' ')
  const plain = first.replace(/ٔ$/, '')
  const many = `${plain}${/[ادذرزژو]$/.test(plain) ? '' : '‌'}ها`
  return others.length > 0 ? `${many}ی ${others.join(' ')}` : many
}

const endings = ['م', 'ت', 'ش', 'مان', 'تان', 'شان']

/** "سفارشم", "خانواده‌ام", "کلیدهایتان" */
function withOwner(noun: string, person: Person): string {
  const ending = endings[person]!
  if (/[او]$/.test(noun)) return `${noun}ی${ending}`
  return /((?<![او])ه|ی)$/.test(noun) ? `${noun}‌${person < 3 ? 'ا' : ''}${ending}` : noun + ending
}

interface Place {
  /** Whom the sentence is about: their own things are "خود". */
  subject?: Person
  /** "این کیف من است" */
  isSaid?: boolean
  /** "سفارشتان" in place of "سفارش شما" */
  isShort?: boolean
  /** Things in general are told in the singular: "کفش می‌فروشیم". */
  isGeneral?: boolean
}

export function persianThing(thing: Thing, place: Place = {}): string {
  const { person, fa, before, count, qualities, label, owner, also, isPlural, isOne, isKept } = thing
  if (person !== undefined) return person === 2 && fa === 'it' ? 'آن' : pronouns[person]!
  // "my mother and father"
  if (also && owner && !also.thing.owner && !also.thing.isKept && also.thing.person === undefined)
    return persianThing({ ...thing, owner: undefined, also: { ...also, thing: { ...also.thing, owner } } }, place)
  if (also)
    return `${persianThing({ ...thing, also: undefined }, place)} ${also.joint.fa} ${persianThing(also.thing, place)}`
  const isMany = isPlural && !count && !place.isGeneral && !/^(چند|هیچ|هر|خیلی|تعداد زیادی)$/.test(before?.fa ?? '')
  const most = qualities.filter((quality) => 'isMost' in quality && quality.isMost)
  const noun = isMany && !isKept ? withPlural(fa) : fa
  const others = qualities.filter((quality) => !most.includes(quality)).map((quality) => quality.fa)
  const chain = [noun, ...others, label?.fa].filter((part): part is string => Boolean(part))
  if (owner) {
    const isOwn = owner.person !== undefined && owner.person === place.subject
    const last = chain.length - 1
    const isEnding = owner.person === 0 || (place.isShort && owner.person !== undefined)
    if (isEnding && !place.isSaid && !/^[⟦۰-۹]/.test(chain[last]!)) chain[last] = withOwner(chain[last]!, owner.person!)
    else chain.push(isOwn ? 'خود' : persianThing(owner, { subject: place.subject, isGeneral: count !== undefined }))
  }
  const linked = chain.map((part, index) =>
    index < chain.length - 1 && !/^([۰-۹]|(در|از|کنار|نزدیک|پشت|بین) )/.test(chain[index + 1]!) ? withLink(part) : part,
  )
  const end = before?.fa === 'هیچ' && !/[یاوه]$/.test(linked.at(-1)!) ? 'ی' : ''
  // "خیلی دوست دارم" is love, and no great number of friends.
  const much = before?.fa === 'خیلی' && isPlural ? 'تعداد زیادی' : before?.fa
  return [isOne ? 'یک' : '', much, count?.fa, ...most.map((quality) => quality.fa), ...linked]
    .filter(Boolean)
    .join(' ')
    .concat(end)
}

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
  via: 'از طریق',
  than: 'از',
  through: 'از طریق',
  until: 'تا',
  between: 'بین',
  'instead of': 'به‌جای',
  'because of': 'به دلیل',
  as: 'به‌عنوان',
}
const surfaces = /^(میز|صندلی|تخت|زمین|دیوار|مبل|کاغذ|پاکت|جعبه|بسته)$/

/** They are known, while people, towns and shops are those one is acquainted with. */
const facts =
  /^(نشانی|آدرس|راه|مسیر|شماره|اسم|نام|قیمت|جواب|پاسخ|زبان|رمز|کد|دلیل|علت|آن|این|هیچ‌چیز|چیزی|همه‌چیز|انگلیسی|فارسی)/

export function placeText({ preposition = '', thing }: Extra, subject: Person): string {
  const said = persianThing(thing!, { subject })
  // "a table for two"
  if (preposition === 'for' && /^([۰-۹]{1,2}|دو|سه|چهار|پنج|شش|هفت|هشت|نه|ده)$/.test(said)) return `برای ${said} نفر`
  if (preposition === 'in' && languages.test(thing!.en)) return `به ${said}`
  if (preposition === 'into' && !languages.test(thing!.en)) return `داخل ${said}`
  if (preposition === 'at' && said === 'کار') return 'سر کار'
  if (preposition === 'at' && said === 'در') return 'دم در'
  if (preposition === 'on' && surfaces.test(thing!.fa)) return `روی ${said}`
  return `${prepositions[preposition]} ${said}`
}

/** In Persian order: the verb comes last. */
export function persianClause(clause: Clause): string | undefined {
  const { extras, question, isQuestion, isRequest, mode, subject, quality, said, verb, isPassive, receiver } = clause
  const { object } = clause
  const person =
    subject?.person ??
    (subject
      ? (subject.isPlural ||
          (subject.also && people.test(subject.en)) ||
          /^(والدین|کارکنان|مردم|همه)$/.test(subject.fa)) &&
        !/^(همه|هیچ)/.test(subject.before?.fa ?? '')
        ? 5
        : 2
      : clause.person)
  const isBeing = verb.en === 'be'
  const hasObject = object !== undefined || question?.fa === 'چه'
  const active = isBeing
    ? 'بودن'
    : verb.en === 'study'
      ? hasObject
        ? 'خواندن'
        : 'درس خواندن'
      : verb.en === 'know' && object && !facts.test(object.fa)
        ? 'شناختن'
        : verb.en === 'do'
          ? 'انجام دادن'
          : (!hasObject && !isPassive && byItself[verb.en]) || fittingVerb(verb.fa, hasObject)
  const infinitive = isPassive ? passiveOf(active) : active
  const isNegative = clause.isNegative
  const say = (what: string, tense: Tense, no = false) => conjugate({ infinitive: what, tense, person, isNegative: no })

  const preposition = objectPrepositions[verb.en]
  const objectText = () => {
    if (!object) return ''
    const text = persianThing(object, { subject: person, isGeneral: !object.isCertain })
    if (preposition && !isPassive && !receiver) return `${preposition} ${text}`
    return object.isCertain
      ? `${text} را`
      : (verb.en === 'have' && !object.qualities.length) || isNegative
        ? text.replace(object.count ? /^یک (?=\S+$)/ : /(?<=^|و )یک (?=\S+( و |$))/g, '')
        : text
  }
  const of = (kind: Extra['kind']) =>
    extras
      .filter((extra) => extra.kind === kind && !extra.isEarly)
      .map((extra) => (extra.thing ? placeText(extra, person) : extra.fa))
  const early = extras.filter(({ isEarly }) => isEarly).map(({ fa }) => fa)
  const polite = extras.filter(({ kind }) => kind === 'polite').map(({ fa }) => (fa === 'لطفاً' ? fa : `${fa}،`))

  const helpers: Record<string, [string, string]> = {
    can: [say('توانستن', clause.tense === 'past' ? 'past' : 'present', isNegative), say(infinitive, 'wish')],
    must: [isNegative ? 'نباید' : 'باید', say(infinitive, 'wish')],
    want: [say('خواستن', 'present', isNegative), say(infinitive, 'wish')],
    needless: ['لازم نیست', say(infinitive, 'wish')],
    might: ['ممکن است', say(infinitive, 'wish', isNegative)],
  }
  const [helper, last] = mode ? helpers[mode]! : ['', say(infinitive, isRequest ? 'wish' : clause.tense, isNegative)]
  const who =
    subject && (subject.person === undefined || subject.person === 5 || (subject.person === 2 && subject.fa !== 'it'))
      ? persianThing(subject)
      : ''
  const asks = isQuestion && !question && !polite.includes('لطفاً') ? ['آیا'] : []
  const isShort = object && !object.isCertain && !preposition
  return [
    ...polite,
    ...asks,
    who,
    ...(isRequest ? [] : of('time')),
    ...early,
    mode ? (question?.fa ?? '') : '',
    helper,
    isShort ? '' : objectText(),
    ...(isRequest ? of('time') : []),
    receiver ? `به ${persianThing(receiver, { subject: person })}` : '',
    ...(verb.en === 'exchange'
      ? of('place').map((text) => text.replace(/^برای/, 'با'))
      : quality?.fa.endsWith('علاقه‌مند')
        ? of('place').map((text) => text.replace(/^در /, 'به '))
        : verb.en === 'arrive'
          ? of('place').map((text) => text.replace(/^در /, 'به '))
          : /^(speak|talk)$/.test(verb.en)
            ? of('place').map((text) => text.replace(/^به /, 'با '))
            : of('place')),
    ...of('adverb'),
    mode ? '' : (question?.fa ?? ''),
    isShort ? objectText() : '',
    quality?.very ?? '',
    quality?.fa ?? '',
    said
      ? persianThing(
          { ...said, isOne: said.isOne && said.qualities.length > 0 },
          { subject: person, isGeneral: true, isSaid: true },
        )
      : '',
    last,
  ]
    .filter(Boolean)
    .join(' ')
    .replace(/کجا است$/, 'کجاست')
    .replace(/چه است$/, 'چیست')
}
