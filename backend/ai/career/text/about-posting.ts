/*
 * Finds the job title and the employer in the free text of a job posting, and prefers null to a
 * guess. `aboutPosting` joins fixed phrases into single words, lets `readPosting` work on clauses,
 * then restores the typed form. `readPosting` trusts an explicit label for the title first;
 * without one it tries the first five clauses in turn, by `inEnglish` or `inPersian`, and stops at
 * the first that yields a find. In Persian, `tradesIn` says where trades begin, `titleFrom` how
 * far the title reaches, and `employer` whether a name is whole.
 */
import { isAdjective, isNoun } from '#backend/ai/hub/words/dictionary.ts'
import { languageOf } from '../career-facts.ts'
import { isCraftsman } from './crafts.ts'
import { beginsWithRole, endsAsRole } from './position-names.ts'
import { isCity, tidy } from './read-parts.ts'
import { roleInEnglish } from './roles-in-english.ts'
import { findRoles, workplaces } from './vocabulary.ts'

interface AboutPosting {
  title: string | null
  company: string | null
}

/** Stands before whom a posting looks for. */
const opener =
  /^(?:به|از|یک|یه|چند|تعدادی|دو|سه|نفر|عدد|دنبال|نیازمند|استخدام|جذب|فوری|آگهی|همکاری|فرصت|شغلی|موقعیت|خانم|آقای?|آقا)$/

/** Behind a title, before the one who offers the work: «منشی خانم نیمه‌وقت برای …». */
const between =
  /^(?:خانم|آقا|مرد|زن|یا|و|ماهر|مجرب|خلاق|منظم|رازدار|کاربلد|علاقه‌?مند|باتجربه|حرفه|حرفه‌?ای|نیمه‌?وقت|تمام‌?وقت|پاره‌?وقت|تمام|پاره|نیمه|وقت|دورکار\S*|حضوری|مقیم|بازنشسته|فوری|مورد|نیاز|نیازمند\S*|می‌?خوا\S*|جهت|کار|همکاری)$/
/** What a posting goes on with: no part of a title, and none of a name either. */
const others =
  'با|که|را|رو|ما|طرح|گرایش|محجبه|خود|خودم|مسلط|آشنا|دارای|ساکن|بدون|حداقل|زیر|بالای|متاهل|متأهل|مجرد|خوش|حقوق|بیمه|روابط|ساعت|شیفت|سرویس|محدوده|مراجعه|تماس|رزومه|پورسانت|ناهار|فوری|لازم|دارم|داریم|هستیم|است|می|ن?می‌\\S+|می[خپگک]\\S+|[^\\p{L}].*'
/**
 * The `u` flag is needed for `\p{L}` in `others`, by which a word that begins with a digit or a
 * sign ends a title too.
 */
const titleEnd = new RegExp(
  `^(?:${others}|در|برای|واسه|جهت|به|از|تو|توی|استخدام|دعوت|جذب|سنیور\\S*|${workplaces})$`,
  'u',
)
const nameEnd = /^(?:به|از|در|تو|توی|واقع|جهت|برای|دنبال|نیازمند\S*|استخدام|دعوت|جذب|شعبه)$/
/**
 * Unlike `nameEnd`, which cuts a name off, one of these inside it makes `employer` give up the
 * whole name.
 */
const notInName = new RegExp(
  `^(?:${others}|و|یا|ها|خانم|آقا|معتبر|بزرگ|کوچک|خصوصی|پیشرو|فعال|فنی|مرکزی|خرید|شهر|ای)$`,
  'u',
)
/**
 * Wants a blank behind the workplace, so that such a word alone is no employer; `inPersian` adds
 * one where it tests the last word.
 */
const isWorkplace = new RegExp(`^(?!پاساژ)(?:${workplaces}) `, 'u')

/** Says too little alone. */
const isGeneral =
  /^(?:کارشناس|متخصص|مدیر|مسئول|متصدی|کارمند|اپراتور|سرپرست|رئیس|معاون|نماینده|دستیار|کمک|مشاور|مهندس|تکنسین|طراح|کارگر|مربی|نیروی|شاگرد|کارآموز|ناظر|استادکار|مدرس|دبیر|نصاب|تعمیرکار)$/

/** An employer's name, if it surely ends where something else begins. */
function employer(words: readonly string[]): string | null {
  if (!isWorkplace.test(words.join(' '))) return null
  const end = words.findIndex((word, at) => at > 0 && nameEnd.test(word))
  const name = end < 0 ? words : words.slice(0, end)
  // A trade at the second word may belong to the name, but one further on suggests that the name
  // has run into a job title.
  const isWhole = !name.some((word) => notInName.test(word)) && !tradesIn(name).some((at) => at > 1)
  return name.length > 1 && name.length < 7 && isWhole ? name.join(' ') : null
}

/** «راسته دوز» */
const making = /^(?:بر|زن|ساز|دوز|پز|کش|باف|شور|تراش|دار|بند|کوب)$/
/** Where a trade begins that belongs to none before it: «کمک آشپز» is one, «شاطر عباس گارسون» may be two. */
const tradesIn = (words: readonly string[]): number[] => {
  // A craft may be typed as two words, so a word is also tried together with the suffix behind it:
  // «راسته» and «دوز».
  const begins = words.map(
    (word, at) =>
      (word !== 'پیمانکار' && beginsWithRole(words.slice(at).join(' '))) ||
      (!isCity(word) && (isCraftsman(word) || (making.test(words[at + 1] ?? '') && isCraftsman(word + words[at + 1])))),
  )
  // Of neighbouring words that both begin a trade only the first counts, and one behind «و»
  // continues what stands before it.
  return words.flatMap((_, at) => (begins[at] && !begins[at - 1] && words[at - 1] !== 'و' ? [at] : []))
}

function titleFrom(words: readonly string[]): string | null {
  const [role] = findRoles(words.join(' '))
  // `words` must start at the trade. Where no known role stands right at the start, the first word
  // serves, with its suffix if that is typed apart.
  const known = role?.index === 0 ? role.text : words.slice(0, making.test(words[1] ?? '') ? 2 : 1).join(' ')
  // A general word such as «کارشناس» needs at least one more word to say anything, so its least
  // length is 2.
  const least = known.split(' ').length + (isGeneral.test(known) ? 1 : 0)
  // «پزشک عمومی», but «شاگرد زرنگ»
  const isQuality = (word: string) =>
    isAdjective(word) && !isNoun(word) && !/ی$|^(?:ارشد|ساده|دیجیتال|اول|\S+م)$/.test(word)
  const isEnd = (word = '') =>
    (titleEnd.test(word) || between.test(word) || isQuality(word)) && !/^(?:و|کار)$/.test(word)
  // «کارشناس روابط عمومی», but «مسئول دفتر خانم»
  const next = words[least - 1]
  // Nothing useful follows the general word, so only a longer phrase with a known English name can
  // save the title.
  if (isGeneral.test(known) && isEnd(next) && !/^(?:روابط|بیمه|حقوق)$/.test(next!))
    // «سرپرست انبار»
    return [3, 2].map((length) => words.slice(0, length).join(' ')).find((text) => roleInEnglish(text)) ?? null
  // In «حسابدار مسلط به سپیدار» the search stops at «مسلط», which leaves «حسابدار».
  const end = words.findIndex((word, at) => at >= least && isEnd(word))
  const title = words.slice(0, end < 0 ? undefined : end)
  while (/^(?:و|مسئول|مدیر|متصدی)$/.test(title.at(-1)!) && title.length > 1) title.pop()
  // Too long a title has probably run into the sentence; it falls back to the known role, or to
  // null if that is general.
  if (title.length < 6 && title.length >= least) return title.join(' ')
  return isGeneral.test(known) ? null : known
}

/** Name one thing in three words. */
const pairs =
  /جذب و استخدام|حمل و نقل|کشت و صنعت|راه و ساختمان|پخش و توزیع|پوست و مو|ورود و خروج|خرید و فروش|کاشی و سرامیک|رنگ و مش|متره و برآورد|حقوق و دستمزد|نصب و راه‌? ?اندازی|تعمیر و نگهداری|آب و فاضلاب|برش و دوخت|در و پنجره|درب و پنجره|بهداشت و ایمنی|ایمنی و بهداشت|خدمات پس از فروش|ابزار دقیق/g
/**
 * Joined by a tatweel, a phrase such as «حمل و نقل» counts as one word, so its «و» doesn't
 * disqualify an employer's name and the limits on length stay fair.
 */
export const withPairsJoined = (text: string): string => text.replace(pairs, (pair) => pair.replaceAll(' ', 'ـ'))

/** Title and company, where a posting surely says them: they only name the resume that is made for it. */
export function aboutPosting(posting: string): AboutPosting {
  const { title, company } = readPosting(withPairsJoined(posting.replace(/(?<=بک|فرانت) (?=اند )/g, '‌')))
  // «بک اند»: as it stands there
  const asTyped = (name: string | null) => {
    const plain = name?.replaceAll('ـ', ' ') ?? null
    return plain && !posting.includes(plain) ? plain.replace(/‌(?=اند )/g, ' ') : plain
  }
  return { title: asTyped(title), company: asTyped(company) }
}

function readPosting(posting: string): AboutPosting {
  const clauses = posting
    .replace(/\p{Extended_Pictographic}\uFE0F?/gu, '')
    .split(/[\n،,؛:()[\]|/!؟]|\.(?=\s|$)| [–—-] /)
    .map(tidy)
    .filter(Boolean)
  // Matches a label that is a clause of its own, since the split at colons has parted it from its
  // value in the next clause.
  const named = clauses.findIndex((clause) =>
    /^(?:نام )?(?:شرکت|کارفرما|سازمان|مجموعه|برند)$|^company(?: name)?$/i.test(clause),
  )
  const employers = clauses.map((clause, at) => (named >= 0 && at === named + 1 ? clause : employer(clause.split(' '))))
  const label = clauses.findIndex((clause) => /^(?:عنوان|موقعیت|ردیف) شغلی$|^(?:job title|position)$/i.test(clause))
  if (label >= 0) return { title: clauses[label + 1] ?? null, company: employers.find(Boolean) ?? null }
  for (const [at, clause] of clauses.slice(0, 5).entries()) {
    const found = languageOf(clause) === 'en' ? inEnglish(clause) : inPersian(clause.split(' '))
    if (found) {
      // From surest to least sure: the clause itself, a labelled name, then employers found in
      // earlier clauses or in the one right behind.
      const company =
        found.company ??
        (named >= 0 ? clauses[named + 1] : undefined) ??
        [...employers.slice(0, at), employers[at + 1]].find(Boolean) ??
        null
      return { title: found.title, company }
    }
  }
  return { title: null, company: null }
}

/**
 * "We are hiring a Product Designer at Blue Ocean" gives "Product Designer" and "Blue Ocean". The
 * company must be capitalised and end the clause; otherwise the words from "at" on are dropped and
 * it stays null.
 */
function inEnglish(clause: string): AboutPosting | undefined {
  const [, said = '', company = null] =
    /^(?:.*?\b(?:[Hh]iring|[Ll]ooking for|need|seeking) )?(?:an? )?(.+?)(?: at ([A-Z]\w*(?: [A-Z]\w*)*)| (?:for|with|to|in|at|needed|wanted|required|who) .*| (?:needed|wanted))?$/.exec(
      clause,
    ) ?? []
  return endsAsRole(said) && said.split(' ').length < 6 ? { title: said, company } : undefined
}

function inPersian(words: readonly string[]): AboutPosting | undefined {
  // «حسابدار مسلط به سپیدار»
  const asks = words.findIndex((word) => /^(?:با|مسلط|آشنا|دارای|که)$/.test(word))
  const trades = tradesIn(words.slice(0, asks < 0 ? undefined : asks))
  if (trades.length === 0) return undefined
  const isOpened = (at: number) => words.slice(0, at).every((word) => opener.test(word))
  // A trade counts as asked for if only opening words stand before it, or one stands right before
  // it. The first word of a clause passes by the former, so `words[at - 1]` always exists when it
  // is read.
  const asked = trades.filter((at) => isOpened(at) || opener.test(words[at - 1]!))
  const start = asked[0] ?? trades[0]!
  const before = words.slice(0, start)
  const place = before.findIndex((_, at) => isWorkplace.test(`${before.slice(at).join(' ')} `))
  // «شرکت تاسیساتی گرماگستر لوله کش»: who can tell where the name ends?
  const isSure =
    asked.length === 1 ||
    (asked.length === 0 &&
      trades.length === 1 &&
      place === 0 &&
      start > 1 &&
      beginsWithRole(words.slice(start).join(' ')))
  if (!isSure) return undefined
  const title = titleFrom(words.slice(start))
  // Without a title this begins at the trade itself.
  const behind = words.slice(start + (title?.split(' ').length ?? 0))
  const next = behind.findIndex((word) => !between.test(word))
  const isFor = /^(?:در|برای|واسه|تو|توی)$/.test(behind[next] ?? '')
  // «فروشگاه همراه یک فروشنده می‌خواهد»
  while (opener.test(before.at(-1) ?? '')) before.pop()
  // An employer before the trade wins; one behind it counts only after a word such as «در» or
  // «برای».
  const company = place >= 0 ? employer(before.slice(place)) : isFor ? employer(behind.slice(next + 1)) : null
  return { title, company }
}
