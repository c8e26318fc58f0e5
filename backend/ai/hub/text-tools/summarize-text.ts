import { readWords } from '../words/read-words.ts'
import { isGreeting, withoutCourtesy } from './courtesy.ts'
import { correctPersian } from './persian-corrections.ts'
import { joining, leansOn } from './refers-back.ts'
import { sentencesOf } from './rewrite-text.ts'
import { isBinding, lossesOf } from './sentence-worth.ts'
import { inFewerWords } from './shorter-wordings.ts'

/** The sentences that a text would miss most, in its own order. */
export function keySentences(text: string, count: number): string[] {
  const sentences = sentencesOf(text)
  const losses = lossesOf(sentences)
  const first = [...sentences.keys()].sort((a, b) => losses[b]! - losses[a]!).slice(0, count)
  return sentences.filter((_, at) => first.includes(at))
}

const myDeed = /(?:شد|کرد|رفت|بود|گفت|داشت|گرفت|زد|[او]ومد|آمد|داد|دید|رسید|خرید|م[او]ند|خواست|خورد|فهمید)ی?م(?!\p{L})/u
/** What somebody has lived through follows from what was before, sentence by sentence. */
const isStory = (sentences: readonly string[]) =>
  sentences.filter((sentence) => myDeed.test(sentence)).length > sentences.length / 3 &&
  !sentences.some((sentence) => /لطفا|خواهش|[؟?]$/u.test(sentence))

/** «همکاران گرامی، …», «به اطلاع ساکنان می‌رساند …» */
const address =
  /^(?:احتراماً،? )?(?:[^،.:!؟]{0,40}(?<!\p{L})(?:گرامی|محترم|عزیز|عزیزم|گلم|جان|جون)(?: [^،.:!؟]{1,30})?، |به اطلاع [^،.!؟]{2,40} می‌?رسان(?:د|م|یم)(?: که)?،? )/u
/** Why, what for, for example, and what stands in brackets. */
const asides = /(?<! و)[،,]? (?:چون|زیرا|چرا که|مثلاً?|(?:که|تا) بت[او]+ن\S*) [^.!؟]*(?=[.!]?$)|\s*\([^()\d۰-۹]*\)/gu

/** How a summary says a sentence: to nobody, without reasons behind what it says, and in few words. */
export const briefly = (sentence: string): string => {
  const rest = withoutCourtesy(sentence).replace(address, '')
  const said = rest.replace(asides, (aside, at: number) =>
    readWords(rest.slice(0, at)).hasVerb() && !isBinding(aside) ? '' : aside,
  )
  return inFewerWords(said)
}

/** A summary is that much of its text at most. */
const longest = 0.85
/** What may be lost for each sentence of a text. */
const bearable = 0.065
/** What goes even from a summary that is short enough: of a long text more. */
const triflingIn = (sentences: readonly string[]) => (sentences.length > 12 ? 0.12 : 0.05)

/** «با تشکر، مدیریت دبستان», «راستی دخترتون بهتر شد؟» */
const beside = /^(?:با )?(?:تشکر|سپاس|احترام|آرزوی)[^.!؟\d۰-۹]{0,50}\.?$|^راستی.*؟$/u

const briefSentencesOf = (text: string) =>
  sentencesOf(text)
    .map(briefly)
    .filter((sentence) => sentence && !isGreeting(sentence) && !beside.test(sentence))

const lengthOf = (sentences: readonly string[]) => sentences.join(' ').length

/** Some sentences of a text that can stand for all of it; nothing where too much would be missed. */
export function summaryOf(text: string): string[] | undefined {
  const brief = briefSentencesOf(text)
  // Who types «میخوام» means «می‌خوام», and reads it again as it was typed.
  const sentences = brief.map((sentence) => correctPersian(sentence, ['spacing']).output)
  if (sentences.length < 4 || isStory(sentences)) return undefined
  const kept = withoutLeast(sentences, text.trim().length * longest)
  return (
    kept &&
    brief.flatMap((sentence, at) =>
      !kept.has(at) ? [] : at === 0 || kept.has(at - 1) ? sentence : sentence.replace(joining, ''),
    )
  )
}

/** Which sentences stay when those go that will be missed least; nothing where too much would be lost. */
function withoutLeast(sentences: readonly string[], most: number): ReadonlySet<number> | undefined {
  const losses = lossesOf(sentences)
  const kept = new Set(sentences.keys())
  const leaning = sentences.map((_, at) =>
    [...sentences.keys()].filter((later) => later > at && leansOn(sentences, later, at)),
  )
  /** A sentence with those that can't be understood without it. */
  const groupOf = (at: number): number[] => {
    const group = [at]
    for (const one of group) group.push(...leaning[one]!.filter((later) => kept.has(later) && !group.includes(later)))
    return group
  }
  const lossOf = (group: readonly number[]) => group.reduce((sum, at) => sum + losses[at]!, 0)
  const limit = bearable * sentences.length
  let lost = 0
  while (kept.size > 1) {
    const excess = lengthOf(sentences.filter((_, at) => kept.has(at))) - most
    /** What is lost for each letter that has to go. */
    const price = (group: readonly number[]) =>
      lossOf(group) / Math.min(lengthOf(group.map((at) => sentences[at]!)), Math.max(1, excess))
    const [least] = [...kept]
      .filter((at) => at > 0)
      .map(groupOf)
      .sort((a, b) => price(a) - price(b))
    lost += lossOf(least!)
    if (excess <= 0 && (lossOf(least!) > triflingIn(sentences) || lost > limit)) break
    if (lost > limit) return undefined
    for (const at of least!) kept.delete(at)
  }
  return kept
}
