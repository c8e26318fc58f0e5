/*
 * Opens and draws the sheet with the further settings of a text. It holds no draft: the controls
 * show the options of the writer's state and send each change back through setOptions, so the
 * button at the end only closes the sheet. The tool's config decides which controls appear, such
 * as the sender and recipient fields that only letters have.
 */
import { useNotifierState } from '#core/state/react.ts'
import { copyText, useCopyText } from '#core/theme/copy-text.ts'
import { ProseField } from '#features/ai/hub/input/ProseField.tsx'
import { TitledChoice } from '#features/ai/hub/input/TitledChoice.tsx'
import type { ToolOption } from '#features/ai/hub/tools/tool-option.ts'
import { optionLabel } from '#features/ai/hub/tools/tool-option.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { OptionSelect } from '#ui/fields/OptionSelect.tsx'
import { CheckIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { showUserSheet } from '#ui/overlays/user-sheet.ts'
import { SelectChip } from '#ui/rows/SelectChip.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { CommunicationConfig } from '../communication-config.ts'
import type { CommunicationWriterScreenState } from '../communication-writer-screen-state.ts'
import { BusinessOptions } from './BusinessOptions.tsx'
import { type CommunicationComposeOptions, maxTones } from './compose-options.ts'

/**
 * Runs outside a component, so it uses the plain copyText and not the hook.
 */
export const openOptions = (state: CommunicationWriterScreenState) =>
  showUserSheet(state.container, {
    title: copyText('تنظیمات بیشتر'),
    build: (close) => <CommunicationOptionsSheet state={state} close={close} />,
  })

interface CommunicationOptionsSheetProps {
  state: CommunicationWriterScreenState
  close: () => void
}

/** All that can be said of a text beside the request. Each change counts at once. */
function CommunicationOptionsSheet({ state, close }: CommunicationOptionsSheetProps) {
  const copyText = useCopyText()
  // Watching the state is what brings a change made through set back into the controls as new
  // options.
  const { config, options, offersBusiness } = useNotifierState(state)
  const set = (change: Partial<CommunicationComposeOptions>) => state.setOptions(change)
  // Empty when the config names no defaults, and the line is then left out.
  const defaults = defaultsText(config)

  // The empty key stands for automatic: picking it stores undefined, and a stored key that is not
  // among the choices shows as automatic too. Without choices this gives false, which React
  // renders as nothing.
  const select = (
    member: 'purpose' | 'recipientContext' | 'relationship',
    label: string,
    choices: readonly ToolOption[],
    testId: string,
  ) =>
    choices.length > 0 && (
      <OptionSelect
        label={label}
        options={[{ key: '', label: copyText('خودکار (از روی درخواست)') }, ...choices]}
        selected={choices.some(({ key }) => key === options[member]) ? options[member] : ''}
        onSelect={(key) => set({ [member]: key || undefined })}
        data-testid={testId}
      />
    )

  // Stores the text as typed, line breaks included, which matters for the two lists where each
  // line is one point. Only fields that pass a maxLength have a limit set here.
  const area = (
    member: 'subject' | 'sender' | 'recipient' | 'mustInclude' | 'mustAvoid' | 'customNotes',
    label: string,
    testId: string,
    field: { maxLines: number; maxLength?: number; hint?: string },
  ) => (
    <ProseField
      {...field}
      label={label}
      value={options[member]}
      onChange={(text) => set({ [member]: text })}
      data-testid={testId}
    />
  )

  return (
    <Column gap={16}>
      <Text color="text-muted">{copyText('هر چه را انتخاب نکنید از روی درخواست شما تشخیص داده می‌شود.')}</Text>
      {defaults && (
        <Text type="body-3" color="text-muted" data-testid="communication-defaults">
          {copyText('پیش‌فرض: {x}', { x: defaults })}
        </Text>
      )}
      {select('purpose', copyText(config.isLetter ? 'نوع نامه' : 'هدف'), config.purposes, 'communication-purpose')}
      {select('recipientContext', copyText('گیرنده'), config.recipients, 'communication-recipient')}
      {select('relationship', copyText('رابطه با گیرنده'), config.relationships, 'communication-relationship')}
      {config.tones.length > 0 && (
        <Column gap={8}>
          <Text type="heading-6">{copyText('لحن (تا {n} مورد)', { n: maxTones })}</Text>
          <ToneChips tones={config.tones} chosen={options.tones} onChange={(tones) => set({ tones })} />
        </Column>
      )}
      <TitledChoice
        name="length"
        title={copyText('طول')}
        noneLabel={copyText('خودکار')}
        options={config.lengths}
        selected={options.length}
        onChange={(length) => set({ length })}
      />
      {config.languages.length > 1 && (
        <TitledChoice
          name="language"
          title={copyText('زبان')}
          noneLabel={copyText('خودکار')}
          options={config.languages}
          selected={options.language}
          onChange={(language) => set({ language })}
        />
      )}
      {config.isLetter && (
        <>
          {area('subject', copyText('موضوع نامه'), 'letter-subject', { maxLines: 2, maxLength: 200 })}
          {area('sender', copyText('فرستنده (نام، سمت، سازمان)'), 'letter-sender', { maxLines: 3, maxLength: 400 })}
          {area('recipient', copyText('گیرنده (نام، سمت، سازمان)'), 'letter-recipient', {
            maxLines: 3,
            maxLength: 400,
          })}
        </>
      )}
      {area('mustInclude', copyText('حتماً گفته شود'), 'communication-must-include', {
        maxLines: 5,
        hint: copyText('هر خط یک نکته'),
      })}
      {area('mustAvoid', copyText('گفته نشود'), 'communication-must-avoid', {
        maxLines: 5,
        hint: copyText('هر خط یک مورد'),
      })}
      {area('customNotes', copyText('توضیح بیشتر (اختیاری)'), 'communication-notes', { maxLines: 4, maxLength: 1500 })}
      {offersBusiness && <BusinessOptions options={options} onChange={set} close={close} />}
      <AppButton label={copyText('تأیید')} icon={CheckIcon} onPress={close} data-testid="communication-settings-done" />
    </Column>
  )
}

interface ToneChipsProps {
  tones: readonly ToolOption[]
  /**
   * Keys in the order in which they were pressed, not in the order of the chips.
   */
  chosen: readonly string[]
  onChange: (chosen: readonly string[]) => void
}

/**
 * Keeps the choice within maxTones by disabling the chips that are not chosen once the limit is
 * reached. Chosen ones stay active, so that one can be taken away to make room. With "a" and "b"
 * chosen, pressing "a" gives only "b"; pressing "c", if the limit allows, gives "a", "b", "c".
 */
function ToneChips({ tones, chosen, onChange }: ToneChipsProps) {
  return (
    <Row wrap gap={8} data-testid="communication-tones">
      {tones.map(({ key, label }) => {
        // Decides both the look of the chip and whether a press adds or removes its key.
        const isChosen = chosen.includes(key)
        return (
          <SelectChip
            key={key}
            label={label}
            selected={isChosen}
            disabled={!isChosen && chosen.length >= maxTones}
            onPress={() => onChange(isChosen ? chosen.filter((tone) => tone !== key) : [...chosen, key])}
            data-testid={`tone-${key}`}
          />
        )
      })}
    </Row>
  )
}

/** What the server takes where nothing is chosen. */
function defaultsText({ tones, lengths, languages, ...config }: CommunicationConfig): string {
  const { defaultTone, defaultLength, defaultLanguage } = config
  // A default that is not set leaves an empty entry, which the filter drops before joining, so no
  // stray comma appears. With a tone and a language but no length, the result is two entries with
  // one comma between them.
  return [
    defaultTone && copyText('لحن {x}', { x: optionLabel(tones, defaultTone) }),
    defaultLength && copyText('طول {x}', { x: optionLabel(lengths, defaultLength) }),
    defaultLanguage && optionLabel(languages, defaultLanguage),
  ]
    .filter(Boolean)
    .join('، ')
}
