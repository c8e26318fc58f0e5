import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { isDenied } from './facts.ts'

/** Something said that nobody can prove, and how to say it so that it is true. */
interface Claim {
  pattern: RegExp
  honest: string
}

const word = (text: string) => new RegExp(`(?<!\\p{L})(?:${text})(?!\\p{L})`, 'gu')

const claims: Claim[] = [
  { pattern: word('(?:بهترین|بالاترین|برترین) کیفیت(?: بازار| شهر)?'), honest: 'کیفیت خوب' },
  {
    pattern: word('(?:بهترین|ارزان‌ترین|ارزانترین|پایین‌ترین|کمترین) قیمت(?:[ٔ‌]?ها)?(?: بازار| شهر)?'),
    honest: 'قیمت مناسب',
  },
  // "کیک شکلاتی" has its adjective already.
  {
    pattern: word('(?:بهترین|برترین) ([\\p{L}‌ٔ]+)(?= (?!(?:شهر|بازار|برای|با|در|از|به|تا|و|که|را|رو)(?!\\p{L}))\\p{L})'),
    honest: '$1',
  },
  { pattern: word('(?:بهترین|برترین) ([\\p{L}‌ٔ]+)'), honest: '$1 خوب' },
  { pattern: word('(?:ارزان‌ترین|ارزانترین) ([\\p{L}‌ٔ]+)'), honest: '$1 با قیمت مناسب' },
  { pattern: word('کیفیت (?:تضمینی|تضمین ?‌?شده)'), honest: 'کیفیت خوب' },
  { pattern: word('(?: ?با )?(?:ضمانت|تضمین) (?:صد ?درصدی?|۱۰۰ ?(?:درصدی?|٪))(?: نتیجه)?'), honest: '' },
  { pattern: word(' ?(?:صد ?درصد|(?:100|۱۰۰) ?(?:درصد|٪|%)) (?:تضمینی|تضمین ?‌?شده)'), honest: '' },
  { pattern: word(' ?(?:تضمینی|تضمین ?‌?شده)'), honest: '' },
  // «۱۰۰ درصد پنبه» tells what it is made of.
  {
    pattern:
      /(?:صد ?درصد|(?:100|۱۰۰) ?(?:درصد|٪|%)) (?=(?:طبیعی|اصل|خالص|اورجینال|ارگانیک|سالم|مؤثر|موثر|مطمئن)(?!\p{L}))/gu,
    honest: '',
  },
  { pattern: word(' ?(?:بی‌?رقیب|معجزه‌آسا|بی‌?نظیر‌?ترین)'), honest: '' },
  { pattern: /\b(?:the best|guaranteed|100% )\b ?/gi, honest: '' },
]

/** Whoever denies a claim doesn't make it: «این کرم معجزه‌آسا نیست» stays whole. */
const clauseEnd = /([.،؛!؟\n]+|(?<!\p{L})(?:ولی|اما|but)(?!\p{L}))/u

/** As they stand in the text. */
export function claimsIn(text: string): string[] {
  const made = text.split(clauseEnd).filter((clause) => !isDenied(clause))
  const found = made.flatMap((clause) =>
    claims.flatMap(({ pattern }) => clause.match(pattern)?.map((claim) => claim.trim()) ?? []),
  )
  return [...new Set(found)].filter((claim) => !found.some((other) => other !== claim && other.includes(claim)))
}

const honestClause = (clause: string) =>
  isDenied(clause) ? clause : claims.reduce((rest, { pattern, honest }) => rest.replace(pattern, honest), clause)

/** A line that was nothing but a claim goes, with its sign. */
export const withoutClaims = (text: string): string =>
  text
    .split('\n')
    .flatMap((line) => {
      const rest = line
        .split(clauseEnd)
        .map(honestClause)
        .join('')
        .replace(/ {2,}/g, ' ')
        .replace(/ ([.،؛؟!])/g, '$1')
        .trim()
      return rest === line.trim() || /[\p{L}\p{N}]/u.test(rest) ? [rest] : []
    })
    .join('\n')
    .trim()

/** Only whoever is allowed to may advertise these; nobody here can tell who that is. */
const restricted =
  'درمان قطعی، درمان کامل، درمان سریع، درمان، لاغری، کاهش وزن، قرص، کپسول، دارو، داروی، داروهای، آنتی‌بیوتیک، ترک اعتیاد، سیگار، قلیان، تنباکو، توتون، ویپ، مشروب'.split(
    '، ',
  )

export function restrictedIn(text: string): string[] {
  const words = readWords(text)
  const found = restricted.filter((word) => words.says(word))
  return found.filter((word) => !found.some((other) => other !== word && other.includes(word)))
}

const phone = /(?:\+98|0098|0|۰)[\d۰-۹](?:[ -]?[\d۰-۹]){8,9}(?![\d۰-۹])/g

export const phonesIn = (text: string): string[] => text.match(phone) ?? []

/** Without the lines that were there only for the number. */
export const withoutPhones = (text: string): string =>
  text
    .split('\n')
    .flatMap((line) => {
      const rest = line.replace(phone, '').replace(/ {2,}/g, ' ').trim()
      return rest === line.trim() || /\p{L}{2}/u.test(rest.replace(/تلفن|تماس|شماره|موبایل/g, '')) ? [rest] : []
    })
    .join('\n')
