import { type JsonMap, readBoolField, readStringField, readStringList } from '#core/api/json.ts'
import type { CareerToolConfig } from '../../career-tool-config.ts'
import type { Resume } from '../../resume.ts'

/** What of its user a resume shows, and how it writes dates. */
export interface ResumeSettings {
  readonly calendar: string
  readonly showPhoto: boolean
  /** The contact and personal fields that it leaves out. */
  readonly hidden: readonly string[]
}

export const ResumeSettings = {
  /** Without a word of the server personal fields stay out: nobody should find their birth date on a resume by surprise. */
  of: ({ settings }: Pick<Resume, 'settings'>, { personalFields }: Pick<CareerToolConfig, 'personalFields'>) => ({
    calendar: readStringField(settings, 'calendar', 'jalali'),
    showPhoto: readBoolField(settings, 'show_photo'),
    hidden: Array.isArray(settings.hidden) ? readStringList(settings, 'hidden') : personalFields,
  }),
  toJson: ({ calendar, showPhoto, hidden }: ResumeSettings): JsonMap => ({ calendar, show_photo: showPhoto, hidden }),
}
