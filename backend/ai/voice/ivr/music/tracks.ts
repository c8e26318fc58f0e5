/*
 * Keeps the built-in music pieces as chord data and turns them into sound only on demand. The list
 * for clients and the suggestions for a business are worked out from that data alone, so neither
 * has to play anything. trackSound plays a piece the first time its key is asked for and keeps the
 * sound in a map shared by the whole process; trackFile takes it from there and packs it as MP3.
 */
import { optionsOf } from '#backend/ai/hub/options.ts'
import { fail, type Json } from '#backend/core/answers.ts'
import { mp3File } from '#backend/sound/mp3-file.ts'
import type { Sound } from '#backend/sound/sound.ts'
import { type Piece, playPiece } from './play-piece.ts'

interface Track extends Piece {
  /**
   * Has to be unique: lookups take the first match, and the same key names the kept sound and the
   * preview address.
   */
  key: string
  title: string
  /**
   * Must be a key of musicCategories. The type is a plain string, so a wrong one shows up only
   * when tracksJson is built.
   */
  category: string
  /** The kinds of business that it fits. */
  suits: string[]
}

export const musicCategories = optionsOf({ calm: 'آرام', formal: 'رسمی', bright: 'شاد' })

const tracks: Track[] = [
  {
    key: 'morning_light',
    title: 'روشنای صبح',
    category: 'calm',
    suits: ['clinic', 'private_company'],
    chords: [
      [53, 60, 64, 69],
      [55, 59, 62, 67],
      [52, 59, 64, 67],
      [57, 60, 64, 72],
    ],
    seconds: 4,
    playing: 'swelling',
  },
  {
    key: 'still_water',
    title: 'آب آرام',
    category: 'calm',
    suits: ['clinic', 'education'],
    chords: [
      [50, 57, 62, 65],
      [48, 55, 60, 64],
      [46, 53, 58, 62],
      [48, 55, 60, 65],
    ],
    seconds: 5,
    playing: 'swelling',
  },
  {
    key: 'front_desk',
    title: 'میز پذیرش',
    category: 'formal',
    suits: ['private_company', 'office', 'travel'],
    chords: [
      [60, 64, 67, 71],
      [57, 60, 64, 67],
      [53, 57, 60, 64],
      [55, 59, 62, 65],
    ],
    seconds: 3.6,
    playing: 'plucked',
  },
  {
    key: 'long_corridor',
    title: 'راهروی بلند',
    category: 'formal',
    suits: ['office', 'education'],
    chords: [
      [57, 60, 64, 69],
      [53, 57, 60, 65],
      [48, 55, 60, 64],
      [55, 59, 62, 67],
    ],
    seconds: 4.4,
    playing: 'swelling',
  },
  {
    key: 'open_window',
    title: 'پنجرهٔ باز',
    category: 'bright',
    suits: ['shop', 'restaurant', 'travel'],
    chords: [
      [62, 66, 69, 74],
      [59, 62, 66, 71],
      [55, 59, 62, 67],
      [57, 61, 64, 69],
    ],
    seconds: 2.8,
    playing: 'plucked',
  },
  {
    key: 'saturday_bazaar',
    title: 'بازار شنبه',
    category: 'bright',
    suits: ['shop', 'restaurant'],
    chords: [
      [60, 64, 67, 72],
      [65, 69, 72, 77],
      [67, 71, 74, 79],
      [60, 64, 67, 76],
    ],
    seconds: 2.4,
    playing: 'plucked',
  },
]

/**
 * Built once, on import, so a track with an unknown category would throw right then. The seconds
 * count for one chord: morning_light has 4 chords of 4 seconds, which gives 16000 ms.
 */
export const tracksJson: Json[] = tracks.map(({ key, title, category, suits, chords, seconds }) => ({
  key,
  title,
  category,
  category_label: musicCategories.find((known) => known.key === category)!.label,
  suits,
  duration_ms: chords.length * seconds * 1000,
  preview_url: `/ai/ivr/music/${key}`,
}))

/**
 * Keeps the order of the table: "shop" gives open_window, then saturday_bazaar. A business that no
 * track names gets an empty list.
 */
export const tracksFor = (business: string): string[] =>
  tracks.filter(({ suits }) => suits.includes(business)).map(({ key }) => key)

const played = new Map<string, Sound>()

/** Played once, when somebody first wants to hear it. */
export function trackSound(key: string): Sound | undefined {
  // With an unknown key nothing is played or stored, and the lookup below returns undefined, which
  // callers turn into their own answer.
  const track = tracks.find((known) => known.key === key)
  if (track && !played.has(key)) played.set(key, playPiece(track))
  return played.get(key)
}

export const trackFile = (key: string): Promise<Uint8Array<ArrayBuffer>> =>
  mp3File(trackSound(key) ?? fail('NOT_FOUND', 404, 'این موسیقی پیدا نشد.'))
