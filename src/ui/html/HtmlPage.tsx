import { environmentConfigProvider } from '#core/api/providers.ts'
import { useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import styles from './HtmlPage.module.css'
import { stillDocument } from './still-document.ts'

/** Shows a document of the server's as it is printed: on white, without scripts and without a way out of it. */
export function HtmlPage({ html }: { html: string }) {
  const copyText = useCopyText()
  const { siteUrl } = useWatch(environmentConfigProvider)
  return (
    <iframe
      key={html}
      title={copyText('پیشنمایش')}
      sandbox=""
      srcDoc={stillDocument(html, siteUrl)}
      className={styles.page}
    />
  )
}
