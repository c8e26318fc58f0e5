import { labelOf } from '#backend/ai/hub/options.ts'
import type { Json } from '#backend/core/answers.ts'
import { hookTypes, objectives } from '../options.ts'
import { guidanceJson } from './check-post.ts'
import type { PublishingGuidance } from './guidance.ts'
import { type PostContent, partsOf, type ScriptContent } from './post-content.ts'
import { adText, fullText } from './post-text.ts'
import type { Post, PostTool } from './posts.ts'
import { countWords, timeScenes, wordBudget } from './scene-times.ts'
import type { Hook } from './written-hooks.ts'

export const contentTypes: Record<PostTool, string> = {
  instagram_caption_generator: 'instagram_caption',
  reels_script_writer: 'instagram_reel_script',
  ad_copy_generator: 'ad_copy',
}

export const hookJson = ({ text, type }: Hook): Json => ({ text, type, type_label: labelOf(hookTypes, type) })

function scriptJson(script: ScriptContent): Json {
  const { title, goal, brief, caption, hashtags, keywords, duration, bRoll } = script
  const { scenes, estimated } = timeScenes(script.scenes, duration)
  const { hook, body: voiceover = '', cta } = partsOf(script)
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
    shot_list: [...new Set(scenes.map(({ visual }) => visual).filter(Boolean))],
    b_roll: bRoll,
    cta,
    caption,
    hashtags,
    keywords,
    is_example: brief.settings.reel_type === 'experience',
  }
}

function contentJson(content: PostContent): Json {
  if (content.kind === 'reel') return scriptJson(content)
  const { selected } = content
  if (content.kind === 'caption') {
    const variants = content.variants.map((one) => ({
      ...one,
      full_text: fullText({ ...content, selected: one.key }),
    }))
    return { selected, variants }
  }
  const { channel } = content
  const variants = content.variants.map(({ key, label, parts }) => ({
    key,
    label,
    ...parts,
    full_text: adText(channel, parts),
  }))
  return { channel, selected, variants }
}

export function postJson(post: Post, guidance: PublishingGuidance): Json {
  const { id, tool, versions, hooks, dismissed, remarks, status, failure = null, brand = null, updatedAt } = post
  const { content } = versions
  const { title, objective, brief } = content
  const about = {
    id,
    tool,
    platform: 'instagram',
    content_type: contentTypes[tool],
    objective,
    status,
    failure_code: failure,
    title,
    topic: title,
    brand_profile: brand,
    updated_at: updatedAt,
    settings: { ...brief.settings, objective_label: objective && labelOf(objectives, objective) },
  }
  if (status === 'generating' || status === 'failed') return { ...about, version: 0, hooks: [], versions: [] }
  return {
    ...about,
    version: versions.number,
    content: contentJson(content),
    text: fullText(content),
    hooks: hooks.map(hookJson),
    guidance: tool === 'ad_copy_generator' ? null : guidanceJson({ content, dismissed, remarks }, guidance),
    versions: versions.json(),
  }
}
