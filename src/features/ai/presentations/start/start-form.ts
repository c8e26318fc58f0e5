import type { JsonMap } from '#core/api/json.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { type AiToolDefinition, findTextInput } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { pickOptionKey } from '#features/ai/hub/tools/tool-option.ts'
import { countCharacters } from '#ui/format/count-characters.ts'

/** What a presentation is to be made from. */
export interface StartForm {
  /** "text", "topic" or "file". */
  readonly inputType: string
  readonly topic: string
  readonly sourceText: string
  readonly sourceFile: File | null
  readonly instruction: string
}

interface HandOff {
  readonly prefill?: string
  /** The result that is carried over. */
  readonly sourceId?: string
}

/** Whoever comes with a text or a result goes on with that. */
export function startForm({ inputTypes }: AiToolDefinition, { prefill = '', sourceId }: HandOff): StartForm {
  const goesOn = (prefill || sourceId) && inputTypes.some(({ key }) => key === 'text')
  return {
    inputType: pickOptionKey(inputTypes, goesOn ? 'text' : 'topic') ?? 'topic',
    topic: '',
    sourceText: prefill,
    sourceFile: null,
    instruction: '',
  }
}

/** What is still missing, as the user reads it. A result that is carried over needs no text beside it. */
export function problemOfStart(tool: AiToolDefinition, form: StartForm, { sourceId }: HandOff) {
  const isShort = (text: string) => countCharacters(text.trim()) < (findTextInput(tool)?.minChars || 3)
  const { inputType, topic, sourceText, sourceFile } = form
  if (inputType === 'file') return sourceFile ? undefined : copyText('فایلی انتخاب کنید.')
  if (inputType === 'topic') return isShort(topic) ? copyText('موضوع ارائه را بنویسید.') : undefined
  return !sourceId && isShort(sourceText) ? copyText('متنی که ارائه از آن ساخته شود را وارد کنید.') : undefined
}

/** The form's part of what a run is asked with, beside a file. */
export function sourceInput(form: StartForm, sourceId: string | undefined): JsonMap {
  const { inputType, topic, sourceText } = form
  const instruction = form.instruction.trim()
  return {
    input_type: inputType,
    ...(inputType === 'topic' && { topic: topic.trim() }),
    ...(inputType === 'text' && { text: sourceText.trim() }),
    ...(sourceId && { source_run: sourceId }),
    ...(instruction && { instruction }),
  }
}
