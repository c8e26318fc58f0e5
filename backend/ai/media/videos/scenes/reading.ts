import { actOut } from './act-out.ts'
import { type Act, type Being, isAlive, type Phrase, type Scene } from './being.ts'
import { type DeedName, deeds } from './deeds.ts'
import type { How } from './lexicon.ts'
import { add, isWorn, relate } from './relate.ts'
import type { Found } from './word-at.ts'

/** How far a prompt has been read. */
export class Reading {
  readonly scene: Scene = {
    beings: [],
    places: [],
    lights: [],
    isSnowy: false,
    isCrowded: false,
    needsWindow: false,
    denied: [],
    undrawn: [],
  }
  /** All that nouns have named. */
  readonly named: Being[] = []
  /** Since the last deed. */
  phrases: Phrase[] = []
  /** Whom the words are about. */
  topic: Being[] = []
  /** Whom they were about before they told more of somebody else. */
  outer: Being[] = []
  /** What is done; a noun stands before its object («در حال خوردن …»), places follow also verbs («میره تو دریا»). */
  pending: { deed: DeedName; text: string; isNoun: boolean } | undefined
  /** The word before, unless it says nothing. */
  before: Found['word']['is'] = 'stop'
  /** What adjectives belong to. */
  last: Being[] = []
  isLens = false
  isDenied = false
  /** What is denied would belong to what is named before. */
  isOfName = false
  // Of the next noun
  how: How | undefined
  count = 0
  color: string | undefined
  scale = 1
  isSeveral = false
  isFull = false
  isJoined = false

  fail(text: string) {
    this.scene.undrawn.push(text)
  }

  /** The wind, the sun: it does something, but nobody draws it among the others. */
  nothing(text: string) {
    if (!this.how && !this.pending) this.phrases.push({ beings: [], text, isNature: true })
    this.how = undefined
    this.last = []
    // «یه روز برفی، مردم …»: one day.
    this.count = 0
  }

  readonly hasSubject = () => this.topic.length > 0 || this.phrases.some(({ how, beings }) => !how && beings.length > 0)

  /** Has what is pending done. */
  settle() {
    const { deed, text, isNoun } = this.pending ?? {}
    this.pending = undefined
    if (deed) this.act(deed, text!, { isNoun: isNoun === true })
  }

  act(name: DeedName, text: string, more: Partial<Act> = {}) {
    const { phrases, topic } = this
    const doers = actOut(this.scene, { deed: deeds[name], name, text, phrases, topic, ...more })
    // «بستنیش افتاده و گریه می‌کنه»
    if (doers.some(isAlive) || !topic.some(isAlive)) this.topic = doers
    this.phrases = []
    this.last = []
  }

  /** What was named without doing anything is there. */
  close() {
    this.settle()
    const phrases = this.phrases.filter(({ isOwner, beings }) => !isOwner && beings.length > 0)
    this.phrases = []
    this.last = []
    this.how = undefined
    this.isLens = false
    const odd = phrases.find(({ isNext }) => isNext)
    if (odd) this.fail(odd.text)
    const heads = phrases.filter(({ how }) => !how)
    let head = heads[0]?.beings ?? this.topic
    for (const [index, phrase] of phrases.entries()) {
      const { how, beings } = phrase
      if (!how) {
        head = beings
        add(this.scene, head)
        continue
      }
      // «کنار زنی با لباس قرمز»
      const isDress = how === 'with' && (beings[0]!.kind === 'garment' || isWorn(beings[0]!))
      const last = phrases[index - 1]?.beings ?? []
      relate(this.scene, isDress && last.some(isAlive) ? last : head, phrase)
      // «دختر با گربه‌اش روی مبل»
      if (how === 'with' && beings.every(isAlive)) head = [...head, ...beings]
    }
    if (heads.length > 0) this.topic = heads.findLast(({ beings }) => beings.some(isAlive))?.beings ?? head
  }
}
