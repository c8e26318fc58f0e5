import { sentencesOf } from '#backend/ai/hub/sentences.ts'
import { chartOf, withoutSign } from './outline.ts'
import type { PlannedDeck, Source } from './planned-deck.ts'

/** Longer lines are sentences, and name nothing. */
const longestTitle = 60

/** What comes while no model is connected: a text cut at its headings, a topic as a frame to fill in. */
export function sampleDeck({ topic, text, most }: Source): PlannedDeck {
  if (!text) {
    const frame = (title: string, layout = 'bullets') => ({ layout, title, points: ['[…]'] })
    const slides = [frame(`${topic} چیست؟`), frame('چرا مهم است؟'), frame('یک مثال'), frame('جمع‌بندی', 'closing')]
    return { title: topic, subtitle: '', slides }
  }
  const parts = text.split(/\n\s*\n|\n(?=#+ )/).map(linesOf)
  const [[name = '', subtitle = '', ...others] = []] = parts
  const isNamed = parts.length > 1 && others.length === 0 && name.length <= longestTitle
  const title = isNamed ? name : 'متن شما'
  const slides = parts.slice(isNamed ? 1 : 0).map(([first = '', ...lines]) => {
    const isHeading = lines.length > 0 && first.length <= longestTitle
    const points = (isHeading ? lines : [first, ...lines]).flatMap(sentencesOf)
    const isChart = points.length > 1 && points.every((point) => /:.*[\d۰-۹]/.test(point)) && chartOf(points)
    return { layout: isChart ? 'chart' : 'bullets', title: isHeading ? first : title, points }
  })
  return { title, subtitle: isNamed ? subtitle : '', slides: slides.slice(0, most) }
}

const linesOf = (part: string) =>
  part
    .split('\n')
    .map((line) => withoutSign(line.replace(/^\s*#+\s+/, '')))
    .filter(Boolean)
