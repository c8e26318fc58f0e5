import { isEntry } from '#backend/ai/hub/words/dictionary.ts'
import { compounds, lexicon, type Word } from './lexicon.ts'

export interface Found {
  word: Word
  /** As typed. */
  text: string
  length: number
  isMany?: boolean
  /** «مادرش» */
  isOwned?: boolean
  isObject?: boolean
  /** «مریضه» */
  isSaid?: boolean
}

/** «گلدون», «حموم» and «خوندن» */
const written = (phrase: string) => phrase.replace(/خون(?=د)/g, 'خوان').replace(/(?<!ا)و(?=[نم])/g, 'ا')

const endings =
  /^(های|هایی|ها|گان|ان|ا(?=یی)|ا(?!ی|م|ت|ش|س)|ای(?=$)|es|s)?(یی|ای|ی|ام|م|ات|ت|اش|ش|مان|مون|تان|تون|شان|شون|مو|تو|شو)?(و|رو|ه|ست|ن|ند|س)?$/

const apart = /^(?:ها|هارو|هاروی|های|هایی|هاش|هاشو|هاشونو|هاشم|هایش|هاشون|هام|هامون|ای|اش|ام|ات|شو|شون)$/

/** With what may hang on its end: «گربه‌هاشونو». */
function withEnding(
  words: string[],
  isEnd: boolean,
  write: (phrase: string) => string,
): Omit<Found, 'text' | 'length'> | undefined {
  const phrase = write(words.join('').replaceAll('\u200c', ''))
  const last = words.at(-1)!
  // «عروس که» is no doll («عروسک»).
  const start = words.slice(0, -1).join('').replaceAll('\u200c', '').length
  for (let end = phrase.length - 1; end > 1 && end >= start; end--) {
    // «بچش» is his child («بچه‌اش»).
    const stem = phrase.slice(0, end)
    const word =
      lexicon.get(stem) ??
      (/^گان/.test(phrase.slice(end)) ||
      (/^(?:بچ|خون|خان|گرب|جوج|نو|تول)$/.test(stem) && /^(?:[متش]و?|مون|شون|تون)$/.test(phrase.slice(end)))
        ? lexicon.get(`${stem}ه`)
        : undefined)
    if (
      !word ||
      !/^(?:noun|place|light|weather|adjective|color|old|young|size|mood|ground|crowded|look)$/.test(word.is)
    )
      continue
    const [match, plural, own, copula] = endings.exec(phrase.slice(end)) ?? []
    if (!match) continue
    // «برگ ها» are no papers («برگه»).
    if (words.length > 1 && (apart.test(last) ? end !== start : end === start)) continue
    // «پر ستاره» is no nurse; nor are things «گردو» and «گردون».
    if (words.length > 1 && !apart.test(last) && !compounds.has(stem)) continue
    if (/^ند?$/.test(copula ?? '') && word.is === 'noun' && word.all[0]!.kind !== 'person') continue
    // Of short words these would make others: «گلو» is no «گل».
    if (end < 4 && copula && !plural && !own && !(isEnd && copula === 'ه')) continue
    // «سیمان» is no wires, «ماهان» no moons.
    const isLiving = word.is === 'noun' && /^(?:person|animal|plant)$/.test(word.all[0]!.kind)
    if (/^(?:ان|گان)$/.test(plural ?? '') && !isLiving) continue
    const isIndefinite = plural === 'ای' && /[هاوی]$/.test(phrase.slice(0, end))
    return {
      word,
      // «دانش‌آموزاش», but «خانه‌اش»
      isMany:
        (!!plural && !isIndefinite) ||
        (words.length === 1 &&
          /^ا[شمت](?:و|ون)?$/.test(phrase.slice(end)) &&
          !/[هیو]$/.test(stem) &&
          !words[0]!.includes('\u200c')),
      isOwned: !!own && !/^(?:یی|ای|ی)$/.test(own),
      isSaid: !plural && !own && /^(?:ه|ست|ن|ند)$/.test(copula ?? ''),
      isObject: /^(?:و|رو)$/.test(copula ?? '') || /^[مشت]و$/.test(own ?? ''),
    }
  }
  return undefined
}

/** «شب تاب» is neither a night nor a swing, whatever is known of both words. */
function isOtherThing([first = '', last = '']: string[]): boolean {
  const [one, other] = [first, last].map((word) => lexicon.get(word.replaceAll('\u200c', '')))
  const isSomebody = one?.is === 'noun' && one.all[0]!.kind === 'person'
  return (
    first.length > 1 &&
    last.length > 2 &&
    /^(?:noun|place|light|weather|nothing)$/.test(one?.is ?? '') &&
    // «توپ بازی» is what it says, «خاله بازی» isn't.
    (other?.is !== 'deed' || isSomebody) &&
    /^(?:noun|place|deed|light|unseen)$/.test(other?.is ?? 'unseen') &&
    // «گاوآهن» is typed with «ا» too.
    [last, last.replace(/^ا/, 'آ')].some(
      (end) => isEntry(`${first}\u200c${end}`) || (first.length > 2 && isEntry(first + end)),
    )
  )
}

const longestPhrase = 7

/** The longest phrase at a place that means something; else its first word, as one that nobody knows. */
export function wordAt(words: string[], index: number): Found {
  for (let length = Math.min(longestPhrase, words.length - index); length > 0; length--) {
    const some = words.slice(index, index + length)
    const next = words[index + length]
    const text = some.join(' ')
    const phrase = text.replace(/[\s\u200c]/g, '')
    const exact = [phrase, written(phrase)]
      .map((key) => (length === 1 || compounds.has(key) ? lexicon.get(key) : undefined))
      .find(Boolean)
    // «عکاسی که …» is somebody, no art.
    const somebody =
      next === 'که' && phrase.length > 3 && phrase.endsWith('ی')
        ? (lexicon.get(written(phrase.slice(0, -1))) ?? lexicon.get(written(phrase.slice(0, -2))))
        : undefined
    if (somebody?.is === 'noun' && (somebody.all[0]!.kind === 'person' || exact?.is === 'adjective'))
      return { word: somebody, text, length }
    // «تو میدون» is a place.
    if (
      /^(?:در|به|از|روی|کنار|دور|یه|یک|وسط)$/.test(words[index - 1] ?? '') &&
      length === 1 &&
      exact?.is === 'deed' &&
      !exact.isNoun
    ) {
      const other = lexicon.get(written(phrase))
      if (other && other !== exact) return { word: other, text, length }
    }
    // «بره هوا», but «یه بره»
    if (phrase === 'بره' && index > 0 && !/^(?:یه|یک|و|با|\.|\d)$/.test(words[index - 1]!))
      return { word: { is: 'deed', deed: 'go', isNoun: false }, text, length }
    // «بغل و گل», but «بغل دیوار»
    if (phrase === 'بغل' && (!next || /^(?:و|\.)$/.test(next)))
      return { word: { is: 'deed', deed: 'hug', isNoun: true }, text, length }
    // «میان جنگل», but «به خانه میان»
    if (phrase === 'میان' && next && !/^(?:و|\.)$/.test(next)) return { word: { is: 'at', how: 'in' }, text, length }
    // «در قایق ماهیگیری می‌کند» is no fishing boat.
    const isSplit =
      length > 1 &&
      next?.startsWith('می') &&
      lexicon.get(
        written(`${some.at(-1)}${next}${next === 'می' ? words[index + length + 1] : ''}`.replaceAll('\u200c', '')),
      )?.is === 'deed'
    if (isSplit && exact?.is !== 'deed') continue
    if (exact) return { word: exact, text, length }
    // «قایق‌های ماهیگیری», «مرغای دریایی», «خانه‌ای چوبی»
    const one =
      length > 1 ? lexicon.get(written(text.replace(/[ \u200c]?ه?ای /g, ' ').replace(/[\s\u200c]/g, ''))) : undefined
    if (one && /ای /.test(text)) return { word: one, text, length, isMany: /های |[^\sه\u200cا]ای /.test(text) }
    // «با ریش» has nothing to do with «باری».
    if (length > 1 && /^(?:با|به|از|در|و|تا|که|هم|بر|یک|رو|را)$/.test(words[index]!)) continue
    const isEnd = !next || /^(?:و|\.|که)$/.test(next)
    const ended = withEnding(some, isEnd, (one) => one) ?? withEnding(some, isEnd, written)
    if (ended) return { ...ended, text, length }
    if (length === 2 && isOtherThing(some)) return { word: { is: 'unseen' }, text, length }
  }
  const text = words[index]!
  const number = /^\d+$/.test(text) ? Number(text) : 0
  return { word: number ? { is: 'number', value: number } : { is: 'unseen' }, text, length: 1 }
}
