import type { JsonMap } from '#core/api/json.ts'
import { copyText } from '#core/theme/copy-text.ts'
import type { AudioInputValue } from '#ui/audio/audio-input.ts'
import { countCharacters } from '#ui/format/count-characters.ts'
import { type AiToolControl, type AiToolDefinition, findTextInput } from '../tools/ai-tool-definition.ts'
import { pickOptionKey, type ToolOption } from '../tools/tool-option.ts'

/** What the user has filled in. An option that nobody touched is absent: the tool's definition has it. */
export interface ToolForm {
  /** The key of one of the tool's input types: "text", "url" or "file". */
  readonly inputType: string
  readonly text: string
  readonly url: string
  readonly audio: AudioInputValue | null
  readonly sourceFile: File | null
  /** The three below go by the keys of controls, or of the items of a control. */
  readonly choices: ReadonlyMap<string, string>
  readonly toggles: ReadonlyMap<string, boolean>
  readonly texts: ReadonlyMap<string, string>
}

type FormStart = Partial<Pick<ToolForm, 'inputType' | 'text' | 'url'>>

/** Begins with the wanted input type, unless the tool offers only others. */
export function startForm(tool: AiToolDefinition, { inputType = 'text', text = '', url = '' }: FormStart): ToolForm {
  const nothing = new Map<string, never>()
  return {
    inputType: pickOptionKey(tool.inputTypes, inputType) ?? inputType,
    text,
    url,
    audio: null,
    sourceFile: null,
    choices: nothing,
    toggles: nothing,
    texts: nothing,
  }
}

export function chosenKey({ choices }: ToolForm, { key, choices: offered, defaultValue }: AiToolControl) {
  const chosen = choices.get(key)
  // Another user's definition may not offer it any more.
  return offered.some((choice) => choice.key === chosen) ? chosen : (defaultValue ?? offered[0]?.key)
}

export const isSwitchedOn = ({ toggles }: ToolForm, { key, isDefault }: ToolOption): boolean =>
  toggles.get(key) ?? isDefault

/** How long the text may be: 0 is no limit. */
export function textLimits(tool: AiToolDefinition): { least: number; most: number } {
  const control = findTextInput(tool)
  return { least: control?.minChars ?? 1, most: control?.maxChars ?? 0 }
}

interface HandOff {
  /** A run whose result serves where no text is given. */
  readonly sourceRunId?: string
}

/** Whether there is anything to work on. */
export function canRun(tool: AiToolDefinition, form: ToolForm, { sourceRunId }: HandOff): boolean {
  if (tool.audio) return form.audio !== null
  if (form.inputType === 'file') return form.sourceFile !== null
  if (form.inputType === 'url') return form.url.trim() !== ''
  const { most } = textLimits(tool)
  const isTooLong = most > 0 && countCharacters(form.text) > most
  return !isTooLong && (form.text !== '' || sourceRunId !== undefined)
}

/** Why the tool can't begin with this, as the user reads it. */
export function missingInput(tool: AiToolDefinition, form: ToolForm, { sourceRunId }: HandOff) {
  const text = form.text.trim()
  if (tool.audio) return form.audio ? undefined : copyText('صدایی ضبط کنید یا فایل صوتی انتخاب کنید.')
  if (form.inputType === 'file') return form.sourceFile ? undefined : copyText('فایلی انتخاب کنید.')
  if (form.inputType === 'url') {
    return /^http/i.test(form.url.trim()) ? undefined : copyText('لینک کامل مقاله را وارد کنید.')
  }
  const { least } = textLimits(tool)
  if ((text === '' && sourceRunId !== undefined) || countCharacters(text) >= least) return undefined
  return copyText('متن باید دست‌کم {n} نویسه باشد.', { n: least })
}

const nested = 'options.'

/** The form as a request carries it. */
export function buildRunInput({ controls }: AiToolDefinition, form: ToolForm): JsonMap {
  const input: Record<string, unknown> = { text: form.text.trim() }
  const options: Record<string, unknown> = {}
  for (const control of controls) {
    const { key, type, items } = control
    if (type === 'toggles') for (const item of items) options[item.key] = isSwitchedOn(form, item)
    if (type === 'choice' || type === 'select') {
      const chosen = chosenKey(form, control)
      if (chosen === undefined) continue
      if (key.startsWith(nested)) options[key.slice(nested.length)] = chosen
      else input[key] = chosen
    }
    const typed = type === 'text' && form.texts.get(key)?.trim()
    if (typed) input[key] = typed
  }
  return { ...input, ...(Object.keys(options).length > 0 && { options }) }
}
