import { clipboard } from './clipboard.ts'
import { withoutDirectionMarks } from './direction-marks.ts'

const secretLifetime = 60_000

/** Empties the clipboard after a minute if the secret still lies there. */
export function wipeLater(secret: string) {
  setTimeout(() => void wipe(secret), secretLifetime)
}

async function wipe(secret: string) {
  if (await clipboard.canReadQuietly()) {
    if ((await clipboard.read()) === withoutDirectionMarks(secret)) await clipboard.write('')
    return
  }
  // An application in the background may not touch the clipboard.
  if (!document.hasFocus()) addEventListener('focus', () => void wipe(secret), { once: true })
}
