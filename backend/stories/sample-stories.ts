/*
 * Builds the four stories that the app starts with. Each one's picture is drawn and added to
 * `files` on the call, which gives its address, and its times are reckoned from the clock at that
 * moment, so the stories are fresh whenever they are made.
 */
import type { Backend } from '#backend/parts.ts'
import { storyContent, storyMediaType, storyPictures } from '#backend/pictures/story-pictures.ts'

export interface Story {
  /** 26 signs, as links to stories have them. */
  id: string
  picture: (typeof storyPictures)[keyof typeof storyPictures]
  /** The file's address. */
  url: string
  cta?: { label: string; url: string }
  publishedAt: string
  publishedLabel?: string
  /**
   * Counted from the call and not from `publishedAt`: a story of 3 hours ago with 2 days still has
   * 2 full days left.
   */
  expiresAt: string
  /** Milliseconds that a picture stays. */
  duration: number
}

/**
 * In seconds, as `clock.iso` takes its offsets.
 */
const day = 86_400

export function sampleStories({ clock, files }: Pick<Backend, 'clock' | 'files'>): Story[] {
  const story = (
    name: keyof typeof storyPictures,
    id: string,
    { hoursAgo, days, ...rest }: { hoursAgo: number; days: number } & Partial<Story>,
  ): Story => {
    const picture = storyPictures[name]
    // `rest` comes last so that a story can replace a default, as the one for games does with 7000
    // milliseconds.
    return {
      id: id.padEnd(26, '0'),
      picture,
      url: files.add(storyContent(picture), storyMediaType(picture)),
      publishedAt: clock.iso(-hoursAgo * 3600),
      expiresAt: clock.iso(days * day),
      duration: 5000,
      ...rest,
    }
  }
  return [
    story('giftCards', '01KDGFTCARDS', {
      hoursAgo: 0.5,
      days: 1,
      cta: { label: 'مشاهدهٔ گیفت کارت‌ها', url: 'https://varnelo.example/gift-cards' },
    }),
    story('assistant', '01KDASSTANT', {
      hoursAgo: 3,
      days: 2,
      cta: { label: 'شروع گفت‌وگو', url: 'varnelo://ai' },
    }),
    story('gaming', '01KDGAMES', {
      hoursAgo: 9,
      days: 30,
      duration: 7000,
      cta: { label: 'راهنمای خرید بازی', url: '/backend/legal/about' },
    }),
    story('wallet', '01KDPAY', { hoursAgo: 25, days: 3, publishedLabel: 'دیروز، 18:30' }),
  ]
}
