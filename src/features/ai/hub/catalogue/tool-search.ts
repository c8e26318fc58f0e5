import { holdsWords } from '#core/search-text.ts'
import {
  AiIcon,
  AllToolsIcon,
  BookIcon,
  DocumentIcon,
  GlobeIcon,
  type IconDrawing,
  ImageIcon,
  SoundOnIcon,
} from '#ui/icons.tsx'
import type { AiFeatureEntry } from '../tools/ai-feature-entry.ts'
import { aiFeatureShortTitle, aiFeatureWords } from '../tools/known-tools.ts'

export type AiToolCategory = 'all' | 'visual' | 'content' | 'language' | 'audio' | 'learning' | 'other'

/** In the order in which they are offered. */
export const aiToolCategories: readonly (readonly [key: AiToolCategory, label: string, icon: IconDrawing])[] = [
  ['all', 'همه ابزارها', AllToolsIcon],
  ['visual', 'ویدیو و عکس', ImageIcon],
  ['content', 'متن و محتوا', DocumentIcon],
  ['language', 'زبان و ترجمه', GlobeIcon],
  ['audio', 'صدا و صوت', SoundOnIcon],
  ['learning', 'آموزش', BookIcon],
  ['other', 'سایر ابزارها', AiIcon],
]

/** What in a tool's key tells its category; the first that fits counts. */
const signs: readonly (readonly [AiToolCategory, RegExp])[] = [
  ['visual', /video|image|face|photo/],
  ['audio', /voice|audio|speech/],
  ['language', /translat|language/],
  ['learning', /question|quiz|flashcard/],
  ['content', /writing|text|article|spell|summar/],
]

export const aiToolCategoryOf = ({ key }: Pick<AiFeatureEntry, 'key'>): AiToolCategory =>
  signs.find(([, sign]) => sign.test(key))?.[0] ?? 'other'

/** The tools of a category that the search text fits: at most two featured ones, and the others. */
export function findAiTools(entries: readonly AiFeatureEntry[], category: AiToolCategory, searchText: string) {
  const found = entries.filter(
    (entry) =>
      (category === 'all' || aiToolCategoryOf(entry) === category) &&
      holdsWords([entry.title, aiFeatureShortTitle(entry), entry.subtitle, aiFeatureWords(entry)], searchText),
  )
  const featured = found.filter((entry) => entry.featured).slice(0, 2)
  return { featured, rest: found.filter((entry) => !featured.includes(entry)) }
}
