import { inCapitals, namesRole } from '../text/position-names.ts'
import { isHome } from '../text/read-parts.ts'
import { craftAt, deedAt, titleAt } from './known-titles.ts'
import { kindOf } from './lexicon.ts'
import { isSurelyNamed } from './name-words.ts'
import { nameAt } from './names.ts'
import type { Found } from './piece.ts'
import { timeAt } from './times.ts'
import { noTitle } from './titles.ts'
import { isBound, phraseAt, spaced, textOf, type Word, written } from './words.ts'
import { employerAt, isPlaceAt } from './workplaces.ts'

/** «سرپرست کارگاه», «مدیر دفتر» are titles as they stand; «مدیر فروشگاه موبایل سیتی» has an employer. */
const ownKinds =
  /^مهندس صنایع$|^(?:سرپرست|مدیر|مسئول|رئیس|معاون|منشی|راننده) (?:پروژه|کارگاه|دفتر|انبار|شعبه|سالن|آژانس|سرویس)$/

/** «English teacher», «devops engineer» */
function englishRoleAt(words: readonly Word[], at: number): Found | undefined {
  const isEnglish = (word: Word | undefined) => word !== undefined && /^[a-z]/i.test(word.text)
  const length = [4, 3, 2].find(
    (count) =>
      isBound(words, at, at + count) &&
      words.slice(at, at + count).every(isEnglish) &&
      namesRole(words[at + count - 1]!.text),
  )
  return length === undefined
    ? undefined
    : { kind: 'role', text: inCapitals(textOf(words.slice(at, at + length))), length }
}

export function roleAt(words: readonly Word[], at: number): Found | undefined {
  const deed = deedAt(words, at) ?? englishRoleAt(words, at)
  if (deed) return deed
  const known = titleAt(words, at)
  const title = known ?? craftAt(words, at)
  if (!title) return undefined
  const { length, text } = title
  if (title.isBeing) return { ...title, kind: 'role', text: spaced(text) }
  // «کارشناس فروش بیمه ایران»
  const isTorn = length > 1 && (employerAt(words, at + length - 1)?.length ?? 0) > 1
  if (isTorn) return { kind: 'role', text: text.replace(/ \S+$/, ''), length: length - 1 }
  // «مدیر سالن رویال»
  const hall = words[at + length]
  const isNamedHall = text.endsWith(' سالن') && hall && !hall.mark
  const isPlace =
    length > 1 &&
    kindOf(words[at + length - 1]!.key) === 'place' &&
    (!ownKinds.test(text) || isNamedHall) &&
    !(words[at + length] && phraseAt(words, at + length)?.kind === 'place' && words[at + length]!.key !== 'صنایع')
  // «کارمند بانک ملت»
  if (isPlace && nameAt(words, at + length, 6, undefined, true).length > 0)
    return { kind: 'role', text: text.replace(/ \S+$/, ''), length: length - 1 }
  const more = nameAt(words, at + length, 3, text)
  if (noTitle.test(`${text} ${more.text}`)) return undefined
  // «پرستار بازنشسته بیمارستان …»
  const retired = at + length + more.length
  const beyond = words[retired + 1]
  const isEnded =
    beyond?.mark !== '' || timeAt(words, retired + 1) || employerAt(words, retired + 1) || isPlaceAt(words, retired + 1)
  const isRetired = words[retired]?.text === 'بازنشسته' && !words[retired]!.mark
  if (isRetired && isEnded && !more.isOpen)
    return {
      ...more,
      kind: 'role',
      text: `${spaced(`${text} ${more.text}`).replace(/ا$/, '$&ی')} بازنشسته`,
      length: length + more.length + 1,
    }
  // «معلم زبان کردی و ادبیات سقز»
  const [last, after] = [words[at + length + more.length - 1]!, words[at + length + more.length]]
  if (
    more.length > 1 &&
    isHome(last.text) &&
    // «فروش سیمان تهران»
    !isSurelyNamed([words[at + length + more.length - 2]!]) &&
    after &&
    timeAt(words, at + length + more.length)
  )
    Object.assign(more, { length: more.length - 1, text: more.text.replace(/ \S+$/, '') })
  // «راهنمای زائر»
  const said = textOf(words.slice(at, at + length))
  const whole = more.length > 0 && said === `${text}ی` ? said : text
  return {
    ...more,
    kind: 'role',
    isGuess: !known,
    text: spaced(`${whole} ${more.text.split(' ').map(written).join(' ')}`),
    length: length + more.length,
  }
}
