import { whatIsWrong } from '#backend/ai/hub/guard/what-is-wrong.ts'
import { inTone, isSame, shortened } from '#backend/ai/hub/text-tools/rewrite-text.ts'
import { inReadyWords } from './sentences.ts'

/** Other ways to name the same key, in users' own sentences. */
const pressed = { formal: 'وارد کنید', friendly: 'بزنید' }
const presses = /(?<=(?:عدد|کلید|دکمهٔ?|شمارهٔ?) [\d۰-۹*#]+ ر[او] )(?:وارد کنید|بزنید|فشار دهید)/g

/** On the telephone «منو» is a menu, and not «من را»; «۱۸ ماهه» isn't «۱۸ ماه است». */
const easilyMisread = /(?<!\p{L})(?:منو|ساعته|روزه|ماهه|ساله|نفره)(?!\p{L})/u

function inToneOfTelephones(line: string, tone: 'formal' | 'friendly'): string {
  const said = inReadyWords(line, tone) ?? inTone(line, tone).replace(presses, pressed[tone])
  return easilyMisread.test(line) && !easilyMisread.test(said) ? line : said
}

/** Other wordings of a message, each as its lines. Only those that say the same, differently. */
export function rewriteScript(text: string, mode: string): string[][] {
  const each = (change: (line: string) => string) =>
    text
      .split('\n')
      .map((line) => line.trim() && change(line))
      .join('\n')
  const versions =
    mode === 'formal' || mode === 'friendly'
      ? [each((line) => inToneOfTelephones(line, mode))]
      : [shortened(each((line) => inReadyWords(line, 'brief') ?? line)), shortened(text)]
  return [...new Set(versions)]
    .map((script) => script.trim())
    .filter((script) => script && !isSame(text, script) && whatIsWrong('same', text, script).length === 0)
    .map((script) => script.split('\n'))
}
