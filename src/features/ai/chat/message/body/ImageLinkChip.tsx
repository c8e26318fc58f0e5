import { useCopyText } from '#core/theme/copy-text.ts'
import { openInAppBrowser } from '#platform/external-browser.ts'
import { Icon, ImageIcon } from '#ui/icons.tsx'
import styles from './markdown.module.css'

/** Stands for a picture in a text. It is not loaded: its address may tell others who reads the reply. */
export function ImageLinkChip({ link, label }: { link: string; label: string }) {
  const copyText = useCopyText()
  return (
    <button type="button" className={styles.imageLink} onClick={() => void openInAppBrowser(link)}>
      <Icon icon={ImageIcon} size={16} color="readable-accent" />
      {label || copyText('مشاهدهٔ تصویر')}
    </button>
  )
}
