import { isAdjective, isNoun, isWritten } from '../words/dictionary.ts'
import { isVerb } from '../words/verbs.ts'
import { wordPairs } from '../words/word-table.ts'
import { asWord, type Wording } from './reworded.ts'
import { pastStems, wishedStems, wishes } from './spoken-verbs.ts'
import { spokenWords } from './spoken-words.ts'

/** «بروم» is spoken «برم»; of several ways the first one counts. */
const spokenVerbs = new Map(
  [...spokenWords, ...wishes]
    .filter(([spoken, written]) => isVerb(written) && !/^(?:هست|نیست|شود)$/.test(written) && !spoken.endsWith('ین'))
    .reverse()
    .map(([spoken, written]) => [written, spoken]),
)

const others = wordPairs(`
برود=بره بروند=برن نرود=نره نروند=نرن آن=اون او=اون همان=همون کدام=کدوم نیز=هم چنانچه=اگه
غذایش=غذاش پشیمان=پشیمون مهمان=مهمون برایم=برام برایت=برات برایش=براش برایمان=برامون برایتان=براتون برایشان=براشون بیایم=بیام بیایند=بیان
شوم=بشم شویم=بشیم شوید=بشید دهم=بدم دهد=بده دهیم=بدیم دهید=بدید دهند=بدن بشوید=بشید بشویید=بشورید بشوییم=بشوریم
`)

/** «بمانند» */
const longStem = /^([بن])(مان|خوان|رسان|دان|توان)(?=(?:م|ی|د|یم|ید|ند)$)/

const wished = new RegExp(`^(${wishedStems}|[بن](?:م|خ|رس|د|ت)ون)(د|ند)$`)

/** «کتابتان», but «دوستان» */
function withSpokenOwner(word: string): string {
  const [, thing = '', owner] = /^(.+?)‌?([متش])ان$/.exec(word) ?? []
  const isOwned = isNoun(thing) || (thing.length > 3 && isWritten(thing)) || /^(?:خود|برای|.+ها?ی?)$/.test(thing)
  if (!isOwned || isNoun(word) || isNoun(thing + owner)) return word
  return `${word.slice(0, -2)}ون`.replace(/های(?=.ون$)/, 'ها')
}

/** Friends type «گذاشتم», too. */
const spokenPast = new Map([...pastStems].map(([spoken, written]) => [written, spoken]))
spokenPast.delete('گذاشت')
const past = new RegExp(`^(ن?(?:می‌)?)(${[...spokenPast.keys()].join('|')})(م|ی|یم|ید|ند|ه|ه‌.+)?$`)

/** «ماندند» is spoken «موندن». */
function withSpokenPast(word: string): string {
  const spoken = word.replace(past, (_, before, stem, ending = '') => before + spokenPast.get(stem) + ending)
  if (/..ه‌اند$/.test(spoken)) return spoken.replace(/اند$/, 'ان')
  return /[تد]ند$/.test(spoken) && (spoken !== word || isVerb(word)) ? spoken.slice(0, -1) : spoken
}

/** A written word as friends type it; the word itself where it is spoken as it is written. */
export function spokenWord(word: string): string {
  const known = spokenVerbs.get(word) ?? others.get(word)
  if (known) return known
  const shorter = word.replace(longStem, (_, before, stem) => before + stem.replace('ان', 'ون'))
  const [, stem, ending] = wished.exec(shorter) ?? []
  if (stem) return stem + (ending === 'د' ? 'ه' : 'ن')
  if (shorter !== word) return shorter
  if (/^خانه(?:$|ٔ|‌(?:[اهمتش]))/.test(word)) return withSpokenOwner(word).replace('خانه', 'خونه')
  return withSpokenPast(withSpokenOwner(word)).replace(/(?<=ها)ی(?=[متش]$)/, '')
}

const present = wordPairs(
  'کرد=کن شد=ش داد=د گرفت=گیر رفت=ر رسید=رس پرداخت=پرداز فرستاد=فرست زد=زن ماند=مون گفت=گ خواند=خون داشت=دار',
)
const endings = wordPairs('م=م ی=ی د=ه یم=یم ید=ید ند=ن')

export const spokenForms: Wording[] = [
  // «ارسال خواهد شد»
  [
    new RegExp(asWord(`(ن?)خواه(م|ی|د|یم|ید|ند) (${[...present.keys()].join('|')})`), 'gu'),
    (_, no, ending, past) => `${no}می‌${present.get(past!)}${endings.get(ending!)}`,
  ],
  // «جداگانه است», «زیبا است», «ساخت ایران است»
  [new RegExp(asWord('(\\p{L}{2,}ه) است'), 'gu'), '$1‌ست'],
  [new RegExp(asWord('(\\p{L}{2,}ا) است'), 'gu'), '$1ست'],
  [
    new RegExp(asWord('(\\p{L}{2,}[^اوه]) است'), 'gu'),
    (all, thing) => (isAdjective(thing!) || thing!.endsWith('ی') || !isWritten(`${thing}ه`) ? `${thing}ه` : all),
  ],
  [/[\p{L}\p{M}‌]+/gu, spokenWord],
]
