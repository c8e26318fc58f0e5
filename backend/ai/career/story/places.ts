import { isAdjective, isWritten } from '#backend/ai/hub/words/dictionary.ts'
import { isHome } from '../text/read-parts.ts'
import { titleAt } from './known-titles.ts'
import { isEmployer } from './lexicon.ts'
import { isSurelyNamed, isWorkWord } from './name-words.ts'
import { nameAt } from './names.ts'
import type { Found, Piece } from './piece.ts'
import { timeAt } from './times.ts'
import { phraseAt, spaced, type Word, written } from './words.ts'
import { employerAt, isPlaceAt, ownAt, shop, shopAt } from './workplaces.ts'

/** «شکوفه ها»; «چاپ هامون» is a name. */
const called = (text: string): string =>
  text
    .replace(/ (?=ها(?:ی|یی)?(?: |$))/g, '‌')
    .replace(/(?<=(?:^| )(?:دختر|پسر|زن|مرد|بچه‌?گ))ونه(?= |$)/g, 'انه')
    .trim()

export function placeAt(words: readonly Word[], at: number, last?: Piece): Found | undefined {
  const employer = employerAt(words, at)
  // «بانک ملت شعبه گرگان»
  const branch = at + (employer?.length ?? 0)
  if (employer && (employer.isBeing || !/^(?:شعبه|کد|نمایندگی|منطقه|ناحیه)$/.test(words[branch]?.text ?? '')))
    return employer
  if (employer) {
    const more = nameAt(words, branch, 3)
    return { ...employer, text: `${employer.text} ${called(more.text)}`, length: employer.length + more.length }
  }
  // «گروه گلرنگ», «سرویس دبستان هدایت»
  const part = /^(?:گروه|سرویس)$/.test(words[at]!.text) && words[at + 1] && !words[at + 1]!.mark
  const whole = part ? employerAt(words, at + 1) : undefined
  if (whole && isEmployer(words[at + 1]!.key))
    return { ...whole, text: `${words[at]!.text} ${whole.text}`, length: 1 + whole.length }
  const phrase = phraseAt(words, at)
  // «در دیجی‌نما مدیر محصول هستم»: a word that is none can only be a name.
  if (
    /^(?:in|range|long)$/.test(last?.kind ?? '') &&
    !phrase &&
    !isWritten(written(words[at]!.text)) &&
    !isHome(words[at]!.text) &&
    !titleAt(words, at)
  ) {
    const name = nameAt(words, at, 3)
    const next = words[at + name.length]
    const kind = next && !next.mark ? (phraseAt(words, at + name.length)?.kind ?? '') : ''
    const isTimed = next === undefined || next.mark !== ''
    const isEnded =
      last?.kind === 'in'
        ? next &&
          !next.mark &&
          (titleAt(words, at + name.length) ||
            timeAt(words, at + name.length) ||
            /^(?:was|worked|works|as)$/.test(kind))
        : // «از ۸۷ تا ۹۴ مشانیر از ۹۴ …»
          name.length === 1 && /..[^یم]$/.test(name.text) && !name.isBeing && isTimed
    if (name.length > 0 && !name.isOpen && isEnded) return { ...name, kind: 'place', text: called(name.text) }
  }
  const isShop = phrase?.kind !== 'place'
  // «آهنگری دارم»
  const trade = isShop && shop.test(words[at]!.text) ? ownAt(words, at, 1) : undefined
  if (trade) return trade
  const length = isShop ? (!phrase || phrase.kind === 'skill' ? shopAt(words, at) : undefined) : phrase.length
  if (!length) return undefined
  const owned = isShop ? undefined : ownAt(words, at, length)
  if (owned) return owned
  // «پروژه‌های زیادی»
  if (/^(?:ها|های)$/.test(words[at + length]?.text ?? '')) return undefined
  const kind = words.slice(at, at + length)
  const name = nameAt(words, at + length, 7, undefined, last?.kind === 'role')
  const end = at + length + name.length
  if (isShop && (name.length === 0 || name.isOpen || (words[end] && phraseAt(words, end)?.kind === 'know')))
    return undefined
  // «شرکت پیشرو گذرنامه دارم», but «کلینیک مهر رشت دارم», «سابقه در آژانس بادکوبه دارم»
  const final = words[end - 1]!
  const isHad =
    words[end]?.text === 'دارم' && !words.slice(Math.max(0, at - 6), at).some(({ text }) => text === 'سابقه')
  const isOwned = isSurelyNamed([final]) || isWorkWord(final.text) || isAdjective(final.text)
  if (isHad && !isOwned) name.isOpen = true
  // «دبیرستان شهید بهشتی و دبیرستان البرز»
  const isTwo = !name.isOpen && words[end]?.key === 'و' && !words[end]!.mark && isPlaceAt(words, end + 1)
  const other = isTwo ? placeAt(words, end + 1) : undefined
  const text = called(`${spaced(kind.map((word) => written(word.text)).join(' '))} ${name.text}`)
  return {
    ...name,
    kind: 'place',
    text: other ? `${text} و ${other.text}` : text,
    length: length + name.length + (other ? other.length + 1 : 0),
    isOpen: name.isOpen,
  }
}
