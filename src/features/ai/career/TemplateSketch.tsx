import type { ResumeTemplate } from './career-tool-config.ts'
import styles from './TemplateSketch.module.css'

/** A sheet of paper with what is known of the layout. Templates with a look of their own are drawn in it. */
export function TemplateSketch({ template: { key, hasPhoto, columns } }: { template: ResumeTemplate }) {
  return (
    <span aria-hidden className={`${styles.sheet} ${columns === 2 ? styles.columns : ''}`} data-template={key}>
      <span className={styles.head}>{hasPhoto && <span className={styles.photo} />}</span>
      <span className={styles.sections}>
        <span />
        <span />
        <span />
      </span>
    </span>
  )
}
