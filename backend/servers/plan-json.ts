import type { Json } from '#backend/core/answers.ts'
import { money } from '#backend/core/money.ts'
import { familyLabels, type Plan, periodLabels, plans } from './plans.ts'

/** What a plan and a server of it have in common. */
export const sizesJson = ({ name, cores, ram, disk, country }: Plan): Json => ({
  name,
  cpu_cores: cores,
  ram_mb: ram,
  disk_gb: disk,
  country_code: country.code,
  country_name: country.name,
  country_flag: country.flag,
})

export const planJson = (plan: Plan): Json => ({
  ...sizesJson(plan),
  id: `vp_${plan.slug}`,
  slug: plan.slug,
  description: plan.description,
  disk_type: 'NVMe',
  bandwidth_gb: plan.traffic,
  port_speed_mbps: plan.portSpeed,
  traffic_note: plan.trafficNote ?? null,
  ipv4_count: 1,
  ipv6_count: 1,
  billing_period_days: plan.days,
  period_label: periodLabels[plan.days],
  os_families: plan.families,
  os_family_labels: plan.families.map((family) => familyLabels[family]),
  os_choices: plan.systems,
  price: money(plan.price),
  purchasable: !plan.soldOut,
  unavailable_message: plan.soldOut ?? null,
})

/** What the plans can be told apart by. */
export const facetsJson: Json = {
  countries: [...new Set(plans.map(({ country }) => country))],
  periods: ([30, 90] as const).map((days) => ({ days, label: periodLabels[days] })),
  os_families: Object.entries(familyLabels).map(([key, label]) => ({ key, label })),
}
