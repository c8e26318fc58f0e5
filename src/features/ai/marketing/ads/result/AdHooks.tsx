/*
 * Lists alternative opening lines as cards and reports a press to the parent with the hook and its
 * index. The parent also supplies the current first line and the lock, so the list keeps no
 * selection itself. An empty list renders nothing, not even the title.
 */
import { TextCursorInput } from 'lucide-react'
import { useCopyText } from '#core/theme/copy-text.ts'
import { IconTitleRow } from '#features/ai/hub/result/IconTitleRow.tsx'
import { alongText } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { DirectionalText } from '../../DirectionalText.tsx'
import type { AdHook } from '../ad-content.ts'

const HookIcon = alongText(TextCursorInput)

interface AdHooksProps {
  hooks: readonly AdHook[]
  /** What stands where a hook would go. */
  current: string
  isLocked: boolean
  onUse: (index: number, hook: AdHook) => void
}

/** Other first lines; a press puts one in place. */
export function AdHooks({ hooks, current, isLocked, onUse }: AdHooksProps) {
  const copyText = useCopyText()
  if (hooks.length === 0) return null
  return (
    <Column gap={8} data-testid="ad-hooks">
      <IconTitleRow title={copyText('هوک‌های تازه')} icon={HookIcon} />
      <Text type="body-3" color="text-secondary" onPage>
        {copyText('روی هوکی بزنید تا در نسخهٔ انتخاب‌شده قرار بگیرد.')}
      </Text>
      {hooks.map((hook, index) => {
        // A prefix is enough: with the hook "Buy now" and the line "Buy now and save", the card is
        // still marked as current. A marked card gets no press handler, so the same hook can't be
        // put in place twice.
        const isCurrent = current.startsWith(hook.text)
        return (
          <AppCard
            key={index}
            padding={{ x: 20, y: 12 }}
            fill={isCurrent ? 'accent-soft' : undefined}
            disabled={isLocked}
            onPress={isCurrent ? undefined : () => onUse(index, hook)}
            data-testid={`hook-${index}`}
          >
            <DirectionalText text={hook.text} lineHeight={1.7} />
          </AppCard>
        )
      })}
    </Column>
  )
}
