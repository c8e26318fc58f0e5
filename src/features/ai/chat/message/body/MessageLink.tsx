import type { ReactNode } from 'react'
import { openInAppBrowser } from '#platform/external-browser.ts'
import styles from './markdown.module.css'

/** A link in a reply. Only web addresses lead anywhere; the words of others are plain text. */
export function MessageLink({ address, children }: { address: string; children: ReactNode }) {
  if (!/^https?:\/\//i.test(address)) return children
  return (
    <a
      href={address}
      className={styles.link}
      onClick={(event) => {
        event.preventDefault()
        void openInAppBrowser(address)
      }}
    >
      {children}
    </a>
  )
}
