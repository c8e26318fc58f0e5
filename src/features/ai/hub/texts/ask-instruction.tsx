import type { ToolState } from '../actions/tool-state.ts'
import { showEditorSheet } from './editor-sheet.ts'
import { type Instruction, RewriteSheet, type RewriteSheetProps } from './RewriteSheet.tsx'

interface InstructionOptions extends Omit<RewriteSheetProps, 'draft' | 'onConfirm'> {
  title: string
  /** The id of the part: what was typed for it and not sent is there when the same part is asked about again. */
  about: string
}

/** Asks what the AI is to change in a part of a text. Gives nothing if the user has thought better of it. */
export async function askInstruction(
  tool: Pick<ToolState<unknown>, 'container' | 'isOpen'>,
  { title, about, ...texts }: InstructionOptions,
): Promise<string | undefined> {
  let given: string | undefined
  await showEditorSheet<Instruction>(tool, {
    title,
    draft: { about, instruction: '' },
    async save({ instruction }) {
      given = instruction
      return true
    },
    build: (draft, save) => (
      <RewriteSheet {...texts} draft={draft} onConfirm={(instruction) => save({ about, instruction })} />
    ),
  })
  return given
}
