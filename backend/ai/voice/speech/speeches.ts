/*
 * Turns wishes into a complete request, and a request into a plan that makes the sound, stores it
 * and prices it. A plan's `begin` must come before its `finish`: the first stores an audio that is
 * still rendering and remembers it with the request under the run, the second looks it up there.
 * Refinements start from that remembered request. The store, the map and the run's result share
 * one audio object, so a later change of its state shows in all three.
 */
import type { ToolContext } from '#backend/ai/hub/ai-tool.ts'
import { shortText } from '#backend/ai/hub/short-text.ts'
import { goesOnIn } from '#backend/ai/hub/text-tools/handoffs.ts'
import { ClientFault, type Json } from '#backend/core/answers.ts'
import type { Owner } from '#backend/core/owner.ts'
import type { Run, RunPlan } from '#backend/core/runs.ts'
import { mp3File } from '#backend/sound/mp3-file.ts'
import { lengthMs } from '#backend/sound/sound.ts'
import { wavFile } from '#backend/sound/wav-file.ts'
import { hasPersian, isSpoken, type Pronunciation, type Reading, readText } from '../reading/read-text.ts'
import { defaultVoice, findVoice, type Manner } from '../voices.ts'
import type { Pronunciations } from './pronunciations.ts'
import { expectedScenes, readAloud } from './read-aloud.ts'
import { previewSeconds, qualities, speedRange } from './speech-definition.ts'
import { type SpeechInput, speechText } from './speech-input.ts'
import { expectedMs, highestPrice, speechPrice } from './speech-price.ts'
import { type AudioFormat, audioJson, type SpokenAudio, type SpokenAudios } from './spoken-audios.ts'

/** All that a file depends on. */
interface SpeechRequest extends Manner {
  text: string
  /**
   * Null when none was chosen.
   */
  style: string | null
  isPreview: boolean
  format: AudioFormat
  quality: keyof typeof qualities
  language: 'fa' | 'en'
  /**
   * Just the corrections sent with the run; the owner's learned ones are added when planning.
   */
  fixes: NonNullable<SpeechInput['pronunciations']>
}

/** Makes files out of requests, and remembers these for those who want a result again, a little different. */
export class Speeches {
  /**
   * Keyed by the run object itself, so a lookup needs the very object that `begin` was given.
   * Being weak, the map doesn't keep a run alive.
   */
  readonly #made = new WeakMap<Run, { request: SpeechRequest; audio: SpokenAudio }>()

  constructor(
    readonly audios: SpokenAudios,
    readonly pronunciations: Pronunciations,
  ) {}

  /**
   * A refinement changes the speed, the preview and the corrections, nothing else. Text, voice,
   * style, format, quality and language stay as they were, even where the wishes name others.
   */
  requestOf(wishes: SpeechInput, context: ToolContext): SpeechRequest {
    const { refine_of: earlierId, refinement, pronunciations: fixes = [] } = wishes
    if (!earlierId) {
      return {
        text: speechText(wishes, context),
        isPreview: wishes.action === 'preview',
        voice: findVoice(wishes.voice_profile_id) ?? defaultVoice,
        style: wishes.style ?? null,
        speed: wishes.speed ?? 1,
        format: wishes.format ?? 'mp3',
        quality: wishes.quality ?? 'standard',
        language: wishes.language ?? 'fa',
        fixes,
      }
    }
    // Nothing is remembered for runs of other tools, nor for a text that couldn't be spoken, since
    // its plan has no `begin`.
    const request = this.#made.get(context.earlier(earlierId))?.request
    if (!request) throw new ClientFault('this run has spoken nothing')
    // `again`, `full` and a missing refinement aren't in the table and leave the speed alone.
    const step = { slower: -0.15, faster: 0.15 }[refinement as string] ?? 0
    // Clamped first, then rounded to hundredths to drop the remainders of binary fractions: 1.95
    // faster gives 2.1, so 2; 0.6 slower gives 0.45, so 0.5.
    const speed = Math.round(Math.min(Math.max(request.speed + step, speedRange[0]), speedRange[1]) * 100) / 100
    // A preview made slower stays a preview; `full` is what lifts the limit.
    const isPreview = refinement !== 'full' && request.isPreview
    // New corrections replace the earlier ones as a whole, they aren't merged.
    return { ...request, speed, isPreview, fixes: fixes.length > 0 ? fixes : request.fixes }
  }

  /** `isLater` is for files that lie ready but are only made when somebody plays them. */
  planFor(request: SpeechRequest, owner: Owner, { keepsFixes = false, isLater = false } = {}): RunPlan {
    const { text, isPreview, voice, style, speed, format, quality, fixes } = request
    const own = fixes.map(({ term, say }): Pronunciation => ({ term, say, source: 'run' }))
    // The list is put together now, so a file that is made later is still read with it, whatever
    // is learned in between.
    const pronunciations = [...own, ...this.pronunciations.inUse(owner)]
    const reading = readText(text, pronunciations)
    // The text is the output as well, which lets another run take it through `source_run`.
    const members = { input: text, output: text }
    if (!isSpoken(reading.spoken)) return { members, finish: () => ({ failure: 'empty_text' }) }

    // The cap keeps a preview's expected length honest: 20,100 ms become 15,000.
    const expected = Math.min(
      expectedMs(reading.spoken, speed),
      isPreview ? previewSeconds * 1000 : Number.POSITIVE_INFINITY,
    )
    // Nothing is spoken until this is called, by `finish` or by the first play. The encoded bytes
    // are then held by `file`, so asking again doesn't encode again.
    const make = async () => {
      const maxSeconds = isPreview ? previewSeconds : undefined
      const { sound, scenes } = await readAloud(text, { ...request, pronunciations, maxSeconds })
      const content = format === 'wav' ? wavFile(sound) : await mp3File(sound, qualities[quality].bitRate)
      return { durationMs: lengthMs(sound), scenes, file: async () => content }
    }
    // `credits` is an upper bound, known before the sound is. An expected 21 seconds in standard
    // quality cost 3, so up to ceil(3.75) = 4; `finish` then reckons with the real length.
    return {
      members,
      credits: isPreview || isLater ? 0 : highestPrice(speechPrice(expected, quality)),
      stages: isLater
        ? []
        : [
            { key: 'reading', label: 'در حال آماده کردن متن', seconds: 1 },
            { key: 'speaking', label: 'در حال خواندن متن', seconds: 1 },
          ],
      begin: (run) => {
        if (keepsFixes) this.pronunciations.learn(owner, fixes)
        const about = {
          isPreview,
          format,
          style,
          voiceId: voice.id,
          title: shortText(text.split('\n')[0]!, 60),
          run,
        }
        const audio = this.audios.add({ owner, ...about })
        this.#made.set(run, { request, audio })
        // A run that ends without completing its audio would leave it rendering for good, so it is
        // removed.
        void run.ended.then(() => audio.status === 'rendering' && this.audios.remove(audio))
      },
      finish: (run) => {
        const { audio } = this.#made.get(run)!
        // A function because `durationMs` is null until `complete` has run; calling it earlier
        // would price nothing.
        const end = () => ({
          credits: speechPrice(audio.durationMs!, quality),
          result: resultOf(request, audio, reading),
          ...goesOnIn(run, 'summarizer', 'natural_translator'),
        })
        if (!isLater) {
          return make().then((made) => {
            this.audios.complete(audio, made)
            return end()
          })
        }
        // The first play makes the sound and overwrites this very function, along with the
        // expected length and scenes, so later plays get the finished bytes.
        const file = async () => {
          const made = await make()
          Object.assign(audio, made)
          return made.file()
        }
        this.audios.complete(audio, { durationMs: expected, scenes: expectedScenes(text, speed), file })
        return end()
      },
    }
  }
}

/**
 * Unresolved words are split by script: those without Persian letters get the Latin notice, the
 * others the one about short forms. Empty notices vanish in `flat`.
 */
function resultOf(request: SpeechRequest, audio: SpokenAudio, { renderings, unresolved }: Reading): Json {
  const { text, isPreview, voice, style, speed, format, quality, language } = request
  return {
    preview: isPreview,
    /** As it is whenever somebody reads the run: it may have been deleted since. */
    get audio() {
      return audioJson(audio)
    },
    voice: { id: voice.id, name: voice.name },
    style,
    speed,
    format,
    quality,
    language,
    renderings,
    notices: [
      latinNotice(unresolved.filter((word) => !hasPersian(word))),
      lettersNotice(unresolved.filter(hasPersian)),
    ].flat(),
    usage: { characters: [...text].length, parts: 1 },
  }
}

const lettersNotice = (letters: readonly string[]): Json[] =>
  letters.length === 0
    ? []
    : [
        {
          code: 'short_forms',
          text: `ندانستیم ${letters.map((letter) => `«${letter}»`).join('، ')} کوتاه‌شدهٔ چه واژه‌ای است و همان‌طور خوانده شد. آن را کامل بنویسید.`,
        },
      ]

/**
 * Names five words at most; a sixth shows as "و …".
 */
const latinNotice = (words: readonly string[]): Json[] =>
  words.length === 0
    ? []
    : [
        {
          code: 'latin_words',
          text: `این واژه‌ها انگلیسی خوانده شد: ${words.slice(0, 5).join('، ')}${words.length > 5 ? ' و …' : ''}. تلفظ فارسی‌شان را در «اصلاح تلفظ» بنویسید.`,
        },
      ]
