import { createElement, type ReactNode } from 'react'
import { draftsProvider } from '#core/api/providers.ts'
import { sameSession } from '#core/api/session/same-session.ts'
import { draftToJson } from '#core/drafts/draft-json.ts'
import { showUserSheet } from '#ui/overlays/user-sheet.ts'
import type { ToolState } from '../actions/tool-state.ts'
import { hashOf } from '../runs/run-fingerprint.ts'
import { EditorDraft } from './EditorDraft.tsx'

interface EditorSheetOptions<Draft> {
  title: string
  /** What the editor begins with. */
  draft: Draft
  /** True once it is stored, or when there was nothing to store. */
  save: (edited: Draft) => Promise<boolean>
  /** The page shows what comes of it. After a failure the text waits until the user asks for the sheet again. */
  closesAtOnce?: boolean
  /** Draws the editor, which keeps what users type with `useEditorDraft`. */
  build: (draft: Draft, save: (edited: Draft) => void) => ReactNode
}

/**
 * A sheet in which users change a part of a text by hand. It closes once that is stored. Whoever has closed it while it
 * was being saved gets it back if that fails. What was typed and not saved is there when the same text is edited again.
 */
export async function showEditorSheet<Draft>(
  tool: Pick<ToolState<unknown>, 'container' | 'isOpen'>,
  options: EditorSheetOptions<Draft>,
): Promise<void> {
  const { title, draft, save, closesAtOnce, build } = options
  const { container } = tool
  const isSameUser = sameSession(container)
  const place = container.read(draftsProvider).open(`editor/${hashOf(`${title} ${draftToJson({ draft })}`)}`)
  let isOpen = true
  await showUserSheet(container, {
    title,
    build: (close) => {
      const trySaving = async (edited: Draft) => {
        if (closesAtOnce) close()
        if (await save(edited)) {
          place.keep(undefined)
          close()
        } else if (!closesAtOnce && !isOpen && tool.isOpen && isSameUser()) {
          void showEditorSheet(tool, { ...options, draft: edited })
        }
      }
      return createElement(EditorDraft<Draft>, { place, draft, children: (begun) => build(begun, trySaving) })
    },
  })
  isOpen = false
}
