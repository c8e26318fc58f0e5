/*
 * Draws the settings that hold for a new deck whatever it is made from, with one exception: the
 * switch for staying within the source is left out for a topic, which has no source text to stay
 * within. Values are read from the maker state and changes go back through fill, so touching a
 * setting also marks the form as begun. The config decides which choices appear. Languages are
 * shown only if there are at least two, and the suggested count and two-language cards each need
 * their feature.
 */
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { TitledChoice } from '#features/ai/hub/input/TitledChoice.tsx'
import { SwitchLine } from '#ui/fields/SwitchLine.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { SelectChip } from '#ui/rows/SelectChip.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { Setting } from '../../Setting.tsx'
import type { FlashcardMakerState } from '../flashcard-maker-state.ts'

interface CardSettingsProps {
  state: FlashcardMakerState
  disabled: boolean
}

/** How many cards, in which languages and how hard. */
export function CardSettings({ state, disabled }: CardSettingsProps) {
  const copyText = useCopyText()
  const { config, form } = useNotifierState(state)
  return (
    <AppCard padding={16} data-testid="fc-settings">
      <Column gap={16}>
        <CardCount state={state} disabled={disabled} />
        {config.languages.length > 1 && <CardLanguages state={state} disabled={disabled} />}
        <TitledChoice
          title={copyText('سختی')}
          name="difficulty"
          options={config.difficulties}
          selected={form.difficulty}
          onChange={(difficulty) => state.fill({ difficulty })}
          disabled={disabled}
        />
        {form.source !== 'topic' && (
          <SwitchLine
            title={copyText('فقط از همین منبع')}
            subtitle={copyText('بدون افزودن اطلاعات بیرونی')}
            checked={form.isSourceOnly}
            disabled={disabled}
            onChange={(isSourceOnly) => state.fill({ isSourceOnly })}
            data-testid="fc-source-only"
          />
        )}
      </Column>
    </AppCard>
  )
}

function CardCount({ state, disabled }: CardSettingsProps) {
  const copyText = useCopyText()
  const { config, form } = useNotifierState(state)
  // Without this feature neither the suggested chip nor its explanation is shown, even if the form
  // has no count.
  const isSuggestible = config.features.has('suggested_count')
  // A chip without a count stands for the suggested number. With form.count at 10 the chip "10" is
  // selected; pressing the suggested one fills in count as undefined, which overwrites the 10 and
  // then matches that chip's own missing count.
  const chip = (key: string, label: string, count?: number) => (
    <SelectChip
      key={key}
      label={label}
      selected={form.count === count}
      disabled={disabled}
      onPress={() => state.fill({ count })}
      data-testid={`count-${key}`}
    />
  )
  return (
    <Setting title={copyText('تعداد کارت')}>
      <Row wrap gap={8} data-testid="fc-counts">
        {isSuggestible && chip('suggested', copyText('پیشنهادی'))}
        {config.cardCounts.map((count) => chip(String(count), String(count), count))}
      </Row>
      {isSuggestible && form.count === undefined && (
        <Text type="body-3" color="text-muted" lineHeight={1.7}>
          {copyText('تعداد کارت‌ها از مفاهیم مهم منبع تعیین می‌شود.')}
        </Text>
      )}
    </Setting>
  )
}

function CardLanguages({ state, disabled }: CardSettingsProps) {
  const copyText = useCopyText()
  const { config, form } = useNotifierState(state)
  // Checked along with form.isBilingual, because the flag may be set in a form while the current
  // config lacks the feature. The single language is then shown.
  const mayDiffer = config.features.has('bilingual')
  // The member serves twice, to read the selected language and as the key of the change. Choosing
  // en for the front therefore fills in frontLanguage and leaves language and backLanguage alone.
  const choice = (title: string, name: string, member: 'language' | 'frontLanguage' | 'backLanguage') => (
    <TitledChoice
      title={copyText(title)}
      name={name}
      options={config.languages}
      selected={form[member]}
      onChange={(language) => state.fill({ [member]: language })}
      disabled={disabled}
    />
  )
  // The switch goes through setBilingual and not through fill, since turning it on must also give
  // both sides a language. The single language is not edited while two are shown.
  return (
    <>
      {mayDiffer && form.isBilingual ? (
        <>
          {choice('روی کارت', 'front', 'frontLanguage')}
          {choice('پشت کارت', 'back', 'backLanguage')}
        </>
      ) : (
        choice('زبان کارت‌ها', 'language', 'language')
      )}
      {mayDiffer && (
        <SwitchLine
          title={copyText('کارت دوزبانه')}
          subtitle={copyText('روی کارت به یک زبان و پشت آن به زبان دیگر')}
          checked={form.isBilingual}
          disabled={disabled}
          onChange={(isBilingual) => state.setBilingual(isBilingual)}
          data-testid="fc-bilingual"
        />
      )}
    </>
  )
}
