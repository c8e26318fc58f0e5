import type { Money } from '#core/api/money.ts'
import { copyText } from '#core/theme/copy-text.ts'
import type { AiCreditPackage, AiPlan } from '../account/ai-account-summary.ts'

/** What one can buy for the AI: credits, or a subscription. */
export interface AiPurchaseItem {
  readonly key: string
  readonly isPlan: boolean
  readonly title: string
  readonly subtitle: string
  /** To be known before one pays. */
  readonly note?: string | null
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

  fromPlan({ key, name, monthlyCreditsLabel, periodDays, price, startNote: note }: AiPlan): AiPurchaseItem {
    const credits = copyText('{n} اعتبار در هر دوره', { n: monthlyCreditsLabel })
    const period = periodDays >= 1 ? `، ${copyText('برای {n} روز', { n: periodDays })}` : ''
    const title = copyText('خرید اشتراک {name}', { name })
    return { key, isPlan: true, title, subtitle: credits + period, note, price }
  },
}
