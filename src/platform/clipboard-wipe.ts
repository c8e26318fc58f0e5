import { clipboard } from './clipboard.ts'
import { withoutDirectionMarks } from './direction-marks.ts'

const secretLifetime = 60_000

/** Empties the clipboard after a minute if the secret still lies there. */
export function wipeLater(secret: string) {
  const isAlone = watchForOthers()
  setTimeout(() => void wipe(withoutDirectionMarks(secret), isAlone), secretLifetime)
}

async function wipe(secret: string, isAlone: () => boolean) {
  const isStillThere = isAlone() && clipboard.written === secret
  if (isStillThere || (await clipboard.canReadQuietly())) {
    // Some browsers let only a press write there.
    if (isStillThere || (await clipboard.read()) === secret) await clipboard.write('').catch(() => {})
    return
  }
  // An application in the background may not touch the clipboard.
  if (!document.hasFocus()) addEventListener('focus', () => void wipe(secret, isAlone), { once: true })
}

/** Tells later on whether only this application can have changed the clipboard: nobody left it or copied by hand. */
function watchForOthers(): () => boolean {
  const others = new AbortController()
  for (const event of ['blur', 'copy', 'cut']) {
    addEventListener(event, () => others.abort(), { signal: others.signal })
  }
  return () => {
    const isAlone = !others.signal.aborted && document.hasFocus()
    others.abort()
    return isAlone
  }
}
