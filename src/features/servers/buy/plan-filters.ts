import type { VpsPlan } from '../vps-plan.ts'

/** What the user looks for; null is anything. */
export interface PlanFilters {
  readonly countryCode: string | null
  readonly days: number | null
  readonly osFamily: string | null
}

export const noFilters: PlanFilters = { countryCode: null, days: null, osFamily: null }

export const filterPlans = (plans: readonly VpsPlan[], { countryCode, days, osFamily }: PlanFilters) =>
  plans.filter(
    (plan) =>
      (countryCode === null || plan.countryCode === countryCode) &&
      (days === null || plan.billingPeriodDays === days) &&
      (osFamily === null || plan.osFamilies.includes(osFamily)),
  )
