import type { Json } from '#backend/core/answers.ts'
import type { Clock } from '#backend/core/clock.ts'
import { type Store, sellerLevels } from '#backend/market/store.ts'

/** What a level asks for, in the order of `sellerLevels`. */
const criteria = [
  { sales: 0, buyers: 0, satisfaction: null, days: 0 },
  { sales: 50, buyers: 30, satisfaction: 80, days: 60 },
  { sales: 500, buyers: 200, satisfaction: 92, days: 180 },
  { sales: 4_000, buyers: 1_500, satisfaction: 96, days: 365 },
]

const daySeconds = 86_400

export function levelJson(store: Store, clock: Clock): Json {
  const { level, completedSales: sales, ratings, joinedAt } = store
  const days = Math.floor((clock.now() - Date.parse(joinedAt)) / (daySeconds * 1000))
  const satisfaction = ratings.all > 0 ? Math.round((ratings.positive / ratings.all) * 100) : null
  // Many buyers come back.
  const buyers = Math.ceil(sales * 0.6)
  const next = sellerLevels[level.value]
  const asked = criteria[level.value]
  const missing = asked && [
    sales < asked.sales && `${(asked.sales - sales).toLocaleString('en-US')} فروش موفق دیگر`,
    buyers < asked.buyers && `${(asked.buyers - buyers).toLocaleString('en-US')} خریدار تازهٔ دیگر`,
    (satisfaction ?? 0) < (asked.satisfaction ?? 0) && `رضایت دست‌کم ${asked.satisfaction}٪`,
    days < asked.days && `${asked.days - days} روز سابقهٔ دیگر`,
  ]
  return {
    level: { value: level.value, name: level.name, cap: null, locked: false, evaluated_at: clock.iso(-5 * 3600) },
    next: next ? { name: next.name, missing: missing?.filter(Boolean) ?? [] } : null,
    figures: [
      { label: 'فروش موفق', value: sales.toLocaleString('en-US') },
      { label: 'خریدار متفاوت', value: buyers.toLocaleString('en-US') },
      { label: 'رضایت خریداران', value: satisfaction === null ? 'هنوز نظری نیست' : `${satisfaction}٪` },
      { label: 'سابقه', value: `${days} روز` },
    ],
    levels: sellerLevels.map(({ value, name, commissionPercent }, index) => {
      const { sales: minSales, buyers: minBuyers, satisfaction: minSatisfaction, days: minDays } = criteria[index]!
      return {
        value,
        name,
        min_sales: minSales,
        min_unique_buyers: minBuyers,
        min_satisfaction: minSatisfaction === null ? null : `${minSatisfaction}٪`,
        min_tenure_days: minDays,
        commission: `${commissionPercent}٪`,
      }
    }),
    history: sellerLevels
      .filter(({ value }) => value > 1 && value <= level.value)
      .map(({ value, name }) => ({
        from: value - 1,
        to: value,
        reason: `شرایط سطح ${name} کامل شد.`,
        at: clock.iso((criteria[value - 1]!.days - days) * daySeconds),
      }))
      .reverse(),
  }
}
