import type { ToolState } from '../actions/tool-state.ts'
import { showEditorSheet } from './editor-sheet.ts'
import { type Instruction, RewriteSheet, type RewriteSheetProps } from './RewriteSheet.tsx'

interface InstructionOptions extends Omit<RewriteSheetProps, 'draft' | 'onConfirm'> {
  title: string
  /** The id of the part: what was typed for it is there again until it has been done. */
  about: string
  /** Gives something once it is done. */
  run: (instruction: string) => Promise<unknown>
}

/** Asks what the AI is to change in a part of a text, and has it do so. */
export const askInstruction = (
  tool: Pick<ToolState<unknown>, 'container' | 'isOpen'>,
  { title, about, run, ...texts }: InstructionOptions,
): Promise<void> =>
  showEditorSheet<Instruction>(tool, {
    title,
    draft: { about, instruction: '' },
    // Only the same words again find a run whose answer was lost: others would be paid for anew.
    save: async ({ instruction }) => Boolean(await run(instruction)),
    closesAtOnce: true,
    build: (draft, save) => (
      <RewriteSheet {...texts} draft={draft} onConfirm={(instruction) => save({ about, instruction })} />
    ),
  })
