import { SpellCheck2, TextSearch } from 'lucide-react'
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { ActionChip } from '#features/ai/hub/result/ActionChip.tsx'
import { hasAction } from '#features/ai/hub/tools/tool-config.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { CopyIcon, type IconDrawing, LanguagesIcon, ShareIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { EqualColumns } from '#ui/layout/EqualColumns.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { Communication } from '../communication.ts'
import { actionLabel, translationTarget, typeWord } from '../communication-config.ts'
import type { CommunicationWriterScreenState } from '../communication-writer-screen-state.ts'
import { rewriteStyleIcon } from './rewrite-style-icon.ts'

interface WholeTextCardProps {
  state: CommunicationWriterScreenState
  open: Communication
  isLocked: boolean
}

/** Takes the whole text along, or has all of it written in another way. */
export function WholeTextCard({ state, open, isLocked }: WholeTextCardProps) {
  const copyText = useCopyText()
  const { config } = useNotifierState(state)
  const { action } = useNotifierState(state.actions)
  const { fullText, language } = open
  const hasText = fullText.trim() !== ''
  const otherLanguage = hasAction(config, 'translate') ? translationTarget(config, language) : undefined

  const chip = (key: string, label: string, icon: IconDrawing, onPress: () => unknown) => (
    <ActionChip
      key={key}
      icon={icon}
      label={label}
      busy={action === key}
      disabled={isLocked}
      onPress={() => void onPress()}
      data-testid={`chip-${key}`}
    />
  )

  return (
    <AppCard padding={16} data-testid="communication-whole">
      <Column gap={12}>
        <Text as="h3" type="heading-6">
          {copyText('کل {x}', { x: typeWord(config) })}
        </Text>
        <EqualColumns gap={8} columns={() => 2}>
          <AppButton
            variant="secondary"
            icon={CopyIcon}
            label={copyText('کپی همه')}
            onPress={hasText ? () => void state.copy(fullText) : undefined}
            data-testid="communication-copy-all"
          />
          <AppButton
            variant="secondary"
            icon={ShareIcon}
            label={copyText('اشتراکگذاری')}
            onPress={hasText ? () => void state.share() : undefined}
            data-testid="communication-share"
          />
        </EqualColumns>
        <Row wrap gap={8} data-testid="communication-actions">
          {hasAction(config, 'rewrite') &&
            config.rewrites.map(({ key, label }) =>
              chip(`rewrite:${key}`, label, rewriteStyleIcon(key), () => state.rewriteWithStyle(key)),
            )}
          {otherLanguage &&
            chip('translate', copyText('نسخهٔ {x}', { x: otherLanguage.label }), LanguagesIcon, () =>
              state.translate(otherLanguage.key),
            )}
          {config.features.has('spell_check') &&
            language === 'fa' &&
            chip('edit:spelling', copyText('اصلاح نگارشی'), SpellCheck2, () => state.fixSpelling())}
          {hasAction(config, 'check') &&
            chip('check', actionLabel(config, 'check', 'بررسی متن'), TextSearch, () => state.checkText())}
        </Row>
      </Column>
    </AppCard>
  )
}
