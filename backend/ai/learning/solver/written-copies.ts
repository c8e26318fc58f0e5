/*
 * Asks the model to copy exercises from a text or from photos, and a pupil's written lines from
 * photos, without solving or correcting them. Each request carries a sample, which stands in where
 * no model answers: the text as a whole, or what a machine has read on the photos.
 */
import { z } from 'zod'
import { formulaRules } from '#backend/ai/learning/formula-rules.ts'
import type { LanguageModel, Picture } from '#backend/ai/model/language-model.ts'

/** The exercises of a text that holds several. */
export const listExercises = async (model: LanguageModel, text: string): Promise<string[]> => {
  const found = await model.write({
    instructions:
      'Copy the exercises of this text, word for word. Solve nothing. Parts a), b) of one exercise stay together.',
    given: { text },
    answer: z.object({
      exercises: z.array(z.string()).describe('each with its options, which have lines of their own'),
    }),
    // Without a model the text is not split and counts as one exercise.
    sample: () => ({ exercises: [text] }),
  })
  return found.exercises
}

/** `printed` is what a machine has read, for want of a model. */
export const readQuestions = (model: LanguageModel, pictures: readonly Picture[], printed: readonly string[]) =>
  model.write({
    instructions: `Read the exercises on the pupil's photos. Solve nothing and mend nothing: the pupil compares it with the sheet. Words stay as they are printed.
${formulaRules()}`,
    given: { photos: pictures.length },
    answer: z.object({
      questions: z
        .array(z.string())
        .describe(
          'each exercise from top to bottom, without its number; what belongs to it, such as the data of a table or a drawing, in words; each option in a line of its own, such as «الف) ۱۲». Empty if nothing can be read',
        ),
    }),
    pictures,
    // Copied, because the list handed in is read-only and the answer's type is a list that may be
    // changed.
    sample: () => ({ questions: [...printed] }),
  })

/**
 * Mistakes must survive the reading: a line mended here would later be judged as right, though the
 * pupil got it wrong.
 */
export const readWork = (model: LanguageModel, pictures: readonly Picture[], printed: readonly string[]) =>
  model.write({
    instructions: `Read what the pupil has written by hand on the photos to solve an exercise. Mend nothing, mistakes least of all.
${formulaRules()}`,
    given: { photos: pictures.length },
    answer: z.object({
      lines: z.array(z.string()).describe('each line of the work, from top to bottom. Empty if nothing can be read'),
    }),
    pictures,
    sample: () => ({ lines: [...printed] }),
  })
