/*
 * Lists the other wordings that came with a translation as cards, each with an optional label
 * above its text. Pressing one hands the whole alternative to the translator state, which puts it
 * in place; nothing about the choice is kept here. With no alternatives the section vanishes,
 * heading included.
 */
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { Column } from '#ui/layout/Column.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { directionOf } from '../translator-config.ts'
import type { TranslatorState } from '../translator-state.ts'
import type { ShownTranslation } from './shown-translation.ts'

/** Other wordings; a press puts one in place. */
export function AlternativeList({ state, shown }: { state: TranslatorState; shown: ShownTranslation }) {
  const copyText = useCopyText()
  const { config } = useNotifierState(state)
  // `action` is undefined while nothing runs. Any running action disables every card, so a wording
  // cannot be swapped in while, say, an export is under way.
  const { action } = useNotifierState(state.actions)
  // The alternatives carry no language of their own here: each takes its direction from the target
  // language of the result they belong to.
  const { alternatives, result } = shown
  if (alternatives.length === 0) return null
  return (
    <Column gap={8}>
      <Column gap={2}>
        <Text as="h3" type="heading-6" onPage>
          {copyText('ترجمه‌های دیگر')}
        </Text>
        <Text type="body-3" color="text-muted" onPage>
          {copyText('روی یکی بزنید تا جای ترجمه بنشیند.')}
        </Text>
      </Column>
      {alternatives.map((alternative, index) => (
        <AppCard
          key={index}
          padding={{ x: 16, y: 12 }}
          disabled={action !== undefined}
          onPress={() => state.applyAlternative(alternative)}
          data-testid={`alternative-${index}`}
        >
          {alternative.label && (
            <Text type="label-3" color="text-muted">
              {alternative.label}
            </Text>
          )}
          <Text lineHeight={1.8} dir={directionOf(config, result.targetLanguage)} style={{ whiteSpace: 'pre-wrap' }}>
            {alternative.text}
          </Text>
        </AppCard>
      ))}
    </Column>
  )
}
