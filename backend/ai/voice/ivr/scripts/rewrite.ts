import { whatIsWrong } from '#backend/ai/hub/guard/what-is-wrong.ts'
import { reworded } from '#backend/ai/hub/text-tools/reworded.ts'
import { inTone, isSame, shortened } from '#backend/ai/hub/text-tools/rewrite-text.ts'
import { asToStrangers } from '#backend/ai/voice/as-to-strangers.ts'
import { inReadyWords } from './sentences.ts'
import { telephoneWordings } from './telephone-wordings.ts'

/** On the telephone «منو» is a menu, and not «من را»; «۱۸ ماهه» isn't «۱۸ ماه است». */
const easilyMisread = /(?<!\p{L})(?:منو|ساعته|روزه|ماهه|ساله|نفره)(?!\p{L})/u

function inToneOfTelephones(line: string, tone: 'formal' | 'friendly'): string {
  const own = () => {
    const said = inTone(line, tone)
    return reworded(tone === 'formal' ? asToStrangers(said) : said, telephoneWordings[tone])
  }
  const said = inReadyWords(line, tone) ?? own()
  return easilyMisread.test(line) && !easilyMisread.test(said) ? line : said
}

/** Other wordings of a message, each as its lines. Only those that say the same, differently. */
export function rewriteScript(text: string, mode: string): string[][] {
  const each = (change: (line: string) => string) =>
    text
      .split('\n')
      // An empty line is a pause, and none is left by thanks that go.
      .flatMap((line) => (line.trim() ? change(line) || [] : ''))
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
