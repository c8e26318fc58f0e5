import { languageOf } from '../career-facts.ts'
import { isCraftsman } from './crafts.ts'
import { namesRole } from './position-names.ts'
import { roleIn } from './read-parts.ts'
import { workplaces } from './vocabulary.ts'

/** «مسئول دفتر مدیرعامل» works for whom? */
const workplace = new RegExp(`(?:^| )(?:(?:یک|یه) )?(?!دفتر (?:مدیر|رئیس|معاون))(?:${workplaces})(?![\\p{L}‌])`, 'u')

/** Where its name begins; «سرپرست کارگاه» names none. */
const workplaceIn = (text: string): number => {
  const { index, 0: word = '' } = workplace.exec(text) ?? { index: -1 }
  return index + word.length < text.length ? index : -1
}

/** Names somebody to work for rather than what one does there. */
export const isWorkplace = (text: string): boolean =>
  workplace.exec(text)?.index === 0 ||
  /\b(?:Inc|Ltd|LLC|Corp|Co|GmbH|Company|Hospital|School|Bank|University|Studio|Office|Firm|Agency|Cent(?:er|re)|Clinic|Hotel|Restaurant|Cafe|Institute|Refinery|Airlines?|Laborator(?:y|ies)|Pharmacy|Kindergarten|Embassy|Ministry|Municipality|Factory|Stores?|Group|Academy|Library|Museum|Club|Petrochemical|Press|Magazine)\b/.test(
    text,
  )

/** «بیمارستان مهر منشی بخش» in two. */
export function partedAtRole(text: string): string[] {
  if (workplaceIn(text) !== 0 || text.includes('(')) return [text]
  // «دبستان نو آموزگار پایه سوم و مسئول کتابخانه»: the first of them.
  const words = text.split(' ')
  const first = words.findIndex(
    (word, at) => at > 1 && namesRole(word) && !isCraftsman(word) && languageOf(word) === 'fa',
  )
  const at = first > 0 ? words.slice(0, first).join(' ').length + 1 : roleIndex(text)
  return at > 0 ? [text.slice(0, at).trim(), text.slice(at)] : [text]
}

/** Where a known role stands; «مهندسین مشاور» is a workplace. */
function roleIndex(text: string): number {
  const { index, 0: place = '' } = workplace.exec(text) ?? { index: -1 }
  const behind = index === 0 ? place.length : 0
  // «شرکت مهندسین مشاور …», «دفتر مهندس کلانتری»
  const rest = text
    .slice(behind)
    .replace(/مهندسین مشاور|تربیت مدرس|^ (?:مهندس|دکتر|استاد) (?=\S+$)/, (name) => '_'.repeat(name.length))
  const role = roleIn(rest)
  return role ? behind + rest.indexOf(role) : -1
}
