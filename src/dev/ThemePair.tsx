import { demos } from './demos.tsx'
import styles from './dev.module.css'

/** Each theme has a document of its own, so that sheets and notices show there too. */
export function ThemePair() {
  const query = new URLSearchParams(location.search)
  const shown = query.get('demo')
  return (
    <div className={styles.pair}>
      <nav className={styles.names} dir="ltr">
        <a href="?">All</a>
        {demos.map(({ name }) => (
          <a key={name} href={`?demo=${name}`} aria-current={name === shown ? 'page' : undefined}>
            {name}
          </a>
        ))}
      </nav>
      {['dark', 'light'].map((theme) => (
        <iframe key={theme} title={theme} src={`?${new URLSearchParams([...query, ['theme', theme]])}`} />
      ))}
    </div>
  )
}
