import type { Json } from '#backend/core/answers.ts'
import type { Files } from '#backend/core/files.ts'

export interface ChatModel {
  /** What the application sends as "selection". */
  value: string
  name: string
  /** Of its logo, 0 to 360. */
  hue: number
  role: string
  categories: string[]
  /** What a usual reply costs. */
  credits: number
  speed: string
  quality: string
  reasons?: boolean
  drawsPictures?: boolean
  badge?: string
  isLocked?: boolean
  isDown?: boolean
}

export const automatic = 'mode:auto'

export const chatModels: readonly ChatModel[] = [
  {
    value: 'model:luna',
    name: 'Luna',
    hue: 165,
    role: 'پاسخ‌های سریع و دقیق برای کارهای روزمره',
    categories: ['writing', 'images'],
    credits: 1.4,
    speed: 'سریع',
    quality: 'خیلی خوب',
    reasons: true,
    drawsPictures: true,
    badge: 'پیشنهاد ما',
  },
  {
    value: 'model:fable',
    name: 'Fable',
    hue: 18,
    role: 'نوشتن متن‌های بلند، تحلیل و کدنویسی',
    categories: ['writing', 'coding'],
    credits: 2.6,
    speed: 'متوسط',
    quality: 'عالی',
    reasons: true,
    badge: 'بهترین برای کدنویسی',
  },
  {
    value: 'model:nova',
    name: 'Nova',
    hue: 222,
    role: 'خواندن سندهای بلند و کار با تصویر',
    categories: ['writing', 'images'],
    credits: 1.1,
    speed: 'خیلی سریع',
    quality: 'خوب',
    drawsPictures: true,
  },
  {
    value: 'model:sol',
    name: 'Sol',
    hue: 205,
    role: 'ارزان و سبک برای سؤال‌های کوتاه',
    categories: ['writing'],
    credits: 0.3,
    speed: 'خیلی سریع',
    quality: 'معمولی',
    badge: 'کم‌هزینه',
  },
  {
    value: 'model:orbit',
    name: 'Orbit',
    hue: 270,
    role: 'استدلال عمیق برای ریاضی و مسئله‌های سخت',
    categories: ['coding'],
    credits: 6,
    speed: 'آهسته',
    quality: 'عالی',
    reasons: true,
    isLocked: true,
  },
  {
    value: 'model:air',
    name: 'Air',
    hue: 32,
    role: 'ترجمه و خلاصه‌سازی چندزبانه',
    categories: ['writing'],
    credits: 0.8,
    speed: 'سریع',
    quality: 'خوب',
    isDown: true,
  },
]

/** Who answers: the chosen one, or whoever suits most questions. */
export const modelFor = (selection: string): ChatModel | undefined =>
  selection === automatic ? chatModels[0] : chatModels.find(({ value }) => value === selection)

export const logoOf = ({ name, hue }: ChatModel, files: Files): string =>
  files.add(`<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 48 48">
<defs><linearGradient id="g" x2="1" y2="1"><stop stop-color="hsl(${hue} 80% 60%)"/><stop offset="1" stop-color="hsl(${hue + 30} 75% 36%)"/></linearGradient></defs>
<rect width="48" height="48" fill="url(#g)"/>
<g fill="none" stroke="#fff" stroke-width="3.2" stroke-linecap="round">${markOf(name)}</g></svg>`)

/** As many strokes around the centre as the name has letters, so that no two look alike. */
function markOf(name: string): string {
  const strokes = 3 + (name.length % 5)
  return Array.from(
    { length: strokes },
    (_, index) => `<path d="M24 20q5-4 0-10" transform="rotate(${(index * 360) / strokes} 24 24)"/>`,
  ).join('')
}

const categories = [
  { key: 'all', name: 'همه' },
  { key: 'writing', name: 'نوشتن' },
  { key: 'coding', name: 'کدنویسی' },
  { key: 'images', name: 'تصویر' },
]

/** The "catalog" of the model picker. */
export function modelCatalogJson(files: Files): Json {
  const models = chatModels.map((model) => ({
    value: model.value,
    name: model.name,
    logo: logoOf(model, files),
    vendor: { name: 'مدل نمونه' },
    description: model.role,
    role: model.role,
    capabilities: [
      ...(model.reasons ? [{ key: 'reasoning', label: 'استدلال عمیق' }] : []),
      ...(model.drawsPictures ? [{ key: 'image', label: 'ساخت تصویر' }] : []),
    ],
    speed: { label: model.speed },
    quality: { label: model.quality },
    cost: { label: model.credits < 1 ? 'کم‌هزینه' : 'معمولی' },
    estimate: { available: true, label: `حدود ${Math.ceil(model.credits).toLocaleString('en-US')} اعتبار` },
    access: model.isLocked ? { allowed: false, message: 'با اشتراک Pro در دسترس است.' } : { allowed: true },
    available: !model.isDown,
    badges: model.badge ? [{ label: model.badge }] : [],
    categories: model.categories,
    search: `${model.name} ${model.role}`.toLowerCase(),
    image: model.drawsPictures ? { sizes: ['1024x1024'] } : null,
  }))
  return { categories, models, featured: models.slice(0, 2) }
}
