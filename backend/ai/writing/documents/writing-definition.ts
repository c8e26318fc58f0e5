import { optionsOf } from '#backend/ai/hub/options.ts'

const files = { types: ['pdf', 'docx', 'txt', 'md'], max_mb: 20, max_count: 5 }
const inputTypes = optionsOf({ text: 'متن', file: 'فایل', url: 'لینک' })
const feedbackReasons = optionsOf({
  sources: 'منابع ضعیف بود',
  shallow: 'سطحی بود',
  language: 'متن روان نبود',
  off_topic: 'به موضوع من نمی‌خورد',
})

export const writing = {
  languages: optionsOf({ fa: 'فارسی' }),
  citation_styles: optionsOf({ apa: 'APA', ieee: 'IEEE (شماره‌دار)' }),
  default_citation_style: 'apa',
  limits: { title: 120, heading: 120 },
  export_formats: ['docx', 'markdown'],
  paragraph_statuses: { softened: 'با احتیاط نوشته شد', unverified: 'منبع کافی پیدا نشد' },
}

/** What both writers offer. */
export const commonDefinition = (isGuest: boolean) => ({
  input: { max_chars: isGuest ? 4000 : 40_000 },
  input_types: inputTypes,
  files,
  urls: { max_count: 5 },
  feedback_reasons: feedbackReasons,
  writing,
})
