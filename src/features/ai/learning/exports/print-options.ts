import { copyText } from '#core/theme/copy-text.ts'
import { pickOptionKey } from '#features/ai/hub/tools/tool-option.ts'
import type { ExportOptions } from '../records/education-config.ts'

/** What the user has chosen for a printed file. */
export interface PrintChoices {
  readonly format?: string
  readonly answers?: string
  readonly layout?: string
  readonly hasExplanations: boolean
  /** Places for name, class and mark. */
  readonly hasHeader: boolean
}

export function defaultPrintChoices({ formats, answers, layouts, defaults }: ExportOptions): PrintChoices {
  const wanted = (name: string) => (defaults[name] === undefined ? undefined : String(defaults[name]))
  return {
    format: pickOptionKey(formats, wanted('format')),
    answers: pickOptionKey(answers, wanted('answers')),
    layout: pickOptionKey(layouts, wanted('layout')),
    // Only a real false turns them off.
    hasExplanations: defaults.explanations !== false,
    hasHeader: defaults.header !== false,
  }
}

export const toPrintRequest = (choices: PrintChoices, offersHeader: boolean) => ({
  format: choices.format ?? 'pdf',
  ...(choices.answers !== undefined && { answers: choices.answers }),
  ...(choices.layout !== undefined && { layout: choices.layout }),
  explanations: choices.hasExplanations,
  ...(offersHeader && { header: choices.hasHeader }),
})

/** On the button that opens the choices for a quiz. */
export const exportButtonLabel = ({ formats }: ExportOptions): string =>
  copyText(formats.some(({ key }) => key === 'docx') ? 'دریافت فایل (Word و PDF)' : 'دریافت فایل PDF')
