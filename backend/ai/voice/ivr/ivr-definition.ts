import type { Json } from '#backend/core/answers.ts'
import { defaultVoice, styles, voicesJson } from '../voices.ts'
import { businesses, gainRange, kinds, limitsFor, profiles, rewrites, starters, systems, tones } from './ivr-options.ts'
import { uploadLimits } from './music/own-music.ts'
import { musicCategories, tracksJson } from './music/tracks.ts'

/** What the tool offers. Guests write and listen, but bring no music of their own. */
export const ivrDefinition = (isGuest: boolean): Json => ({
  submit_label: 'ساخت فایل‌ها',
  busy_label: 'در حال ساخت…',
  ivr: {
    starters,
    kinds,
    businesses,
    tones,
    voices: voicesJson,
    default_voice: defaultVoice.id,
    styles,
    default_style: 'formal',
    music: tracksJson,
    music_categories: musicCategories,
    rewrites,
    systems,
    profiles: Object.entries(profiles).map(([key, label]) => ({ key, label })),
    mix: { music_gain_db: gainRange },
    features: { preview: true, music_upload: !isGuest, script: true, rewrite: true },
    upload: uploadLimits,
    limits: limitsFor(isGuest),
  },
})
