import { type JsonMap, readMapList, readStringField, readStringList } from '#core/api/json.ts'
import type { PronunciationLimits } from '../text-to-speech-config.ts'

/** How a word of a text is to be read. */
export interface PronunciationFix {
  /** As it is written. */
  readonly term: string
  readonly say: string
}

/** What the server would read in other words than it is written. */
export type SpeechReadingAnalysis = ReturnType<typeof SpeechReadingAnalysis.fromJson>

export const SpeechReadingAnalysis = {
  fromJson: (json: JsonMap) => ({
    renderings: readMapList(json, 'renderings').map((rendering) => ({
      original: readStringField(rendering, 'original'),
      spoken: readStringField(rendering, 'spoken'),
      /** Where that comes from, such as "rule" or "user". */
      source: readStringField(rendering, 'source', 'rule'),
    })),
    /** Latin words that are read as they are. */
    unresolved: readStringList(json, 'unresolved'),
  }),
}

/** The newest fix of a word replaces the one before. */
export const withFix = (fixes: readonly PronunciationFix[], fix: PronunciationFix): readonly PronunciationFix[] => [
  ...fixes.filter(({ term }) => term !== fix.term),
  fix,
]

export const isFull = (fixes: readonly PronunciationFix[], { maxOverrides }: PronunciationLimits): boolean =>
  maxOverrides >= 1 && fixes.length >= maxOverrides

/** What was typed, once both halves are there. */
export function completeFix({ term, say }: PronunciationFix): PronunciationFix | undefined {
  const fix = { term: term.trim(), say: say.trim() }
  return fix.term && fix.say ? fix : undefined
}
