import { correctPersian } from '#backend/ai/hub/text-tools/persian-corrections.ts'
import { reworded } from '#backend/ai/hub/text-tools/reworded.ts'
import { inTone, isInTone, isSame, shortened } from '#backend/ai/hub/text-tools/rewrite-text.ts'
import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { asToStrangers } from '#backend/ai/voice/as-to-strangers.ts'
import { latinDigits } from '#backend/core/digits.ts'
import { lettersOf } from '#backend/core/plain-text.ts'
import { doubtsAbout } from './doubts.ts'
import { withReadyMenus } from './menu-sentences.ts'
import { withPauses } from './pauses.ts'
import { inReadyWords } from './sentences.ts'
import { telephoneWordings } from './telephone-wordings.ts'

/** On the telephone «منو» is a menu, and not «من را»; «۱۸ ماهه» isn't «۱۸ ماه است». */
const easilyMisread = /(?<!\p{L})(?:منو|ساعته|روزه|ماهه|ساله|نفره)(?!\p{L})/u

/** «به شیرینی‌سرای مامان پری خوش اومدین»: her name has no tone. */
const welcomed = /(?<=(?<!\p{L})به )[^،.!؟\n]{2,80}?(?= خوش (?:آمد|اومد))/u
const namePlace = '\ue000'

/** Who speaks says «بیاد» of others: «بیاید» and «میاید» are said to callers. */
const asInvited = (line: string) =>
  isInTone(line, 'formal')
    ? line
    : line
        .replace(/(?<!\p{L})بیاید(?!\p{L})/gu, 'بیایید')
        // «تا منشی جواب بده»: she does, and not the caller.
        .replace(
          /(?<=(?<!\p{L})تا (?:منشی|همکار|اپراتور|کارشناس|دکتر|پزشک|مدیر|مشاور|یکی|کسی)\S*(?: \S+)? )بده(?!\p{L})/gu,
          'بدهد',
        )
        .replace(/(?<!\p{L})(ن?می)[ \u200c]?اید(?!\p{L})/gu, '$1\u200cآیید')

/** Places thank as "we", and «ممنون» doesn't say who. */
const weThank = /(?<!\p{L})(?:ممنون|مرسی)(?![\p{L}\u200c]| می| هست)/gu

function inToneOfTelephones(line: string, tone: 'formal' | 'friendly'): string {
  const own = () => {
    const [name = ''] = welcomed.exec(line) ?? []
    const plain = line.replace(welcomed, namePlace)
    const said = inTone(
      withReadyMenus(tone === 'formal' ? asInvited(plain).replace(weThank, 'ممنونیم') : plain, tone),
      tone,
    )
    const strangers = tone === 'formal' ? asToStrangers(said) : said
    const written = reworded(strangers, telephoneWordings[tone])
    return (tone === 'formal' ? withPauses(written) : written).replace(namePlace, name)
  }
  const said = inReadyWords(line, tone) ?? own()
  return easilyMisread.test(line) && !easilyMisread.test(said) ? line : said
}

function inFewWords(line: string): string {
  const said = inReadyWords(line, 'brief')
  // «سلام، نان سحر.» would go with the greetings.
  if (said && !said.startsWith('سلام، ')) return said
  return withReadyMenus(reworded(correctPersian(line).output, telephoneWordings.brief), 'brief')
}

/** Whoever finds one word replaced by another hears no friendlier text. */
const changedWords = (text: string, script: string): number => {
  const [before, after] = [correctPersian(text).output, script].map((said) =>
    readWords(said).list.map((word) => word.text),
  )
  return [...before!.filter((word) => !after!.includes(word)), ...after!.filter((word) => !before!.includes(word))]
    .length
}

export interface Rewriting {
  /** Other wordings of a message, each as its lines. Only those that say the same, differently. */
  variants: string[][]
  /** What stood in the way where there are none. */
  left: string[]
}

/** «فروش ۱» on a line of its own is a choice where others stand below it. */
const choiceLine = /^([^\d۰-۹.،\n]{2,40}(?<!عدد|کلید|دکمه|شماره|داخلی)) ([\d۰-۹])$/gmu

/** «۱ نوبت دهی ۲ حسابداری ۳ اورژانس» and «بیمه ماشین ۱ عمر ۲ درمان ۳»: choices that only their keys part. */
const withPartedChoices = (line: string): string => {
  if (/[\d۰-۹] ?[،؛]/.test(line)) return line
  const [before = '', ...rest] = line.split(/(?<![\d۰-۹:/] ?)(?<=^|[\s،:]) *(?=[\d۰-۹](?![\d۰-۹:/.]))/)
  const choices = [...(/^[\d۰-۹]/.test(before) ? [before] : []), ...rest].map((part) => ({
    key: part[0]!,
    topic: part.slice(1).replace(/^ *[-.)،:]? *| *[،و]? *$/g, ''),
  }))
  const isInOrder = choices.every(({ key }, at) => Number(latinDigits(key)) === at + 1)
  if (choices.length < 2 || !isInOrder) return line
  const intro = /^[\d۰-۹]/.test(before) ? '' : before.trim()
  const isKeyFirst = choices.at(-1)!.topic !== ''
  const topics = isKeyFirst
    ? choices.map(({ topic }) => topic)
    : [intro, ...choices.slice(0, -1).map(({ topic }) => topic)]
  // «تاج گل رو ۱ بزنن»
  if (
    topics.some(
      (topic) => !/^[\p{L}\p{M}‌ ]{2,40}$/u.test(topic) || /(?:^| )(?:رو|را|از|تا|ساعت|هستیم)(?= |$)/.test(topic),
    )
  )
    return line
  const menu = topics.map((topic, at) => `${topic} عدد ${choices[at]!.key}`).join('، ')
  return isKeyFirst && intro ? `${intro.replace(/[،:]$/, '')}. ${menu}` : menu
}

export function rewriteScript(typed: string, mode: string): Rewriting {
  const lines = (typed.match(choiceLine)?.length ?? 0) > 1 ? typed.replace(choiceLine, '$1 عدد $2') : typed
  const text = lines.replace(/(?:[^.؛!؟\n]|\.(?=[\d۰-۹]))+/g, (part) => {
    const [, space = '', said = ''] = /^(\s*)([\s\S]*)$/.exec(part)!
    return space + withPartedChoices(said)
  })
  const each = (change: (line: string) => string) =>
    text
      .split('\n')
      // An empty line is a pause, and none is left by thanks that go.
      .flatMap((line) => (line.trim() ? change(line) || [] : ''))
      .join('\n')
  const tone = mode === 'formal' || mode === 'friendly' ? mode : 'brief'
  const versions =
    tone === 'brief'
      ? [shortened(each(inFewWords)), each(inFewWords), shortened(correctPersian(text).output)]
      : [each((line) => inToneOfTelephones(line, tone))]
  const others = [...new Set(versions)]
    .map((script) => script.trim())
    .filter((script) => script && !isSame(text, script) && lettersOf(text) !== lettersOf(script))
    // Who wants a shorter text hears no difference when a word is gone.
    .filter((script) => tone !== 'brief' || script.length <= text.trim().length * 0.9)
    // Words in another order make no text formal.
    .filter((script) => tone === 'brief' || changedWords(text, script) > (tone === 'friendly' ? 2 : 0))
  const whole = others.find((script) => doubtsAbout(script, text, tone).length === 0)
  if (whole) return { variants: [whole.split('\n')], left: [] }
  return { variants: [], left: others.flatMap((script) => doubtsAbout(script, text, tone)) }
}
