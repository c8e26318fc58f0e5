/*
 * Shows a text field and a button that lets the user go on only when the text is long enough. Each
 * change goes both to the local state and to `onChange`, so `onDone` carries no text: the parent
 * already has it. A press on too short a text shows an error, which the next change clears.
 */
import { useState } from 'react'
import { useCopyText } from '#core/theme/copy-text.ts'
import { trimmedCharCount } from '#features/ai/hub/input/input-text.ts'
import { ProseField } from '#features/ai/hub/input/ProseField.tsx'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { AiIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import type { CareerToolConfig } from '../career-tool-config.ts'

/**
 * Counted without the blanks around the text: 29 characters bring the error, 30 go through.
 */
const leastCharacters = 30

interface FreeTextSheetProps {
  config: Pick<CareerToolConfig, 'inputPlaceholder' | 'inputMaxChars'>
  draft: string
  /** Hears of each letter, so that closing the sheet loses none. */
  onChange: (text: string) => void
  onDone: () => void
}

/** Takes what users write in their own words about their work. */
export function FreeTextSheet({ config, draft, onChange, onDone }: FreeTextSheetProps) {
  const copyText = useCopyText()
  // An `inputMaxChars` of 0 means no limit, and then the counter is hidden too.
  const { inputPlaceholder, inputMaxChars } = config
  // `draft` is only the starting text; later changes to it do not reach the field.
  const [text, setText] = useState(draft)
  const [isTooShort, setIsTooShort] = useState(false)
  return (
    <Column gap={16}>
      <ProseField
        value={text}
        onChange={(next) => {
          setText(next)
          setIsTooShort(false)
          onChange(next)
        }}
        hint={copyText(inputPlaceholder ?? 'دربارهٔ سوابق کاری خود بنویسید…')}
        error={isTooShort ? copyText('دربارهٔ سوابق کاری خود کمی بیشتر بنویسید.') : undefined}
        minLines={7}
        maxLines={12}
        maxLength={inputMaxChars > 0 ? inputMaxChars : undefined}
        showsCounter={inputMaxChars > 0}
        autoFocus
        data-testid="career-free-text"
      />
      <AppButton
        label={copyText('خواندن اطلاعات')}
        icon={AiIcon}
        onPress={() => (trimmedCharCount(text) < leastCharacters ? setIsTooShort(true) : onDone())}
        data-testid="career-free-text-submit"
      />
    </Column>
  )
}
