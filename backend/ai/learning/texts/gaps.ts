import { isAdjective, isNoun } from '#backend/ai/hub/words/dictionary.ts'
import { isDenial, isVerb } from '#backend/ai/hub/words/verbs.ts'
import { wordSet } from '#backend/ai/hub/words/word-table.ts'
import { shuffled } from '#backend/ai/learning/quizzes/mixed.ts'
import { type Gap, gapSign } from './gap.ts'
import { type Kind, type Place, placesOf } from './kinds.ts'
import type { Passage } from './lines.ts'
import { sharedMeaning } from './match-words.ts'
import { countGaps, numberGaps } from './number-gaps.ts'
import { happened } from './sentences.ts'
import { turnedOrder } from './turn-sentence.ts'

/** «جملهٔ «باران بارید» خبری است»: an example stays as it is. */
const isQuoted = (text: string, at: number) => text.lastIndexOf('«', at) > text.lastIndexOf('»', at)

/** All gaps that a sentence allows, the best first. `all` are the sentences of its text. */
export const gapsIn = (sentence: Passage, kinds: readonly Kind[], all: readonly Passage[]): Gap[] => [
  ...numberGaps(sentence),
  ...countGaps(sentence),
  ...kinds.flatMap((kind) => kindGaps(sentence, kind, all)),
]

/** «…، تهران و …»: what is said of one of them is said of them all. */
function isListed(text: string, { start, end }: Place): boolean {
  const [, before = '', sign = ''] = /(\S+?)(،| و| یا| مثل| مانند) $/.exec(text.slice(0, start)) ?? []
  return (sign !== '' && !isVerb(before)) || /^(?:ها(?:ی)?|\u200cها(?:ی)?)?(?:،| (?:و|یا) )/.test(text.slice(end))
}

/** Whom or what something happened to is one; so is what has the most of something, or a name. */
const isSingular =
  /ترین|اولین|نخستین|آخرین|تنها |پایتخت|مرکز |یکای|نام دارد|نامیده|بنیان[ \u200c]?گذار|رنگ |نویسندهٔ? |خالق|مخترع|کاشف|می‌نامند|پدر |مبدع|پسر |دختر |همسر |زادگاه|آرامگاه|واحد پول|روز (?:ملی|جهانی|بزرگداشت)/
const isOneOfSeveral = /یکی از|(?:^| )از (?:\S+ ){1,4}(?:است|هستند|بود|بودند)$|جمله/
/** Words that count or date only behind some others: «سال هشتم», «۲۵ مهر», «در بهار». */
const behind: Record<string, RegExp> = {
  اول: /(?:قرن|سده|سدهٔ|(?<!چند )سال|روز|رتبهٔ?|جایگاه|کلاس|لایهٔ?|ماه) $/,
  فروردین: /(?:[\d۰-۹]|اول|\S{2}م|ماه|روز) $/,
  ژانویه: /[\d۰-۹] $/,
  محرم: /(?:[\d۰-۹]|اول|\S{2}م|ماه|روز) $/,
  شنبه: /(?:روز|هر|تا|از|روزهای) $/,
  بهار: /در $/,
}

function isOnlyOne(text: string, before: string, { members }: Kind): boolean {
  const place = behind[members[0]!]
  if (place) return place.test(before)
  // What happened to one town may have happened to others.
  const isPlace = /^(?:ایران|آسیا|تهران|بابل|بغداد|مکه|لندن)$/.test(members[0]!)
  if (isPlace && /^(?:شهر |کشور )?$/.test(before) && !isSingular.test(text)) return false
  // «پرچمدار کربلا»
  const isTown = isPlace && !/^(?:ایران|آسیا)$/.test(members[0]!)
  if (
    isTown &&
    !isSingular.test(text) &&
    !/(?:در|به|از|تا|شهر|استان) $/.test(before) &&
    !/^\S+(?: \S+)? را /.test(text.slice(before.length))
  )
    return false
  if (isPlace && /(?:دریاچهٔ?|رود|کوه|سد|تالاب|دانشگاه|بازار|خیابان|میدان) $/.test(before)) return false
  // Whoever went to Rome may have been in Paris as well.
  if (isPlace && /(?:رفت|آمد|برگشت|بازگشت|سفر کرد|گذشت)(?:ند)?(?: |$)/.test(text)) return false
  // In a text on Iran everybody finds it.
  if (members[0] === 'ایران' && text.startsWith('ایران', before.length)) return false
  if (members[0] === 'ایرانی' && (/زبان $/.test(before) || text.startsWith('ایرانی', before.length))) return false
  // Where something lies is one place, but others may lie there as well.
  if (/قرار (?:دار|گرفته)|واقع /.test(text)) return /(?:در|شهر|شهرستان|استان|کشور|جزیرهٔ?|قارهٔ?) $/.test(before)
  return happened(text) || isSingular.test(text) || turnedOrder(text.split(' ').at(-1)!) !== undefined
}

/** «به قلب آسیب می‌زند»: and to others. */
const isCommon =
  /می‌توان|ممکن است|بزرگ است|کوچک است|آسیب|ضرر|مفید|درد|نیاز|بیماری|کمک|سلامت|تأثیر|تاثیر|وجود دار|مانند|مثل /

/** Behind these a phrase begins, before the others it has ended. */
const begins = wordSet(
  'از به در با بر برای بدون مانند شامل و یا را رو که اما ولی هر یک دو سه چند اول توسط روی زیر کنار',
)
const ends = wordSet(
  'و یا از به در با بر برای که هم تزریق برگزار پرداخت تولید تبدیل استفاده نگهداری تغذیه زندگی انجام شرکت سفر حمله تشکیل جمع پیدا پخش اضافه وارد خارج پنهان قایم پرتاب جدا درست بازی کار نگاه',
)

/** No part of a longer name: «زنبور عسل», «غار علیصدر». */
function isWhole(text: string, { start, end }: Place): boolean {
  const [one = ''] = /\S*$/.exec(text.slice(0, start).trimEnd()) ?? []
  const [, sign = '', other = ''] = /^(?:\u200c?ها)?(،?) ?(\S*)/.exec(text.slice(end)) ?? []
  if (/^ر[او]$/.test(other)) return true
  // «محصول اصلی شهر پسته است»
  if (/^(?:است|بود)$/.test(other) && /اصلی/.test(text)) return true
  const isBegun = one === '' || /(?:،|\u200cای)$/.test(one) || begins.has(one)
  // «را تولید می‌کند»
  const isVerbs = isVerb(other) && !/^(?:است|هست|بود|شد)/.test(other) && !/^(?:از|به|در|با|بر|برای)$/.test(one)
  return (
    isBegun && !isVerbs && (sign !== '' || other === '' || ends.has(other) || /[دت]ه$/.test(other) || isVerb(other))
  )
}

/** «از هر», «از پنج بار» */
const amount = /^ (?:هر|[\d۰-۹]+|یک|دو|سه|چهار|پنج|شش|هفت|هشت|ده|چند) /

function kindGaps(sentence: Passage, kind: Kind, all: readonly Passage[]): Gap[] {
  const { text } = sentence
  const places = placesOf(kind, text).filter(({ start }) => !isQuoted(text, start))
  const [place, ...rest] = places
  // «ارسطو شاگرد افلاطون بود»: whom it tells of stands first.
  if (!place || (rest.length > 0 && (place.start > 0 || kind.role === 'contrary'))) return []
  if (isListed(text, place)) return []
  if (rest.some(({ member }) => member === place.member)) return []
  const before = text.slice(0, place.start)
  // «مجموع زاویه‌های داخلی … ۳۶۰ درجه است»: it may be so of the others as well.
  const belongsToSubject =
    /ی$/.test(place.member) && before.split(' ').length < 4 && !/^ (?:است|هستند|بود)/.test(text.slice(place.end))
  // What a text is about is known.
  const isLoose = kind.role === 'text'
  const isName = kind.role === 'like' || kind.role === 'clear'
  const isTopic = all.length > 3 && all.filter((other) => other.text.includes(place.member)).length * 2 > all.length
  if (kind.role === 'contrary' ? belongsToSubject || /می‌توان|ممکن است/.test(text) : isName && isTopic) return []
  // «بیشتر از هیدروژن تشکیل شده», «همراه بزرگ‌تر»
  // Whoever climbs a tree comes down from it, too.
  const isNoMore =
    (/^(?:بیشتر|کمتر) از/.test(place.member) && /تشکیل|پوشیده|ساخته|استفاده/.test(text)) ||
    (/^(?:بالا|پایین) می/.test(place.member) && /(?:^| )از \S+ $/.test(before))
  // Before one is after another: «بعد از هر بیمار», «قبل از غذا دست‌ها را می‌شوییم», «هشتاد سال پیش از ایران رفت»
  const isRound =
    /^(?:قبل|بعد|پیش|پس) از$/.test(place.member) &&
    (/می‌\S+یم$|شوی|شست|تمیز|ترین|اولین|دومین|عادی|معمول|ممکن|خوبی| هم /.test(text) ||
      (/پیش/.test(place.member) && /(?:سال|ماه|هفته|روز|قرن) $/.test(before)) ||
      amount.test(text.slice(place.end)))
  // Whoever lived before the one lived before others, and what one thing lacks the others may lack as well.
  const isShared = /(?:پیش|پس|قبل|بعد) از $/.test(before) || isDenial(text.split(' ').at(-1)!)
  if (kind.role !== 'contrary' && isShared) return []
  // «تا آخرین نفر جنگیدند»
  if (/^(?:اولین|آخرین)$/.test(place.member) && / تا $/.test(before)) return []
  if (isRound || isNoMore || (/تر$/.test(place.member) && /^(?:\u200c?ها| باش)/.test(text.slice(place.end)))) return []
  const isSure =
    kind.role === 'contrary' ||
    (kind.role === 'own' && place.start === 0 && !isCommon.test(text)) ||
    // Shrimps breathe like fish, and cheese has protein as well as meat: only what happened is so of one thing alone.
    (isLoose && happened(text) && isWhole(text, place) && !isCommon.test(text) && !isOneOfSeveral.test(text)) ||
    (kind.role === 'told' && !isCommon.test(text) && !isOneOfSeveral.test(text)) ||
    (isName && !isOneOfSeveral.test(text) && isOnlyOne(text, before, kind))
  if (!isSure) return []
  const [ending = ''] = /^ٔ?(?:\u200c?های?)?/.exec(text.slice(place.end)) ?? []
  const after = text.slice(place.end + ending.length)
  // «داریوش اول», «آبی لاجوردی»
  // «ولت سنج»
  if (
    /^ (?:بیانی|ماضی|مضارع|امر|ربط|اضافه|ندا|سنج|گورکانی|لاجوردی|روشن|تیره|آسمانی|پررنگ|کم‌رنگ|اول|دوم|سوم|چهارم|قبل|بعد)(?= )/.test(
      after,
    ) ||
    / هم $/.test(before)
  )
    return []
  const answer = text.slice(place.start, place.end + ending.length)
  const gap = `${before}${gapSign}${after}`
  // «سیزده بدر روز سیزدهم فروردین است»
  if (/..م$/.test(place.member) && gap.includes(place.member.slice(0, -1))) return []
  const others = othersFor(place.member, kind, gap, sentence, all)
    .filter((other) => !(ending && other.includes(' ')))
    // «پلاکت‌ها» are many, «پلاسما» never is.
    .filter((other) => !/ها/.test(ending) || all.some((one) => one.text.includes(other + ending)))
    // «ریشهٔ», but «گل»
    .map((other) => other + (/ه$/.test(other) ? ending : ending.replace('ٔ', '')))
  return others.length === 0
    ? []
    : [{ text: gap, answer, others, isNumber: false, isByText: kind.role !== 'contrary', isLoose, sentence }]
}

/** Whatever a text says of the others must be something else. */
function othersFor(answer: string, kind: Kind, gap: string, sentence: Passage, all: readonly Passage[]): string[] {
  const { role, members, named: known } = kind
  if (role === 'contrary') return members.filter((member) => member !== answer)
  const isNear = (member: string) => Math.abs(members.indexOf(member) - members.indexOf(answer)) < 5
  // Of numbers and dates the nearest are best, of all else what the text speaks of.
  const here = new Set(placesOf(kind, gap).map(({ member }) => member))
  const isBest = (member: string) => (behind[members[0]!] ? isNear(member) : known.has(member))
  const chosen: string[] = []
  for (const member of [...shuffled(members.filter(isBest)), ...shuffled(members.filter(isNear)), ...members]) {
    if (chosen.length === 3) break
    const isNamedHere =
      here.has(member) ||
      /^برادران/.test(member) ||
      // «غزنویان» beside «مسعود غزنوی»
      (/..یان$/.test(member) && gap.includes(member.slice(0, -2))) ||
      ` ${gap}`.includes(` ${member}`) ||
      member.split(' ').some((word) => word.length > 4 && gap.includes(word))
    const isAsGood = [answer, ...chosen].some((one) => isSameName(one, member)) || isNamedHere
    const saysSame = (other: Passage) =>
      other !== sentence && other.text.includes(member) && sharedMeaning(gap, other.text) > 0.7
    if (!isAsGood && !(known.has(member) && all.some(saysSame))) chosen.push(member)
  }
  return chosen
}

/** «داریوش» and «داریوش سوم», «انگلیس» and «انگلستان» */
const isSameName = (one: string, other: string) =>
  one.includes(other) ||
  other.includes(one) ||
  (one.length > 5 && one.slice(0, 4) === other.slice(0, 4) && !/[ \u200c]/.test(one))

/** «با هم برابرند»: whoever exchanges the two says the same. */
const isMutual =
  /(?:^| )یا .* یا |کشیده|امتداد|مکمل|مخالف|متضاد|شبیه|همسایه|ازدواج|برابر|مساوی|وصل|متصل|با هم|یکدیگر|همدیگر|مشترک|بین |میان |فاصله|تفاوت|رابطه|نسبت/

/** «یک نسخه به کارگر و یک نسخه به کارفرما داده می‌شود»: in any order it says the same. */
function areListed(text: string, one: Place, other: Place): boolean {
  const clause = (part: string) => part.split(/، | و /)
  const [before, beforeOther] = [clause(text.slice(0, one.start)).at(-1), clause(text.slice(0, other.start)).at(-1)]
  const [after, afterOther] = [clause(text.slice(one.end))[0], clause(text.slice(other.end))[0]]
  // «با دو خط افقی و دو خط عمودی»
  return (after === '' && before!.endsWith(beforeOther!)) || (before === beforeOther && after === afterOther)
}

/** With two things of one kind in each other's place: «هستهٔ خارجی جامد و هستهٔ داخلی مایع است». */
export function exchanged(text: string, kinds: readonly Kind[]): string | undefined {
  if (isMutual.test(text)) return undefined
  for (const kind of kinds) {
    if (['like', 'clear', 'own', 'text'].includes(kind.role)) continue
    const places = placesOf(kind, text).filter(({ start }) => !isQuoted(text, start))
    if (new Set(places.map(({ member }) => member)).size < places.length) continue
    for (const [index, one] of places.entries()) {
      const other = places[index + 1]
      if (!other || places.length > 4) continue
      const between = text.slice(one.end, other.start)
      // «قرمز، گلبول‌های سفید» is a list, «گرم به جسم سرد» is none.
      if ((between.match(/[^\s،]+/g) ?? []).filter((word) => word !== 'و').length < 2 || areListed(text, one, other))
        continue
      return `${text.slice(0, one.start)}${text.slice(other.start, other.end)}${between}${text.slice(one.start, one.end)}${text.slice(other.end)}`
    }
  }
  return undefined
}

/** «برگ‌ها …… را می‌سازند», «نفقه شامل خوراک، پوشاک و …… است»: what a reader knows, with nothing to choose from. */
export function openGap({ text }: Passage, all: readonly Passage[]): Pick<Gap, 'text' | 'answer'> | undefined {
  const [, before = '', object = ''] = /^(\S+ها|.* (?:و|است)) (\S{3,}) ر[او] /.exec(text) ?? []
  const isWhole = before !== '' && (!/ و$/.test(before) || isVerb(before.split(' ').at(-2) ?? ''))
  const [, last = ''] = /(?: شامل| از|:|،) \S+، \S+ و (\S{3,}) (?:است|هستند|بود|بودند)$/.exec(text) ?? []
  const answer = isWhole ? object : last
  const isSaidOften = all.filter((other) => other.text.includes(answer)).length > 1
  const isPlain = /^(?:آن|این|خود|آن‌ها|آنها|او|ما|همه|یکدیگر|ایران)$|[،»)]$|شان$|[دت]ن$/.test(answer)
  const isQuality = isAdjective(answer) && !isNoun(answer)
  return answer && !isQuality && !isSaidOften && !isPlain && !isVerb(answer) && text.split(answer).length === 2
    ? { text: text.replace(answer, gapSign), answer }
    : undefined
}
