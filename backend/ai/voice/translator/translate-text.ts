import { sentencesByLine } from '#backend/ai/hub/sentences.ts'
import type { LanguageModel } from '#backend/ai/model/language-model.ts'
import { isKept } from './kept-parts.ts'
import { type Manner, type Order, type Sentence, type Term, translatePart, type Wishes } from './written-translation.ts'

type OtherManner = Manner & Order

export interface Translation {
  text: string
  /** Sentence by sentence. */
  segments: { source: string; target: string }[]
  /** Other wordings, by their manner. */
  others: Partial<Record<OtherManner, string>>
  /** Words of the original that mean two things. */
  unclear: string[]
  usedTerms: string[]
}

interface Request extends Wishes {
  terms: readonly Term[]
  /** It is read once more. */
  isPrecise?: boolean
  /** Other wordings that are wanted too. */
  others?: readonly OtherManner[]
  /** What shall be said otherwise. */
  earlier?: { translation: Pick<Translation, 'segments' | 'unclear'>; order: Order }
}

/** Whoever has waited so long for a translation gets it at once: more wordings would take as long again, each of them. */
const patience = 15_000

/** How many parts of a long text are translated at a time. */
const atOnce = 4

export async function translateText(
  model: LanguageModel,
  text: string,
  { terms: all, isPrecise, others = [], earlier, ...wishes }: Request,
): Promise<Translation> {
  let count = 0
  const named = (source: string): Sentence => {
    const target = earlier?.translation.segments[count]?.target
    count += 1
    return { name: `sentence_${count}`, source, target }
  }
  const lines = sentencesByLine(text).map((line) => line.map(named))
  const textOf = (targets: Record<string, string>) =>
    lines.map((line) => line.map(({ name }) => targets[name]!.trim()).join(' ')).join('\n')
  const terms = all.filter(({ source, caseSensitive }) => has(text, source, caseSensitive))
  const parts = partsOf(lines.flat())
  const begun = Date.now()

  const translated = await inTurns(parts, async (part, at) => {
    const before = (parts[at - 1] ?? []).slice(-2).map(({ source }) => source)
    const about = { before: before.join(' '), terms, sentences: part, order: earlier?.order }
    const first = await translatePart(model, about, wishes)
    const drafts = part.map((sentence) => ({ ...sentence, target: first.sentences[sentence.name]! }))
    const checked = drafts.filter(({ source, target }) => isPrecise || !isKept(source, target))
    if (checked.length === 0) return first
    const second = await translatePart(model, { ...about, sentences: checked, order: 'check' }, wishes)
    return { ...first, sentences: { ...first.sentences, ...second.sentences } }
  })

  const targets: Record<string, string> = Object.assign({}, ...translated.map(({ sentences }) => sentences))
  const whole = textOf(targets)
  const reworded = async (manner: OtherManner) => {
    const sentences = lines.flat().map((sentence) => ({ ...sentence, target: targets[sentence.name] }))
    const other = await translatePart(model, { before: '', terms, sentences, order: manner }, { ...wishes, manner })
    const isWhole = sentences.every(({ name, source }) => isKept(source, other.sentences[name]!))
    return isWhole ? [[manner, textOf(other.sentences)] as const] : []
  }
  const isQuick = Date.now() - begun < patience
  // Nobody loses the translation for one that fails, and one that lacks something isn't shown.
  const wordings = await Promise.allSettled(isQuick ? others.map(reworded) : [])
  return {
    text: whole,
    segments: lines.flat().map(({ name, source }) => ({ source, target: targets[name]!.trim() })),
    others: Object.fromEntries(wordings.flatMap((wording) => (wording.status === 'fulfilled' ? wording.value : []))),
    unclear:
      earlier?.translation.unclear ?? translated.flatMap(({ unclear }) => unclear).filter((word) => has(text, word)),
    usedTerms: [...new Set(terms.filter(({ target }) => has(whole, target)).map(({ source }) => source))],
  }
}

const has = (text: string, word: string, caseSensitive = false) =>
  caseSensitive ? text.includes(word) : text.toLowerCase().includes(word.toLowerCase())

const partLength = 2000
/** What a sentence takes up in an answer besides itself. */
const nameLength = 20

function partsOf(sentences: readonly Sentence[]): Sentence[][] {
  const parts: Sentence[][] = []
  let length = partLength
  for (const sentence of sentences) {
    const own = sentence.source.length + nameLength
    if (length + own > partLength) {
      parts.push([])
      length = 0
    }
    parts.at(-1)!.push(sentence)
    length += own
  }
  return parts
}

async function inTurns<Part, Result>(parts: readonly Part[], work: (part: Part, at: number) => Promise<Result>) {
  const done: Result[] = []
  while (done.length < parts.length) {
    const from = done.length
    done.push(...(await Promise.all(parts.slice(from, from + atOnce).map((part, at) => work(part, from + at)))))
  }
  return done
}
