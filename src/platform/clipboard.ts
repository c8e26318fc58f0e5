import { withoutDirectionMarks } from './direction-marks.ts'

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
  // Browsers know no sensitive mark.
  async write(text) {
    const plain = withoutDirectionMarks(text)
    try {
      await navigator.clipboard.writeText(plain)
    } catch (refusal) {
      if (!copyInOldWay(plain)) throw refusal
    }
    clipboard.written = plain
  },
  async read() {
    return navigator.clipboard.readText().catch(() => undefined)
  },
  async canReadQuietly() {
    if (!document.hasFocus()) return false
    const permission = await navigator.permissions
      .query({ name: 'clipboard-read' as PermissionName })
      .catch(() => undefined)
    return permission?.state === 'granted'
  },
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
