/*
 * Shows one message as a card in which it can be switched on or off, edited by hand or rewritten.
 * The card keeps no copy of the text: it draws the message it is given and hands each change to
 * the document in the shared state. Rewriting goes through the scripts of the same state, and a
 * running action there locks the rewrite chips.
 */
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { ProseField } from '#features/ai/hub/input/ProseField.tsx'
import { ActionChip } from '#features/ai/hub/result/ActionChip.tsx'
import { optionLabel } from '#features/ai/hub/tools/tool-option.ts'
import { Switch } from '#ui/fields/Switch.tsx'
import { AiIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { TonePill } from '#ui/rows/ToneChip.tsx'
import { CalloutCard } from '#ui/status/CalloutCard.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { IvrGeneratorState } from '../ivr-generator-state.ts'
import type { IvrMessage } from '../records/ivr-project.ts'
import { ReplacedNotice } from './ReplacedNotice.tsx'

/**
 * `position` is how edits, rewrites and the notice find the message, so it has to be the place of
 * this very `message` in the document.
 */
interface MessageCardProps {
  state: IvrGeneratorState
  message: IvrMessage
  position: number
}

/** One message of the menu, with its text to be edited. */
export function MessageCard({ state, message, position }: MessageCardProps) {
  const copyText = useCopyText()
  // `outdated` holds script texts, not positions. The warning therefore goes as soon as the text
  // differs from the listed one, and two messages with the same listed text would both show it.
  const { config, outdated = [] } = useNotifierState(state)
  // Any action that is set disables the rewrite chips, even one begun for another message; the
  // switch and the text field stay usable.
  const { action } = useNotifierState(state.actions)
  const { kind, title, script, enabled } = message
  // Also compared with the title, so that a message named like its kind does not show the same
  // words twice.
  const kindLabel = optionLabel(config.kinds, kind)
  // Each control passes only the field that it changes, such as `{ enabled: false }` from the
  // switch.
  const edit = (change: Partial<IvrMessage>) => state.document.editMessage(position, change)
  return (
    <AppCard padding={14} data-testid={`ivr-message-${position}`}>
      <Column gap={12}>
        <Row gap={8}>
          <TonePill tone="accent" label={kindLabel} />
          <Text lines={1} style={{ flex: 1 }}>
            {title !== kindLabel && title}
          </Text>
          <Switch
            aria-label={copyText('{x} ساخته شود', { x: title })}
            checked={enabled}
            onChange={({ target }) => edit({ enabled: target.checked })}
          />
        </Row>
        <ProseField
          hint={copyText('متن این پیام')}
          minLines={3}
          maxLines={8}
          value={script}
          onChange={(script) => edit({ script })}
          data-testid={`ivr-script-${position}`}
        />
        <ReplacedNotice state={state} position={position} />
        {outdated.includes(script) && (
          <CalloutCard
            tone="warning"
            message={copyText('اطلاعات کسب‌وکار عوض شده است؛ این متن را خودتان نوشته‌اید، پس مرورش کنید.')}
            data-testid={`ivr-outdated-${position}`}
          />
        )}
        {config.features.has('rewrite') && (
          <Row wrap gap={8}>
            {config.rewrites.map(({ key, label }) => (
              <ActionChip
                key={key}
                icon={AiIcon}
                label={label}
                disabled={action !== undefined}
                onPress={() => void state.scripts.rewrite(position, key)}
                data-testid={`ivr-rewrite-${position}-${key}`}
              />
            ))}
          </Row>
        )}
      </Column>
    </AppCard>
  )
}
