import { Dialog } from '@base-ui/react/dialog'
import { useCopyText } from '#core/theme/copy-text.ts'
import styles from './CloseForReaders.module.css'

/** A screen reader cannot press beside a sheet; this is its way out. Seen only with the keyboard's focus on it. */
export function CloseForReaders() {
  const copyText = useCopyText()
  return <Dialog.Close className={styles.close}>{copyText('بستن')}</Dialog.Close>
}
