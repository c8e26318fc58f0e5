/*
 * Lists the sources of a reply as numbered chips below a heading with their count. Pressing a chip
 * opens its page in the in-app browser. A chip shows the domain, or the title where there is none,
 * and the title is its tooltip as well.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { openInAppBrowser } from '#platform/external-browser.ts'
import { GlobeIcon, Icon } from '#ui/icons.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { ChatCitation } from '../records/message-records.ts'
import styles from './SourcesList.module.css'

/** The web pages that a reply builds on. */
export function SourcesList({ citations }: { citations: readonly ChatCitation[] }) {
  // Has to stay above the early return, because React needs the same hooks in each render.
  const copyText = useCopyText()
  if (citations.length === 0) return null
  // The chip's number is the citation's own index, or its place counted from 1 without one: the
  // third chip then reads 3. The key is the position, so a page cited twice doesn't lead to equal
  // keys.
  return (
    <section className={styles.sources}>
      <Row gap={4}>
        <Icon icon={GlobeIcon} size={16} color="text-secondary" />
        <Text as="h3" type="label-3">
          {copyText('منابع ({n})', { n: citations.length })}
        </Text>
      </Row>
      <Row wrap gap={8}>
        {citations.map(({ url, index, title, domain }, position) => (
          <button
            key={position}
            type="button"
            title={title}
            className={styles.chip}
            onClick={() => void openInAppBrowser(url)}
          >
            <span className={styles.number}>{index ?? position + 1}</span>
            <Text type="label-3" lines={2} dir="ltr">
              {domain ?? title}
            </Text>
          </button>
        ))}
      </Row>
    </section>
  )
}
