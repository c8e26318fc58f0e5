import type { ReactNode } from 'react'
import { showUserSheet } from '#ui/overlays/user-sheet.ts'
import type { ToolState } from '../actions/tool-state.ts'

interface HistoryChoice<Choice> {
  title: string
  /** The rows to choose from, mostly a `HistoryList` or a `VersionHistorySheet`. */
  build: (choose: (choice: Choice) => void) => ReactNode
  /** Brings it onto the page, unless the page has gone meanwhile. */
  open: (choice: Choice) => unknown
}

/**
 * Lets the user choose something that was kept, an earlier text by its id or an earlier version by its number. What runs
 * goes on without this page.
 */
export async function chooseFromHistory<Choice = string>(
  tool: Pick<ToolState<unknown>, 'actions' | 'container' | 'isOpen'>,
  { title, build, open }: HistoryChoice<Choice>,
): Promise<void> {
  const choice = await showUserSheet<Choice>(tool.container, { title, build })
  if (choice === undefined || !tool.isOpen) return
  tool.actions.leaveRun()
  await open(choice)
}
