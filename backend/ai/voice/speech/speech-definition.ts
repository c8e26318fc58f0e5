/*
 * Sets the limits of reading aloud and builds the JSON that describes the tool to its users. The
 * constants are more than display: the input schema takes the speed range and the text limit from
 * here, pricing takes the factor of a quality, and the making of files takes the bit rate and the
 * preview length. Changing one therefore moves what is offered and what is enforced together.
 */
import { languages } from '#backend/ai/hub/languages.ts'
import { optionsOf } from '#backend/ai/hub/options.ts'
import type { Json } from '#backend/core/answers.ts'
import { defaultVoice, styles, voicesJson } from '../voices.ts'
import { pronunciationLimits } from './pronunciations.ts'

/**
 * Seconds. Planning multiplies it by 1000 to cap the expected duration, and hands it on as it is
 * for cutting the sound.
 */
export const previewSeconds = 15
/**
 * Lowest first, highest second: the schema reads index 0 as its minimum and index 1 as its
 * maximum, and refined speeds are clamped to the same pair.
 */
export const speedRange = [0.5, 2] as const

/** How much finer an MP3 file is, in kilobits, and what it costs by comparison. */
export const qualities = {
  standard: { label: 'معمولی', bitRate: 64, price: 1 },
  high: { label: 'بالا', bitRate: 128, price: 1.5 },
}

/**
 * The flag means an owner without a customer. A typed text of 501 letters is refused for a guest
 * but passes once the same person is signed in.
 */
export const maxChars = (isGuest: boolean) => (isGuest ? 500 : 3000)

/** What the tool offers: guests get shorter texts and one format. */
export const speechDefinition = (isGuest: boolean): Json => ({
  submit_label: 'ساخت فایل صوتی',
  busy_label: 'در حال ساخت صدا…',
  input: {
    min_chars: 2,
    max_chars: maxChars(isGuest),
    placeholder: 'متنی را که می‌خواهید خوانده شود اینجا بنویسید…',
  },
  speech: {
    voices: voicesJson,
    default_voice: defaultVoice.id,
    styles,
    default_style: 'natural',
    speeds: [
      { key: 'slow', label: 'آهسته', value: 0.8 },
      { key: 'normal', label: 'معمولی', value: 1 },
      { key: 'fast', label: 'تند', value: 1.25 },
    ],
    default_speed: 'normal',
    speed_range: speedRange,
    formats: [{ key: 'mp3', label: 'MP3', default: true }, ...(isGuest ? [] : [{ key: 'wav', label: 'WAV' }])],
    default_format: 'mp3',
    qualities: Object.entries(qualities).map(([key, { label }]) => ({ key, label })),
    default_quality: 'standard',
    languages,
    preview: { max_seconds: previewSeconds, billing: 'free' },
    features: {
      preview: true,
      long_text: !isGuest,
      pronunciation: true,
      save_pronunciation: !isGuest,
      multiple_formats: !isGuest,
      article_integration: true,
      summary_integration: true,
      translation_integration: true,
      reels_voiceover: true,
      presentation_narration: true,
    },
    pronunciation: { ...pronunciationLimits, path: '/ai/pronunciations' },
    estimate_path: '/ai/tts/estimate',
    history_path: '/ai/speech',
  },
  refinements: optionsOf({ again: 'دوباره بساز', slower: 'آهسته‌تر', faster: 'تندتر', full: 'ساخت فایل کامل' }),
  feedback_reasons: optionsOf({
    bad_pronunciation: 'واژه‌ای را اشتباه خواند',
    robotic: 'صدا طبیعی نبود',
    wrong_pace: 'تند یا کند بود',
    noise: 'صدا کیفیت خوبی نداشت',
  }),
})
