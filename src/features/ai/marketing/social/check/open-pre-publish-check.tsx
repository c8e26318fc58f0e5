/*
 * Opens a sheet in which a post is checked, and carries out what the user decides about each
 * notice. The panel in the sheet calls back into this code for a fix or a dismissal and gets a
 * NoticeOutcome, which tells it whether to strike the notice, mark it or only check again. A fix
 * passes through a confirmation, the paid run and a comparison that can undo it. Once the sheet is
 * closed the document is reloaded.
 */
import { unlessRefused } from '#core/api/unless-refused.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { toolAccess } from '#features/ai/hub/access/use-tool-access.ts'
import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { hasAction } from '#features/ai/hub/tools/tool-config.ts'
import { optionLabel } from '#features/ai/hub/tools/tool-option.ts'
import { showConfirmSheet } from '#ui/overlays/confirm-sheet.tsx'
import { showToast } from '#ui/overlays/toast.ts'
import { showUserSheet } from '#ui/overlays/user-sheet.ts'
import { partText, type SocialContent } from '../social-content.ts'
import type { SocialContentScreenState } from '../social-content-screen-state.ts'
import { ChangeDiffView } from './ChangeDiffView.tsx'
import { PrePublishCheckPanel } from './PrePublishCheckPanel.tsx'
import type { PrePublishNotice } from './pre-publish-check.ts'
import type { NoticeOutcome } from './pre-publish-check-panel-state.ts'

/** Has the open post checked, and what was found mended or left alone. */
export async function openPrePublishCheck(
  tool: AiToolDefinition,
  state: SocialContentScreenState,
  { id }: SocialContent,
) {
  const { config } = state.state
  // Both have to hold: the tool's config lists the action and the user is no guest. Otherwise the
  // panel gets no `onFix` at all.
  const canFix = hasAction(config, 'fix') && toolAccess(state.container, tool) !== 'guest'
  state.track('pre_publish_check_opened')
  await showUserSheet(state.container, {
    title: copyText('بررسی انتشار'),
    build: () => (
      <PrePublishCheckPanel
        actions={state.actions}
        load={() => state.repository.runPrePublishCheck(id)}
        config={config}
        onFix={canFix ? (notice) => fixNotice(state, notice) : undefined}
        onDismiss={async (notice) => ((await state.dismissNotice(notice)) ? 'dismissed' : undefined)}
      />
    ),
  })
  // The button counts what was found.
  await state.document.reload().catch(unlessRefused)
}

/** Asks first, since it is paid for; then shows what has changed, to be kept or undone. */
async function fixNotice(state: SocialContentScreenState, notice: PrePublishNotice): Promise<NoticeOutcome> {
  const { fixTarget } = notice
  // The user has agreed to nothing yet, so no outcome is given and the panel neither alters the
  // list nor checks again.
  if (!fixTarget) return undefined
  const part = optionLabel(state.state.config.fixTargets, fixTarget)
  const isWanted = await showConfirmSheet({
    title: copyText('اصلاح پیشنهادی'),
    message: copyText(
      'هوش مصنوعی فقط «{p}» را بازنویسی می‌کند تا این مورد برطرف شود. نتیجه را پیش از انتشار می‌بینید و نسخهٔ فعلی در «نسخه‌ها» می‌ماند.',
      { p: part },
    ),
    confirmLabel: copyText('اصلاح کن'),
  })
  if (!isWanted) return undefined
  // Taken before the fix, as the version to compare with if no answer comes back.
  const asked = state.document.state
  const before = await state.fix(notice)
  const after = state.document.state
  // A missing answer does not prove that nothing happened. If the version went from 3 to 4, the
  // text was rewritten and 'changed' has the panel look again; if it is still 3, nothing is
  // reported.
  if (!before || !after) {
    const { error } = state.actions.state
    if (error) showToast(error.text, 'danger')
    // It may have been done, and only its answer got lost.
    return after?.version === asked?.version ? undefined : 'changed'
  }
  const isKept = await showUserSheet<boolean>(state.container, {
    title: copyText('اصلاح انجام شد'),
    build: (close) => (
      <ChangeDiffView
        part={part}
        before={partText(before, fixTarget)}
        after={partText(after, fixTarget)}
        onDecide={close}
      />
    ),
  })
  // Only an explicit false undoes the fix; any other way out of the sheet keeps the text that is
  // already in place.
  if (isKept !== false) return 'mended'
  // The notice may hold again for the restored text, so it stays listed until the next check
  // tells.
  await state.restore(before)
  return 'changed'
}
