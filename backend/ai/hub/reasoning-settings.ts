import { automatic, chatModels } from '#backend/ai/chat/models.ts'

const modes = ['auto', 'instant', 'medium', 'high']
const lockedModes = ['extra_high', 'pro']

/** Models that can think before they answer; the automatic choice finds one. */
const thinking = [automatic, ...chatModels.filter(({ reasons }) => reasons).map(({ value }) => value)]
const forEach = <Value>(selections: readonly string[], value: Value) =>
  Object.fromEntries(selections.map((selection) => [selection, value]))

/** How long each model may think. */
export const reasoningSettings = {
  enabled: true,
  options: [
    { value: 'auto', label: 'خودکار', description: 'متناسب با سختی هر سؤال فکر می‌کند.', premium: false },
    { value: 'instant', label: 'فوری', description: 'بی‌درنگ پاسخ می‌دهد.', premium: false },
    { value: 'medium', label: 'متوسط', description: 'پیش از پاسخ کمی فکر می‌کند.', premium: false },
    { value: 'high', label: 'بالا', description: 'برای مسئله‌های سخت بیشتر فکر می‌کند.', premium: false },
    { value: 'extra_high', label: 'خیلی بالا', description: 'برای تحلیل‌های بلند و دقیق.', premium: true },
    { value: 'pro', label: 'Pro', description: 'بیش از همه فکر می‌کند؛ برای کارهای تخصصی.', premium: true },
  ],
  by_selection: forEach(thinking, modes),
  locked_by_selection: forEach(thinking, lockedModes),
  adjustable_by_selection: forEach(
    chatModels.filter(({ reasons }) => !reasons).map(({ value }) => value),
    false,
  ),
  locked_label: 'با اشتراک Pro',
  not_adjustable_label: 'این مدل حالت استدلال ندارد.',
}
