import type { Brief } from './brief.ts'
import { isPriced } from './facts.ts'
import { saidOf } from './moments.ts'
import { mayBeMissed, namesDestination, speaksToWriter } from './order-words.ts'
import { type Word, wordsOf } from './request-marks.ts'
import { hasVerb, toldIn, withHalfSpaces } from './request-pieces.ts'

/** «بدن» is told to readers as «بدید», «فروشگاهم» as «فروشگاه ما». */
const rootOf = (word: string): string =>
  word
    .replace(/^ن?می‌/, '')
    .replace(/‌.*$|(?:ند?|ی[دن])$/, '')
    .slice(0, 3)

function clausesOf(words: readonly Word[]): Word[][] {
  const clauses: Word[][] = [[]]
  for (const word of words) {
    clauses.at(-1)!.push(word)
    if (word.mark) clauses.push([])
  }
  return clauses.filter(({ length }) => length > 0)
}

const textOf = (clause: readonly Word[] | undefined) => clause?.map(({ text }) => text).join(' ')

/** The first clause that has a word which readers aren't told, and that wasn't surely for the writer. */
function leftOutOf(request: string, told: readonly Word[]): string | undefined {
  const known = new Set(told.map(({ word }) => rootOf(word)))
  const clause = clausesOf(wordsOf(withHalfSpaces(request))).find((words) => {
    const said = words.filter(({ word }) => mayBeMissed(word))
    const missing = said.filter(({ word }) => !known.has(rootOf(word)))
    // «کانال پرورش‌دهنده‌ها می‌خوام بذارم»
    const isSent = /^(?:بذار|بفرست|بزن)(?:م|یم)$/.test(words.at(-1)!.word)
    return missing.length > 0 && !((missing.length === said.length || isSent) && namesDestination(words))
  })
  return textOf(clause)
}

/** «بچه‌های کلاس سوم رو» has lost its verb, «از زبون خودم که پرستارم» bids somebody write. */
const broken =
  /(?<!(?:^| )(?:دو|یک|پیاده|تند)) (?:رو|را|که|از|به|با|برای?|واسه|و|یا)$|(?<!\p{L})از زب[او]ن |مشتری\S* می‌پرس|^(?:ازش|بهش|براش|توش|و|ولی) /u

/** «سازگار با: دیوار» goes on. */
const isBroken = (clause: readonly Word[]) => !clause.at(-1)!.mark.includes(':') && broken.test(textOf(clause)!)

/** «قیمت نزن» */
const withheld = /(?:قیمت|شهریه)\S* (?:رو |را )?ن(?:نویس|زن|ذار|یار|گو)\S*/u

/** What may have got lost, or into the text, on the way from a request to what readers are told: in its user's words. */
export function doubtAbout({ request, isAd }: Pick<Brief, 'request' | 'isAd'>): string | undefined {
  // Beside a photo stands little of what was typed.
  const said = isAd ? undefined : saidOf(request)
  const told = wordsOf(said?.subject ?? toldIn(request).text)
  const [wish] = withheld.exec(request) ?? []
  if (wish && isPriced(toldIn(request).text)) return wish
  // «برای مدرسهٔ فرزانگان. جشنواره برگزار شد»
  const clauses = clausesOf(told)
  const isForWhom = (clause: readonly Word[]) =>
    !isAd && clause === clauses[0] && /^(?:برای?|واسه) /.test(textOf(clause)!) && !hasVerb(textOf(clause)!)
  const isWrong = (clause: readonly Word[]) => speaksToWriter(clause) || isBroken(clause) || isForWhom(clause)
  return (said ? undefined : leftOutOf(request, told)) ?? textOf(clauses.find(isWrong))
}
