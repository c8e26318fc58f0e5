import styles from './SheetGrabHandle.module.css'

export function SheetGrabHandle() {
  return <div aria-hidden className={styles.handle} />
}
