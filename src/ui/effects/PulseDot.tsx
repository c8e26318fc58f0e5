import styles from './PulseDot.module.css'

/** Marks what is happening right now. */
export const PulseDot = () => <span aria-hidden className={styles.dot} />
