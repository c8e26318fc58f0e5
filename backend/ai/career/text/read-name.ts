import { givenNames } from '#backend/ai/hub/words/given-names.ts'
import { isVerb } from '#backend/ai/hub/words/verbs.ts'
import { cityIn, roleIn, tidy } from './read-parts.ts'

const introduction =
  /^(?:(?:نام(?: و نام خانوادگی)?(?: من)?|اسمم|اسم من|اسم|my name is|name|I am|I’m|I'm)\s*:?\s+|(?:من|بنده|اینجانب) )?(?:(?:خانم|آقای|سرکار خانم|جناب آقای) (?=\S+ \S))?/iu
const end = /^(?:هستم|ام|است|هست|متولد|ساکن|اهل|فرزند|از|دارای|متأهل|متاهل|مجرد|[\d۰-۹]\S*)[،,]?$/

/** «سارا محمدی» of «من سارا محمدی هستم، …», and what follows. Nothing where no name surely ends. */
export function nameIn(clause: string): { name: string; rest: string } | undefined {
  const said = clause.replace(introduction, '').replace(/ (?=الله(?: |$))/, '‌')
  const words = said.split(' ')
  const isIntroduced = /نام|اسم|name/i.test(clause.slice(0, clause.length - said.length))
  const first = words[/^(?:سیده?|دکتر|مهندس|حاج|استاد|مش|اوستا)$/.test(words[0]!) ? 1 : 0]
  if (/^[A-Z][a-z]+(?: [A-Z][a-z]+){1,2}$/.test(said) && !roleIn(said)) return { name: said, rest: '' }
  if (!isIntroduced && !givenNames.has(first?.replace(/[،,]$/, '') ?? '')) return undefined
  const length = words.findIndex(
    (word, at) =>
      at > 0 &&
      (end.test(word) || (at > 1 && cityIn(word) === word) || /[،,]$/.test(words[at - 1]!) || begins(words.slice(at))),
  )
  const name = words.slice(0, length < 0 ? undefined : length)
  // «اسمم نگار صادقیه», «اسمم رضاست»
  const last = name.at(-1)!
  const bareLast = last.replace(/[،,]$/, '')
  if (isIntroduced && !givenNames.has(bareLast)) {
    const isGiven = givenNames.has(bareLast.replace(/ه$/, ''))
    name.splice(-1, 1, bareLast.replace(isGiven ? /ه$/ : /(?<=ی|یان|پور|نژاد|نیا)ه$|(?<=ا)ست$/, ''))
  }
  const isName =
    name.length <= 4 &&
    !name.includes('و') &&
    name.every((word) => /^[\p{L}‌.]+[،,]?$/u.test(word) && (givenNames.has(word) || !isVerb(word)))
  // «پیام نور» is a university.
  if (!isName || said.startsWith('پیام نور') || roleIn(name.join(' ').replace(/^(?:مهندس|استاد) /, '')))
    return undefined
  const rest = words.slice(name.length).join(' ')
  return { name: tidy(name.join(' ')), rest: tidy(rest.replace(/^(?:هستم|ام|است|هست)(?=[،,]? |[،,]?$)/, '')) }
}

/** What somebody is, right behind their name. */
const begins = (words: readonly string[]): boolean => {
  const text = words.join(' ')
  const role = roleIn(text)
  return role !== undefined && text.startsWith(role)
}
