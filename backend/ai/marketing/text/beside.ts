import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { type Brief, turn } from './brief.ts'
import { isDenied, isPriced } from './facts.ts'
import { asidesFor, closingsOf, isNoShopping, isOwnNews, saidIn } from './invitations.ts'
import { type Request, topicOf } from './read-request.ts'
import { goods, serviceNamed, type Thing, thingNamed } from './things.ts'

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

/** «ما خانوادگی رب گوجه می‌پزیم», «فروش ویژه جوراب شروع شد» */
const making =
  /(?:می‌پز|می‌فروش|درست می‌کن|می‌دوز|می‌باف|می‌ساز|تولید می‌کن|آورد|سفارش می‌گیر|دار)(?:م|یم)(?!\p{L})|موجود(?:ه| است)|شروع شد| بخر(?:ید)? |از ما (?:بخوا|بخر)/u

/** «تالار برای عروسی و عزا», «دسته‌گل ترحیم» */
const isOfGrief = /(?<!\p{L})(?:عزا|ختم|ترحیم|چهلم|فوت|مزار|سوگ|خیرات|تسلیت)(?!\p{L})/u

/** What a text offers, as far as it is known; nothing where something in it speaks against what is said of such things. */
export function thingOf(request: Request): Thing | undefined {
  const thing = thingOffered(request)
  const said = saidIn(request)
  return thing && (isOfGrief.test(said) || (goods.includes(thing) && isNoShopping.test(said))) ? undefined : thing
}

function thingOffered(request: Request): Thing | undefined {
  const { kind, isTold, facts } = request
  const topic = topicOf(request).replace(offering, '')
  if (kind === 'goods' || kind === 'offer' || kind === 'class') return thingNamed(topic)
  if (kind !== 'news' || isDenied(topic) || isOwnNews(request)) return undefined
  // «پیک ما مریض است» offers none.
  if (!isTold) return / (?:ما|من) |‌?(?:مون|مان) /u.test(topic) ? undefined : serviceNamed(topic)
  // «روز پدر نزدیکه، ما ساعت مردونه داریم»
  const had = facts.flatMap(({ text }) => /^(?:ما|من) (.+ )(?:داریم|دارم|آوردیم|می‌فروشیم)/u.exec(text)?.[1] ?? [])
  const said = saidIn(request).replace(/(?<=\p{L}{3})(?:مون|مان)(?!\p{L})/gu, '')
  // A sentence that only begins with a thing may say anything of it.
  const isOffered = making.test(said) || isPriced(said)
  const thing = [...(isOffered ? [topic] : []), ...had].map(thingNamed).find(Boolean)
  // «کلاس اولیمون» is no class to be had.
  return isDenied(saidIn(request)) || thing?.names.includes('کلاس') ? undefined : thing
}

/** «تشک دونفره»: nobody asks then whether it should be for one or two. */
const isAnswered = (question: string, said: string): boolean => {
  const words = readWords(said)
  return / یا /.test(question) && readWords(question).list.some(({ text }) => text.length > 3 && words.has(text))
}

/** True of everything of its kind, or fitting below such news; `count` takes others each time. */
export function besideFor(brief: Brief, request: Request, count: number): Beside {
  const closings = brief.language === 'fa' ? closingsOf(request) : []
  if (closings.length > 0) return { above: [], below: [turn(closings, count)] }
  const thing = brief.language === 'fa' ? thingOf(request) : undefined
  if (!thing) return { above: [], below: asidesFor(brief, request) }
  // Whoever posts about the same goods every day doesn't want to say the same every day.
  const start = brief.request.length + count
  const isShort = brief.length === 'short'
  const open = thing.questions.filter((question) => !isAnswered(question, saidIn(request)))
  const questions = isShort || open.length === 0 ? [] : [turn(open, start)]
  return { above: [turn(thing.lines, start)], below: [...questions, ...asidesFor(brief, request).slice(1)] }
}

/** All that may stand there. */
export function allBeside(request: Request): readonly string[] {
  const thing = thingOf(request)
  return [...closingsOf(request), ...(thing ? [...thing.lines, ...thing.questions, ...thing.advice] : [])]
}
