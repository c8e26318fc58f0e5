import type { LanguageModel } from '#backend/ai/model/language-model.ts'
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
  earlier?: { segments: Translation['segments']; order: Order }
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
    const target = earlier?.segments[count]?.target
    count += 1
    return { name: `sentence_${count}`, source, target }
  }
  const lines = linesOf(text).map((line) => line.map(named))
  const textOf = (targets: Record<string, string>) =>
    lines.map((line) => line.map(({ name }) => targets[name]!.trim()).join(' ')).join('\n')
  const terms = all.filter(({ source, caseSensitive }) => has(text, source, caseSensitive))
  const parts = partsOf(lines.flat())
  const begun = Date.now()

  const translated = await inTurns(parts, async (part, at) => {
    const before = (parts[at - 1] ?? []).slice(-2).map(({ source }) => source)
    const about = { before: before.join(' '), terms, sentences: part, order: earlier?.order }
    const first = await translatePart(model, about, wishes)
    if (!isPrecise) return first
    const drafts = part.map((sentence) => ({ ...sentence, target: first.sentences[sentence.name] }))
    const second = await translatePart(model, { ...about, sentences: drafts, order: 'check' }, wishes)
    return { ...first, sentences: second.sentences }
  })

  const targets: Record<string, string> = Object.assign({}, ...translated.map(({ sentences }) => sentences))
  const whole = textOf(targets)
  const reworded = async (manner: OtherManner) => {
    const sentences = lines.flat().map((sentence) => ({ ...sentence, target: targets[sentence.name] }))
    const other = await translatePart(model, { before: '', terms, sentences, order: manner }, { ...wishes, manner })
    return [manner, textOf(other.sentences)]
  }
  const isQuick = Date.now() - begun < patience
  // Nobody loses the translation for one that fails.
  const wordings = await Promise.allSettled(isQuick ? others.map(reworded) : [])
  return {
    text: whole,
    segments: lines.flat().map(({ name, source }) => ({ source, target: targets[name]!.trim() })),
    others: Object.fromEntries(wordings.flatMap((wording) => (wording.status === 'fulfilled' ? [wording.value] : []))),
    unclear: translated.flatMap(({ unclear }) => unclear),
    usedTerms: [...new Set(terms.filter(({ target }) => has(whole, target)).map(({ source }) => source))],
  }
}

const has = (text: string, word: string, caseSensitive = false) =>
  caseSensitive ? text.includes(word) : text.toLowerCase().includes(word.toLowerCase())

/** A full stop ends no sentence in "Dr. Smith" and "2. Send it". */
const end = /(?<=[.!?؟…]["”»)\u2069]?)(?<!(?:\b(?:Mrs?|Ms|Dr|Prof|vs|e\.g|i\.e)|(?:^|\s)[\d۰-۹]{1,2})\.)\s+/

/** The sentences of each line. */
const linesOf = (text: string): string[][] => text.split('\n').map((line) => line.trim().split(end).filter(Boolean))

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
