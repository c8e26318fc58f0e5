/*
 * Offers reading aloud as a tool whose runs are planned in two steps: the wishes become a complete
 * request, and the request becomes a plan.
 */
import { type AiTool, aiTool } from '#backend/ai/hub/ai-tool.ts'
import { speechDefinition } from './speech-definition.ts'
import { speechInput } from './speech-input.ts'
import type { Speeches } from './speeches.ts'

export const speechTool = (speeches: Speeches): AiTool =>
  aiTool({
    slug: 'text_to_speech',
    name: 'تبدیل متن به صدا',
    description: 'متن فارسی را با صدای طبیعی می‌خواند و فایل صوتی آن را تحویل می‌دهد.',
    summary: 'خواندن متن با صدای طبیعی',
    icon: 'speaker',
    resultKind: 'speech',
    needsNoModel: true,
    guestRuns: 5,
    definition: speechDefinition,
    input: speechInput,
    start(wishes, context) {
      const { owner } = context
      // A guest's corrections still count for the run itself, but aren't learned. The comparison
      // with `true` turns the optional field into a plain boolean.
      const keepsFixes = wishes.save_pronunciations === true && owner.customer !== undefined
      return speeches.planFor(speeches.requestOf(wishes, context), owner, { keepsFixes })
    },
  })
