import { isPastStem, isVerb } from '#backend/ai/hub/words/verbs.ts'
import { plainText } from '#backend/core/plain-text.ts'

/** What somebody else does, and how it is said to one who does it. */
export interface ThirdPerson {
  /** «بفرستد»; «فرستاده» is "done". */
  mood: 'wish' | 'now' | 'past' | 'done'
  areSeveral: boolean
  you: string
}

const being = new Map<string, string>(
  Object.entries({
    'است هست هستند': 'هستید',
    'نیست نیستند': 'نیستید',
    'بود بودند': 'بودید',
    'نبود نبودند': 'نبودید',
    بوده: 'بوده‌اید',
    'دارد دارند': 'دارید',
    'ندارد ندارند': 'ندارید',
  }).flatMap(([words, you]) => words.split(' ').map((word): [string, string] => [word, you])),
)

/** «کند», «بماند»: their «ن» belongs to the verb. */
const endsInN = /^(?:بر|در|باز)?(?:ن?می‌|[بن])?(?:[کز]ن|[بچ]ین|شکن|نشین|\S+ان)$/
/** «بگوید» is said of one, «بروید» to several. */
const endsInY = /(?:گوی|جوی|آی|[بن]یای|نمای|فرمای|افزای|گشای)$/

/** «بیاورد» is «بیاور» with an ending; nothing where it has another one. */
function presentOf(word: string): { base: string; areSeveral: boolean } | undefined {
  const one = word.slice(0, -1)
  if (!word.endsWith('د') || (one.endsWith('ی') && !endsInY.test(one))) return undefined
  const areSeveral = one.endsWith('ن') && !endsInN.test(one)
  return { base: areSeveral ? one.slice(0, -1) : one, areSeveral }
}

/** «نکرد», «می‌رفتند», «نیامد» */
const isPastOf = (word: string) => {
  const [, behindMi] = /^(?:بر|در|باز)?ن?می‌(.+)$/.exec(plainText(word)) ?? []
  if (behindMi) return isPastStem(behindMi)
  const plain = plainText(word)
  return [plain, plain.replace(/^(بر|در|باز)?نی?/, '$1'), plain.replace(/^(?:بر|در|باز)/, '')].some(isPastStem)
}

/** Present and past look alike: «می‌برد», «می‌آورد». */
const alike = /می‌(?:بر|آور|خور|خوان|مان|دان|رسان|گردان|شمر|سپر)د$|^ن(?:ماند|خورد)$/

/** Reads a written verb: «نیاورد», «بفرستدش», «داده‌اند»; nothing for any other word or person. */
export function thirdPerson(word: string): ThirdPerson | undefined {
  const [, verb, object = ''] = /^((?:ن?می‌|[بن]).{2,}د)(ش|شان)$/.exec(word) ?? []
  const done = verb && formOf(verb)
  return done ? { ...done, you: done.you + object } : formOf(word)
}

function formOf(word: string): ThirdPerson | undefined {
  // «نبرَد»
  const [, stem] = /^(.+)َن?د$/.exec(word) ?? []
  if (stem) return { mood: 'wish', areSeveral: word.endsWith('ند'), you: `${stem}ید` }
  const state = being.get(word)
  if (state) return { mood: 'now', areSeveral: word.endsWith('ند'), you: state }
  if (/^(?:باید|نباید|شاید|کارمند|بلند|چند|مانند|نزد|کند|پسند|درصد|بازنشسته|بسته)$/.test(word) && word !== 'کند')
    return undefined
  if (/..ه‌اند$/.test(word) && isPastOf(word.slice(0, -5)))
    return { mood: 'done', areSeveral: true, you: word.replace(/اند$/, 'اید') }
  // «چسبانده», but «فرمانده»
  if (/..ه$/.test(word) && (isPastOf(word.slice(0, -1)) || /..(?<!م)انده$/.test(word)))
    return { mood: 'done', areSeveral: false, you: `${word}‌اید` }
  // «می‌رسید» is mostly said to several.
  if (/^ن?می‌.*ید$/.test(word) && !endsInY.test(word.slice(0, -1))) return undefined
  if (!alike.test(word)) {
    if (isPastOf(word)) return { mood: 'past', areSeveral: false, you: `${word}ید` }
    if (word.endsWith('ند') && isPastOf(word.slice(0, -2)))
      return { mood: 'past', areSeveral: true, you: `${word.slice(0, -2)}ید` }
  }
  const present =
    (isVerb(plainText(word)) || /^(?:(?:ده|زن|گیر)ن?د|[بن]\p{L}{2,}ان(?:ن)?د)$/u.test(word)) && presentOf(word)
  if (!present) return undefined
  return {
    mood: /^(?:بر|در|باز)?ن?می‌/.test(word) ? 'now' : 'wish',
    areSeveral: present.areSeveral,
    you: `${present.base}ید`,
  }
}
