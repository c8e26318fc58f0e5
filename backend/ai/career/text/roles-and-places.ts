import { isAdjective, isNoun } from '#backend/ai/hub/words/dictionary.ts'
import { givenNames } from '#backend/ai/hub/words/given-names.ts'
import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { isVerb } from '#backend/ai/hub/words/verbs.ts'
import { languageOf } from '../career-facts.ts'
import { isCraftsman } from './crafts.ts'
import { namesRole } from './position-names.ts'
import { roleIn, tidy } from './read-parts.ts'
import { mayHideVerb } from './spoken-being.ts'
import { findSkills, workplaces } from './vocabulary.ts'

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

const working =
  '(?:کار|تدریس|خدمت|فعالیت|همکاری|کارآموزی) (?:می‌کنم|می‌کردم|کردم|کرده‌ام|داشتم|داشته‌ام|دارم)|مشغول(?: به)?(?: (?:کار|فعالیت|خدمت|تدریس))?(?:م| هستم| بودم| بوده‌ام| شدم)|استخدام شدم'
const being = 'هستم|بودم|بوده‌ام|شدم'
/** What parts a clause into roles and places. */
const joints = new RegExp(
  `(?:^| )(?:(?<as>به ?‌?عنوان|با عنوان|(?:با|در|به) سمت)|(?<at>در|توی?)|${working}|(?:${being}))(?= |$)|[،,]| [–—-](?= )`,
  'gu',
)

/** Words that only tie a clause to the one before. */
const around =
  /^(?:(?:سابقه|سوابق)\S*(?: \S+){0,2}:|(?:پس|پیش|بعد|قبل) از (?:آن|اون|این)|و|من|بنده|از پارسال|از امسال|قبلش|قبلا|قبلاً|الان|حالا|اکنون|هم‌اکنون|در حال حاضر|بعدش|بعد|سپس|هم|هم‌زمان|همزمان|تا (?:امروز|الان|حالا)|ابتدا|در پایان|اول|اولش|مدتی|یک مدت|یه مدت|جمعا|جمعاً|کلا|کلاً|در مجموع)(?:[،,]| |$)| هم$|(?<!تا) الان$/u

/** «محصولش» */
export const isOfSomething = (word: string) => word.endsWith('ش') && !isNoun(word) && isNoun(word.slice(0, -1))

/** «فولاد مبارکه», «رستوران نمونه», «شرکت آشپز باشی»: an employer's name may be made of any word. */
export function holdsVerb(text: string): boolean {
  const at = workplace.exec(text)?.index ?? -1
  // «مدیر فروش شرکت کاله»
  if (at > 0) return holdsVerb(text.slice(0, at)) || holdsVerb(text.slice(at + 1))
  return at === 0
    ? text
        .split(' ')
        .some(
          (word) => /^می‌|^کن(?:د|ند)$|(?:م|بود|بوده|است|شده?|کرد)$/.test(word) && isVerb(word) && !givenNames.has(word),
        )
    : readWords(text).hasVerb()
}

/** What may stand in a role or a company; anything more is a sentence. */
const isName = (text: string) =>
  text.split(' ').length <= 7 &&
  // «سالن ۲۰۰ متری»
  !/^(?:سابقه|تجربه|غرفه|(?:کارگاه|مغازه|شرکت|مطب|دفتر)(?:م|‌ام) )|(?<!منطقه|ناحیه|شعبه|شماره) [\d۰-۹]{2}$|[\d۰-۹] ?(?:متر|نفر|هکتار|کیلو|تن|عدد|تا|دستگاه)/.test(
    text,
  ) &&
  !/[؛:]|(?:^| )(?:را|رو|که|چون|روی|برای|تا|من|هم|سال|ساله\S*|ماه|با|از|به|الان|بعد|قبل|بین|خونه|خانه|منزل|شهر|دوران|زمان|ایام|خودم\S*|حوزه\S*|زمینه\S*|رشته\S*|شیفت|صنعت|خط|قسمت|واحد|یک|یه|بیکار\S*|بازنشسته|قرارداد|قراردادی|پروژه‌ای|پیمانی|شرکتی|شیفتی|اکنون|حالا|پشت|زیر|کنار|خیابان|کوچه|میدان|بلوار|کوی|طبقه|اطراف|عضو|سرباز|سربازی|خدمت)(?: |$)/.test(
    text.replace(/^(?:کشت و صنعت|علم و صنعت) /, ''),
  ) &&
  // «شرکت پدر همسرم»
  !/(?:^| )(?:پدر|مادر|همسر|شوهر|برادر|خواهر|عمو|دایی|خاله|عمه|دوست|شریک)(?:م|‌ام|یم)(?: |$)/.test(text) &&
  !holdsVerb(text) &&
  !mayHideVerb(text) &&
  // «مدیر محصولش بودم»
  !isOfSomething(text.split(' ').at(-1)!)

interface Found {
  role?: string
  places: string[]
}

/** «چرخکار», «نسخه‌پیچم»: behind a company's name, and in no list of roles. */
const mayBeRole = / \S+ ?(?:کار|گر|چی|دار|باف|دوز|پز|کش|بند|ساز|بان|گیر|نویس|یار|پیچ|زن|فروش|چین)م?$/u

const beforeRole =
  /(?:^| )(?:کمک|دستیار|معاون|معاونت|شاگرد|وردست|جانشین|قائم‌?مقام|سر|ارشد|نیروی?|کارآموز|کارورز|متخصص|استاد|دکتر|مهندس|خانم|آقای?|تیم|گروه|بخش|واحد|قسمت) $/

/** «جوشکار، آرگون، ۹۵ تا ۹۸», «برنامه‌ریزی تولید …»: what is done, and not for whom. */
const isWork = (name: string) =>
  isAdjective(name) ||
  findSkills(name)[0]?.index === 0 ||
  /^(?:برنامه[ ‌]?ریزی|کنترل|بازاریابی|حسابداری|پشتیبانی|طراحی|تعمیر\S*|نصب|اجرا\S*|مدیریت|ترجمه|تدریس|آموزش(?! و)|فروش|خرید|ساخت|دوخت|پخت|تایپ|نظافت) /.test(
    name,
  )

/** Only where each piece between the joints is known to be one or the other. */
export function rolesAndPlaces(
  clause: string,
  { isTimed, isDated }: { isTimed: boolean; isDated: boolean },
): Found | undefined {
  const found: Found = { places: [] }
  const { pieces, hasVerb } = piecesOf(clause)
  // «در مهندسین مشاور … کار کردم» names no role.
  const works = new RegExp(`(?:^| )(?:${working})(?: |$)`, 'u').test(clause)
  const names: string[] = []
  for (const { text, kind } of pieces) {
    // «کارگر خط تولید», «سرپرست شیفت»
    const isRole = kind !== 'at' && roleIndex(text) === 0
    if (!isName(isRole ? text.replace(/(?<=^\S+ )(?:خط|شیفت|واحد|قسمت)(?= |$)/, '') : text)) return undefined
    const placeAt = workplaceIn(text)
    const roleAt = roleIndex(text)
    if (kind === 'as' || (kind === '' && roleAt === 0)) {
      if (found.role) return undefined
      // «مدیر دفتر هلدینگ …»: the role comes first, whatever it is called.
      const known = roleAt === 0 ? roleIn(text)!.length : 0
      const first = workplaceIn(text.slice(known))
      // «مسئول دفتر مدیرعامل شرکت …»: the desk belongs to the role.
      const next = first < 0 ? -1 : workplaceIn(text.slice(known + first + 2))
      const at =
        next > 0 &&
        !text.slice(known).startsWith(' شرکت') &&
        /^(?:مسئول|متصدی|رئیس|سرپرست|کارمند|منشی|مدیر)$/.test(text.slice(0, known))
          ? first + 2 + next
          : first
      // «حسابدار انبار پتروشیمی لاله»: whose title ends where?
      if (next > 0 && at === first && !text.slice(known).startsWith(' شرکت')) return undefined
      found.role = at < 0 ? text : text.slice(0, known + at)
      // «مسئول انبار مخابرات زنجان»: in charge of what?
      if (/^(?:مسئول|متصدی) ?$/.test(found.role)) return undefined
      if (at >= 0) found.places.push(text.slice(known + at).trim())
    } else if (kind === 'at' || placeAt === 0) {
      // «بانک ملت کارمند باجه»: where a known role begins, the company has ended.
      const endsWithRole = roleAt > 0 && !found.role && !works
      // «تو داروخونه صندوق بودم»: where does the place end?
      const isLong = text.split(' ').length > (isWorkplace(text) ? 3 : 2)
      const isRoleToCome = pieces.some((piece) => piece.kind === 'as')
      if (
        !endsWithRole &&
        !found.role &&
        !isRoleToCome &&
        hasVerb &&
        !works &&
        (!isDated || isLong || mayBeRole.test(text))
      )
        return undefined
      // «شرکت پخش البرز کمک حسابدار»: the title may have begun before.
      const [helping = ''] = / (?:کمک|دستیار|شاگرد|وردست|کارآموز) $/.exec(text.slice(0, roleAt)) ?? []
      const begin = roleAt - Math.max(helping.length - 1, 0)
      if (endsWithRole && beforeRole.test(text.slice(0, begin))) return undefined
      if (endsWithRole) found.role = text.slice(begin)
      // «شرکت نگهبان الکترونیک نصاب»: which of them is the role?
      const isUnnamed = endsWithRole && workplaceIn(text.slice(0, begin).trim()) < 0
      if (isUnnamed && roleIn(found.role!.replace(roleIn(found.role!)!, ''))) return undefined
      found.places.push(endsWithRole ? text.slice(0, begin).trim() : text)
    } else names.push(text)
  }
  // «مدیر فروش، اسنوا، ۱۳۹۸ تا ۱۴۰۱»: in such a list what is no role is the company.
  const isList = (works ? isTimed : isDated && !hasVerb) && found.places.length === 0
  if (names.length > (isList ? 1 : 0) || names.some(isWork)) return undefined
  // «آهنگر هستم در و پنجره و نرده»
  if (!isDated && found.places.some((place) => / و /.test(place) && !isWorkplace(place))) return undefined
  // «بیست سال تو جاده هستم»: no place to work at, as far as anybody knows.
  if (!found.role && !isDated && !found.places.every(isWorkplace)) return undefined
  return { ...found, places: [...found.places, ...names] }
}

/** What stands between the joints, and behind which kind of them. */
function piecesOf(clause: string) {
  const pieces: { text: string; kind: string }[] = []
  let [start, kind, hasVerb] = [0, '', false]
  for (const joint of [...clause.matchAll(joints), undefined]) {
    const text = bare(clause.slice(start, joint?.index))
    if (text) pieces.push({ text, kind })
    if (!joint) break
    start = joint.index + joint[0].length
    kind = joint.groups?.as ? 'as' : joint.groups?.at ? 'at' : ''
    hasVerb ||= kind === '' && /\p{L}/u.test(joint[0])
  }
  return { pieces, hasVerb }
}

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

/** Without what ties it to the clause before. */
export function bare(text: string): string {
  const rest = tidy(text)
    .replace(around, '')
    .replace(/^(?:یک|یه) /, '')
  return rest === tidy(text) ? rest : bare(rest)
}
