import { withoutDirectionMarks } from './direction-marks.ts'
import { phone } from './phone.ts'

interface Clipboard {
  /** The latest text that this application put there. */
  written?: string
  /** Text and mark go in one call, so that a secret never lies there unmarked. */
  write(text: string, options?: { isSensitive?: boolean }): Promise<void>
  /** The text on the clipboard; undefined when there is none or the user refuses. */
  read(): Promise<string | undefined>
  /** Whether reading would ask the user nothing. */
  canReadQuietly(): Promise<boolean>
}

export const clipboard: Clipboard = {
  async write(text, { isSensitive = false } = {}) {
    const plain = withoutDirectionMarks(text)
    if (phone) await phone.Security.copy({ text: plain, isSensitive })
    else await copyInBrowser(plain)
    clipboard.written = plain
  },
  async read() {
    if (phone) return (await phone.Security.paste()).text
    return navigator.clipboard.readText().catch(() => undefined)
  },
  async canReadQuietly() {
    if (!document.hasFocus()) return false
    // Android tells the user when an application reads what another one has copied.
    if (phone) return (await phone.Security.isClipOurs()).isOurs
    const permission = await navigator.permissions
      .query({ name: 'clipboard-read' as PermissionName })
      .catch(() => undefined)
    return permission?.state === 'granted'
  },
}

/** Browsers know no sensitive mark. */
async function copyInBrowser(text: string) {
  try {
    await navigator.clipboard.writeText(text)
  } catch (refusal) {
    if (!copyInOldWay(text)) throw refusal
  }
}

/** Some web views and every page without HTTPS refuse the newer way. */
function copyInOldWay(text: string): boolean {
  let isCopied = false
  const put = (event: ClipboardEvent) => {
    event.clipboardData?.setData('text/plain', text)
    event.preventDefault()
    event.stopImmediatePropagation()
    isCopied = true
  }
  window.addEventListener('copy', put, { capture: true })
  document.execCommand('copy')
  window.removeEventListener('copy', put, { capture: true })
  return isCopied
}

/** What the user selects and copies by hand leaves without direction marks too. */
export function cleanCopiedText() {
  document.addEventListener('copy', (event) => {
    const text = document.getSelection()?.toString() ?? ''
    const clean = withoutDirectionMarks(text)
    if (clean === text) return
    event.clipboardData?.setData('text/plain', clean)
    event.preventDefault()
  })
}
