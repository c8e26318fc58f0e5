import styles from './decorations.module.css'

/** The outline of an area that takes files; lies over the positioned box around it. */
export function DashedBorder() {
  return (
    <svg aria-hidden className={styles.dashes}>
      <rect width="100%" height="100%" rx={18} />
    </svg>
  )
}
