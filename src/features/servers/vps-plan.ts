import {
  type JsonMap,
  looseIntOrNull,
  readBoolField,
  readLtrStringField,
  readLtrStringOrNull,
  readMapList,
  readStringField,
  readStringList,
  readStringOrNull,
} from '#core/api/json.ts'
import { parseMoneyOrNull } from '#core/api/money.ts'
import { nonEmptyOrNull } from '#ui/format/texts.ts'
import { readServerLocation } from './server-location.ts'

/** A server that can be rented. */
export type VpsPlan = ReturnType<typeof VpsPlan.fromJson>

export const VpsPlan = {
  fromJson(json: JsonMap) {
    const id = readStringField(json, 'id')
    return {
      id,
      /** By which links and calls name the plan. */
      slug: readStringField(json, 'slug') || id,
      name: readLtrStringField(json, 'name'),
      description: nonEmptyOrNull(readLtrStringOrNull(json, 'description')),
      cpuCores: looseIntOrNull(json.cpu_cores),
      ramMb: looseIntOrNull(json.ram_mb),
      diskGb: looseIntOrNull(json.disk_gb),
      diskType: nonEmptyOrNull(readStringOrNull(json, 'disk_type')),
      bandwidthGb: looseIntOrNull(json.bandwidth_gb),
      portSpeedMbps: looseIntOrNull(json.port_speed_mbps),
      trafficNote: nonEmptyOrNull(readLtrStringOrNull(json, 'traffic_note')),
      ipv4Count: looseIntOrNull(json.ipv4_count),
      ipv6Count: looseIntOrNull(json.ipv6_count),
      ...readServerLocation(json),
      billingPeriodDays: looseIntOrNull(json.billing_period_days),
      periodLabel: readLtrStringField(json, 'period_label'),
      osFamilies: readStringList(json, 'os_families'),
      /** In the order of the families; there may be fewer. */
      osFamilyLabels: readStringList(json, 'os_family_labels'),
      osChoices: readMapList(json, 'os_choices')
        .map(VpsOsChoice.fromJson)
        .filter(({ code }) => code !== ''),
      /** Of one period. */
      price: parseMoneyOrNull(json.price),
      purchasable: readBoolField(json, 'purchasable'),
      /** Why it can't be bought, in the server's words. */
      unavailableMessage: nonEmptyOrNull(readStringOrNull(json, 'unavailable_message')),
    }
  },
}

/** An operating system that the server can be built with. */
export type VpsOsChoice = ReturnType<typeof VpsOsChoice.fromJson>

export const VpsOsChoice = {
  fromJson: (json: JsonMap) => ({
    code: readStringField(json, 'code'),
    label: readLtrStringField(json, 'label'),
    family: readStringField(json, 'family'),
  }),
}

interface VpsOsChoiceGroup {
  readonly family: string
  readonly label: string
  readonly choices: readonly VpsOsChoice[]
}

export const canBuy = ({ purchasable, price }: VpsPlan) => purchasable && price !== null

export const osChoiceByCode = ({ osChoices }: VpsPlan, code: string | null) =>
  osChoices.find((choice) => choice.code === code)

/** Families in the order in which the choices name them. */
export function osChoiceGroups(plan: VpsPlan): VpsOsChoiceGroup[] {
  const families = [...new Set(plan.osChoices.map(({ family }) => family))]
  return families.map((family) => ({
    family,
    label: osFamilyLabel(plan, family),
    choices: plan.osChoices.filter((choice) => choice.family === family),
  }))
}

/** All of them in one line. */
export const osFamiliesText = (plan: VpsPlan) => plan.osFamilies.map((family) => osFamilyLabel(plan, family)).join('، ')

const osFamilyLabel = ({ osFamilies, osFamilyLabels }: VpsPlan, family: string) =>
  osFamilyLabels[osFamilies.indexOf(family)] ?? family
