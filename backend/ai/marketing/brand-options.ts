// What a brand's form offers to choose from.

export const voices = [
  { key: 'warm', label: 'گرم و خودمانی', default: true },
  { key: 'formal', label: 'رسمی و محترمانه' },
  { key: 'energetic', label: 'پرانرژی' },
]

/**
 * The keys match the cta_style values in brand-profiles.ts; a new one has to be added in both
 * places.
 */
export const callStyles = [
  { key: 'direct', label: 'پیام در دایرکت', default: true },
  { key: 'comment', label: 'کامنت' },
  { key: 'link', label: 'لینک بایو' },
  { key: 'phone', label: 'تماس' },
  { key: 'visit', label: 'مراجعه' },
]

export const emojiStyles = [
  { key: 'none', label: 'بدون ایموجی' },
  { key: 'few', label: 'کم', default: true },
  { key: 'many', label: 'زیاد' },
]

/**
 * The default stands last here, so it has to be found by its flag and not by its position.
 */
export const hashtagStyles = [
  { key: 'none', label: 'بدون هشتگ' },
  { key: 'few', label: 'دو سه هشتگ' },
  { key: 'usual', label: 'تا پنج هشتگ', default: true },
]
