import { useLayoutEffect } from 'react'

/** Safari and older web views know no `field-sizing`: there a field's height follows its text after each change. */
export function useFittingHeight(fieldId: string, text: string) {
  useLayoutEffect(() => {
    const field = document.getElementById(fieldId)
    if (!(field instanceof HTMLTextAreaElement) || CSS.supports('field-sizing', 'content')) return
    field.style.blockSize = 'auto'
    // Nothing while its page is drawn out of sight; the least height holds then.
    if (field.scrollHeight > 0 && text) field.style.blockSize = `${field.scrollHeight}px`
  }, [fieldId, text])
}
