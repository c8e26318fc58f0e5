import { useCopyText } from '#core/theme/copy-text.ts'
import { AppTextField } from '#ui/fields/AppTextField.tsx'
import { OptionSelect } from '#ui/fields/OptionSelect.tsx'
import { SwitchLine } from '#ui/fields/SwitchLine.tsx'
import { Icon, SettingsIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { Expander } from '#ui/rows/Expander.tsx'
import { Text } from '#ui/text/Text.tsx'
import { TitledChoice } from '../input/TitledChoice.tsx'
import type { AiToolControl } from '../tools/ai-tool-definition.ts'
import type { ToolFormProps } from './ToolInput.tsx'
import { chosenKey, isSwitchedOn } from './tool-form.ts'

/** Everything that can be set beside the tool's input; what few people need is folded away. */
export function ToolOptions({ tool, ...props }: ToolFormProps) {
  const copyText = useCopyText()
  const controls = tool.controls.filter(({ key, type }) => key !== 'text' && type !== 'textarea')
  const usual = controls.filter(({ advanced }) => !advanced)
  const advanced = controls.filter(({ advanced }) => advanced)
  const draw = (control: AiToolControl) => <OptionControl key={control.key} control={control} {...props} />
  return (
    <>
      {usual.map(draw)}
      {advanced.length > 0 && (
        <Expander
          data-testid="tool-advanced"
          title={
            <Row gap={8}>
              <Icon icon={SettingsIcon} size={20} color="accent" />
              <Text color="accent">{copyText('تنظیمات بیشتر')}</Text>
            </Row>
          }
        >
          <Column gap={16} padding={{ y: 8 }}>
            {advanced.map(draw)}
          </Column>
        </Expander>
      )}
    </>
  )
}

function OptionControl({ control, form, state, disabled }: Omit<ToolFormProps, 'tool'> & { control: AiToolControl }) {
  const { key, type, label, choices, items } = control
  const choose = (choice: string) => state.fill({ choices: new Map(form.choices).set(key, choice) })
  const testId = `tool-option-${key}`
  if (type === 'select') {
    return (
      <OptionSelect
        label={label}
        options={choices}
        selected={chosenKey(form, control)}
        onSelect={choose}
        disabled={disabled}
        data-testid={testId}
      />
    )
  }
  if (type === 'text') {
    return (
      <AppTextField
        label={label}
        hint={control.placeholder}
        maxLength={control.maxChars || undefined}
        keepsDigits
        value={form.texts.get(key) ?? ''}
        onChange={(text) => state.fill({ texts: new Map(form.texts).set(key, text) })}
        data-testid={testId}
      />
    )
  }
  if (type === 'choice') {
    return (
      <TitledChoice
        title={label}
        name={testId}
        options={choices}
        selected={chosenKey(form, control)}
        onChange={choose}
        disabled={disabled}
        asChips={!control.segmented}
      />
    )
  }
  return (
    <Column>
      {items.map((item) => (
        <SwitchLine
          key={item.key}
          title={item.label}
          checked={isSwitchedOn(form, item)}
          disabled={disabled}
          onChange={(checked) => state.fill({ toggles: new Map(form.toggles).set(item.key, checked) })}
          data-testid={`tool-option-${item.key}`}
        />
      ))}
    </Column>
  )
}
