import { readWords } from '#backend/ai/hub/words/read-words.ts'

const longest = 60
const mostPoints = 6

/** «ماسوله، قلعهٔ رودخان و لاهیجان»: each of them is a point; nothing where it isn't sure which belong together. */
function listIn(sentence: string): string[] {
  if (/[:؟?!()«.]/.test(sentence) || readWords(sentence).hasVerb()) return []
  const things = sentence.split('، ')
  const last = things.pop()!.replace(/^و /, '')
  // «لاهیجان و ییلاق‌های ماسال», but «کم‌ترین زمان و هزینه»
  const [, one, other] = /^(\S+(?: \S+)?) و (.+)$/.exec(last) ?? []
  const all = [...things, ...(one && other ? [one, other] : [last])]
  // «آسیب قلب، کبد و روان، …»
  const isTied = things[0]?.includes(' ') && things[1]?.includes(' و ')
  return all.length > 2 && all.length <= mostPoints && !isTied && all.every(({ length }) => length < longest) ? all : []
}

function pointsOf(paragraph: string): string[] {
  const clauses = paragraph.split(/[.] |؛ /).map((clause) => clause.replace(/\.$/, ''))
  const list = clauses.length === 1 ? listIn(clauses[0]!) : []
  return list.length > 0 ? list : clauses
}

/** A text of paragraphs as slides show it: each clause, or each thing of a list, is a point of its own. */
export const inPoints = (text: string): string =>
  text
    .split('\n')
    .map((line) => {
      const points = /^(?:$|[-#|>]|[\d۰-۹]+\.)/.test(line) ? [] : pointsOf(line)
      return points.length > 1 ? points.map((point) => `- ${point}`).join('\n') : line
    })
    .join('\n')
