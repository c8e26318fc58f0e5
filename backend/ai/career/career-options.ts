import { languages } from '#backend/ai/hub/languages.ts'
import { optionsOf } from '#backend/ai/hub/options.ts'
import type { Json } from '#backend/core/answers.ts'
import type { SectionKey } from './career-facts.ts'
import { templateList } from './templates/template-list.ts'

const joinedKeys = (choices: readonly { key: string }[]) => choices.map(({ key }) => key).join(',')

/** The last one is made for a job posting, and nobody chooses it by hand. */
export const modes = optionsOf({
  general: 'عمومی',
  job_targeted: 'هدفمند',
})

export const actions = optionsOf({
  parse: 'خواندن اطلاعات',
  write: 'نوشتن متن حرفه‌ای',
  review: 'بررسی رزومه',
  translate: 'نسخهٔ زبان دیگر',
  target: 'ساخت رزومهٔ هدفمند',
  fix: 'اصلاح با توضیح شما',
  polish: 'بازنویسی',
  improve_experience: 'بهتر کردن شرح کار',
  improve_project: 'بهتر کردن توضیح پروژه',
  organize_skills: 'مرتب کردن مهارت‌ها',
  achievement_questions: 'پرسش دربارهٔ دستاوردها',
})

export const polishStyles = optionsOf({ professional: 'رسمی‌تر', concise: 'کوتاه‌تر', simple: 'ساده‌تر' })

export const languageLevels = optionsOf({
  native: 'زبان مادری',
  fluent: 'مسلط',
  advanced: 'پیشرفته',
  intermediate: 'متوسط',
  basic: 'مقدماتی',
})

const skillLevels = optionsOf({ expert: 'حرفه‌ای', advanced: 'پیشرفته', intermediate: 'متوسط', basic: 'مقدماتی' })

const employmentTypes = optionsOf({
  full_time: 'تمام‌وقت',
  part_time: 'پاره‌وقت',
  contract: 'پروژه‌ای',
  freelance: 'آزادکاری',
  internship: 'کارآموزی',
})

const sections = optionsOf({
  experiences: 'سوابق کاری',
  education: 'تحصیلات',
  skills: 'مهارت‌ها',
  projects: 'پروژه‌ها',
  languages: 'زبان‌ها',
  certifications: 'گواهی‌ها',
  awards: 'افتخارات',
  links: 'لینک‌ها',
  custom_sections: 'بخش‌های دیگر',
} satisfies Record<SectionKey, string>)

/** What the forms of each section ask for, in their order. */
export const fields: Record<SectionKey, Record<string, string>> = {
  experiences: {
    role: 'text',
    company: 'text',
    location: 'text',
    employment_type: `choice:${joinedKeys(employmentTypes)}`,
    start: 'date',
    is_current: 'bool',
    end: 'date',
    description_source: 'longtext',
    achievements: 'list',
    technologies: 'list',
  },
  education: {
    degree: 'text',
    field: 'text',
    institution: 'text',
    start: 'date',
    end: 'date',
    grade: 'text',
    description: 'longtext',
  },
  skills: {
    name: 'text',
    category: 'text',
    level: `choice:${joinedKeys(skillLevels)}`,
    years: 'number',
    verified_by_user: 'bool',
  },
  projects: { name: 'text', role: 'text', description: 'longtext', technologies: 'list', url: 'url' },
  languages: { language: 'text', level: `choice:${joinedKeys(languageLevels)}`, certificate: 'text' },
  certifications: {
    name: 'text',
    issuer: 'text',
    issue_date: 'date',
    expiry_date: 'date',
    credential_id: 'text',
    credential_url: 'url',
  },
  awards: { title: 'text', issuer: 'text', date: 'date', description: 'longtext' },
  links: { label: 'text', url: 'url' },
  custom_sections: { title: 'text', items: 'list' },
}

export const contactFields = ['email', 'phone', 'city', 'country', 'website', 'linkedin', 'github', 'portfolio']
export const personalFields = [
  'name_en',
  'birth_date',
  'marital_status',
  'nationality',
  'military_service',
  'full_address',
  'gender',
]
/** Nobody needs them to apply, so they show only where their user wants it. */
export const sensitiveFields = personalFields.slice(1)

const wizard = optionsOf({
  basics: 'اطلاعات پایه',
  experiences: 'سوابق کاری',
  education: 'تحصیلات',
  skills: 'مهارت‌ها',
  projects: 'پروژه‌ها',
  languages: 'زبان‌ها و گواهی‌ها',
  resume_language: 'زبان رزومه',
  template: 'قالب',
  finish: 'ساخت رزومه',
})

export const atsStatement =
  'نرم‌افزارهای استخدام رزومه را پیش از آدم‌ها می‌خوانند. این بررسی با معیارهای عمومی آن‌هاست و پذیرش را تضمین نمی‌کند.'

export const guestRuns = 6
/** What guests have to sign in for. */
export const customerActions = ['translate', 'target']

export const limitsOf = (isGuest: boolean) => ({
  max_resumes: isGuest ? 2 : 30,
  max_experiences: 20,
  max_projects: 20,
  max_skills: 60,
  max_job_description_chars: 8000,
  max_import_file_mb: 10,
})

export const maxTextChars = (isGuest: boolean) => (isGuest ? 2000 : 8000)

export const definitionOf = (isGuest: boolean): Json => ({
  submit_label: 'ساخت رزومه',
  busy_label: 'در حال انجام…',
  feedback_reasons: optionsOf({
    facts: 'با اطلاعات من نمی‌خواند',
    tone: 'لحن مناسب نیست',
    missing: 'چیزی جا افتاده است',
  }),
  input: {
    placeholder:
      'مثلاً: از ۱۳۹۸ تا ۱۴۰۱ در شرکت … به‌عنوان کارشناس فروش کار کردم. لیسانس مدیریت دارم. اکسل و انگلیسی بلدم.',
    max_chars: maxTextChars(isGuest),
  },
  career: {
    actions: actions.filter(({ key }) => !isGuest || !customerActions.includes(key)),
    languages: languages.map((language, index) => ({ ...language, default: index === 0 })),
    modes,
    templates: templateList,
    default_template: 'clear',
    polish_styles: polishStyles,
    sections,
    fields,
    contact_fields: contactFields,
    personal_fields: personalFields,
    sensitive_fields: sensitiveFields,
    language_levels: languageLevels,
    skill_levels: skillLevels,
    employment_types: employmentTypes,
    ats_statuses: { good: 'خوب', attention: 'قابل بهبود', issue: 'نیاز به اصلاح', not_applicable: 'لازم نیست' },
    ats_statement: atsStatement,
    wizard,
    features: {
      career_profile: true,
      resume_create: true,
      ai_assist: true,
      resume_import: !isGuest,
      free_text: true,
      job_targeting: !isGuest,
      ats_check: true,
      translation: !isGuest,
      pdf_export: true,
      docx_export: !isGuest,
      photo: true,
    },
    limits: limitsOf(isGuest),
    import_types: ['pdf', 'docx'],
    paths: {
      profile: '/career/profile',
      resumes: '/ai/resumes',
      jobs: '/ai/career/jobs',
      imports: '/ai/career/imports',
      estimate: '/ai/resumes/estimate',
    },
    sign_in_for_more: isGuest,
  },
})
