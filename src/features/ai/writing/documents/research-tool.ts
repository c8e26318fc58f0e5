import { aiRunFailureText } from '#features/ai/hub/runs/ai-tool-run.ts'

// Where the two writers differ in more than their configuration.

export type ResearchTool = 'article_writer' | 'research_writer'

export const researchWriterRoutePath = (slug: string): string =>
  slug === 'research_writer' ? '/ai/tools/research-writer' : '/ai/tools/article-writer'

/** The page's title until the tool's own name is known. */
export const writerTitle = (isResearch: boolean): string => (isResearch ? 'تحقیق با منابع' : 'تولید مقاله')

/** Where the user's earlier ones are found. */
export const historyTitle = (isResearch: boolean): string => (isResearch ? 'تحقیق‌های من' : 'مقاله‌های من')

const failureTexts = new Map([
  [
    'no_sources',
    'برای این موضوع منبع قابل‌اتکایی پیدا نشد؛ موضوع را دقیق‌تر بنویسید یا فایل و لینک منبع اضافه کنید. اعتباری کسر نشد.',
  ],
  ['insufficient_credits', aiRunFailureText('insufficient_credits')],
  ['invalid_model_output', 'متن نوشته نشد؛ دوباره تلاش کنید.'],
])

/** Why nothing was written; for `copyText`. */
export const writingRunFailureText = (code: string | null | undefined, isResearch: boolean): string =>
  failureTexts.get(code ?? '') ??
  (isResearch
    ? 'تحقیق انجام نشد؛ اعتباری کسر نشد. دوباره تلاش کنید.'
    : 'نگارش انجام نشد؛ اعتباری کسر نشد. دوباره تلاش کنید.')
