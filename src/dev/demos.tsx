import { type ComponentType, lazy } from 'react'
import styles from './dev.module.css'

interface DemoModule {
  title: string
  default: ComponentType
}

export interface Demo {
  /** The file's name without its endings. */
  name: string
  View: ComponentType
}

const files = import.meta.glob<DemoModule>('../**/*.demo.tsx')

export const demos: readonly Demo[] = Object.entries(files).map(([path, load]) => ({
  name: path.replace(/^.*\/|\.demo\.tsx$/g, ''),
  View: lazy(async () => {
    const { title, default: Content } = await load()
    return {
      default: () => (
        <section>
          <h2 className={styles.title}>{title}</h2>
          <Content />
        </section>
      ),
    }
  }),
}))
