import { compared } from '../grammar/english-endings.ts'
import { isSomebody } from '../grammar/english-things.ts'
import { verbFormOf } from '../grammar/persian-verbs.ts'
import type { Token } from '../grammar/tokens.ts'
import type { Person } from '../grammar/verb-form.ts'
import { adjectives } from '../words/adjectives.ts'
import { names } from '../words/names.ts'
import { nouns } from '../words/nouns.ts'
import { nounsByKind } from '../words/nouns-by-kind.ts'
import { plainPersian, readEntries } from '../words/read-words.ts'
import { moreAdjectives, moreNames, moreNouns } from './more-words.ts'

/** What a written word may be, with all that its endings say. */
export interface Reading {
  as: 'noun' | 'quality' | 'name'
  fa: string
  en: string
  isPlural?: boolean
  /** «کتابی»: one, or any. */
  isOne?: boolean
  /** «خانه‌ی»: something that belongs to it follows. */
  isLinked?: boolean
  owner?: Person
  /** «ماشینو» has its «را» within it. */
  isObject?: boolean
  /** «معلمم»: I am one. */
  being?: Person
  degree?: 'more' | 'most'
  /** The less a reading takes for granted, the likelier it is. */
  cost: number
}

interface Entry {
  as: Reading['as']
  fa: string
  en: string
  cost: number
  isPlural?: boolean
  /** Where one may write a space in it. */
  gaps: ReadonlySet<number>
}

const entries = new Map<string, Entry[]>()

const gapsIn = (fa: string) => {
  const gaps = new Set<number>()
  let length = 0
  for (const part of fa.split(/[ \u200c]/)) gaps.add((length += plainPersian(part).length))
  return gaps
}

function add(as: Reading['as'], table: string, hasSenses: boolean) {
  for (const { fa, en } of readEntries(table)) {
    for (const word of fa) {
      const key = plainPersian(word).replaceAll(' ', '')
      const known = entries.get(key) ?? []
      // What is listed first is what a word mostly means.
      for (const [at, meaning] of (hasSenses ? en : en.slice(0, 1)).entries())
        if (!known.some((one) => one.as === as && (!hasSenses || one.en === meaning)))
          known.push({
            as,
            fa: word,
            en: meaning.replace(/[*~]$/, ''),
            isPlural: meaning.endsWith('*'),
            cost: at * 0.1,
            gaps: gapsIn(word),
          })
      entries.set(key, known)
    }
  }
}
add('noun', moreNouns, true)
add('noun', Object.values(nounsByKind).join(''), false)
add('quality', moreAdjectives, false)
add('name', moreNames, false)

const ofMessages = new Set(entries.keys())
/** Whether a word stands as it is in the lists for whole messages. */
export const isMoreWord = (plain: string): boolean => ofMessages.has(plain)
add('noun', nouns, false)
add('quality', adjectives, false)
add('name', names, false)

const beings: [string, Person][] = [
  ['ست', 2],
  ['ه', 2],
  ['ام', 0],
  ['م', 0],
  ['ای', 1],
  ['ی', 1],
  ['ایم', 3],
  ['یم', 3],
  ['اید', 4],
  ['ید', 4],
  ['ین', 4],
  ['اند', 5],
  ['ند', 5],
  ['ان', 5],
  ['ن', 5],
]
const owners: [string, Person][] = [
  ['یم', 0],
  ['ام', 0],
  ['م', 0],
  ['یت', 1],
  ['ات', 1],
  ['ت', 1],
  ['یش', 2],
  ['اش', 2],
  ['ش', 2],
  ['یمان', 3],
  ['مان', 3],
  ['مون', 3],
  ['یتون', 4],
  ['یمون', 3],
  ['یشون', 5],
  ['یتان', 4],
  ['تان', 4],
  ['تون', 4],
  ['یشان', 5],
  ['شان', 5],
  ['شون', 5],
]

/** A word without one of these endings, and as it stands. */
const without = <Value>(word: string, endings: readonly [string, Value][]): [string, Value | undefined][] => [
  [word, undefined],
  ...endings.flatMap(([ending, value]): [string, Value][] =>
    word.length > ending.length + 1 && word.endsWith(ending) ? [[word.slice(0, -ending.length), value]] : [],
  ),
]

/** As it stands in a dictionary: «خونه», «شمار(ه)م». */
const written = (word: string, isEnded: boolean) => {
  const full = word
    .replace(/ون(?=$|ه$|ی$|واده$|تر$)/, 'ان')
    .replace(/^می?ه(?=مون|مان)/, 'مه')
    .replace(/^مهمون/, 'مهمان')
    .replace(/^نون(?=.)/, 'نان')
    .replace(/وم$/, 'ام')
  const words = full === word ? [word] : [word, full]
  return isEnded && !word.endsWith('ه') ? [...words, `${word}ه`, ...(full === word ? [] : [`${full}ه`])] : words
}

/** «پسرم» is my son, and hardly "I am a boy". */
const kin =
  /^(boy|girl|son|daughter|child|father|mother|brother|sister|husband|wife|spouse|friend|doctor|grand.+|uncle|aunt|Dad|Mom)$/
/** Nouns that are mostly something else: «اشتباه نوشتم», «در خانه». */
const seldom = /^(اشتباه|درست|خوب|بد|راحت|سرد|گرم|در|سر|تو|کنار|پشت|پای|زیر|رو|بین)$/
const rare = /^(سرم|حالت|کارتون)$/

const pluralEndings: [string, true][] = [
  ['ها', true],
  ['ا', true],
  ['ان', true],
  ['یان', true],
  ['گان', true],
  ['ات', true],
]

const cache = new Map<string, Reading[]>()

/** All that one written word may be. */
export function readingsOf(word: string): Reading[] {
  const known = cache.get(word)
  if (known) return known
  const found: Reading[] = []
  const isNew = (reading: Reading) => !found.some((one) => JSON.stringify(one) === JSON.stringify(reading))
  for (const [said, being] of without(word, beings)) {
    for (const [thing, isObject] of being === undefined
      ? without(said, [['و', true as const]])
      : [[said, undefined] as const]) {
      for (const [owned, owner] of without(thing, owners)) {
        // «پایم» is my foot; «گوشیم» my phone, and no ear.
        if (owner !== undefined && thing[owned.length] === 'ی' && !/[او]$/.test(owned)) continue
        // «خانه‌ات» is one, «قرصات» are several.
        if (owner !== undefined && thing[owned.length] === 'ا' && !/[هی]$/.test(owned)) continue
        const isOpen = owner === undefined
        const last = isOpen
          ? without(owned, [
              ['ای', 'one'],
              ['یی', 'one'],
              ['ی', 'one'],
            ] as [string, 'one'][])
          : [[owned, undefined] as const]
        for (const [stem, one] of last) {
          for (const [base, isPlural] of without(stem, pluralEndings)) {
            const endings = [being, isObject, owner, one, isPlural].filter((ending) => ending !== undefined).length
            for (const [place, form] of written(base, owner !== undefined && !isPlural).entries()) {
              for (const entry of lookUp(form)) {
                // «سرم» is my head before it is a drip.
                if (endings === 0 && rare.test(form)) continue
                const isSeldom = endings === 0 && entry.as === 'noun' && seldom.test(form)
                // «هدیه‌ات» is yours.
                if (isPlural && stem.endsWith('هات')) continue
                if (isPlural && (entry.as === 'name' || !takesPlural(entry, stem.slice(base.length)))) continue
                // «خانه‌ی ما» is linked to us, «دریای» to what follows.
                const isLinked =
                  one !== undefined &&
                  (isPlural === true || /[او]$/.test(form) || (/[^اوی]ه$/.test(form) && !thing.endsWith('ای')))
                // «کسانی که», «بچه‌هایی»: nothing that follows owns them.
                const isSome = isPlural === true && /(?:ایی|انی)$/.test(thing)
                const isAlwaysOne = entry.as === 'name' && one
                if (isAlwaysOne) continue
                // «رانندهٔ کامیونم»: only the whole of it tells who somebody is.
                const isNobody = being !== undefined && being !== 2 && entry.as === 'noun' && !isSomebody(entry.en)
                const reading: Reading = {
                  as: entry.as,
                  fa: entry.fa,
                  en: entry.en,
                  cost:
                    entry.cost +
                    (isSeldom ? 1 : 0) +
                    (isNobody ? 0.8 : 0) +
                    endings * 0.1 +
                    place * 0.2 +
                    (being !== undefined && entry.as === 'noun' ? (being < 2 && kin.test(entry.en) ? 1.5 : 0.2) : 0),
                }
                if (entry.degree) reading.degree = entry.degree
                if (isPlural || entry.isPlural) reading.isPlural = true
                if (one && !isSome) reading[isLinked ? 'isLinked' : 'isOne'] = true
                if (owner !== undefined) reading.owner = owner
                if (isObject) reading.isObject = true
                if (being !== undefined) reading.being = being
                if (isNew(reading)) found.push(reading)
              }
            }
          }
        }
      }
    }
  }
  // What stands in a dictionary as it is has no endings, unless nothing else fits.
  const exact = found.some(({ cost }) => cost === 0)
  // «آبی» is blue, and no water.
  if (/^(آبی|نخی|برقی|سنگی|چوبی|آهنی|گازی)$/.test(word))
    found.splice(0, found.length, ...found.filter(({ as, isOne }) => as !== 'noun' || !isOne))
  // «مدرسه‌اش» is a school, and no teachers.
  if (
    /ها[متش]$/.test(word) &&
    found.some(({ fa, isPlural, owner }) => fa.endsWith('ه') && fa !== 'دسته' && !isPlural && owner !== undefined)
  )
    found.splice(0, found.length, ...found.filter(({ isPlural }) => !isPlural))
  // «دوستات» are yours.
  if (word.endsWith('ات') && found.some(({ isPlural, owner }) => isPlural && owner === 1))
    found.splice(0, found.length, ...found.filter(({ isPlural, owner }) => !isPlural || owner !== undefined))
  // «همکاران» are several.
  if (word.endsWith('ان') && found.some(({ isPlural, being }) => isPlural && being === undefined))
    found.splice(0, found.length, ...found.filter(({ being }) => being !== 5))
  // «بدید» is giving, and «بدم» mostly, too.
  if (/^بد(م|ی|یم|ید|ین|ن)$/.test(word))
    found.splice(0, found.length, ...found.filter(({ being }) => being === undefined))
  // «اولین» is the first one, and «شما اولید» nothing that anybody says.
  if (exact) found.splice(0, found.length, ...found.filter(({ being }) => being !== 4))
  // «موزه» is a museum, and «موز است» no word.
  if (exact && word.endsWith('ه'))
    found.splice(0, found.length, ...found.filter(({ being, as }) => being === undefined || as === 'quality'))
  // «میمونه» stays, and is no monkey.
  const isVerb = verbFormOf(word) !== undefined
  for (const reading of found)
    if (
      reading.cost > 0 &&
      (exact || (isVerb && reading.being !== undefined && (reading.as === 'noun' || reading.being !== 2)))
    )
      reading.cost += 1
  cache.set(word, found)
  return found
}

const takesPlural = ({ en, fa }: Entry, ending: string) =>
  ending === 'ا' ? !fa.endsWith('ه') || isSomebody(en) : /^(ها|ات)$/.test(ending) || isSomebody(en)

function lookUp(word: string): (Entry & { degree?: 'more' | 'most' })[] {
  const exact = entries.get(word) ?? []
  const [, base = '', ending] =
    /^(.{2,}?)(ترین|تر)$/.exec(word.replace(/^بهتر/, 'خوبتر').replace(/^بیشتر/, 'زیادتر')) ?? []
  const isMost = ending === 'ترین'
  const compares = (base ? (entries.get(base) ?? []) : []).flatMap((entry) =>
    entry.as === 'quality'
      ? [{ ...entry, en: compared(entry.en, isMost), degree: isMost ? ('most' as const) : ('more' as const) }]
      : [],
  )
  return [...compares, ...exact.filter(() => compares.length === 0)]
}

/** All readings that begin at a place, also of words written apart: «ماشین لباسشویی». */
export function readingsAt(tokens: readonly Token[], at: number): (Reading & { next: number })[] {
  const found: (Reading & { next: number })[] = []
  for (let length = 4; length > 0; length--) {
    const row = tokens.slice(at, at + length)
    // «فردا» is tomorrow, and no individuals.
    // «رسیدم خبر می‌دهم» arrives, «رسیدم را بدهید» is a receipt.
    if (length === 1 && row[0]?.plain === 'رسیدم' && tokens[at + 1]?.plain !== 'را') continue
    // «یه ساعت پیش غذا سفارش دادم» is no starter.
    if (/^پیش(غذا)?$/.test(row[0]?.plain ?? '') && /^(دقیقه|ساعت|روز|هفته|ماه|سال)$/.test(tokens[at - 1]?.plain ?? ''))
      continue
    if (length === 1 && row[0]?.plain === 'بار' && tokens[at + 1]?.plain === 'دیگر') continue
    if (length === 1 && /^(فردا|حالا|کجا|وقتی|تلفنی|قسطی|اشتباهی)$/.test(row[0]?.plain ?? '')) continue
    if (row.length < length || row.some(({ plain }) => !/^\p{L}/u.test(plain))) continue
    const word = row.map(({ plain }) => plain).join('')
    let gap = 0
    const gaps = row.slice(0, -1).map(({ plain }) => (gap += plain.length))
    for (const reading of readingsOf(word)) {
      const places = gapsIn(reading.fa)
      // «حوله و» is no «حوله را».
      const whole = plainPersian(reading.fa).replaceAll(' ', '').length
      // «خانهٔ خالی»: something stands behind it.
      const isLinked = reading.isLinked || (reading.as === 'noun' && row.at(-1)!.written.endsWith('هٔ'))
      if (gaps.every((place) => places.has(place) && place < whole))
        found.push({ ...reading, ...(isLinked ? { isLinked } : {}), next: at + length })
    }
    // «کارت ملی» is one thing, and no card that is national.
    if (length > 1 && found.length > 0) for (const reading of found) reading.cost -= 0.3
  }
  return found
}
