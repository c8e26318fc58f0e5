export const option = (key: string, label: string, description?: string) => ({ key, label, description })

const files = { types: ['pdf', 'docx', 'txt', 'md'], max_mb: 20, max_count: 5 }
const inputTypes = [option('text', 'متن'), option('file', 'فایل'), option('url', 'لینک')]
const feedbackReasons = [
  option('sources', 'منابع ضعیف بود'),
  option('shallow', 'سطحی بود'),
  option('language', 'متن روان نبود'),
  option('off_topic', 'به موضوع من نمی‌خورد'),
]

export const writing = {
  languages: [option('fa', 'فارسی')],
  citation_styles: [option('apa', 'APA'), option('ieee', 'IEEE (شماره‌دار)')],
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
