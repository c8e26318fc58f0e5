import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { plainText } from '#backend/core/plain-text.ts'
import { findOrders, type Matter, matters, type Task } from './orders.ts'
import { withoutPoliteness } from './politeness.ts'
import { isNoun, isSaid } from './predicates.ts'
import { isForWriter, withoutReader } from './reader-phrases.ts'
import { speaksOfReader } from './speaks-of-reader.ts'
import { type Purpose, purposes } from './wording.ts'

/** One thing that a letter says. */
export interface Point {
  /** What a noun alone is about; the user's own sentences have none. */
  matter?: Matter
  text: string
  /** What the user calls it: «اعتراض», «قدردانی». */
  noun?: string
  reason?: string
}

export interface LetterRequest {
  /** As the writer calls them: «رئیسم», «خانم کریمی». */
  reader?: string
  points: readonly Point[]
  wantsEnglish: boolean
  /** How it should sound, where the request says so. */
  tones?: readonly string[]
  /** Why no letter can be made of it, and what would help. */
  problem?: string
}

export const problems = {
  reader: 'جمله را همان‌طور بنویسید که گیرنده باید بخواند؛ مثلاً: «لطفاً کتابم را بفرستید.»',
  nothing: 'بنویسید چه می‌خواهید بگویید؛ متن از جمله‌های خودتان ساخته می‌شود.',
  orders: 'فقط همان جمله‌هایی را بنویسید که گیرنده باید بخواند؛ بقیه‌اش با ما.',
  topic: (topic: string) =>
    `دربارهٔ «${topic}» چه می‌خواهید بگویید؟ همان را در یک جمله بنویسید؛ مثلاً: «جلسهٔ فردا برگزار نمی‌شود.»`,
}

/** Takes apart what users type: whom it is for, and what that one is to read. */
export function readRequest(typed: string, purpose?: Purpose): LetterRequest {
  const { text, called, ...wishes } = withoutPoliteness(typed)
  const orders = findOrders(text)
  const found = { ...wishes, reader: called ?? orders.find(({ reader }) => reader)?.reader, points: [] }
  const points: FoundPoint[] = []
  const fail = (problem: string) => ({ ...found, problem })
  const isTold = orders.some(({ reader }) => reader !== undefined)

  const before = text
    .slice(0, orders[0]?.start)
    .replace(/(?:^| )(?:و|،)\s*$/, '')
    .trim()
  const pieces = orders.map(({ task, about, end }, index) => {
    const rest = text.slice(end, orders[index + 1]?.start).trim()
    // What follows «بگو» is a sentence, whatever it looks like.
    return { task: task === 'tell' && !rest ? undefined : task, text: [about, rest].filter(Boolean).join(' ') }
  })
  if (before) pieces.unshift({ task: undefined, text: before })

  for (const [index, { task, text: said }] of pieces.entries()) {
    if (task === 'want') return fail(problems.reader)
    if (isTold && speaksOfReader(said)) return fail(problems.reader)
    if (said) {
      const read = pointsOf(said, task, purpose)
      if (typeof read === 'string') return fail(read)
      points.push(...read)
    } else if (task && task !== 'tell' && task !== 'ask') {
      const lost = task === 'condolence' && index > 0 ? lossIn(points.pop()!.text) : undefined
      if (index > 0 && !lost) return fail(problems.reader)
      points.push({ matter: task, text: '', ...lost })
    }
  }
  // «سؤال: پارکینگ دارید؟»
  const full = points.filter(({ matter, text }) => text || !matter || speaksForItself.includes(matter))
  if (full.length === 0) return fail(problems.nothing)
  return { ...found, reader: found.reader ?? full.find(({ reader }) => reader)?.reader, points: full }
}

/** «پدر همکارم فوت کرده» says whom to write to; all else that is told before an order is about somebody. */
function lossIn(news: string) {
  const [, lost] = /^(?:متأسفانه |متاسفانه )?(.+?) (?:فوت|درگذشت)/u.exec(news) ?? []
  const found = withoutReader(`درگذشت ${lost}`, 'condolence')
  return lost && found.reader ? found : undefined
}

const speaksForItself: readonly Matter[] = [
  'thanks',
  'apology',
  'congratulation',
  'condolence',
  'resignation',
  'refusal',
  'acceptance',
]

type FoundPoint = Point & { reader?: string }

/** The points of a piece, or why there are none. */
function pointsOf(typed: string, task?: Task, purpose?: Purpose): FoundPoint[] | string {
  const said = typed.replace(/^مبنی بر (?:این ?\u200c?که )?/u, '')
  if (readWords(said).has('بگو', 'بنویس', 'بپرس', 'بگی', 'بنویسی') || isForWriter(said)) return problems.orders
  if (task === 'ask') return [{ text: `${said.replace(/^(?:اگه|اگر) /, 'آیا ').replace(/[.؟?!]+$/, '')}؟` }]

  const named = namedPoints(said)
  if (named) return named
  const ordered = task === 'tell' || task === 'want' ? undefined : task
  if (isSaid(said) || (task === 'tell' && said.includes(' '))) {
    if (ordered === 'thanks' || ordered === 'apology') return [{ matter: ordered, text: `که ${said}` }]
    // «درخواست کن قسطم عقب بیفتد»
    const isOfReader = ordered === 'congratulation' || ordered === 'condolence' || ordered === 'request'
    return isOfReader ? problems.reader : [{ text: said }]
  }
  if (ordered) return [{ matter: ordered, ...withoutReader(said, ordered) }]
  if (purpose) {
    const { matter, noun } = purposes[purpose]
    return [{ matter, text: noun && !readWords(said).has(noun) ? `${noun} ${said}` : said }]
  }
  // «نامه به بانک برای بستن حساب»
  const [, aim] = /^برای (\S{2,}[دت]ن .+)$/u.exec(said) ?? []
  if (aim) return [{ matter: 'request', text: `درخواست ${aim}` }]
  return said.includes(' ') ? problems.topic(said.replace(/^(?:برای|درباره‌?ی?|دربارهٔ) /u, '')) : problems.nothing
}

/** «درخواست وام چون …»: what begins with a noun that letters are written for, and all that follows it. */
function namedPoints(said: string): FoundPoint[] | undefined {
  const [head, rest] = headOf(said)
  const [first = '', ...others] = head.split(' ')
  const isLeave = /^\S+ (?:روز|هفته|ساعت|ماه) مرخصی/u.test(head)
  const matter = matters.get(plainText(first).replaceAll('\u200c', '')) ?? (isLeave ? 'request' : undefined)
  if (!matter || !isNoun(head, matter !== 'request' && matter !== 'resignation')) return undefined

  const isWhole = matter === 'request' || plainText(first) === 'تولد'
  const about = isWhole ? head : others.join(' ').replace(manner, '')
  // «شکایت به شهرداری از سد معبر»
  const [to = '', office] = (/^(?:شکایت|گله)/.test(first) && /^به (\S+(?: \S+)?) (?=از |بابت )/u.exec(about)) || []
  const { text, reader = office } = withoutReader(about.slice(to.length), matter)
  const [because = '', reason] = /^(?:چون|زیرا|چونکه|چون که) ([^.؟!\n]+)[.؟!\n]*/u.exec(rest) ?? []
  const further = rest.slice(because.length).trim()
  const noun = isWhole || matter === 'refusal' ? undefined : first.replace(/‌?نامه$/, '')
  return [{ matter, text, reader, noun, reason: reason?.trim() }, ...(further ? [{ text: further }] : [])]
}

/** «تشکر ویژه از …» */
const manner = /^(?:محترمانه|مؤدبانه|مودبانه|ویژه|صمیمانه|فراوان|رسمی|کتبی|فوری)ٔ? /

/** The noun with all that belongs to it; what else is said follows. */
function headOf(said: string): [string, string] {
  const end = [...said.matchAll(/[،,؛:.\n]\s*|\s(?=(?:چون|زیرا|چونکه) )/gu)].find(({ index, 0: mark }) => {
    const next = said.slice(index + mark.length)
    return /^(?:چون|زیرا)/.test(next) || /[.\n]/.test(mark) || isSaid(next.split(/[،؛.\n]/)[0]!)
  })
  return end
    ? [said.slice(0, end.index).trim(), said.slice(end.index + end[0].length).trim()]
    : [said.replace(/[.!؟\s]+$/u, ''), '']
}
