/*
 * Builds the top bar of the social content screen: an explanation, the history and a menu with the
 * less common steps. The screen state, the open document and the running action are read from
 * three separate notifiers. Together with the user's access they decide which entries exist, and
 * each entry calls back into the state, opens a sheet or navigates. Labels differ between captions
 * and reel scripts according to the config.
 */
import { SquarePen, Store } from 'lucide-react'
import { useNavigator } from '#core/navigation/react.tsx'
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { useToolAccess } from '#features/ai/hub/access/use-tool-access.ts'
import { HistoryButton } from '#features/ai/hub/texts/HistoryButton.tsx'
import { showVersions } from '#features/ai/hub/texts/show-versions.tsx'
import { ToolMenu } from '#features/ai/hub/texts/ToolMenu.tsx'
import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { IconButton } from '#ui/buttons/IconButton.tsx'
import { CopyIcon, HistoryIcon, InfoIcon } from '#ui/icons.tsx'
import { brandProfilesLocation } from '../locations.ts'
import { showHowItIsMade } from './check/how-it-is-made.tsx'
import { historyTitle, openHistory } from './SocialContentHistoryList.tsx'
import { hasUsableResult } from './social-content.ts'
import type { SocialContentScreenState } from './social-content-screen-state.ts'

interface SocialActionsProps {
  tool: AiToolDefinition
  state: SocialContentScreenState
}

/** The top bar's buttons: how a post is made, earlier ones, and what is seldom needed. */
export function SocialActions({ tool, state }: SocialActionsProps) {
  const copyText = useCopyText()
  const navigator = useNavigator()
  // History and deletion are offered to customers alone; the other entries do not depend on
  // access.
  const isCustomer = useToolAccess(tool) === 'customer'
  const { config, offersBrands } = useNotifierState(state)
  const open = useNotifierState(state.document)
  const { action } = useNotifierState(state.actions)
  // Used here only for the versions entry. The history button and the menu are given the actions
  // themselves.
  const isBusy = action !== undefined
  // A document can be open without a usable result, and then neither copying nor versions are
  // offered. As a constant it also tells TypeScript that the document is defined, which lets the
  // menu below read its versions without another check.
  const isReady = open !== undefined && hasUsableResult(open)
  const { isReel } = config
  // Entries of the menu that do not apply are false, so their conditions can stand in place. A
  // running action takes the handler from the versions entry but leaves the entry listed.
  return (
    <>
      <IconButton
        icon={InfoIcon}
        size={22}
        label={copyText('چطور این محتوا ساخته می‌شود؟')}
        onPress={() => void showHowItIsMade(state)}
        data-testid="social-how"
      />
      {isCustomer && (
        <HistoryButton
          actions={state.actions}
          label={historyTitle(isReel)}
          onPress={() => void openHistory(state)}
          data-testid="social-history"
        />
      )}
      <ToolMenu
        actions={state.actions}
        name="social"
        fresh={{
          label: copyText(isReel ? 'سناریوی جدید' : 'کپشن جدید'),
          icon: SquarePen,
          onPress: () => state.startNew(),
        }}
        more={[
          isReady && { label: copyText('کپی متن کامل'), icon: CopyIcon, onPress: () => void state.copy() },
          isReady &&
            open.versions.length > 0 && {
              label: copyText('نسخه‌ها'),
              icon: HistoryIcon,
              onPress: isBusy ? undefined : () => void showVersions(state, open),
            },
          offersBrands && {
            label: copyText('پروفایل‌های برند'),
            icon: Store,
            // The promise of the navigation is discarded, as nothing here waits for the page to
            // change.
            onPress: () => void navigator.push(brandProfilesLocation),
            'data-testid': 'social-menu-brands',
          },
        ]}
        remove={
          isCustomer &&
          open !== undefined && {
            label: copyText(isReel ? 'حذف سناریو' : 'حذف کپشن'),
            // Deletion needs an open document but no usable result, so a post that came out
            // without text can be removed too. The document passed is the one from this render.
            onPress: () => void state.deleteContent(open),
          }
        }
      />
    </>
  )
}
