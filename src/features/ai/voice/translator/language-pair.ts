import { pickOptionKey } from '#features/ai/hub/tools/tool-option.ts'
import type { TranslatorConfig } from './translator-config.ts'

// A text is never translated into its own language: whoever changes one side moves the other out of its way.

export interface LanguagePair {
  /** Or "auto". */
  readonly sourceLanguage?: string
  readonly targetLanguage?: string
}

type Languages = Pick<TranslatorConfig, 'sourceLanguages' | 'targetLanguages'>

export function withSourceLanguage(languages: Languages, { targetLanguage }: LanguagePair, key: string): LanguagePair {
  const isTaken = key === targetLanguage
  return { sourceLanguage: key, targetLanguage: isTaken ? otherTarget(languages, key) : targetLanguage }
}

export function withTargetLanguage(languages: Languages, pair: LanguagePair, key: string): LanguagePair {
  const { sourceLanguage, targetLanguage: before } = pair
  if (key !== sourceLanguage) return { sourceLanguage, targetLanguage: key }
  const canSwap = before !== key && languages.sourceLanguages.some((language) => language.key === before)
  return {
    sourceLanguage: canSwap ? before : pickOptionKey(languages.sourceLanguages, 'auto'),
    targetLanguage: key,
  }
}

/** `detected` is what the text was found to be in, where that was left open. */
export function swapped(languages: Languages, pair: LanguagePair, detected?: string | null): LanguagePair {
  const from = pair.sourceLanguage === 'auto' ? detected : pair.sourceLanguage
  const sourceLanguage = pickOptionKey(languages.sourceLanguages, pair.targetLanguage)
  const isPossible = from !== sourceLanguage && languages.targetLanguages.some(({ key }) => key === from)
  return { sourceLanguage, targetLanguage: isPossible ? from! : otherTarget(languages, sourceLanguage) }
}

const otherTarget = ({ targetLanguages }: Languages, than: string | undefined) =>
  targetLanguages.find(({ key }) => key !== than)?.key
