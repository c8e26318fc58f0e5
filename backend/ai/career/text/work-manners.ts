import { latinDigits } from '#backend/core/digits.ts'
import { cities, skills } from './vocabulary.ts'
import { letters } from './work-dictionary.ts'
import { longest, moments, thingsAt } from './work-objects.ts'

const prepositions = new Map([
  ['با', 'with'],
  ['برای', 'for'],
  ['به', 'to'],
  ['از', 'from'],
  ['در', 'in'],
])
const abroad = new Map(
  'محلات Mahallat ترکیه Turkey عراق Iraq ارمنستان Armenia گرجستان Georgia روسیه Russia چین China دبی Dubai امارات the_UAE عمان Oman قطر Qatar کویت Kuwait آلمان Germany ایتالیا Italy هند India پاکستان Pakistan افغانستان Afghanistan ترکمنستان Turkmenistan آذربایجان Azerbaijan اروپا Europe'
    .split(/ (?=\p{Script=Arabic})/u)
    .map((pair) => pair.replaceAll('_', ' ').split(/ (.*)/) as [string, string]),
)
const units = new Map([
  ['ثانیه', 'seconds'],
  ['دقیقه', 'minutes'],
  ['روز', 'days'],
  ['درصد', 'percent'],
  ['نفر', 'people'],
])

/** «با اکسل», «از ۶ به ۲ ثانیه», «هر سه ماه» */
export function tailAt(words: readonly string[], at: number, verb: string): { text: string; next: number } | undefined {
  const rest = latinDigits(words.slice(at).join(' '))
  const [range, from, to, unit = ''] = /^از ([\d.,]+) به ([\d.,]+)(?: (\S+))?/.exec(rest) ?? []
  if (range && (!unit || units.has(unit)))
    return { text: `from ${from} to ${to} ${units.get(unit) ?? ''}`.trim(), next: at + range.split(' ').length }
  // «حقوق ۴۵ نفر»
  const [people, count] = /^(\d+) نفر(?= |$)/.exec(rest) ?? []
  if (people) return { text: `for ${count} people`, next: at + 2 }
  const [share, percent] = /^(?:به میزان |تا )?([\d.]+) ?(?:٪|درصدی?)(?= |$)/.exec(rest) ?? []
  if (share) return { text: `by ${percent}%`, next: at + share.split(' ').length }
  // «بین بندرعباس و تهران», «در تبریز»
  const towns = words.slice(at + 1).map((word) => cities.find(([persian]) => letters(persian) === letters(word))?.[1])
  if (words[at] === 'بین' && words[at + 2] === 'و' && towns[0] && towns[2])
    return { text: `between ${towns[0]} and ${towns[2]}`, next: at + 4 }
  // «در مسیر تهران مشهد»
  const [, way, , between] = words.slice(at)
  if (way === 'مسیر' && towns[1] && towns[between === 'و' || between === 'به' ? 3 : 2])
    return {
      text: `between ${towns[1]} and ${towns[between === 'و' || between === 'به' ? 3 : 2]}`,
      next: at + (between === 'و' || between === 'به' ? 5 : 4),
    }
  const lands = words.slice(at + 1).map((word) => abroad.get(word))
  const toward = { به: 'to', از: 'from', در: 'in' }[words[at] ?? '']
  if (toward && lands[0])
    return words[at + 2] === 'و' && lands[2]
      ? { text: `${toward} ${lands[0]} and ${lands[2]}`, next: at + 4 }
      : { text: `${toward} ${lands[0]}`, next: at + 2 }
  if (words[at] === 'در' && towns[0]) return { text: `in ${towns[0]}`, next: at + 2 }
  const moment = longest(moments, words, at)
  if (moment) return { text: moment.entry, next: moment.next }
  const preposition = prepositions.get(words[at] ?? '')
  if (!preposition) return undefined
  // «رساندن غذا به مشتری», but nobody orders anything "to" somebody.
  if (
    preposition === 'to' &&
    !/^(?:deliver|send|teach|sell|provide|present|add|give|drive|transport|serve|transfer|move|take|carry|hand over|explain|report)(?: |$)/.test(
      verb,
    )
  )
    return undefined
  const tools = words
    .slice(at + 1)
    .join(' ')
    .split(' و ')
    .map(toolNamed)
  if (/^(?:with|in)$/.test(preposition) && tools.every(Boolean))
    return { text: `${preposition} ${joined(tools as string[])}`, next: words.length }
  const things = thingsAt(words, at + 1, (kind) => kind === 'place' && /^(?:in|to)$/.test(preposition))
  if (things.length === 0) return undefined
  const text = joined(things.map((thing) => thing.text))
  return {
    text: `${preposition === 'in' ? (/(?:site|page|app)s?$/.test(text) ? 'on' : (placedBy[things[0]!.kind] ?? 'in')) : preposition} ${text}`,
    next: things.at(-1)!.next,
  }
}

const placedBy: Readonly<Record<string, string>> = { net: 'on', event: 'at', shelf: 'on' }

const toolNamed = (text: string) =>
  /^[\w.+# -]+$/.test(text) ? text : skills.find((entry) => entry.includes(text) && /^[A-Z]/.test(entry[1] ?? ''))?.[1]

export const joined = (texts: readonly string[]) =>
  texts.length < 2 ? (texts[0] ?? '') : `${texts.slice(0, -1).join(', ')} and ${texts.at(-1)}`
