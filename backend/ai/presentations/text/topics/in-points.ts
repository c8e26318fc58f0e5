import { readWords } from '#backend/ai/hub/words/read-words.ts'

const longest = 60
const mostPoints = 6

/** «از», «به‌ویژه» and the like go on with what stands before them. */
const goingOn =
  /^(?:و|از|در|با|به|بر|تا|یا|نه|بی|که|هر|هم|مثل|مانند|مگر|برای|سپس|سالروز|گاه|گاهی|ازجمله|بیشتر|حتی|\S+ترین)(?:[ ‌]|$)/

/**
 * «قلعهٔ رودخان، تالاب انزلی و …»: each of them is a point; nothing where a word may belong to its neighbour, as in «کنترل فشار، قند
 * و چربی».
 */
function listIn(sentence: string): string[] {
  if (/[:؟?!()«.]/.test(sentence) || readWords(sentence).hasVerb()) return []
  const things = sentence.split('، ')
  const isWord = (thing: string) => /^\S+(?: و \S+)?$/.test(thing)
  const [, one = '', other = ''] = /^(\S+) و (\S+)$/.exec(things.at(-1)!) ?? []
  const all = one && things.slice(0, -1).every(isWord) ? [...things.slice(0, -1), one, other] : things
  const isSure = one ? all.every(isWord) : !all.some(isWord) || all.every((thing) => !thing.includes(' '))
  return isSure &&
    all.length > 2 &&
    all.length <= mostPoints &&
    all.every((thing) => thing.length < longest && !goingOn.test(thing))
    ? all
    : []
}

function pointsOf(paragraph: string): string[] {
  const clauses = paragraph.split(/[.] |؛ (?:و )?/).map((clause) => clause.replace(/\.$/, ''))
  const list = clauses.length === 1 ? listIn(clauses[0]!) : []
  return list.length > 0 ? list : clauses
}

/** A text of paragraphs as slides show it: each clause, or each thing of a list, is a point of its own. */
export const inPoints = (text: string): string =>
  text
    // «۱۹۳۹: لهستان؛ ۱۹۴۰: فرانسه»
    .replace(/^(- )(?=[\d۰-۹]{4}: ).*$/gm, (line) => line.replace(/؛ (?=[\d۰-۹]{4}: )/g, '\n- '))
    .split('\n')
    .map((line) => {
      const points = /^(?:$|[-#|>]|[\d۰-۹]+\.)/.test(line) ? [] : pointsOf(line)
      return points.length > 1 ? points.map((point) => `- ${point}`).join('\n') : line
    })
    .join('\n')
