import type { JsonMap } from '#core/api/json.ts'
import { pickOptionKey, type ToolOption } from '#features/ai/hub/tools/tool-option.ts'
import { type GlossaryTerm, termFields } from './glossary.ts'

/** A word of the glossary as its form holds it. */
export interface EditedTerm {
  readonly sourceTerm: string
  readonly targetTerm: string
  readonly sourceLanguage?: string
  readonly targetLanguage?: string
  readonly isKept: boolean
  readonly isCaseSensitive: boolean
  readonly isEnabled: boolean
  readonly notes: string
  /** The only brand that a new one counts for. */
  readonly brandId?: string
}

/** Begins with what is known; languages that aren't offered, or are the same, make room for others. */
export function startTerm(languages: readonly ToolOption[], known: Partial<GlossaryTerm>): EditedTerm {
  const sourceLanguage = pickOptionKey(languages, known.sourceLanguage)
  const others = languages.filter(({ key }) => key !== sourceLanguage)
  return {
    sourceTerm: known.sourceTerm ?? '',
    targetTerm: known.targetTerm ?? '',
    sourceLanguage,
    targetLanguage: pickOptionKey(others, known.targetLanguage),
    isKept: known.isKept ?? false,
    isCaseSensitive: known.isCaseSensitive ?? false,
    isEnabled: known.isEnabled ?? true,
    notes: known.notes ?? '',
  }
}

/** Chooses one side's language, and another for the other side where both would be the same. */
export function withLanguage(
  edited: EditedTerm,
  side: 'sourceLanguage' | 'targetLanguage',
  key: string,
  languages: readonly ToolOption[],
): EditedTerm {
  const opposite = side === 'sourceLanguage' ? 'targetLanguage' : 'sourceLanguage'
  const other = edited[opposite] === key ? languages.find((language) => language.key !== key)?.key : edited[opposite]
  return { ...edited, [side]: key, [opposite]: other }
}

/** What is still missing, by its field; for `copyText`. */
export function termProblem(edited: EditedTerm): Partial<Record<keyof EditedTerm, string>> {
  const { sourceTerm, targetTerm, sourceLanguage, targetLanguage, isKept } = edited
  if (!sourceTerm.trim()) return { sourceTerm: 'واژهٔ متن اصلی را بنویسید.' }
  if (!isKept && !targetTerm.trim()) return { targetTerm: 'ترجمهٔ دلخواه این واژه را بنویسید.' }
  const hasLanguages = sourceLanguage && targetLanguage && sourceLanguage !== targetLanguage
  return hasLanguages ? {} : { targetLanguage: 'زبان مبدأ و مقصد باید متفاوت باشند.' }
}

/** What is sent of a term without a `termProblem`. */
export function editedFields(edited: EditedTerm): JsonMap {
  const { brandId, isKept, sourceLanguage = '', targetLanguage = '' } = edited
  const term = {
    ...edited,
    sourceLanguage,
    targetLanguage,
    sourceTerm: edited.sourceTerm.trim(),
    targetTerm: isKept ? null : edited.targetTerm.trim(),
    notes: edited.notes.trim() || null,
  }
  return { ...termFields(term), ...(brandId && { brand_profile_id: brandId }) }
}
