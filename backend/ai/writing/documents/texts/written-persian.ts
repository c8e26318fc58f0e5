import { whatIsWrong } from '#backend/ai/hub/guard/what-is-wrong.ts'
import { correctPersian } from '#backend/ai/hub/text-tools/persian-corrections.ts'
import { sentencesOf } from '#backend/ai/hub/text-tools/rewrite-text.ts'
import { inWrittenPersian } from '#backend/ai/hub/text-tools/written-persian.ts'

/** Notes are typed as one speaks, but nobody reads an article that way. What wouldn't say the same stays as it is. */
export const asWritten = (text: string): string =>
  text
    .split('\n')
    .map((line) => sentencesOf(line).map(sentenceAsWritten).join(' ') || line)
    .join('\n')

/** «آداب مهمانی رفتن»: in a title, nobody "went"; «چرا مشتری‌هامون کم شدن؟» says it of somebody. */
export const asTitle = (text: string): string =>
  (/[دت]ن(?![\p{L}‌؟?])/u.test(text) ? correctPersian(text).output : asWritten(text)).replace(
    /(?<=\p{L} )تو(?= \p{L}{2})/gu,
    'در',
  )

/** «غیبت تو خرداد» */
const inMonth = /(?<!\p{L})تو(?= (?:فروردین|اردیبهشت|خرداد|تیر|مرداد|شهریور|مهر|آبان|آذر|دی|بهمن|اسفند)(?!\p{L}))/gu

function sentenceAsWritten(sentence: string): string {
  const { output } = correctPersian(sentence)
  const written = inWrittenPersian(output).replace(inMonth, 'در')
  return whatIsWrong('same', output, written).length > 0 ? output : written
}
