import { type ReactNode, useRef } from 'react'
import { useCopyText } from '#core/theme/copy-text.ts'
import { IconButton } from '#ui/buttons/IconButton.tsx'
import { AppTextField } from '#ui/fields/AppTextField.tsx'
import { pasteIntoField } from '#ui/fields/paste-into-field.ts'
import type { TextInput } from '#ui/fields/use-formatted-input.ts'
import { CloseIcon, PasteIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { showRemoved, showToast } from '#ui/overlays/toast.ts'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { inputDirection, trimmedCharCount } from './input-text.ts'

interface TextInputCardProps {
  value: string
  onChange: (text: string) => void
  hint: string
  minLines?: number
  maxLines?: number
  /** 0 is no limit. More can be typed, so that nobody loses the end of a long text: only the counter warns. */
  maxChars?: number
  /** How long the text is, where the tool counts in another way than by code points. */
  count?: number
  dir?: 'ltr' | 'rtl'
  /** The buttons rest; one can type on. */
  disabled?: boolean
  /** After something was pasted. */
  onPaste?: () => void
  /** After the field was emptied. */
  onClear?: () => void
  /** More buttons beside those for pasting and emptying. */
  children?: ReactNode
  /** Of the field; its buttons' and counter's ids begin with it. */
  'data-testid'?: string
}

/** The text that a tool is to work on, with what helps to bring it in. */
export function TextInputCard(props: TextInputCardProps) {
  const { value, onChange, hint, minLines = 5, maxLines = 14, maxChars = 0, disabled = false } = props
  const { count = trimmedCharCount(value), dir = inputDirection(value), 'data-testid': testId } = props
  const copyText = useCopyText()
  const field = useRef<TextInput>(null)
  const hasCaret = useRef(false)

  const paste = async () => {
    // The browser begins in front of a text that was there from the start.
    if (!hasCaret.current) field.current?.setSelectionRange(value.length, value.length)
    if (await pasteIntoField(field.current)) props.onPaste?.()
    else showToast(copyText('کلیپ‌بورد خالی است.'))
  }
  /** What was there can be had back, and then what was typed since. */
  const replaceWith = (text: string) => {
    const before = field.current?.value ?? ''
    onChange(text)
    if (before.trim()) showRemoved(copyText('متن پاک شد.'), () => replaceWith(before))
  }
  const clear = () => {
    replaceWith('')
    props.onClear?.()
  }

  return (
    <AppCard padding={{ x: 16, top: 14, bottom: 4 }}>
      <Column gap={4}>
        <AppTextField
          ref={field}
          bare
          keepsDigits
          value={value}
          onChange={onChange}
          onFocus={() => {
            hasCaret.current = true
          }}
          hint={hint}
          dir={dir}
          minLines={minLines}
          maxLines={maxLines}
          textStyle={{ lineHeight: 1.8 }}
          data-testid={testId}
        />
        <Row flush="start">
          <IconButton
            icon={PasteIcon}
            size={20}
            color="readable-accent"
            label={copyText('چسباندن')}
            onPress={disabled ? undefined : () => void paste()}
            data-testid={testId && `${testId}-paste`}
          />
          {props.children}
          {value !== '' && (
            <IconButton
              icon={CloseIcon}
              size={20}
              color="text-secondary"
              label={copyText('پاک کردن')}
              onPress={disabled ? undefined : clear}
              data-testid={testId && `${testId}-clear`}
            />
          )}
          <span style={{ flex: 1 }} />
          <Text
            type="body-3"
            color={maxChars > 0 && count > maxChars ? 'danger' : 'text-muted'}
            dir="ltr"
            tabular
            data-testid={testId && `${testId}-count`}
          >
            {maxChars > 0 ? `${count} / ${maxChars}` : count}
          </Text>
        </Row>
      </Column>
    </AppCard>
  )
}
