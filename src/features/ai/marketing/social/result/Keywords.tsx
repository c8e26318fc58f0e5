import { use } from 'react'
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { PartsEditingContext } from '#features/ai/hub/result/PartsEditingContext.ts'
import { ResultPart } from '#features/ai/hub/result/ResultPart.tsx'
import type { SocialContentScreenState } from '../social-content-screen-state.ts'
import { TonePillList } from './TonePillList.tsx'

/** The words by which a post should be found. They are no part of its text, so readers of that don't see them. */
export function Keywords({ state, words }: { state: SocialContentScreenState; words: readonly string[] }) {
  const copyText = useCopyText()
  const { features } = useNotifierState(state).config
  const isEditing = use(PartsEditingContext)
  if (!isEditing || words.length === 0 || !features.keywords) return null
  const text = words.join('، ')
  return (
    <ResultPart part="keywords" label={copyText('کلمه‌های کلیدی')} text={text} onCopy={() => void state.copy(text)}>
      <TonePillList texts={words} tone="neutral" />
    </ResultPart>
  )
}
