/*
 * Holds the choices and limits that shape a presentation, both as the form shows them and as
 * requests are checked against them. `theme` zips a string of colours with `roles` by position, so
 * the order of the two must agree. `presentationOptions` gathers the tables into one answer for
 * the form, in which guests get fewer actions.
 */
import { optionsOf } from '#backend/ai/hub/options.ts'
import type { Json } from '#backend/core/answers.ts'

/** Colours by the part of a slide that has them; every theme names all. */
const roles = [
  'background',
  'cover',
  'cover_text',
  'title',
  'accent',
  'accent_text',
  'text',
  'muted',
  'surface',
] as const

/**
 * A new role needs one more colour in the string of each theme; the cast in `theme` keeps the
 * compiler from missing it.
 */
export type ThemeRole = (typeof roles)[number]

export interface Theme {
  key: string
  label: string
  colors: Record<ThemeRole, string>
  /** One after the other for the series of a chart. */
  chart: string[]
}

/** `colors` in the order of `roles`. */
const theme = (key: string, label: string, colors: string, chart: string): Theme => ({
  key,
  label,
  colors: Object.fromEntries(colors.split(' ').map((color, index) => [roles[index], color])) as Theme['colors'],
  chart: chart.split(' '),
})

/**
 * The fifth colour is `accent`, and each chart begins with it: 0E7490 in both strings of
 * "professional".
 */
export const themes: readonly Theme[] = [
  theme(
    'professional',
    'رسمی',
    'FFFFFF 0B1F3A FFFFFF 0F2A4A 0E7490 FFFFFF 1F2937 64748B F1F5F9',
    '0E7490 D97706 7C3AED 15803D',
  ),
  theme('warm', 'گرم', 'FFFBF5 4A1608 FFF7ED 7C2D12 D9480F FFFFFF 3B2A20 80685A FBEEE0', 'D9480F 0F766E B45309 6D28D9'),
  theme(
    'forest',
    'سبز',
    'FFFFFF 0A2E1B F0FDF4 14532D 17864A FFFFFF 1F2A24 5B6E63 EDF6F0',
    '17864A CA8A04 0369A1 9D174D',
  ),
  theme('night', 'شب', '0F172A 020617 F8FAFC F8FAFC 38BDF8 082F49 E2E8F0 94A3B8 1E293B', '38BDF8 FBBF24 A78BFA 4ADE80'),
  theme(
    'paper',
    'ساده',
    'FFFFFF F4F4F5 18181B 18181B BE123C FFFFFF 27272A 71717A F4F4F5',
    'BE123C 3F3F46 0E7490 A16207',
  ),
]

/**
 * `partsOf` switches on these keys; "bullets" is its default branch, where an unknown key ends
 * too.
 */
export const layouts = optionsOf<string>({
  title: 'عنوان',
  section: 'شروع بخش',
  bullets: 'فهرست نکات',
  two_column: 'دو ستون',
  table: 'جدول',
  chart: 'نمودار',
  timeline: 'مرحله‌ها',
  quote: 'نقل‌قول',
  closing: 'پایان',
})

/** As presentation programs know them. Most computers lack the first. */
export const fonts = optionsOf({ vazirmatn: 'وزیرمتن', tahoma: 'Tahoma', arial: 'Arial' })

export const aspectRatios = optionsOf({ '16:9': 'عریض 16:9', '4:3': 'معمولی 4:3' })

/**
 * `max` also stops `add_slide`. An outline sent back may go below `min`, down to one slide.
 */
export const slideLimits = { min: 3, max: 20, default: 10 }

/**
 * Counted by `upTo`, so the form has to count whole letters as well.
 */
export const textLimits = { title: 90, subtitle: 160, column_heading: 60, quote: 260, quote_by: 80, notes: 6000 }

/**
 * "general" is special here and in `audiences`: the tool passes it on as no wish.
 */
export const presentationTypes = optionsOf({
  general: 'عمومی',
  report: 'گزارش کار',
  how_to: 'آموزش',
  pitch: 'معرفی طرح یا محصول',
  plan: 'برنامه',
  research: 'پژوهش',
})

export const audiences = optionsOf({
  general: 'عموم',
  managers: 'مدیران',
  customers: 'مشتری‌ها',
  students: 'دانش‌آموزان و دانشجویان',
})

/** What the form offers. Guests may only plan. */
export const presentationOptions = (isGuest: boolean): Json => ({
  slides: slideLimits,
  actions: isGuest
    ? optionsOf({ outline: 'ساختار' })
    : optionsOf({ outline: 'ساختار', quick: 'ساخت سریع', generate: 'ساخت اسلایدها', slide: 'ساخت دوبارهٔ اسلاید' }),
  layouts,
  chart_types: optionsOf({ bar: 'ستونی' }),
  themes,
  default_theme: 'professional',
  fonts,
  default_font: 'vazirmatn',
  audiences,
  types: presentationTypes,
  languages: optionsOf({ source: 'همان زبان متن' }),
  aspect_ratios: aspectRatios,
  speaker_notes_default: true,
  limits: textLimits,
  sign_in_to_build: isGuest,
})
