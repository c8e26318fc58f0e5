import { environmentConfigProvider } from '#core/api/providers.ts'
import { wrapCodes } from '#core/ltr-runs.ts'
import { useNavigator } from '#core/navigation/react.tsx'
import { useContainer } from '#core/state/react.ts'
import { withoutDirectionMarks } from '#platform/direction-marks.ts'
import { breakLongWords } from '#ui/text/break-long-words.tsx'
import { isolateNumbers } from '#ui/text/isolate-numbers.ts'
import { Text, type TextProps } from '#ui/text/Text.tsx'
import styles from './LinkifiedText.module.css'
import { openMessageLink } from './open-message-link.ts'
import { splitLinks } from './split-links.ts'

interface LinkifiedTextProps extends Omit<TextProps, 'children'> {
  readonly text: string
}

/** A text as it was written, with its web addresses as links. */
export function LinkifiedText({ text, className = '', ...look }: LinkifiedTextProps) {
  const container = useContainer()
  const navigator = useNavigator()
  return (
    <Text data-selectable {...look} className={`${styles.text} ${className}`}>
      {splitLinks(withoutDirectionMarks(text)).map(({ text, address }, index) =>
        address ? (
          <a
            key={index}
            href={address}
            className={styles.link}
            onClick={(event) => {
              event.preventDefault()
              openMessageLink(navigator, container.read(environmentConfigProvider).siteUrl, address)
            }}
          >
            {breakLongWords(text)}
          </a>
        ) : (
          wrapCodes(isolateNumbers(text))
        ),
      )}
    </Text>
  )
}
