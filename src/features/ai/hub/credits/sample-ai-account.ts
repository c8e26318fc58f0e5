import { AiAccountSummary } from '../account/ai-account-summary.ts'

const price = { amount: '2625700', formatted: '262,570', unit: 'تومان' }

const plan = {
  description: 'برای استفادهٔ روزانه',
  price,
  period_days: 30,
  monthly_credits_label: '1,000',
}

/** Drawn as bare bones while the real account loads. */
export const skeletonAiAccountSummary = () =>
  AiAccountSummary.fromJson({
    credits: {
      total: '1250.5000',
      purchased: '1000.0000',
      promotional: '50.5000',
      subscription: '200.0000',
      expires_next_at: '2026-09-30T10:00:00Z',
      expires_next_amount: '200.0000',
    },
    subscription: {
      plan: 'پلن حرفه‌ای',
      plan_key: 'pro',
      status: 'active',
      entitled: true,
      period_end: '2026-09-30T10:00:00Z',
    },
    plans: [
      { ...plan, key: 'plan-0', name: 'پلن حرفه‌ای', badge: 'محبوب', is_featured: true },
      { ...plan, key: 'plan-1', name: 'پلن پایه' },
    ],
    packages: ['بستهٔ کوچک', 'بستهٔ متوسط', 'بستهٔ بزرگ'].map((name, index) => ({
      key: `package-${index}`,
      name,
      credits_label: '500',
      price,
    })),
  })
