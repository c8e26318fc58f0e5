import { inWrittenPersian } from '#backend/ai/hub/text-tools/written-persian.ts'
import { isNoun } from '#backend/ai/hub/words/dictionary.ts'
import { givenNames } from '#backend/ai/hub/words/given-names.ts'
import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { languageOf } from '../career-facts.ts'
import { isBusiness, isCraftsman } from './crafts.ts'
import { namesRole } from './position-names.ts'
import { duration, inCapitals } from './read-job.ts'
import { cityIn, roleIn, tidy } from './read-parts.ts'
import { isOfSomething } from './roles-and-places.ts'
import { endsAsSpoken, mayHideVerb } from './spoken-being.ts'
import { findSkills } from './vocabulary.ts'

/**
 * «هستم», «بودم» and the punctuation are consumed and so missing from the rest. Before «با» or a
 * length of experience just the space is matched, so those words stay in the rest.
 */
const end = new RegExp(`(?: (?:هستم|بودم)|[،,:])(?= |$)| (?=با (?!گرایش)|${duration} (?:سابقه|تجربه))`, 'u')

/** «لحاف دوز», «کباب زن» */
const partedCraft = /^(\S+) (?=(?:زن|ساز|نویس|کش|پز|دوز|باف|گیر|پیچ|شور|فروش|بند)(?: |$))(\S+).*$/

const before =
  /^(?:I am|I['’]m) (?:an? )?|^(?:(?:من|بنده|اینجانب|الان|یک|یه) )+|^(?:شغلم|شغل|سمت|تخصص|عنوان شغلی|حرفه|کارم)\s*:\s*/

/** «معلم ریاضی» of «معلم ریاضی هستم، …», «کارگر فصلی» of «کارگر فصلی هستم و …». */
export const titleIn = (clause: string): Title | undefined => tradeIn(clause) ?? ownTitleIn(clause)

interface Title {
  title: string
  rest: string
}

function ownTitleIn(clause: string): Title | undefined {
  // «مسئول شیفت‌ها، خرید و پرسنل با من است» names no title.
  if (/ من است$/.test(clause)) return undefined
  const said = clause.replace(before, '')
  // Without any ending the title reaches to the end of the clause and the rest is empty.
  const { 0: ending = '', index = said.length } = end.exec(said) ?? {}
  const named = said
    .slice(0, index)
    .replace(/ here\.?$| from [A-Z]\w+$/, '')
    .trim()
  const role = roleIn(named)
  // «جوشکار اصفهان»
  const home = role && role !== named && cityIn(named.slice(role.length + 1)) === named.slice(role.length + 1)
  // With a city behind the role, the title is the role alone and the city moves to the rest:
  // «جوشکار اصفهان» gives «جوشکار» and «اصفهان».
  const title = home ? role : named
  // Needs a known role at its start, also behind «کمک», or else «هستم» together with a name that
  // sounds like a craft. For that test `partedCraft` closes the gap, so «لحاف دوز» is looked up as
  // «لحافدوز». All the conditions after it rule out sentences, places, numbers and names of
  // people.
  const isTitle =
    // «گلیم‌باف هستم»: in no list, but said of oneself.
    ((role !== undefined && (beginsWith(title, role) || beginsWith(title.replace(/^کمک /, ''), role))) ||
      (/ هستم$/.test(ending) && (isCraftsman(title.replace(partedCraft, '$1$2')) || namesRole(title)))) &&
    !/^(?:شاگرد|نماینده|بازیکن|استاد \S+(?:وی|پور|زاده|نژاد|نیا|یان|فر)$)/.test(title) &&
    !endsAsSpoken(title) &&
    title.split(' ').length <= 6 &&
    !/[\d۰-۹]|(?:^| )(?:در|توی?|از|به|با(?! گرایش)|شرکت|که|را|رو|ترم|کارم|جویای|دنبال|فارغ\S*)(?: |$)/.test(title) &&
    !readWords(title.replace(/(?<!\p{L})کردی(?!\p{L})/u, '')).hasVerb() &&
    !mayHideVerb(title) &&
    !isOfSomething(title.split(' ').at(-1)!) &&
    // «استاد رجب»
    !givenNames.has(title.split(' ')[1] ?? '')
  return isTitle
    ? {
        title: languageOf(title) === 'en' ? inCapitals(title) : title,
        rest: tidy(said.slice(home ? title.length : index + ending.length)),
      }
    : undefined
}

/** «آشپزخانه» doesn't begin with «آشپز». */
const beginsWith = (title: string, role: string): boolean =>
  title.startsWith(role) && !/^\p{L}/u.test(title.slice(role.length))

/** «کار من بازاریابی دیجیتاله، …», «شغلم حسابداریه» */
function tradeIn(clause: string): Title | undefined {
  const [begin] = /^(?:من )?(?:کار|شغل|حرفه)(?:م| من| اصلیم| اصلی من|‌ام) /.exec(clause) ?? []
  if (!begin) return undefined
  const said = clause.slice(begin.length)
  // «ه» at the end of a word may be the spoken "is" or a letter of the word, so the endings are
  // tried from left to right. The pattern leaves out «به».
  for (const { index, 0: ending } of said.matchAll(/(?:(?<! ب)ه| است| هست)(?=[ ،]|$)/g)) {
    const title = said.slice(0, index)
    // «نصب ماهواره بود», «دوربین مداربسته و دزدگیره»
    const last = title.split(' ').at(-1)!
    // «نقاشی روی پارچه و چاپ سیلکه»
    const goesOn = /^ و .*(?:ه| است)$/.test(said.slice(index + ending.length))
    // In «دوربین مداربسته و دزدگیره» the first «ه» leaves «مداربست», and the text goes on to
    // another «ه», so it belongs to the word. The loop moves on and cuts at «دزدگیره» instead.
    const isWhole = ending === 'ه' && (goesOn || !isNoun(last)) && (isNoun(`${last}ه`) || /(?:بست|شد)$/.test(last))
    if (isWhole) continue
    // The first ending that isn't part of its word decides. If the title before it fails, no later
    // ending is tried.
    return /^[^،]{3,40}$/.test(title) && isTrade(title)
      ? { title: inWrittenPersian(title), rest: tidy(said.slice(index + ending.length)) }
      : undefined
  }
  return undefined
}

const isTrade = (title: string): boolean =>
  title
    .split(' ')
    .some((word) => isBusiness(word) || /^(?:تعمیر|فروش|نصب|پخش|نظافت|تدریس|آموزش|طراحی|خرید)$/.test(word)) ||
  findSkills(title).length > 0
