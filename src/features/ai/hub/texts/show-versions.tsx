import { copyText } from '#core/theme/copy-text.ts'
import { showToast } from '#ui/overlays/toast.ts'
import type { ToolState } from '../actions/tool-state.ts'
import type { SavedVersion } from '../runs/saved-version.ts'
import { chooseFromHistory } from './choose-from-history.ts'
import { VersionHistorySheet } from './VersionHistorySheet.tsx'

interface VersionedTool extends Pick<ToolState<unknown>, 'actions' | 'container' | 'isOpen'> {
  readonly document: { restore(version: number): Promise<boolean> }
}

interface OpenText {
  readonly version: number
  readonly versions: readonly SavedVersion[]
}

/** Lets the user bring back an earlier version of the open text, once what they have typed `isStored`. */
export const showVersions = (
  tool: VersionedTool,
  { versions, version: current }: OpenText,
  isStored: () => Promise<boolean> = async () => true,
) =>
  chooseFromHistory<number>(tool, {
    title: copyText('نسخه‌ها'),
    build: (choose) => <VersionHistorySheet versions={versions} current={current} onRestore={choose} />,
    async open(version) {
      const isRestored = (await isStored()) && (await tool.document.restore(version))
      if (isRestored) showToast(copyText('نسخهٔ {n} بازگردانده شد.', { n: version }), 'success')
    },
  })
