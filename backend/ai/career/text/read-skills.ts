/*
 * Turns one clause, Persian or English, into skill and language facts, or into undefined when part
 * of it fits neither. `readSkills` first cuts a closing phrase of level and hands the clause to
 * `skillsIn`, which finds the list of items by its wording or, failing that, by a known tool in
 * it. Items that name languages are then set apart, and the others must all pass `isSkill`. One
 * doubtful item therefore drops the whole clause.
 */
import { isNoun } from '#backend/ai/hub/words/dictionary.ts'
import { givenNames } from '#backend/ai/hub/words/given-names.ts'
import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { isVerb } from '#backend/ai/hub/words/verbs.ts'
import type { Fact } from '../career-facts.ts'
import { cityIn, levelIn, listed, readFact, readLanguages, roleIn, tidy, waiting } from './read-parts.ts'
import { mayHideVerb } from './spoken-being.ts'
import { findDegrees, findSkills } from './vocabulary.ts'

/**
 * Three wordings, with the list in front of the verb, between preposition and verb, or behind a
 * label. A match fills just one of the three groups, so `skillsIn` takes whichever isn't empty.
 */
const knowing =
  /^(?<items>.+?) (?:(?:را|هم) )*(?:(?:خوب|کامل|خیلی خوب|کاملا|کاملاً|به خوبی|حرفه‌?ای) )?(?:بلدم|بلد هستم|می‌?دانم)$|^(?:من )?(?:به|بر|با) (?<items2>.+?) (?:(?:هم|کاملا|کاملاً) )*(?:مسلطم|مسلط هستم|تسلط دارم|آشنا هستم|آشنا(?:ی)?م|آشنایی(?: کامل)? دارم)$|^(?:با )?(?:مسلط به|مسلط بر|تسلط بر|تسلط به|آشنا با|آشنا به|آشنایی با|(?:مهارت(?:‌?هایم|‌?ها|هام)?|نرم[ ‌]?افزار(?:‌?ها)?|ابزار(?:‌?ها)?|توان(?:ایی)?(?:‌?ها)?)(?: من)?\s*:|بلدم:|I know|My skills are|Skills?:|Skilled in) ?(?<items3>.+?)(?: هستم)?$/iu
/** Tools, but also people and goods: «با اسنپ‌فود کار می‌کنم», «پسته کار می‌کنم». */
const working = /^(?:من )?(?:با )?(.+?) (?:هم )?(?:(?:خوب|عالی) )?کار (?:می‌?کنم|کرده‌?ام|کردم)$/u
/** «متلب و اتوکد در حد متوسط» */
const howWell = / (?:در )?(?:حد|سطح) (متوسط|مقدماتی|ابتدایی|پیشرفته|عالی|خوب|حرفه‌ای)$/u
const little = /^(?:یه |یک )?(?:کم|کمی|ذره|مقدار) /u

/** «پاورپوینت عالی», «فیگما کمی» */
const levelBehind = / (?:عالی|کمی|متوسط|ضعیف|مقدماتی|پیشرفته|حرفه‌ای)$/u

/** Skills and languages, when the whole clause names nothing else. */
export function readSkills(said: string): { languages: Fact[]; skills: Fact[] } | undefined {
  // A level said of the whole list replaces the level of each skill: «متلب و اتوکد در حد متوسط» is
  // read as «متلب و اتوکد», and both get the level of «متوسط». If languages turn up, or nothing
  // can be read without the ending, the full clause is read again, since the level may belong to
  // the language.
  const level = howWell.exec(said)?.[1]
  const read = level ? skillsIn(said.replace(howWell, '')) : undefined
  if (!read || read.languages.length > 0) return skillsIn(said)
  return { ...read, skills: read.skills.map((skill) => ({ ...skill, level: levelIn(level!) })) }
}

function skillsIn(clause: string): { languages: Fact[]; skills: Fact[] } | undefined {
  // Behind a comma, «بلدم» doesn't count as the verb of the list. Such a clause has to pass the
  // stricter `isToolbox` instead.
  const said = /[،,] بلدم$/.test(clause) ? undefined : Object.values(knowing.exec(clause)?.groups ?? {}).find(Boolean)
  const tools = listed(working.exec(clause)?.[1] ?? clause.replace(/^با /, ''))
  const items = withTyping(
    said ? listed(said.replace(/^(?:من |همچنین |که )+/, '')) : isToolbox(tools) ? tools : undefined,
  )
  const languages = readLanguages(clause)
  // Without a list of items, the clause still counts if it holds language names and the words
  // usual around them.
  if (!items) return languages.length > 0 && isOnlyLanguages(clause) ? { languages, skills: [] } : undefined
  // «غذاهای ایتالیایی» are no language.
  const names = items.filter((name) => !isOnlyLanguages(name))
  if (!names.every(isSkill)) return undefined
  // A single known, craft-like or non-dictionary name vouches for the whole list. If there is
  // none, every skill goes through `waiting`.
  const isKnown = names.some((name) => findSkills(name)[0]?.text === name || isCraft.test(name) || !isNoun(name))
  const skills = names.map((name) => {
    // «یه کم فتوشاپ» becomes «فتوشاپ» with the level 'basic', and therefore waits even in a known
    // list.
    const level = little.test(name) ? 'basic' : levelIn(levelBehind.exec(name)?.[0] ?? '')
    const fact = readFact({ name: tidy(name.replace(little, '').replace(levelBehind, '')), level })
    // «اسلحه بلدم», «آسانسور بلدم»: what of it? And resumes print all skills alike, also what one knows only a little.
    return isKnown && level !== 'basic' ? fact : waiting(fact)
  })
  // `readLanguages` saw the whole clause, so its result counts only if some item was a language by
  // itself. Otherwise the language belongs to a skill, as in typing.
  return { languages: names.length < items.length ? languages : [], skills }
}

/** «تایپ فارسی و انگلیسی» says nothing about a language. */
function withTyping(items: string[] | undefined): string[] | undefined {
  // Given «تایپ فارسی» and «انگلیسی» as neighbours, this joins them again to «تایپ فارسی و
  // انگلیسی», so the second isn't taken for a spoken language. The given array stays unchanged.
  const at = items?.findIndex((item) => /^تایپ/.test(item)) ?? -1
  return items && at >= 0 && isOnlyLanguages(items[at + 1] ?? '')
    ? items.toSpliced(at, 2, `${items[at]} و ${items[at + 1]}`)
    : items
}

const isCraft =
  /ی$|^(?:تایپ|تزریقات|پانسمان|شبکه|تراش|کامپیوتر|نصب|مذاکره|فروش|شنا|ماساژ|رنگ|گریم|برش|پولیش|هلو|محک|رویت|فیوژن|واکس)$/

/** «اتوکد، ایتبس، سیف»: a known one tells what all of them are. */
const isToolbox = (names: readonly string[]): boolean =>
  names.every((name) => isSkill(name) && name.split(' ').length <= 3 && !/[\d۰-۹]/.test(name) && !roleIn(name)) &&
  names.some((name) => findSkills(name)[0]?.text === name || /^[A-Z]{2,}$/.test(name))

/**
 * An exact hit in the vocabulary passes at once. Any other name has to survive all the tests
 * below, which sort out places, degrees, people, thanks and working hours.
 */
const isSkill = (name: string) =>
  findSkills(name)[0]?.text === name ||
  (name.split(' ').length <= 5 &&
    !name.includes(':') &&
    // «پاور بی‌آی» only looks like one.
    (findSkills(name)[0]?.text === name || !readWords(name).hasVerb()) &&
    cityIn(name) === undefined &&
    // «ورد، دیپلم حسابداری، ممنون»
    findDegrees(name).length === 0 &&
    !/^(?:ممنون|مرسی|حقوق توافقی|پایان خدمت)/.test(name) &&
    !givenNames.has(name) &&
    // «گیمر و استریمرم»
    !mayHideVerb(name) &&
    !/(?:^| )(?:ساله?|اول|دوم|سوم|را|که|مثل|من|چون|تا|به|با|در|هر|همه|هیچ|(?<!قانون )کار|کارم\S*|\S+ها|فقط|منطقه|بازار|مسیر|محله|\S+[اه]ست|شیفت|آماده|دورکار\S*|حضوری|پاره‌?وقت|تمام‌?وقت)(?: |$)/.test(
      name,
    ) &&
    !name.split(' ').some((word) => word !== name && isVerb(word)))

/**
 * Split at single spaces and compared word by word, so a phrase added here counts as separate
 * words. Every addition lets more clauses pass as naming nothing but languages.
 */
const aroundLanguages =
  'زبان دست و پا شکسته زبانم مادریمه مادری من و را رو هم به خوب عالی متوسط ضعیف کامل روان مسلط مسلطم هستم بلدم صحبت حرف می‌کنم می‌زنم است در حد سطح پیشرفته مقدماتی انگلیسیم English Persian fluent native I speak and'
const isOnlyLanguages = (clause: string) =>
  readWords(clause).isAllOf([
    ...readLanguages(clause).map(({ language }) => String(language)),
    ...aroundLanguages.split(' '),
  ])
