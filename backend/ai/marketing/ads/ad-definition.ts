/*
 * Builds the description from which a client can draw the ad tool's form: its controls, the
 * actions on a finished ad and the rules of each channel. What a guest may do differs in three
 * places: the length of the text, the actions offered and the features switched on.
 */
import { optionsOf } from '#backend/ai/hub/options.ts'
import type { Json } from '#backend/core/answers.ts'
import * as options from '../options.ts'
import { channels, partLabels } from './channels.ts'
import { rewrites } from './written-ad.ts'

/**
 * adTool refuses longer text by this same function, so the limit that the form shows and the one
 * enforced can't drift apart.
 */
export const maxChars = (isGuest: boolean) => (isGuest ? 500 : 2000)

/** What the tool offers: guests have one ad written. */
export function adDefinition(isGuest: boolean): Json {
  const placeholder = 'مثلاً: کیف چرم دست‌دوز، ۲۰ درصد تخفیف تا جمعه، ارسال رایگان…'
  const actions = optionsOf({
    generate: 'ساخت تبلیغ',
    rewrite: 'بازنویسی',
    hooks: 'هوک تازه',
    cta: 'CTA تازه',
    translate: 'نسخهٔ زبان دیگر',
    adapt: 'کانال دیگر',
  })
  // Of a channel, a choice needs just its key and label. Its "about" is meant for the model and
  // stays out of the definition.
  const shownChannels = channels.map(({ key, label }) => ({ key, label }))
  // Keys one property of each channel by the channel's key: picking limits gives { sms: { body:
  // 110 }, … }.
  const asMap = <Value>(pick: (channel: (typeof channels)[number]) => Value) =>
    Object.fromEntries(channels.map((channel) => [channel.key, pick(channel)]))
  return {
    submit_label: 'ساخت متن تبلیغاتی',
    busy_label: 'در حال ساخت متن تبلیغاتی…',
    feedback_reasons: options.feedbackReasons,
    controls: [
      { key: 'text', type: 'textarea', label: 'چه چیزی را تبلیغ می‌کنید؟', placeholder, max_chars: maxChars(isGuest) },
      options.choice('objective', options.objectives),
      options.choice('channel', shownChannels, 'instagram'),
      options.choice('tone', options.tones),
    ],
    input: { placeholder, max_chars: maxChars(isGuest) },
    social: {
      actions: options.actionsFor(isGuest, actions),
      tones: options.tones,
      languages: options.languages,
      cta_types: options.callTypes,
      sign_in_for_more: isGuest,
    },
    ad: {
      objectives: options.objectives,
      channels: shownChannels,
      channel_parts: asMap(({ parts }) => parts),
      channel_limits: asMap(({ limits }) => limits),
      lengths: options.lengths.filter(({ key }) => key !== 'auto'),
      rewrites,
      part_labels: partLabels,
      features: { translation: !isGuest, instagram_handoff: true, product_integration: !isGuest },
    },
  }
}
