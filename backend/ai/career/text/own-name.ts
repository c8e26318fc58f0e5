import { aside } from './clause-kinds.ts'
import { isFullName } from './read-name.ts'
import { cityIn, isHome } from './read-parts.ts'
import { readStudies } from './read-studies.ts'

/** Where in a story something was said. */
interface Place {
  /** Nothing was told yet. */
  isFirst: boolean
  /** A sentence of its own, right behind one's title. */
  isAlone: boolean
  /** Where people sign. */
  isEnd: boolean
}

/** «پروانه …» and «لاله …» are names only where people introduce themselves or sign. */
export function isOwnName(
  said: string,
  { name, rest }: { name: string; rest: string },
  { isFirst, isAlone, isEnd }: Place,
): boolean {
  const isIntroduced = /^(?:نام|اسم|من |بنده|اینجانب|name|my name)/i.test(said) || said.includes(`${name} هستم`)
  const home = rest.replace(/^(?:از|اهل|ساکن) /, '')
  const endsThere =
    rest === '' ||
    /^(?:ساکن|مقیم|اهل) \S+(?: \S+)?$/.test(rest) ||
    readStudies(rest) !== undefined ||
    isHome(home) ||
    home.startsWith(cityIn(home) ?? '-')
  // «پرستارم. زهره کیانی. ۸ سال …», «… آتنا ۲۶»
  const isSingle = isAlone && rest === '' && isFullName(name)
  return (
    isFirst ||
    (name.includes(' ') && said.replace(/^(?:من|بنده|اینجانب) /, '').startsWith(`${name} هستم`)) ||
    isSingle ||
    aside.test(rest) ||
    (endsThere && (isIntroduced || isEnd))
  )
}
