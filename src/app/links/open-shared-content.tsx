import { appRouterProvider } from '#app/router/router.ts'
import { copyAfter } from '#core/api/json-cache.ts'
import type { HandOff } from '#core/navigation/hand-off.ts'
import { navigateTo } from '#core/navigation/navigate-to.ts'
import type { Container } from '#core/state/container.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { aiToolRoutePath } from '#features/ai/hub/tools/ai-tool-route.ts'
import { aiToolCatalogueProvider } from '#features/ai/hub/tools/providers.ts'
import { showAppBottomSheet } from '#ui/overlays/app-bottom-sheet.ts'
import { ShareActionSheet } from './ShareActionSheet.tsx'
import type { ShareAction, SharedContentIntent } from './shared-content.ts'

/** Opens the tool for shared content, which the user chooses when several fit. */
export async function openSharedContent(container: Container, { route, handOff, actions }: SharedContentIntent) {
  const usable = actions.length > 1 ? await usableActions(container, actions) : []
  const byDefault: Pick<ShareAction, 'route' | 'extra'> = { route }
  const action = usable.length > 1 ? await chooseAction(usable, handOff) : (usable[0] ?? byDefault)
  if (action) navigateTo(container.read(appRouterProvider), action.route, { ...handOff, ...action.extra })
}

/** Those whose tool this user is offered; all of them when that cannot be learned, or not soon. */
async function usableActions(container: Container, actions: readonly ShareAction[]) {
  const isLate = new Promise<undefined>((resolve) => setTimeout(resolve, copyAfter))
  const tools = await Promise.race([container.load(aiToolCatalogueProvider), isLate]).catch(() => undefined)
  const offered = tools?.map(aiToolRoutePath)
  const isOffered = ({ route }: ShareAction) =>
    !offered || offered.some((tool) => route === tool || route.startsWith(`${tool}/`) || route.startsWith(`${tool}?`))
  return actions.filter(isOffered)
}

const chooseAction = (actions: readonly ShareAction[], handOff: HandOff) =>
  showAppBottomSheet<ShareAction>({
    title: copyText(questionFor(handOff)),
    outlivesSession: true,
    build: (close) => <ShareActionSheet actions={actions} onChoose={close} />,
  })

function questionFor({ sharedImage, sharedFile }: HandOff) {
  if (sharedImage) return 'با این عکس چه کنم؟'
  return sharedFile ? 'با این فایل چه کنم؟' : 'با این متن چه کنم؟'
}
