import type { Money } from '#core/api/money.ts'
import { copyText } from '#core/theme/copy-text.ts'
import type { AiCreditPackage, AiPlan } from '../account/ai-account-summary.ts'

/** What one can buy for the AI: credits, or a subscription. */
export interface AiPurchaseItem {
  readonly key: string
  readonly isPlan: boolean
  readonly title: string
  readonly subtitle: string
  readonly price: Money
}

export const AiPurchaseItem = {
  fromPackage: ({ key, name, creditsLabel, price }: AiCreditPackage): AiPurchaseItem => ({
    key,
    isPlan: false,
    title: copyText('خرید {name}', { name }),
    subtitle: copyText('{n} اعتبار هوش مصنوعی', { n: creditsLabel }),
    price,
  }),

  fromPlan({ key, name, monthlyCreditsLabel, periodDays, price }: AiPlan): AiPurchaseItem {
    const credits = copyText('{n} اعتبار در هر دوره', { n: monthlyCreditsLabel })
    const period = periodDays >= 1 ? `، ${copyText('برای {n} روز', { n: periodDays })}` : ''
    return { key, isPlan: true, title: copyText('خرید اشتراک {name}', { name }), subtitle: credits + period, price }
  },
}
