/** How long each model may think; the models themselves come with the chat. */
export const reasoningSettings = {
  enabled: true,
  options: [
    { value: 'auto', label: 'خودکار', description: 'به اندازهٔ سختی هر سؤال فکر می‌کند.', premium: false },
    { value: 'instant', label: 'فوری', description: 'بی‌درنگ پاسخ می‌دهد.', premium: false },
    { value: 'deep', label: 'عمیق', description: 'برای مسئله‌های سخت بیشتر فکر می‌کند.', premium: true },
  ],
  by_selection: { 'mode:auto': ['auto', 'instant'] },
  locked_by_selection: { 'mode:auto': ['deep'] },
  adjustable_by_selection: { 'mode:auto': true },
  locked_label: 'با اشتراک Pro',
  not_adjustable_label: 'این مدل حالت استدلال ندارد.',
}
