import { spokenWordsIn } from '#backend/ai/hub/text-tools/left-spoken.ts'
import { inTone } from '#backend/ai/hub/text-tools/rewrite-text.ts'
import { isEntry, isNoun } from '#backend/ai/hub/words/dictionary.ts'
import { conjugate, verbFormOf } from '#backend/ai/voice/translator/grammar/persian-verbs.ts'

const asks = /[؟?]|(?<!\p{L})(?:کجا\S*|چه|چی\S*|چطور\S*|چند|چنده|چرا|کی|آیا|چقدر\S*|اگر|اگه|وقتی|ما)(?!\p{L})/u

/** «سفارشم نرسیده» to those whose order it is: «سفارشتان نرسیده»; nothing where that isn't sure. */
export function saidOfCallers(text: string): string | undefined {
  const written = inTone(text, 'formal')
  // «پول اضافه گرفتین» blames the place.
  const isToUs = written
    .split(' ')
    .some((word) => /(?:ی|ید)$/.test(word) && /^[14]$/.test(`${verbFormOf(word)?.person}`))
  if (asks.test(text) || isToUs) return undefined
  const said = written
    // «از کارتون راضی نبودم»: "your" work is ours.
    .replace(/([\p{L}\u200c]{2,})(تان|مان)(?!\p{L})/gu, (word, thing, whose) =>
      isEntry(word) ? word : `${thing}${whose === 'تان' ? 'مان' : 'تان'}`,
    )
    .replace(/(?<!\p{L})(من|شما)(?!\p{L})/gu, (who) => (who === 'من' ? 'شما' : 'ما'))
    .replace(/[\p{L}\p{M}\u200c]+/gu, (word) => {
      const thing = word.replace(/(?:\u200cا)?م$/, '')
      const form = isNoun(thing) ? undefined : verbFormOf(word)
      if (form) return form.person === 0 ? conjugate({ ...form, person: 4 }) : word
      return thing === word || isEntry(word) || !isNoun(thing)
        ? word
        : `${thing}${/[هی]$/.test(thing) ? '\u200c' : ''}تان`
    })
  const verb = verbFormOf(said.split(' ').at(-1)!)
  if (!verb || verb.person === 0 || spokenWordsIn(said).length > 0) return undefined
  return verb.tense === 'wish' && !said.includes('خواهید') ? `می‌خواهید ${said}` : said
}
