/*
 * Has a language model rewrite what a customer wants to see as a fuller text for a film. The model
 * answers with a problem and a prompt together; a problem, or a prompt that says nothing new,
 * becomes a refusal of the field `text`, and otherwise the new prompt is returned.
 */
import { z } from 'zod'
import type { LanguageModel } from '#backend/ai/model/language-model.ts'
import { leftAsItWas } from '#backend/ai/model/sample-of.ts'
import { problem } from '#backend/ai/model/shapes.ts'
import { refuse } from '#backend/core/answers.ts'

/** What somebody has written for a new video, so that more of what they mean can be seen in it. */
export async function betterPrompt(model: LanguageModel, text: string): Promise<string> {
  const { problem: missing, prompt } = await model.write({
    instructions: `They want a film of a few seconds, which a model for films makes from a text. Write that text anew.
- All that they name stays: who and what, how many, colours, place, time, what happens. What the film is for, such as a birthday, isn't shown unless they want that.
- People stay as they are called: «من و دخترم» stays «من و دخترم». Add nothing about their looks, age, gender or clothes.
- Add the light, how the main thing moves, and how the camera looks and moves, unless they have said so themselves. Nobody and nothing else comes into the picture.
- Words that are to be read in the picture stand in «» just as given, with where they are to be read.
- The film may be made from their photos, which you can't see. Add nothing to what they say of these.`,
    given: { 'wants to see': text },
    answer: z.object({
      problem: problem('their text names nothing to see', 'asks for that'),
      prompt: z.string().describe('the new text, in two to four short sentences, without a title'),
    }),
    // Whatever stands there comes into the film.
    sample: () => ({ problem: leftAsItWas, prompt: text }),
  })
  // The problem comes first: the answer's shape asks for a prompt as well, so one may be there
  // even when the text names nothing to see.
  if (missing) refuse('text', missing)
  // Spaces and line breaks at the ends don't count as an improvement: "sea " and "sea" are the
  // same. The prompt itself is returned untrimmed.
  if (prompt.trim() === text.trim()) refuse('text', 'چیزی برای بهتر کردن پیدا نشد؛ نوشتهٔ شما همان ماند.')
  return prompt
}
