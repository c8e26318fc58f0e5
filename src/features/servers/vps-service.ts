import {
  type JsonMap,
  looseIntOrNull,
  readBoolField,
  readIntField,
  readLtrStringField,
  readLtrStringOrNull,
  readMapField,
  readMapList,
  readMapOrNull,
  readStringField,
  readStringOrNull,
} from '#core/api/json.ts'
import { nonEmptyOrNull } from '#ui/format/texts.ts'
import { readServerLocation } from './server-location.ts'

/** A rented server. */
export type VpsService = ReturnType<typeof VpsService.fromJson>

export const VpsService = {
  fromJson(json: JsonMap) {
    const withheld = readBoolField(json, 'withheld')
    const machine = readMapOrNull(json, 'machine')
    return {
      id: readStringField(json, 'id'),
      /** "pending", "provisioning", "active", "grace", "suspended", "terminating", "terminated", "failed" or another. */
      status: readStringField(json, 'status'),
      statusLabel: readLtrStringField(json, 'status_label'),
      isUsable: readBoolField(json, 'is_usable'),
      plan: VpsServicePlan.fromJson(readMapField(json, 'plan')),
      /** Address and password are held back for the account's safety. */
      withheld,
      machine: machine && !withheld ? VpsMachine.fromJson(machine) : null,
      expiresAt: readStringOrNull(json, 'expires_at'),
      daysRemaining: readIntField(json, 'days_remaining'),
      /** Something is being done to the machine. */
      hasOpenOperation: readBoolField(json, 'has_open_operation'),
      /** What the user may have done to the machine now. */
      actions: readMapList(json, 'actions')
        .map(VpsServiceAction.fromJson)
        .filter(({ key }) => key !== ''),
      os: nonEmptyOrNull(readLtrStringOrNull(json, 'os')),
      loginUser: nonEmptyOrNull(readStringOrNull(json, 'login_user')),
      orderId: nonEmptyOrNull(readStringOrNull(json, 'order_id')),
      renewable: readBoolField(json, 'renewable'),
      /** Until then an expired server can be renewed. */
      graceEndsAt: readStringOrNull(json, 'grace_ends_at'),
      suspendedBySupport: readBoolField(json, 'suspended_by_support'),
    }
  },
}

/** The plan as it was bought. */
const VpsServicePlan = {
  fromJson: (json: JsonMap) => ({
    name: nonEmptyOrNull(readLtrStringOrNull(json, 'name')),
    cpuCores: looseIntOrNull(json.cpu_cores),
    ramMb: looseIntOrNull(json.ram_mb),
    diskGb: looseIntOrNull(json.disk_gb),
    ...readServerLocation(json),
  }),
}

export type VpsMachine = ReturnType<typeof VpsMachine.fromJson>

export const VpsMachine = {
  fromJson: (json: JsonMap) => ({
    ipv4: nonEmptyOrNull(readStringOrNull(json, 'ipv4')),
    ipv6: nonEmptyOrNull(readStringOrNull(json, 'ipv6')),
    /** "running", "stopped" or another. */
    state: readStringField(json, 'state', 'unknown'),
    stateLabel: readLtrStringField(json, 'state_label'),
    /** Otherwise it is the last one known. */
    stateIsCurrent: readBoolField(json, 'state_is_current'),
    hasPassword: readBoolField(json, 'has_password'),
  }),
}

export type VpsServiceAction = ReturnType<typeof VpsServiceAction.fromJson>

export const VpsServiceAction = {
  fromJson(json: JsonMap) {
    const key = readStringField(json, 'key')
    return {
      /** "start", "stop", "reboot", "reinstall" or another. */
      key,
      label: readLtrStringOrNull(json, 'label') ?? key,
    }
  },
}

const statusTones = new Map([
  ['active', 'success'],
  ['provisioning', 'info'],
  ['pending', 'warning'],
  ['grace', 'warning'],
  ['suspended', 'danger'],
  ['failed', 'danger'],
])

export const vpsServiceStatusTone = ({ status }: VpsService) => statusTones.get(status) ?? 'neutral'

export const isVpsServiceEnded = ({ status }: VpsService) => status === 'terminated' || status === 'failed'

/** It changes by itself soon. */
export const needsFollowing = (service: VpsService) =>
  (service.status === 'provisioning' || service.hasOpenOperation) && !isVpsServiceEnded(service) && !service.withheld
