import type { PresentationFlags } from '../records/presentation.ts'

/** What to look at before one presents; each for `copyText`. */
export const presentationFlagTexts = ({
  chartRemoved,
  chartMixed,
  unverifiedNumbers,
  trimmed,
  tooFull,
  blanks,
}: PresentationFlags): string[] => [
  ...(chartRemoved.length > 0 ? ['نموداری که عددهایش در منبع شما نبود ساخته نشد؛ به‌جایش فهرست نکات آمده است.'] : []),
  ...(chartMixed.length > 0 ? ['این عددها از یک جنس نیستند؛ جدول آن‌ها را درست‌تر نشان می‌دهد.'] : []),
  ...(unverifiedNumbers.length > 0 ? ['بعضی عددها از متن شما نیست؛ پیش از ارائه بررسی کنید.'] : []),
  ...(trimmed.length > 0 ? ['متن بعضی اسلایدها برای جا شدن در اسلاید کوتاه شد.'] : []),
  ...(tooFull.length > 0 ? ['متن بعضی اسلایدها کامل جا نمی‌شود؛ نکته‌ها را کوتاه کنید یا در دو اسلاید بیاورید.'] : []),
  ...(blanks.length > 0 ? ['در بعضی اسلایدها «[…]» آمده است؛ جایش را خودتان پر کنید.'] : []),
]
