/*
 * Finds replacements for two parts of a finished post, its last line and its hashtags. Both
 * functions show the model the text as it stands and hand back plain strings; the content itself
 * is left unchanged, so putting a choice into it is up to the caller.
 */
import { z } from 'zod'
import type { LanguageModel } from '#backend/ai/model/language-model.ts'
import { tooLongIn, writeFitting } from '#backend/ai/model/write-fitting.ts'
import { publishing } from '../brief.ts'
import { faultsOfWording, forbiddenIn } from '../ruled-out.ts'
import { maxHashtags } from './hashtags.ts'
import { type PostContent, partsOf } from './post-content.ts'
import { shown } from './written-hooks.ts'
import { hashtags, tagsFrom } from './written-post.ts'

/** Another invitation, and more to choose from. */
export async function otherInvitations(model: LanguageModel, content: PostContent, most = 200): Promise<string[]> {
  const { brief } = content
  const { cta = '' } = partsOf(content)
  const { invitations } = await writeFitting(
    model,
    {
      instructions: `Write other last lines for the text, which say what readers can do now, and nothing that the lines before say. None is longer than ${most} characters.
${publishing(brief)}`,
      given: { ...shown(content), 'present last line': cta },
      answer: z.object({
        invitations: z.array(z.string()).min(1).describe('four, each in another way; the best one first'),
      }),
      sample: () => ({ invitations: ['پیام بدهید.', 'تماس بگیرید.', 'به ما سر بزنید.', 'نظرتان را بنویسید.'] }),
    },
    ({ invitations }) =>
      invitations.flatMap((line) => [
        ...faultsOfWording(brief, line).map((fault) => `«${line}» ${fault}`),
        ...tooLongIn({ [line]: line }, { [line]: most }),
      ]),
  )
  // The check above doesn't compare with the present last line, so that happens here. Lines with
  // something forbidden are dropped as well, and the list may end up empty.
  return invitations.filter((one) => one !== cta && forbiddenIn(brief, one).length === 0)
}

/**
 * There is no check of the answer here, unlike with the invitations: tagsFrom drops what doesn't
 * fit, and if nothing is left the result is an empty string.
 */
export async function otherHashtags(model: LanguageModel, content: PostContent): Promise<string> {
  const { hashtags: present = '' } = partsOf(content)
  const answer = await model.write({
    instructions: 'Choose other hashtags for the text. One that it can’t do without may stay.',
    given: { ...shown(content), 'present hashtags': present },
    answer: z.object({ hashtags }),
    // Drops the first hashtag and puts a new one at the end, so that the sample differs from what
    // is there: three present tags give the last two and a new one. The slice leaves at most
    // maxHashtags - 1, which keeps room for it.
    sample: () => ({
      hashtags: [...present.split(' ').slice(1, maxHashtags), present.includes('نمونه') ? 'دیگر' : 'نمونه'],
    }),
  })
  return tagsFrom(content.brief, answer.hashtags).join(' ')
}
