/*
 * Builds the JSON from which a client draws the form of a caption or reel tool: its labels,
 * controls, choices, limits and feature flags. Everything follows from the tool's slug, the
 * placeholder and whether the user is a guest; nothing is stored here. Choices, reel duration
 * limits and the number of hooks come from the modules that also use them while writing, so form
 * and writing change together.
 */
import type { Json } from '#backend/core/answers.ts'
import * as options from '../options.ts'
import { checkStatuses } from './check-post.ts'
import { dimensions } from './findings.ts'
import { disclaimer } from './guidance.ts'
import { maxHashtags } from './hashtags.ts'
import { contentTypes } from './post-json.ts'
import { durationLimits } from './written-film.ts'
import { hooksCount } from './written-hooks.ts'

export type SocialTool = 'instagram_caption_generator' | 'reels_script_writer'

/**
 * Length limit of the request text: 500 characters for guests, 2000 for customers. The form shows
 * it and socialTool measures the text against it at the start of a run, so both have to go on
 * using this function.
 */
export const maxChars = (isGuest: boolean) => (isGuest ? 500 : 2000)

/** What the tools offer: guests have one text written. */
export function socialDefinition(slug: SocialTool, placeholder: string, isGuest: boolean): Json {
  // Splits all that follows: a reel gets controls for type and duration and a reel block at the
  // end, a caption gets its own type and a caption block with word ranges for each length.
  const isReel = slug === 'reels_script_writer'
  const word = isReel ? 'سناریو' : 'کپشن'
  // The keys must be the values that the action field of socialTool accepts, since a run is
  // started with one of them. A guest can start only generate there.
  const actions = [
    { key: 'generate', label: `ساخت ${word}` },
    { key: 'hooks', label: 'هوک تازه' },
    { key: 'cta', label: 'CTA تازه' },
    { key: 'hashtags', label: 'هشتگ تازه' },
    { key: 'fix', label: 'اصلاح پیشنهادی' },
  ]
  // Switches off brand profiles, hooks, cta, hashtags and keywords for guests, who can't change a
  // text afterwards. The other flags are the same for everyone.
  const forCustomers = !isGuest
  return {
    submit_label: `ساخت ${word}`,
    busy_label: isReel ? 'در حال نوشتن سناریو…' : 'در حال ساخت کپشن…',
    feedback_reasons: options.feedbackReasons,
    controls: [
      {
        key: 'text',
        type: 'textarea',
        label: isReel ? 'موضوع ریلز' : 'موضوع یا توضیح پست',
        placeholder,
        min_chars: 2,
        max_chars: maxChars(isGuest),
      },
      options.choice('objective', options.objectives),
      options.choice('tone', options.tones),
      ...(isReel
        ? [options.choice('reel_type', options.reelTypes), options.choice('duration', options.durations)]
        : [options.choice('caption_type', options.captionTypes)]),
    ],
    input: { placeholder, min_chars: 2, max_chars: maxChars(isGuest) },
    social: {
      content_type: contentTypes[slug],
      actions: options.actionsFor(isGuest, actions),
      objectives: options.objectives,
      tones: options.tones,
      languages: options.languages,
      cta_types: [...options.callTypes, { key: 'custom', label: 'متن دلخواه' }],
      hashtag_strategies: options.hashtagStrategies,
      hook_types: options.hookTypes,
      fix_targets: [
        { key: 'hook', label: 'هوک' },
        { key: 'body', label: isReel ? 'گفتار صحنه‌ها' : 'متن' },
        { key: 'cta', label: 'CTA' },
        { key: 'caption', label: 'کپشن پست' },
        { key: 'hashtags', label: 'هشتگ‌ها' },
      ],
      features: {
        brand_profiles: forCustomers,
        hooks: forCustomers,
        cta: forCustomers,
        hashtags: forCustomers,
        keywords: forCustomers,
        policy_guidance: true,
        pre_publish_check: true,
        trend_research: false,
        media_input: false,
        products: false,
      },
      hooks_count: hooksCount,
      max_hashtags: maxHashtags,
      statuses: checkStatuses,
      dimensions,
      disclaimer,
      sign_in_for_more: isGuest,
    },
    ...(isReel
      ? {
          reel: {
            types: options.reelTypes,
            durations: options.durations,
            duration_min: durationLimits.min,
            duration_max: durationLimits.max,
            camera_modes: options.cameraModes,
          },
        }
      : {
          caption: {
            types: options.captionTypes,
            lengths: options.lengths,
            length_words: { short: [5, 25], medium: [15, 45], long: [30, 80] },
          },
        }),
  }
}
