import { type Brief, turn } from './brief.ts'
import { asidesFor, closingsOf, isNoShopping, saidIn } from './invitations.ts'
import { type Request, topicOf } from './read-request.ts'
import { isService, linesFor } from './things.ts'

/** What is said beside the user's own words. */
export interface Beside {
  /** Below the first line. */
  above: string[]
  /** Before the invitation. */
  below: string[]
}

/** «فروش ویژه یلدا: آجیل», «حراج آخر فصل پالتو» */
export const offering =
  /^(?:(?:فروش|حراج|تخفیف|جشنواره|آف)[^:]{0,25}: |(?:حراج|جشنواره|فروش)(?: (?:آخر|ویژه|بزرگ|فوق‌العاده|فصل|پاییزه|پاییزی|زمستانه|زمستونی|تابستانه|بهاره|یلدا|یلدایی|نوروزی|عید))+ )/u

/** «تالار برای عروسی و عزا», «دسته‌گل ترحیم» */
const isOfGrief = /(?<!\p{L})(?:عزا|ختم|ترحیم|چهلم|فوت|مزار|سوگ|خیرات|تسلیت)(?!\p{L})/u

/** What is true of the thing that a text offers, whoever sells it; nothing where something in it speaks against that. */
export function linesOf(request: Request): readonly string[] {
  const { kind, isTold } = request
  const said = saidIn(request)
  if (isTold || !['goods', 'offer', 'class'].includes(kind) || isOfGrief.test(said)) return []
  const topic = topicOf(request).replace(offering, '')
  return isNoShopping.test(said) && !isService(topic) ? [] : linesFor(topic)
}

/** True of everything of its kind, or fitting below such news; `count` takes others each time. */
export function besideFor(brief: Brief, request: Request, count: number): Beside {
  const isPersian = brief.language === 'fa'
  const closings = isPersian ? closingsOf(request) : []
  if (closings.length > 0) return { above: [], below: [turn(closings, count)] }
  const lines = isPersian ? linesOf(request) : []
  // Whoever posts about the same goods every day doesn't want to say the same every day.
  const line = lines.length > 0 ? [turn(lines, saidIn(request).length + count)] : []
  return { above: line, below: asidesFor(brief, request) }
}

/** All that may stand there. */
export const allBeside = (request: Request): readonly string[] => [...closingsOf(request), ...linesOf(request)]
