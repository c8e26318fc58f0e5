import type { ReactNode } from 'react'
import { sameSession } from '#core/api/session/same-session.ts'
import { showUserSheet } from '#ui/overlays/user-sheet.ts'
import type { ToolState } from '../actions/tool-state.ts'

interface EditorSheetOptions<Draft> {
  title: string
  /** What the editor begins with. */
  draft: Draft
  /** True once it is stored, or when there was nothing to store. */
  save: (edited: Draft) => Promise<boolean>
  build: (draft: Draft, save: (edited: Draft) => void) => ReactNode
}

/**
 * A sheet in which users change a part of a text by hand. It closes once that is stored. Whoever has closed it while it
 * was being saved gets it back if that fails, with all that was typed.
 */
export async function showEditorSheet<Draft>(
  tool: Pick<ToolState<unknown>, 'container' | 'isOpen'>,
  { title, draft, save, build }: EditorSheetOptions<Draft>,
): Promise<void> {
  const { container } = tool
  const isSameUser = sameSession(container)
  let isOpen = true
  await showUserSheet(container, {
    title,
    build: (close) =>
      build(draft, async (edited) => {
        if (await save(edited)) close()
        else if (!isOpen && tool.isOpen && isSameUser()) {
          void showEditorSheet(tool, { title, draft: edited, save, build })
        }
      }),
  })
  isOpen = false
}
