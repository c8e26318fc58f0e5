import styles from './SpokenStatus.module.css'

/** Not seen: a screen reader says it whenever it changes. */
export const SpokenStatus = ({ text }: { text: string }) => (
  <span role="status" className={styles.unseen}>
    {text}
  </span>
)
