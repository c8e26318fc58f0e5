import type { PresentationFlags } from '../records/presentation.ts'

/** What to look at before one presents; each for `copyText`. */
export const presentationFlagTexts = ({ chartRemoved, unverifiedNumbers, trimmed }: PresentationFlags): string[] => [
  ...(chartRemoved.length > 0 ? ['نموداری که عددهایش در منبع شما نبود ساخته نشد؛ به‌جایش فهرست نکات آمده است.'] : []),
  ...(unverifiedNumbers.length > 0 ? ['بعضی عددها در منبع شما نیامده است؛ پیش از ارائه بررسی کنید.'] : []),
  ...(trimmed.length > 0 ? ['متن بعضی اسلایدها برای جا شدن در اسلاید کوتاه شد.'] : []),
]
