/*
 * Shows the consoles as a row of buttons and reports the pressed one by its short name. The short
 * name serves as key, test id and value for onSelect; the long name is for display only.
 */
import { Text } from '#ui/text/Text.tsx'
import styles from './playstation.module.css'

interface PsConsoleChoiceProps {
  /** "PS5" and "PS4", as far as the game is sold for them. */
  consoles: readonly string[]
  selected: string
  onSelect: (console: string) => void
}

/**
 * The heading knows two cases: 'PS5' reads PlayStation 5 and every other name reads PlayStation 4,
 * so a further console needs a branch of its own.
 */
export function PsConsoleChoice({ consoles, selected, onSelect }: PsConsoleChoiceProps) {
  return (
    <div className={styles.consoles}>
      {consoles.map((name) => (
        <button
          key={name}
          type="button"
          data-testid={`ps-console-${name}`}
          className={styles.console}
          aria-pressed={name === selected}
          onClick={() => onSelect(name)}
        >
          <Text type="heading-6" weight={800} dir="ltr" align="center">
            {name === 'PS5' ? 'PlayStation 5' : 'PlayStation 4'}
          </Text>
        </button>
      ))}
    </div>
  )
}
