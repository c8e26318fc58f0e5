import { copyText } from '#core/theme/copy-text.ts'

// What users read for the names of fields; one that isn't listed stands for itself.

const entryFields = new Map([
  ['company', 'شرکت'],
  ['role', 'عنوان شغلی'],
  ['location', 'شهر'],
  ['start', 'شروع'],
  ['end', 'پایان'],
  ['is_current', 'هنوز مشغولم'],
  ['employment_type', 'نوع همکاری'],
  ['description_source', 'شرح کارها (به زبان خودتان)'],
  ['achievements', 'دستاوردها (هر خط یک مورد)'],
  ['technologies', 'فناوری‌ها (با ویرگول یا هر خط یک مورد)'],
  ['institution', 'دانشگاه / مؤسسه'],
  ['degree', 'مقطع'],
  ['field', 'رشته'],
  ['grade', 'معدل'],
  ['description', 'توضیح'],
  ['name', 'نام'],
  ['category', 'دسته'],
  ['level', 'سطح'],
  ['years', 'سال تجربه'],
  ['verified_by_user', 'این مهارت را دارم'],
  ['url', 'لینک'],
  ['language', 'زبان'],
  ['certificate', 'مدرک زبان'],
  ['issuer', 'صادرکننده'],
  ['issue_date', 'تاریخ صدور'],
  ['expiry_date', 'تاریخ انقضا'],
  ['credential_id', 'شناسهٔ مدرک'],
  ['credential_url', 'لینک مدرک'],
  ['title', 'عنوان'],
  ['date', 'تاریخ'],
  ['label', 'برچسب'],
  ['items', 'موارد (هر خط یک مورد)'],
])

const basicFields = new Map([
  ['email', 'ایمیل'],
  ['phone', 'تلفن'],
  ['city', 'شهر'],
  ['country', 'کشور'],
  ['website', 'وب‌سایت'],
  ['linkedin', 'LinkedIn'],
  ['github', 'GitHub'],
  ['portfolio', 'نمونه‌کار'],
  ['name_en', 'نام به انگلیسی'],
  ['birth_date', 'تاریخ تولد'],
  ['marital_status', 'وضعیت تأهل'],
  ['nationality', 'ملیت'],
  ['military_service', 'نظام وظیفه'],
  ['full_address', 'نشانی کامل'],
  ['gender', 'جنسیت'],
])

/** The server stores no more; in a single field that is too long all others of its page would wait with it. */
export const maxFieldLetters = 20_000

/** A field of an entry, such as of a job. */
export const resumeFieldLabel = (field: string): string => copyText(entryFields.get(field) ?? field)

/** A contact or personal field. */
export const basicFieldLabel = (field: string): string => copyText(basicFields.get(field) ?? field)
