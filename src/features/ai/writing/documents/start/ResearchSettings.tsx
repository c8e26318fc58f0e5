/*
 * Shows the research modes as cards, of which the one matching the form is marked, and a switch
 * for recent sources. Both write into the screen state's form, and the new form renders the view
 * again. Cards and switch are locked while an action is under way.
 */
import { useNotifierState } from '#core/state/react.ts'
import { type CopyText, useCopyText } from '#core/theme/copy-text.ts'
import { SwitchLine } from '#ui/fields/SwitchLine.tsx'
import { Icon, RecordIcon, SuccessIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { ResearchMode } from '../records/research-writer-config.ts'
import type { WriterViewProps } from '../research-writer-screen-state.ts'

/** How thorough a research is to be. */
export function ResearchSettings({ config, state }: WriterViewProps) {
  const copyText = useCopyText()
  // Form and actions are two notifiers, so both are subscribed to: the first for the choices, the
  // second for the lock.
  const { form } = useNotifierState(state)
  const isBusy = useNotifierState(state.actions).action !== undefined
  return (
    <Column gap={10}>
      <Text type="heading-6">{copyText('نوع تحقیق')}</Text>
      {config.modes.map((mode) => {
        // The mark follows from the form alone. If its mode matches none of the config's keys, no
        // card is marked.
        const isChosen = mode.key === form.mode
        // An empty text means that no size is known, and the second line of the card is then left
        // out.
        const size = sizeOf(mode, copyText)
        return (
          <AppCard
            key={mode.key}
            padding={14}
            fill={isChosen ? 'accent-soft' : undefined}
            edge={isChosen ? 'accent' : undefined}
            selected={isChosen}
            disabled={isBusy}
            onPress={() => state.fill({ mode: mode.key })}
            data-testid={`mode-${mode.key}`}
          >
            <Row gap={12}>
              <Icon
                icon={isChosen ? SuccessIcon : RecordIcon}
                size={22}
                color={isChosen ? 'readable-accent' : 'text-muted'}
              />
              <Column grow gap={2}>
                <Text type="heading-6">{mode.label}</Text>
                {size && (
                  <Text type="body-3" color="text-muted">
                    {size}
                  </Text>
                )}
              </Column>
            </Row>
          </AppCard>
        )
      })}
      <SwitchLine
        title={copyText('فقط منابع تازه')}
        subtitle={copyText('برای قیمت‌ها، اخبار و قوانینی که زود تغییر می‌کنند')}
        checked={form.recentOnly}
        disabled={isBusy}
        onChange={(recentOnly) => state.fill({ recentOnly })}
        data-testid="writing-recent"
      />
      {!config.isResearchEnabled && (
        <Text color="warning" lineHeight={1.8}>
          {copyText('جست‌وجوی منابع وب فعلاً در دسترس نیست؛ با فایل، لینک یا متن منبع خودتان تحقیق کنید.')}
        </Text>
      )}
    </Column>
  )
}

/**
 * A figure of zero or less drops its part: the comparison gives false, which the filter removes.
 * With 1500 words and 8 sources both parts appear, joined by a dot; with 1500 and 0 only the words
 * do, without a stray separator; with 0 and 0 the result is an empty string. The copyText function
 * is passed in because it comes from a hook, which only the component may call.
 */
const sizeOf = ({ words, minSources }: ResearchMode, copyText: CopyText): string =>
  [
    words > 0 && copyText('حدود {n} کلمه', { n: words }),
    minSources > 0 && copyText('دست‌کم {n} منبع', { n: minSources }),
  ]
    .filter(Boolean)
    .join(' · ')
