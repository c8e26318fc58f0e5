import { type RefObject, useEffect, useState } from 'react'
import { useCopyText } from '#core/theme/copy-text.ts'
import { withoutDirectionMarks } from '#platform/direction-marks.ts'
import { Icon, type IconDrawing } from '#ui/icons.tsx'
import { Text } from '#ui/text/Text.tsx'
import styles from './SelectionBar.module.css'

interface SelectionAction {
  readonly icon: IconDrawing
  /** For `copyText`. */
  readonly label: string
  readonly onPress: (selected: string) => void
}

interface SelectionBarProps {
  /** Holds the texts, and this bar; it is what both are placed by. */
  place: RefObject<HTMLElement | null>
  /** What is offered for each text, by its `data-selectable`. */
  actions: Readonly<Record<string, readonly (SelectionAction | false)[]>>
}

interface Selected {
  readonly text: string
  /** The `data-selectable` of the text that it is in. */
  readonly origin: string
  /** Where it ends within the place. */
  readonly bottom: number
}

/** What can be done with selected words. No page can add that to the phone's own menu. */
export function SelectionBar({ place, actions }: SelectionBarProps) {
  const copyText = useCopyText()
  const [selected, setSelected] = useState<Selected>()
  useEffect(() => {
    const look = () => setSelected(place.current ? selectionIn(place.current) : undefined)
    document.addEventListener('selectionchange', look)
    return () => document.removeEventListener('selectionchange', look)
  }, [place])

  const offered = selected && (actions[selected.origin] ?? []).filter((action) => action !== false)
  if (!offered?.length) return null
  return (
    <div className={styles.bar} style={{ insetBlockStart: selected!.bottom }}>
      <div className={styles.buttons} role="toolbar" data-testid="selection-bar">
        {offered.map(({ icon, label, onPress }) => (
          <button
            key={label}
            type="button"
            className={styles.button}
            onClick={() => {
              document.getSelection()?.removeAllRanges()
              onPress(selected!.text)
            }}
          >
            <Icon icon={icon} size={16} color="readable-accent" />
            <Text type="label-2">{copyText(label)}</Text>
          </button>
        ))}
      </div>
    </div>
  )
}

function selectionIn(place: HTMLElement): Selected | undefined {
  const selection = document.getSelection()
  if (!selection || selection.isCollapsed) return undefined
  const range = selection.getRangeAt(0)
  const start = range.startContainer
  const origin = (start instanceof Element ? start : start.parentElement)?.closest<HTMLElement>('[data-selectable]')
  const text = withoutDirectionMarks(selection.toString()).trim()
  // It may have been drawn on into what follows.
  if (!origin || !place.contains(origin) || !text || !withoutDirectionMarks(origin.textContent ?? '').includes(text))
    return undefined
  const bottom = range.getBoundingClientRect().bottom - place.getBoundingClientRect().top
  return { text, origin: origin.dataset.selectable!, bottom }
}
