import { fail, type Json } from '#backend/core/answers.ts'
import { mp3File } from '#backend/sound/mp3-file.ts'
import { speak, type Voice } from '#backend/sound/speak.ts'

interface VoiceProfile {
  id: string
  name: string
  isWoman: boolean
  description: string
  variant: string
  pitch: number
  /** Without any it has one way of speaking. */
  styles: string[]
}

/** Told apart by pitch and pace. */
const ways = [
  { key: 'natural', label: 'طبیعی', pitch: 0, pace: 1 },
  { key: 'formal', label: 'رسمی', pitch: -6, pace: 0.94 },
  { key: 'friendly', label: 'صمیمی', pitch: 8, pace: 1.06 },
  { key: 'news', label: 'خبری', pitch: -3, pace: 1.15 },
  { key: 'calm', label: 'آرام', pitch: -10, pace: 0.84 },
  { key: 'energetic', label: 'پرانرژی', pitch: 14, pace: 1.18 },
]

const profiles: VoiceProfile[] = [
  {
    id: 'voiceshirin',
    name: 'شیرین',
    isWoman: true,
    description: 'روشن و گرم؛ برای متن‌های روزمره و آموزشی.',
    variant: 'f2',
    pitch: 50,
    styles: ['natural', 'formal', 'friendly', 'calm'],
  },
  {
    id: 'voicemahtab',
    name: 'مهتاب',
    isWoman: true,
    description: 'آرام و پخته؛ برای داستان و پیام‌های رسمی.',
    variant: 'f5',
    pitch: 28,
    styles: ['natural', 'formal', 'calm', 'news'],
  },
  {
    id: 'voicekamran',
    name: 'کامران',
    isWoman: false,
    description: 'محکم و شمرده؛ برای خبر و تلفن گویا.',
    variant: 'm3',
    pitch: 50,
    styles: ['natural', 'formal', 'news', 'energetic'],
  },
  {
    id: 'voicesohrab',
    name: 'سهراب',
    isWoman: false,
    description: 'جوان و پرانرژی؛ برای ریلز و تبلیغ.',
    variant: 'm7',
    pitch: 72,
    styles: ['natural', 'friendly', 'energetic'],
  },
  {
    id: 'voicebahman',
    name: 'بهمن',
    isWoman: false,
    description: 'بم و یکنواخت؛ همهٔ متن‌ها را یک جور می‌خواند.',
    variant: 'm1',
    pitch: 40,
    styles: [],
  },
]

export const defaultVoice = profiles[0]!

export const styles = ways.map(({ key, label }) => ({ key, label }))

export const voicesJson: Json[] = profiles.map(({ id, name, isWoman, description, styles }) => ({
  id,
  name,
  gender: isWoman ? 'female' : 'male',
  gender_label: isWoman ? 'زن' : 'مرد',
  description,
  styles,
  quality_tier: 'standard',
  sample: { api: `/ai/tts/voices/${id}/sample` },
}))

export const findVoice = (id: string | null | undefined): VoiceProfile | undefined =>
  profiles.find((profile) => profile.id === id)

export interface Manner {
  voice: VoiceProfile
  style?: string | null
  speed: number
}

/** What `speak` needs to know for it. */
export function voiceOf({ voice, style, speed }: Manner, language: 'fa' | 'en' = 'fa'): Voice {
  const { pitch, pace } = ways.find(({ key }) => key === style) ?? ways[0]!
  const code = language === 'en' ? 'en-us' : 'fa'
  return { voice: `${code}+${voice.variant}`, pitch: voice.pitch + pitch, speed: speed * pace }
}

/** Made once, when somebody first wants to hear it. */
const samples = new Map<string, Promise<Uint8Array<ArrayBuffer>>>()

export function voiceSample(id: string): Promise<Uint8Array<ArrayBuffer>> {
  const voice = findVoice(id) ?? fail('NOT_FOUND', 404, 'این گوینده پیدا نشد.')
  const known = samples.get(id)
  if (known) return known
  const text = `سلام، من ${voice.name} هستم. متن شما را با همین صدا می‌خوانم.`
  const sample = speak(text, voiceOf({ voice, speed: 1 })).then((sound) => mp3File(sound))
  samples.set(id, sample)
  return sample
}
