import { isAdjective, isEntry, isNoun, isWritten } from '../words/dictionary.ts'
import { everydayRank, isCommon } from '../words/everyday-words.ts'
import { isVerb, joined } from '../words/verbs.ts'
import { withLostH } from './lost-h.ts'
import { writtenVerb } from './spoken-verbs.ts'
import { adjectives, isName, spokenWords } from './spoken-words.ts'

export const owners = new Map(Object.entries({ مون: 'مان', تون: 'تان', شون: 'شان', م: 'م', ت: 'ت', ش: 'ش' }))
export const isQuality = (word: string): boolean => adjectives.has(word) || isAdjective(word)
/** «بچه‌ها», «روزها» */
export const inPlural = (thing: string) => `${thing}${/[ادذرزژو]$/.test(thing) ? '' : '‌'}ها`

/** «دوست», «بیمار» */
const isSomebody = (word: string) => isNoun(word) || isAdjective(word)

/** «ریاضیشو», «منشیش», «پسرداییم», but «دوستیم» is "we are friends" and «کیفیت» one word. */
function withOwnedY(word: string): string | undefined {
  const [, thing = '', owner = '', more = ''] = /^(.+[^او]ی)‌?([متش](?:ون)?)(و|م)?$/.exec(word) ?? []
  const isWe = owner === 'م' && !more && isSomebody(thing.replace(/ی?ی$/, ''))
  const isThing =
    // «نهاییش»
    (owner + more !== 'م' && /...ایی$/.test(thing)) ||
    (isNoun(thing) && (owner !== 'ت' || isKnown(thing))) ||
    (owner + more !== 'م' && (everydayRank(thing) !== undefined || (owner !== 'ت' && thing && isEntry(thing))))
  if (!isThing || spokenWords.has(thing) || isNoun(thing + owner) || isWe || isSomebody(word) || isVerb(word))
    return undefined
  return `${thing}‌${owner.length > 1 ? '' : 'ا'}${owners.get(owner)}${{ و: ' را', م: ' هم' }[more] ?? ''}`
}

/** Many words of the dictionary are known to hardly anybody, and «کامو» is no thing that «کاموایی» would be several of. */
const isKnown = (word: string) => everydayRank(word) !== undefined || isCommon(word)

const isMoreUsual = (word: string, other: string) =>
  (everydayRank(word) ?? Infinity) < (everydayRank(other) ?? Infinity)

type SpokenEnding = [pattern: RegExp, write: (rest: string, ...endings: string[]) => string | false | undefined]

/** Endings that only spoken words have, and how such a word is written if the rest of it is one. */
const spokenEndings: SpokenEnding[] = [
  // «فردا اردوئه»
  [/(?<=[او])ئه$/, (rest) => isNoun(rest) && `${rest} است`],
  // «کارهاش», «دوست‌هامو»
  [
    /(?<=.{3}ها)([متش](?:ون)?)(و?)$/,
    (rest, owner, object) => isNoun(rest.replace(/‌?ها$/, '')) && `${rest}ی${owners.get(owner)}${object && ' را'}`,
  ],
  // «وامو», «محصولاتو»
  [
    /(?<=.ا[متش])و$/,
    (rest) =>
      (isNoun(rest) || everydayRank(rest) !== undefined) && !isMoreUsual(rest.slice(0, -1), rest) && `${rest} را`,
  ],
  // «رزرومونو»
  [/(?<=رزرو|عضو)([متش](?:ون)?)و$/, (rest, owner) => `${rest}${owners.get(owner)} را`],
  // «کفشاتون», «کارامو», «غذام», but «فردام»
  [
    /(?<=.{3})ا([مش]|[متش]ون)$/,
    (rest, owner) =>
      (!isWritten(`${rest}ا`) || isMoreUsual(rest, `${rest}ا`) || (isNoun(rest) && !isNoun(`${rest}ا`))) &&
      ((isNoun(rest) && isKnown(rest)) || isAdjective(rest) || /^\S+ان$/.test(writtenForm(rest) ?? '')) &&
      `${inPlural(writtenForm(rest) ?? rest)}ی${owners.get(owner)}`,
  ],
  // «صدامو»
  [
    /ا([متش])و$/,
    (rest, owner) =>
      (isWritten(`${rest}ا`) || everydayRank(rest) !== undefined) &&
      `${isNoun(`${rest}ا`) || (!isNoun(rest) && everydayRank(rest) === undefined) ? `${rest}ای` : `${inPlural(rest)}ی`}${owner} را`,
  ],
  [
    /ا([متش](?:ون)?)$/,
    (rest, owner) =>
      isWritten(`${rest}ا`) &&
      (rest.length < 3 || rest.endsWith('ه') || isKnown(`${rest}ا`)) &&
      `${rest}ای${owners.get(owner)}`,
  ],
  // «آشپزخونه‌شم»
  [/(?<=ه)‌ا?([تش])م$/, (rest, owner) => writtenForm(rest) && `${writtenForm(rest)}‌ا${owner} هم`],
  // «زانوش», but «عموم مردم»
  [
    /(?<=..و)(?<!رزرو|عضو|جزو|لغو|محو|قلمرو|پرتو|نحو|گاو|^عمو(?=م))([متش])$/,
    (rest, owner) => isNoun(rest) && isKnown(rest) && `${rest}ی${owner}`,
  ],
  // «عکسارو», «همون جنساست»
  [
    /(?<=.{3})ا(رو|ست)$/,
    (rest, ending) =>
      isNoun(rest) &&
      everydayRank(rest) !== undefined &&
      !isNoun(`${rest}ار`) &&
      !isWritten(`${rest}ا`) &&
      `${inPlural(rest)} ${ending === 'رو' ? 'را' : 'است'}`,
  ],
  // «قراردادمم», but «تصمیمم»
  [/(?<=.{2}[^ام])مم$/, (rest) => isNoun(rest) && !isNoun(`${rest}م`) && `${rest}م هم`],
  // «موهامم»
  [
    /(?<=ا)([متش](?:ون)?)م$/,
    (rest, owner) =>
      writtenForm(rest + owner) && /های.{1,3}$/.test(writtenForm(rest + owner)!) && `${writtenForm(rest + owner)} هم`,
  ],
  // «میان‌ترمو»
  [/(?<=‌(?![متش]ون|بوم).{3,})و$/, (rest) => isKnown(rest.replace(/.*‌/, '')) && `${rest} را`],
  // «آشپزخونم»
  [/(?<=.{3})خون([متش])$/, (rest, owner) => isWritten(`${rest}خانه`) && `${rest}خانه‌ا${owner}`],
  // «کنتورخون»
  [/(?<=.{3})خون$/, (rest) => `${rest}خوان`],
  // «کتابایی»
  [/(?<=.{3})ا(یی)$/, (rest, ending) => isKnown(rest) && isNoun(rest) && inPlural(rest) + ending],
  // «اضافه‌کاری‌هام», «قهوه‌تون»
  [/(?<=‌ها)([متش])$/, (rest, owner) => `${rest}ی${owner}`],
  [/(?<=ه)‌([متش]ون)$/, (rest, owner) => writtenForm(rest) && `${writtenForm(rest)}‌${owners.get(owner)}`],
  [
    /‌?([متش]ون)$/,
    (rest, owner) =>
      writtenForm(rest) &&
      writtenForm(rest)!.replace(/ها$|(?<!گا|عض|جز)و$/, '$&ی') + (/[^اوی]ه$/.test(rest) ? '‌' : '') + owners.get(owner),
  ],
  // «پولتونو», «موهامو», «اجاره‌شو»
  [/(?<=ه)‌([متش])و$/, (rest, owner) => writtenForm(rest) && `${writtenForm(rest)}‌ا${owner} را`],
  // «کوچیکم», «کوچیکیم»
  [
    /(یم|ید|[متشی])$/,
    (rest, ending) =>
      rest !== 'توی' &&
      /^[^ ]+[^هت]$/.test(spokenWords.get(rest) ?? '') &&
      spokenWords.get(rest)!.replace(/ها$/, 'های') +
        ending.replace(/^ی$/, (its) => (spokenWords.get(rest)!.endsWith('ها') ? '' : its)),
  ],
  [/ها([متش])و$/, (rest, owner) => `${rest}های${owner} را`],
  // «امروزمو»
  [/(?<=[متش](?:ون)?)(و)$/, (rest) => writtenForm(rest) && `${writtenForm(rest)!.replace(/ هم$/, 'م')} را`],
  // «عکسشم», «امضاشم», «پیکتونم»
  [
    /(?<=[تش](?:ون)?)م$/,
    (rest) =>
      !isNoun(rest) && writtenForm(rest.replace(/[تش](?:ون)?$/, '')) && writtenForm(rest) && `${writtenForm(rest)} هم`,
  ],
  // «شلوغین», but «قدیمین» is about others
  [/(?<=..)ین$/, (rest) => isAdjective(rest) && isMoreUsual(rest, `${rest}ی`) && `${rest} هستید`],
  [
    /(?<!ا)(ن)$/,
    (rest) =>
      isQuality(rest) && (adjectives.has(rest) || isKnown(rest) || rest.length > 4) && `${writtenForm(rest)} هستند`,
  ],
]

/** Names and foreign words end so too («مانیلا», «بوریتو», «پیلاتس»): only among other spoken words these are sure. */
const doubtfulEndings: SpokenEnding[] = [
  // «کارمندا», «همکارای»; short ones are mostly names: «نیلا», «نورا».
  [
    /(?<=.{3})ا(ی?)$/,
    (rest, ending) =>
      ((isNoun(writtenForm(rest) ?? '') && (isKnown(writtenForm(rest)!) || spokenWords.has(rest))) ||
        (!rest.endsWith('ه') &&
          rest.includes('‌') &&
          isNoun(rest.replace(/.*‌/, '')) &&
          !isEntry(`${rest.replace(/.*‌/, '')}ا`)) ||
        (isAdjective(rest) && /..(?:کار|مند|دار|گر)$/.test(rest)) ||
        (/..ی$/.test(rest) && isAdjective(rest)) ||
        rest === 'حقوق') &&
      inPlural(writtenForm(rest) ?? rest) + ending,
  ],
  // «چرخای»
  [/(?<=.{3})ا(ی)$/, (rest, ending) => isNoun(rest) && isKnown(rest) && !isAdjective(rest) && inPlural(rest) + ending],
  // «کلاسو»
  [
    /(و)$/,
    (rest) =>
      (everydayRank(rest) !== undefined || spokenWords.has(rest) || rest.length > 4) &&
      writtenForm(rest) &&
      `${writtenForm(rest)} را`,
  ],
  // «ضدآفتابمون», «برقکارتون»; but «واشنگتون»
  [/(?<=.{5})(?<!نگ(?=ت)|س(?=ت)|ل(?=ت)|ین(?=ت))([متش]ون)$/, (rest, owner) => rest + owners.get(owner)],
  // «سفرن»
  [/(?<=.{3}[^ا])ن$/, (rest) => isNoun(rest) && everydayRank(rest) !== undefined && `${rest} هستند`],
  // «آمادس»
  [/(س)$/, (rest) => (isAdjective(`${rest}ه`) || everydayRank(`${rest}ه`) !== undefined) && `${rest}ه است`],
]

/** The written form of a word, if there is one. */
export function writtenForm(word: string): string | undefined {
  const written = writtenWord(word)
  return written !== word || isWritten(word) || everydayRank(word) !== undefined ? written : undefined
}

/** «به‌تنهایی», «گردن‌کوتاه»; but «نیمه‌تموم», «دوست‌هامو» */
const isWrittenBehindJoint = (word: string) => {
  const last = /‌([^‌]{4,})$/.exec(word)?.[1]
  return (
    last !== undefined &&
    !word.startsWith('خونه‌') &&
    !/^(?:ها.*|ا?[متش](?:ون)?و?)$/.test(last) &&
    !knownWord(last) &&
    (isEntry(last) || /ایی$/.test(last))
  )
}

/** A word as it is written, as far as that is sure without its neighbours; more is sure in a text that is spoken. */
export function writtenWord(word: string, isSpoken = true): string {
  const known = knownWord(word)
  if (known) return known
  const lost = isSpoken && !isVerb(word) ? withLostH(word) : undefined
  if (lost)
    return `${spokenWords.get(lost.thing) ?? lost.thing}‌${lost.owner.length > 1 ? '' : 'ا'}${owners.get(lost.owner)}${lost.more && ' را'}`
  // What is a word by itself has no ending: «تعالیم», «برنت», «رانا».
  if (isEntry(word) || isName(word) || isWrittenBehindJoint(word)) return word
  const written = fromKnownPart(word) ?? withWrittenAn(word) ?? withOwnedY(word)
  if (written) return written
  return word.length < 4 || isWritten(word) || isCommon(word) || isVerb(word) || everydayRank(word) !== undefined
    ? word
    : (withWrittenEnding(word, isSpoken ? [...spokenEndings, ...doubtfulEndings] : spokenEndings) ?? word)
}

const knownWord = (word: string) => spokenWords.get(word) ?? spokenWords.get(joined(word)) ?? writtenVerb(word)

/** Whether a word is spoken for sure: «اگه», «نمیام», «کتابتون». */
export const isSpokenWord = (word: string): boolean => joined(writtenWord(word, false)) !== joined(word)

/** What is known but for a piece before or behind it. */
function fromKnownPart(word: string): string | undefined {
  // «دربیارن»
  const [, before = '', brought = ''] = /^(در|بر)(.{4,})$/.exec(word) ?? []
  // «بربریم» is bread.
  if (brought && knownWord(brought) && !isNoun(word.slice(0, -1))) return before + knownWord(brought)
  // «خونه‌دار»
  if (/^خونه‌../.test(word) && !/^خونه‌(?:ها.*|[ای]?.?|[متش]و.*)$/.test(word)) return word.replace('خونه', 'خانه')
  // «یه‌طرفه»
  if (/^یه‌../.test(word)) return word.replace('یه', 'یک')
  // «آرومتر»
  const [, quality = '', more = ''] = /^(.{3,})(تر(?:ین)?)$/.exec(word) ?? []
  if (spokenWords.has(quality)) return `${spokenWords.get(quality)}‌${more}`
  // «بیارمش», «می‌چینیمشون»
  const [, verb = '', object = ''] = /^(.+[میدنرز])([تش]|[متش]ون)$/.exec(word) ?? []
  const written = verb && (knownWord(verb) ?? (object.length > 1 && /^ن?می‌/.test(verb) && verb))
  if (written) return written + owners.get(object)
  // «بذارتش», «میبرتش»
  const [, does = '', it] = /^(.+)ت(ش|شون|م)$/.exec(word) ?? []
  const writtenDoes = does && !isNoun(`${does}ت`) && writtenVerb(`${does}ه`)
  if (writtenDoes) return it === 'م' ? `من را ${writtenDoes}` : writtenDoes + owners.get(it!)
  // «عقب‌مونده»
  const [, beside = '', done] = /^(.+‌)([^‌]+)$/.exec(word) ?? []
  const writtenDone = done && writtenVerb(done)
  if (writtenDone && done.endsWith('ه')) return beside + writtenDone
  // «نیمه‌تمومتون»
  const rest = done && /^تموم/.test(done) ? writtenWord(done) : done
  if (rest !== done) return beside + rest
  // «خونه‌ی», but «بهت‌زده»
  const [, home = '', ending = ''] =
    /^([^‌]+)(‌(?:ی|ای|ام|ات|اش|ایم|اید|این|اند|تر(?:ین)?(?:ه|[متش](?:ون)?)?و?|ها.*|[متش]ون))$/.exec(word) ?? []
  return spokenWords.has(home) && home !== 'کنه'
    ? spokenWords.get(home)! +
        ending
          .replace(/(?<=^‌[متش])ون$/, 'ان')
          .replace(/(?<=ها)([متش](?:ون)?)(?=و?$)/, (owner) => `ی${owners.get(owner)}`)
          .replace('این', 'اید')
          .replace(/(?<=[متشن])و$/, ' را')
          .replace(/(?<=تر)ه$/, ' است')
    : undefined
}

/** «گلدون», «چمدونم», «چاپخونه» */
function withWrittenAn(word: string): string | undefined {
  // «پیشونیش»
  const [, place = '', owner = '', more = ''] = /^(.{2,})ونی([متش](?:ون)?)(و|م)?$/.exec(word) ?? []
  if (place && owner + more !== 'م' && isWritten(`${place}انی`) && !isWritten(`${place}ونی`))
    return `${place}انی‌${owner.length > 1 ? '' : 'ا'}${owners.get(owner)}${{ و: ' را', م: ' هم' }[more] ?? ''}`
  // «درمونگاه»
  const written = word.replace('ون', 'ان')
  if (!isWritten(word) && everydayRank(word) === undefined && everydayRank(written) !== undefined && !isName(written))
    return written
  const [, things = '', several = ''] = /^(.{2,})ون(‌ها\p{L}*)$/u.exec(word) ?? []
  if (things && isNoun(`${things}ان`) && !isNoun(`${things}ون`)) return `${things}ان${several}`
  const [, thing = '', ending = ''] = /^(.{2,})ون([یمتش]?|یم|ید|یه|ه)$/.exec(word) ?? []
  const isSpoken =
    (ending === 'ه' ? isWritten(`${thing}انه`) : isSomebody(`${thing}ان`)) && !isNoun(`${thing}ون`) && !isWritten(word)
  return isSpoken ? `${thing}ان${ending.replace('یه', 'ی است')}` : undefined
}

function withWrittenEnding(word: string, endings: readonly SpokenEnding[]): string | undefined {
  for (const [pattern, write] of endings) {
    const [all, ...parts] = pattern.exec(word) ?? []
    const written = all && write(word.slice(0, -all.length), ...parts)
    if (written) return written
  }
  return undefined
}
