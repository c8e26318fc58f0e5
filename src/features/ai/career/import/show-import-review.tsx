/*
 * Opens the sheet in which an import is reviewed and carries out what the user decides there. The
 * sheet's buttons hand a `Decision` to `decide`, and `save` turns a decision into a merge or a
 * deletion. Only one that succeeded reaches `onDecided`. Ticks are reported as they change, so the
 * caller can pass them in again at the next opening.
 */
import { copyText } from '#core/theme/copy-text.ts'
import { tellRefusal } from '#features/ai/hub/actions/tell-refusal.ts'
import type { ToolState } from '#features/ai/hub/actions/tool-state.ts'
import { deleteKept } from '#features/ai/hub/texts/delete-kept.ts'
import { showEditorSheet } from '#features/ai/hub/texts/editor-sheet.ts'
import { showToast } from '#ui/overlays/toast.ts'
import type { CareerImport } from '../career-profile.ts'
import { careerProfileProvider } from '../career-profile-repository.ts'
import type { CareerToolConfig } from '../career-tool-config.ts'
import { careerImportsRepositoryProvider } from './career-imports.ts'
import { ImportReviewSheet } from './ImportReviewSheet.tsx'
import { firstTicked, importReviewSelection, type Ticked } from './import-review.ts'

interface Decision {
  readonly ticked: Ticked
  /**
   * Left out, the decision counts as a merge.
   */
  readonly isDiscarded?: boolean
}

/** Has the user say what of an import is right. `onDecided`: it is in the profile now, or thrown away. */
export function showImportReview(
  tool: Pick<ToolState<unknown>, 'container' | 'actions' | 'isOpen'>,
  {
    found,
    config,
    ticked = firstTicked(found),
    onTicked,
    onDecided,
  }: {
    found: CareerImport
    config: CareerToolConfig
    /** What the user has ticked before. */
    ticked?: Ticked
    onTicked: (ticked: Ticked) => void
    /**
     * True after a merge, false after a deletion. It is not called when the request fails or the
     * deletion is not carried out.
     */
    onDecided: (isMerged: boolean) => void
  },
): Promise<void> {
  const { container, actions } = tool
  const repository = container.read(careerImportsRepositoryProvider(config.paths.imports))

  const merge = async (ticked: Ticked): Promise<boolean> => {
    // The merge itself returns nothing, so `true` marks that it went through. A missing result
    // from `perform` then counts as not merged.
    const call = async () => {
      await repository.mergeCareerImport(found, importReviewSelection(found, ticked))
      return true
    }
    const isMerged = await actions.perform('merge', call, { onRefused: tellRefusal })
    // It may have been added though the answer is lost.
    container.invalidate(careerProfileProvider(config.paths.profile))
    if (isMerged) showToast(copyText('به پروفایل شغلی اضافه شد.'), 'success')
    return isMerged ?? false
  }
  const discard = () =>
    deleteKept(actions, {
      question: {
        title: copyText('کنار گذاشتن این اطلاعات'),
        message: copyText('آنچه از متن یا فایل شما خوانده شد حذف شود؟ خواندن دوبارهٔ آن باز هم اعتبار مصرف می‌کند.'),
      },
      call: () => repository.deleteCareerImport(found.id),
      doneText: copyText('کنار گذاشته شد.'),
    })

  return showEditorSheet<Decision>(tool, {
    title: copyText('بررسی اطلاعات خوانده‌شده'),
    draft: { ticked },
    // The `ticked` here comes with the decision and hides the outer one, which holds only the
    // ticks from the opening. Merging the outer set would lose what was changed in the sheet.
    save: async ({ ticked, isDiscarded }) => {
      const isDecided = await (isDiscarded ? discard() : merge(ticked))
      // Skipped after a failure, so the caller keeps the import and its ticks for another try.
      if (isDecided) onDecided(!isDiscarded)
      return isDecided
    },
    build: ({ ticked }, decide) => (
      <ImportReviewSheet
        {...{ found, config, actions }}
        draft={ticked}
        onChange={onTicked}
        onMerge={(ticked) => decide({ ticked })}
        onDiscard={(ticked) => decide({ ticked, isDiscarded: true })}
      />
    ),
  })
}
