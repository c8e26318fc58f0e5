import type { Json } from '#backend/core/answers.ts'
import { creditLabel } from '#backend/core/credits.ts'
import { money } from '#backend/core/money.ts'

export interface AiOffer {
  key: string
  name: string
  credits: number
  toman: number
  /** As the overview lists it. */
  json: Json
}

function creditPackage(key: string, name: string, credits: number, toman: number): AiOffer {
  const json = { key, name, credits: credits.toFixed(4), credits_label: creditLabel(credits), price: money(toman) }
  return { key, name, credits, toman, json }
}

export const creditPackages = [
  creditPackage('credits_300', 'بستهٔ کوچک', 300, 79_000),
  creditPackage('credits_1000', 'بستهٔ متوسط', 1000, 229_000),
  creditPackage('credits_3000', 'بستهٔ بزرگ', 3000, 599_000),
]

interface PlanTexts {
  description: string
  highlights: string[]
  badge?: string
}

function plan(key: string, name: string, credits: number, toman: number, texts: PlanTexts): AiOffer {
  const json = {
    key,
    name,
    description: texts.description,
    price: money(toman),
    period_days: 30,
    monthly_credits: credits.toFixed(4),
    monthly_credits_label: creditLabel(credits),
    badge: texts.badge ?? null,
    is_featured: texts.badge !== undefined,
    all_models: true,
    highlights: texts.highlights,
  }
  return { key, name, credits, toman, json }
}

export const plans = [
  plan('plus', 'Plus', 1500, 289_000, {
    description: 'برای استفادهٔ روزانه در کار و درس.',
    highlights: ['دسترسی به همهٔ ابزارها', 'اولویت در صف پردازش', 'گفت‌وگوی صوتی زنده'],
  }),
  plan('pro', 'Pro', 5000, 790_000, {
    description: 'برای کسانی که هر روز محتوا، ویدئو و گزارش می‌سازند.',
    badge: 'پرطرفدار',
    highlights: [
      'همهٔ امکانات Plus',
      'ساخت ویدئو با کیفیت Full HD',
      'فایل تا 100 صفحه',
      'تحقیق در اینترنت با منبع',
      'پشتیبانی سریع‌تر',
    ],
  }),
]

const welcomeCredits = 50
const welcomeDays = 14

/** What everybody begins with. */
export const freePlan = {
  amount: welcomeCredits,
  credits: welcomeCredits.toFixed(4),
  label: creditLabel(welcomeCredits),
  days: welcomeDays,
  json: {
    name: 'رایگان',
    credits: welcomeCredits.toFixed(4),
    credits_label: creditLabel(welcomeCredits),
    days: welcomeDays,
    all_models: true,
    description: 'بدون پرداخت شروع کنید و همهٔ ابزارها را امتحان کنید.',
    highlights: ['همهٔ مدل‌ها و ابزارها', 'بدون نیاز به کارت بانکی'],
  },
}
