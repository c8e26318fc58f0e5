import type { ReactNode } from 'react'
import { sameSession } from '#core/api/session/same-session.ts'
import type { Container } from '#core/state/container.ts'
import { showUserSheet } from '#ui/overlays/user-sheet.ts'
import type { ToolActions } from './tool-actions.ts'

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
  container: Container,
  actions: ToolActions,
  { title, draft, save, build }: EditorSheetOptions<Draft>,
): Promise<void> {
  const isSameUser = sameSession(container)
  let isOpen = true
  await showUserSheet(container, {
    title,
    build: (close) =>
      build(draft, async (edited) => {
        if (await save(edited)) close()
        else if (!isOpen && actions.isOpen && isSameUser()) {
          void showEditorSheet(container, actions, { title, draft: edited, save, build })
        }
      }),
  })
  isOpen = false
}
