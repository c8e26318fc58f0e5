import { labelOf } from '#backend/ai/hub/options.ts'
import type { Json } from '#backend/core/answers.ts'
import { adParts } from '../ads/channels.ts'
import { hookTypes, objectives } from '../options.ts'
import type { Hook } from '../text/caption.ts'
import { wordBudget } from '../text/film.ts'
import { type Kind, readRequest } from '../text/read-request.ts'
import { countWords, timeScenes } from '../text/script.ts'
import { guidanceJson } from './check-post.ts'
import type { PublishingGuidance } from './guidance.ts'
import { fullAdText, fullText, type PostContent, type ScriptContent } from './post-content.ts'
import type { Post, PostTool } from './posts.ts'

export const contentTypes: Record<PostTool, string> = {
  instagram_caption_generator: 'instagram_caption',
  reels_script_writer: 'instagram_reel_script',
  ad_copy_generator: 'ad_copy',
}

export const hookJson = ({ text, type }: Hook): Json => ({ text, type, type_label: labelOf(hookTypes, type) })

function scriptJson(script: ScriptContent): Json {
  const { title, goal, hook, cta, caption, hashtags, keywords, duration, shots, bRoll, isExample } = script
  const { scenes, estimated } = timeScenes(script.scenes, duration)
  const voiceover = scenes.map((scene) => scene.spoken_text).join('\n')
  return {
    title,
    goal,
    hook,
    duration,
    estimated_duration: estimated,
    word_count: countWords(voiceover),
    word_budget: wordBudget(duration),
    scenes,
    voiceover,
    shot_list: shots,
    b_roll: bRoll,
    cta,
    caption,
    hashtags,
    keywords,
    is_example: isExample,
  }
}

function contentJson(content: PostContent): Json {
  if (content.kind === 'reel') return scriptJson(content)
  const { selected } = content
  if (content.kind === 'caption') {
    return {
      selected,
      variants: content.variants.map((one) => ({
        ...one,
        full_text: fullText({ ...content, selected: one.key }),
      })),
    }
  }
  const order = adParts(content.channel)
  const variants = content.variants.map(({ key, label, parts }) => ({
    key,
    label,
    ...parts,
    full_text: fullAdText(parts, order),
  }))
  return { channel: content.channel, selected, variants }
}

export const textOf = (content: PostContent): string =>
  fullText(content, content.kind === 'ad' ? adParts(content.channel) : [])

/** What people are invited to buy. */
const sold: readonly Kind[] = ['goods', 'offer', 'class', 'event']

export function postJson(post: Post, guidance: PublishingGuidance): Json {
  const { id, tool, versions, hooks, dismissed, status, failure = null, brand = null, updatedAt } = post
  const { content } = versions
  const { brief } = content
  const { kind, subject, facts } = readRequest(brief.request)
  const topic = subject || facts[0]?.text || null
  // The form begins with "sales", which nobody has to read above an obituary.
  const objective = brief.objective === 'sales' && !sold.includes(kind) ? null : brief.objective
  const about = {
    id,
    tool,
    platform: 'instagram',
    content_type: contentTypes[tool],
    objective,
    status,
    failure_code: failure,
    title: content.kind === 'reel' ? content.title : topic,
    topic,
    brand_profile: brand,
    updated_at: updatedAt,
    settings: { ...brief.settings, objective_label: objective && labelOf(objectives, objective) },
  }
  if (status === 'generating' || status === 'failed') return { ...about, version: 0, hooks: [], versions: [] }
  return {
    ...about,
    version: versions.number,
    content: contentJson(content),
    text: textOf(content),
    hooks: hooks.map(hookJson),
    guidance: tool === 'ad_copy_generator' ? null : guidanceJson({ content, dismissed }, guidance),
    versions: versions.json(),
  }
}
