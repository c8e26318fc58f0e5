import { analyticsProvider } from '#core/api/providers.ts'
import { pathOf, queryOf } from '#core/navigation/location.ts'
import type { Navigator } from '#core/navigation/navigator.ts'
import type { Container } from '#core/state/container.ts'
import { tellRefusal } from '../actions/tell-refusal.ts'
import type { ToolActions } from '../actions/tool-actions.ts'
import { chatLocation } from '../locations.ts'
import type { AiHandoff } from '../runs/ai-tool-run.ts'
import { aiToolsRepositoryProvider } from '../runs/ai-tools-repository.ts'

interface ToolPlace {
  readonly container: Container
  readonly navigator: Navigator
  /** The tool that the user leaves. */
  readonly slug: string
}

/**
 * Carries a result into another tool, which finds the run it comes from and the text as it is now. Some tools read the
 * run in place of the text: one that was changed since `standsAlone`.
 */
export function openHandoff(
  { container, navigator, slug }: ToolPlace,
  handoff: AiHandoff,
  text?: string,
  { standsAlone = false } = {},
) {
  container.read(analyticsProvider).track('handoff_clicked', { tool: slug, feature: handoff.tool })
  const query = queryOf(handoff.path)
  if (!standsAlone) query.set('from', handoff.sourceRun)
  void navigator.push(`${pathOf(handoff.path)}${query.size > 0 ? `?${query}` : ''}`, text)
}

/** Goes on with a run's result in the chat. A guest is sent to `openSignupForTool` instead. */
export async function continueInChat(
  { container, navigator }: Omit<ToolPlace, 'slug'>,
  actions: ToolActions,
  runId: string,
) {
  const conversation = await actions.perform(
    'continue',
    () => container.read(aiToolsRepositoryProvider).continueRunInChat(runId),
    { onRefused: tellRefusal },
  )
  if (conversation) void navigator.push(chatLocation(conversation))
}
