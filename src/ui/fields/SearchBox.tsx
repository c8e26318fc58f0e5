import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { onSignOut } from '#core/api/session/on-sign-out.ts'
import { useContainer } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { IconButton } from '#ui/buttons/IconButton.tsx'
import { reveal } from '#ui/effects/reveal.ts'
import { CloseIcon, Icon, SearchIcon } from '#ui/icons.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { GlowCard } from '#ui/surfaces/GlowCard.tsx'
import { AppTextField } from './AppTextField.tsx'
import { Debouncer } from './debouncer.ts'
import styles from './SearchBox.module.css'
import type { TextInput } from './use-formatted-input.ts'

interface SearchBoxProps {
  hint: string
  /** The text to begin with. */
  initial?: string
  /** Gets the text without outer blanks: once typing pauses, or at once from the search key and the clear button. */
  onSearch: (text: string) => void
  /** An outlined field in place of a card. */
  outlined?: boolean
  /** Reports every letter at once: for what is already there and needs no request. */
  instant?: boolean
  autoFocus?: boolean
  'data-testid'?: string
}

/** A search field that reports what to look for. It is empty again when the user signs out. */
export function SearchBox(props: SearchBoxProps) {
  const {
    hint,
    initial = '',
    onSearch,
    outlined = false,
    instant = false,
    autoFocus = false,
    'data-testid': testId,
  } = props
  const copyText = useCopyText()
  const container = useContainer()
  const [text, setText] = useState(initial)
  const [debouncer] = useState(() => new Debouncer())
  const field = useRef<TextInput>(null)
  useEffect(() => () => debouncer.cancel(), [debouncer])

  const search = (typed: string) => {
    debouncer.cancel()
    onSearch(typed.trim())
  }
  const type = (typed: string) => {
    setText(typed)
    if (instant) search(typed)
    else debouncer.run(() => onSearch(typed.trim()))
  }
  const clear = () => {
    setText('')
    search('')
  }
  const forget = useEffectEvent(() => text !== '' && clear())
  useEffect(() => onSignOut(container, forget), [container])

  const clearButton = text !== '' && (
    <IconButton
      icon={CloseIcon}
      size={20}
      color="text-muted"
      label={copyText('پاک کردن')}
      data-testid={testId && `${testId}-clear`}
      onPress={() => {
        clear()
        field.current?.focus()
      }}
    />
  )
  const shared = {
    ref: field,
    value: text,
    onChange: type,
    onSubmit: search,
    // What it finds stands below, where the phone's keyboard would cover it.
    onFocus: () => reveal(field.current, 'start'),
    hint,
    autoFocus,
    enterKeyHint: 'search',
    'data-testid': testId,
  } as const
  const icon = <Icon icon={SearchIcon} size={20} color="text-muted" />
  if (outlined) return <AppTextField {...shared} start={icon} end={clearButton} />
  return (
    // biome-ignore lint/a11y/noLabelWithoutControl: the text field holds it
    <label className={styles.card}>
      <GlowCard radius={18} padding={{ start: 14, end: 4 }}>
        <Row gap={10} style={{ minBlockSize: 48 }}>
          {icon}
          <AppTextField {...shared} bare />
          {clearButton}
        </Row>
      </GlowCard>
    </label>
  )
}
