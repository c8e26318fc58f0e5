import { useCopyText } from '#core/theme/copy-text.ts'
import { AudioInputField } from '#ui/audio/AudioInputField.tsx'
import { AppTextField } from '#ui/fields/AppTextField.tsx'
import { SegmentedChoice } from '#ui/fields/SegmentedChoice.tsx'
import { countCharacters } from '#ui/format/count-characters.ts'
import { Column } from '#ui/layout/Column.tsx'
import { GuestRuns } from '../access/GuestRuns.tsx'
import { DocumentInputField } from '../input/DocumentInputField.tsx'
import { TextInputCard } from '../input/TextInputCard.tsx'
import type { AiToolDefinition } from '../tools/ai-tool-definition.ts'
import { findTextInput } from '../tools/ai-tool-definition.ts'
import type { GenericAiToolScreenState } from './generic-ai-tool-screen-state.ts'
import { type ToolForm, textLimits } from './tool-form.ts'

export interface ToolFormProps {
  tool: AiToolDefinition
  form: ToolForm
  state: GenericAiToolScreenState
  /** What is typed can be changed all the same. */
  disabled: boolean
}

/** What the tool is to work on: a text, a link, a file or a sound. */
export function ToolInput({ tool, form, state, disabled }: ToolFormProps) {
  const { inputTypes, audio } = tool
  if (audio) {
    return (
      <Column gap={4}>
        <AudioInputField
          settings={audio}
          value={form.audio}
          onChange={(value) => state.setAudio(value)}
          disabled={disabled}
        />
        <GuestRuns tool={tool} actions={state.actions} />
      </Column>
    )
  }
  return (
    <Column gap={12}>
      {inputTypes.length >= 2 && (
        <SegmentedChoice
          name="input"
          items={inputTypes.map(({ key, label }) => ({ value: key, label }))}
          selected={form.inputType}
          onSelect={(inputType) => state.fill({ inputType })}
          disabled={disabled}
        />
      )}
      {form.inputType === 'file' ? (
        <DocumentInputField input={state.file} file={form.sourceFile} disabled={disabled} />
      ) : form.inputType === 'url' ? (
        <LinkInput form={form} state={state} />
      ) : (
        <TextInput tool={tool} form={form} state={state} />
      )}
    </Column>
  )
}

function LinkInput({ form, state }: Pick<ToolFormProps, 'form' | 'state'>) {
  const copyText = useCopyText()
  return (
    <AppTextField
      label={copyText('لینک مقاله')}
      hint="https://…"
      note={copyText('فقط صفحه‌های عمومی اینترنت؛ متن اصلی مقاله خوانده و خلاصه می‌شود.')}
      dir="ltr"
      inputMode="url"
      autoCapitalize="none"
      value={form.url}
      onChange={(url) => state.fill({ url })}
      data-testid="tool-url"
    />
  )
}

function TextInput({ tool, form, state }: Omit<ToolFormProps, 'disabled'>) {
  const { most } = textLimits(tool)
  return (
    <Column gap={4}>
      <TextInputCard
        hint={findTextInput(tool)?.placeholder ?? ''}
        minLines={6}
        maxChars={most}
        count={countCharacters(form.text)}
        value={form.text}
        onChange={(text) => state.fill({ text })}
        data-testid="tool-text"
      />
      <GuestRuns tool={tool} actions={state.actions} />
    </Column>
  )
}
