import type { ComponentProps } from 'react'
import styles from './MessageBubble.module.css'

interface MessageBubbleProps extends ComponentProps<'article'> {
  isOwn: boolean
  /** For pictures and players, which take the room they get. */
  isBroad?: boolean
}

/** One message: the user's own where lines begin, all others across. `--bubble-edge` and `--bubble-ground` colour it. */
export function MessageBubble({ isOwn, isBroad = false, className = '', ...rest }: MessageBubbleProps) {
  const classes = [styles.bubble, isOwn ? styles.own : styles.other, isBroad && styles.broad, className]
  return <article {...rest} className={classes.filter(Boolean).join(' ')} />
}
