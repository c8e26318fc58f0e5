import { z } from 'zod'
import { asSentence } from '#backend/ai/hub/text-tools/rewrite-text.ts'
import { newId } from '#backend/core/ids.ts'
import { type Content, type Outline, paragraph } from './content.ts'
import { contentOf, placeId, type WrittenText } from './texts/written-text.ts'

/** An outline as its user has changed it. */
export const outlineInput = z.strictObject({
  title: z.string(),
  sections: z
    .array(
      z.strictObject({
        id: z.string().optional(),
        heading: z.string().min(1),
        level: z.union([z.literal(2), z.literal(3)]),
        points: z.array(z.string()),
      }),
    )
    .min(1),
})

export const withIds = ({ title, sections }: z.output<typeof outlineInput>): Outline => ({
  title,
  sections: sections.map(({ id = newId('sec'), ...section }) => ({ ...section, id })),
})

/** The text in the order and under the headings of an outline, with the points that its user has added. */
export function writtenFrom({ title, sections }: z.output<typeof outlineInput>, text: WrittenText): Content {
  const content = contentOf(text)
  const isPlan = text.kind === 'plan'
  return {
    ...content,
    title: title || content.title,
    ...(isPlan && { subtitle: '', summary: '' }),
    sections: sections.map(({ id, heading, level, points }) => {
      const place = text.sections.findIndex((_, index) => placeId(index) === id)
      const before = text.sections[place]?.points ?? []
      const added = points.filter((point) => !before.includes(point))
      const isAsBefore = isPlan || before.every((point) => points.includes(point))
      const paragraphs = isAsBefore
        ? [
            ...(isPlan ? [] : (content.sections[place]?.paragraphs ?? [])),
            ...added.map((point) => paragraph(asSentence(point))),
          ]
        : // Somebody has changed or taken away a sentence of their own text.
          [paragraph(points.map(asSentence).join(' '))]
      return { id: newId('sec'), heading, level, paragraphs }
    }),
  }
}
