import { failureMessageOrOffline } from '#core/api/failures.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { currentPage } from './current-page.ts'
import { showToast } from './toast.ts'

interface NoticeOptions<Value> {
  success?: string
  /** The text that fits the result; without one `success` shows. */
  successOf?: (value: Value) => string | null
}

export const NoticeWrapper = {
  /**
   * Runs a call and tells the user how it ended, unless the page has gone by then.
   * Resolves with the call's value, or undefined when it failed.
   */
  async run<Value>(
    call: () => Promise<Value>,
    { success, successOf }: NoticeOptions<Value> = {},
  ): Promise<Value | undefined> {
    const page = currentPage()
    try {
      const value = await call()
      const message = successOf?.(value) ?? success
      if (message && page.isOpen()) showToast(message, 'success')
      return value
    } catch (failure) {
      if (page.isOpen()) showToast(copyText(failureMessageOrOffline(failure)), 'danger')
      return undefined
    }
  },
}

/** The same for a call without a value: true when it was done. */
export async function runActionWithNotice(action: () => Promise<unknown>, success?: string): Promise<boolean> {
  const isDone = await NoticeWrapper.run(
    async () => {
      await action()
      return true
    },
    { success },
  )
  return isDone ?? false
}
