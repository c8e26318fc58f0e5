import { copyText } from '#core/theme/copy-text.ts'
import type { DocumentInput } from '#features/ai/hub/actions/document-input.ts'
import type { ToolActions, ToolWork } from '#features/ai/hub/actions/tool-actions.ts'

/**
 * Sends each file as soon as it is picked: so users see whether it can be read, and how many pages it has. Gives the
 * function that ends this.
 */
export function uploadPicked(input: DocumentInput, actions: ToolActions): () => void {
  let known = input.state.file
  return input.subscribe(() => {
    const { file } = input.state
    if (file === known) return
    known = file
    if (!file) return
    const upload = ({ signal }: ToolWork) => input.upload(file, signal)
    void actions.perform('document', upload, { busyLabel: copyText('در حال بارگذاری فایل…') })
  })
}
