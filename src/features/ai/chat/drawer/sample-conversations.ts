import { ConversationSummary } from './conversation-summary.ts'

const titles = ['برنامهٔ سفر سه‌روزه به اصفهان', 'ترجمهٔ متن انگلیسی', 'ایده برای نام فروشگاه']

/** Drawn as bare bones while the first page loads. */
export const placeholderConversations = titles.map((title, index) =>
  ConversationSummary.fromJson({
    id: `conv-placeholder-${index}`,
    title,
    activity_at: '2026-09-30T10:00:00Z',
    model_label: 'Luna',
  }),
)
