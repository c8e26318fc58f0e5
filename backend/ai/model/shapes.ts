import { z } from 'zod'

/** Why nothing can be written. The run ends with that, and costs nothing. Small models say «ندارد» there, or "null". */
export const problem = (where: string, says = 'says so') =>
  z
    .string()
    .refine((said) => said.trim().length >= 15, 'write null if there is no problem, else a whole sentence')
    .nullable()
    .describe(`mostly null. Only if ${where}: one short Persian sentence that ${says}; all other texts are empty then`)

/**
 * What `of` gives for each thing, under names such as "section_1": as members of an answer's shape none of them can be left
 * out. Where it gives nothing, the others keep their numbers.
 */
export const numbered = <Thing, Value>(
  kind: string,
  things: readonly Thing[],
  of: (thing: Thing) => Value | undefined,
): Record<string, Value> =>
  Object.fromEntries(
    things.flatMap((thing, index) => {
      const value = of(thing)
      return value === undefined ? [] : [[`${kind}_${index + 1}`, value]]
    }),
  )

/** The same texts once more, under the same names. None that says something may come back empty. */
export const textsLike = <Texts extends Record<string, string>>(texts: Texts) =>
  z.object(
    Object.fromEntries(
      Object.entries(texts).map(([name, text]) => [
        name,
        text.trim() ? z.string().refine((said) => said.trim(), 'it is empty') : z.string(),
      ]),
    ),
  ) as unknown as z.ZodType<Texts>
