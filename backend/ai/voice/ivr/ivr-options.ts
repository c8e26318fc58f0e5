/*
 * Holds the fixed choices for telephone messages: kinds of message, starter sets, sorts of
 * business, tones, rewrites, sound files and the telephone systems that take them. Entries refer
 * to one another by key: starters name kinds and systems name profiles, and the compiler checks
 * both through Kind and Profile. The two lookups fall back rather than throw, so an unknown key
 * gives back itself or the first system.
 */
import { optionsOf } from '#backend/ai/hub/options.ts'
export interface Department {
  name: string
  /** What callers press for it. */
  key: string
}

/**
 * Keys come from the position of a name, counted from 1, so the three names of the clinic get '1',
 * '2' and '3'. Putting names in another order therefore changes what callers press, and a tenth
 * name would get the two-digit key '10'.
 */
const departments = (...names: string[]): Department[] => names.map((name, index) => ({ name, key: String(index + 1) }))

export const kinds = [
  { key: 'welcome', label: 'خوش‌آمدگویی', description: 'نخستین چیزی که تماس‌گیرنده می‌شنود' },
  { key: 'menu', label: 'فهرست واحدها', description: 'هر واحد با عددی که باید زده شود' },
  { key: 'after_hours', label: 'خارج از ساعت کاری', description: 'روزها و ساعت‌های پاسخگویی' },
  { key: 'holiday', label: 'تعطیلات', description: 'مناسبت و روز بازگشت به کار' },
  { key: 'queue', label: 'انتظار در صف', description: 'تا وقتی همکاری آزاد شود، تکرار می‌شود' },
  { key: 'invalid', label: 'عدد نادرست', description: 'وقتی عددی بیرون از فهرست زده شود' },
  { key: 'voicemail', label: 'صندوق صوتی', description: 'دعوت به گذاشتن پیام' },
  { key: 'promo', label: 'پیام تبلیغاتی', description: 'خبر یا پیشنهادی برای تماس‌گیرنده' },
]
/**
 * Written out by hand, because the keys in `kinds` are typed as plain strings. A kind added to
 * that list has to be added here as well before a starter can name it.
 */
export type Kind = 'welcome' | 'menu' | 'after_hours' | 'holiday' | 'queue' | 'invalid' | 'voicemail' | 'promo'

/**
 * Takes any string, since the compose route passes on whatever kinds were sent; an unknown kind is
 * shown as its own key.
 */
export const kindLabel = (kind: string): string => kinds.find(({ key }) => key === kind)?.label ?? kind

/**
 * The order inside `kinds` is the order of the messages in a new project: the starter 'menu' gives
 * welcome, menu, invalid.
 */
export const starters: { key: string; label: string; kinds: Kind[] }[] = [
  { key: 'welcome', label: 'فقط خوش‌آمدگویی', kinds: ['welcome'] },
  { key: 'menu', label: 'تلفن گویا با فهرست واحدها', kinds: ['welcome', 'menu', 'invalid'] },
  {
    key: 'complete',
    label: 'بستهٔ کامل شرکت',
    kinds: ['welcome', 'menu', 'after_hours', 'queue', 'invalid', 'voicemail'],
  },
  { key: 'after_hours', label: 'پیام خارج از ساعت کاری', kinds: ['after_hours'] },
  { key: 'holiday', label: 'پیام تعطیلات', kinds: ['holiday'] },
  { key: 'promo', label: 'پیام تبلیغاتی هنگام انتظار', kinds: ['queue', 'promo'] },
]

export const businesses = [
  {
    key: 'private_company',
    label: 'شرکت خصوصی',
    departments: departments('فروش', 'پشتیبانی', 'امور مالی'),
    music: ['formal', 'calm'],
  },
  {
    key: 'shop',
    label: 'فروشگاه',
    departments: departments('سفارش تازه', 'پیگیری سفارش', 'مرجوعی'),
    music: ['bright'],
  },
  { key: 'clinic', label: 'کلینیک و مطب', departments: departments('نوبت‌دهی', 'جواب آزمایش', 'بیمه'), music: ['calm'] },
  { key: 'restaurant', label: 'رستوران و کافه', departments: departments('سفارش غذا', 'رزرو میز'), music: ['bright'] },
  {
    key: 'education',
    label: 'آموزشگاه',
    departments: departments('ثبت‌نام', 'برنامهٔ کلاس‌ها', 'امور مالی'),
    music: ['calm'],
  },
  {
    key: 'travel',
    label: 'آژانس مسافرتی',
    departments: departments('بلیت', 'تور', 'ویزا'),
    music: ['bright', 'formal'],
  },
  { key: 'office', label: 'اداره و سازمان', departments: departments('دبیرخانه', 'روابط عمومی'), music: ['formal'] },
]

export const tones = [
  { key: 'formal', label: 'رسمی', description: 'محترمانه و کامل' },
  { key: 'friendly', label: 'صمیمی', description: 'گرم و ساده' },
  { key: 'brief', label: 'کوتاه', description: 'فقط آنچه لازم است' },
]

export const rewrites = optionsOf({ shorter: 'کوتاه‌تر', formal: 'رسمی‌تر', friendly: 'صمیمی‌تر' })

/** What a file can be, for ears and for telephone systems. */
export const profiles = {
  mp3: 'MP3 برای شنیدن',
  wav_hq: 'WAV با کیفیت بالا',
  wav_8k: 'WAV تلفنی 16 بیتی',
  wav_alaw: 'WAV تلفنی A-law',
  wav_ulaw: 'WAV تلفنی µ-law',
}
/**
 * Derived from the keys above, so a new sort of file is declared once and a system can't name one
 * that doesn't exist.
 */
export type Profile = keyof typeof profiles

/**
 * The order of `profiles` is also the order of the files in a render. 'general' has to stay first,
 * because findSystem falls back to the first entry.
 */
export const systems: { key: string; label: string; profiles: Profile[] }[] = [
  { key: 'general', label: 'عمومی (همهٔ سیستم‌ها)', profiles: ['mp3', 'wav_hq', 'wav_alaw'] },
  { key: 'asterisk', label: 'Asterisk و Issabel', profiles: ['mp3', 'wav_8k', 'wav_alaw'] },
  { key: '3cx', label: '3CX', profiles: ['mp3', 'wav_8k'] },
  { key: 'cisco', label: 'Cisco', profiles: ['mp3', 'wav_ulaw'] },
  { key: 'panasonic', label: 'Panasonic', profiles: ['mp3', 'wav_8k'] },
  { key: 'custom', label: 'سفارشی', profiles: ['mp3', 'wav_hq', 'wav_8k', 'wav_alaw', 'wav_ulaw'] },
]

/**
 * Never gives undefined: an unknown key ends at 'general'. The `!` holds only as long as the list
 * isn't empty.
 */
export const findSystem = (key: string) => systems.find((system) => system.key === key) ?? systems[0]!

export const gainRange = { default: -14, min: -30, max: -4 }
export const limitsFor = (isGuest: boolean) => ({ messages: isGuest ? 6 : 12, departments: isGuest ? 6 : 12 })
