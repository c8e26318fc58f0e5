import type { Json } from '#backend/core/answers.ts'
import type { Clock } from '#backend/core/clock.ts'
import { sizesJson } from './plan-json.ts'
import { type Action, graceDays, type Server } from './servers.ts'

const daySeconds = 86_400

const statusLabels = new Map([
  ['pending', 'در انتظار پرداخت'],
  ['payment_pending', 'در حال بررسی پرداخت'],
  ['provisioning', 'در حال ساخت'],
  ['active', 'فعال'],
  ['grace', 'مهلت تمدید'],
  ['suspended', 'غیرفعال'],
  ['terminating', 'در حال حذف'],
  ['terminated', 'حذف‌شده'],
  ['failed', 'ناموفق'],
  ['archived', 'بایگانی‌شده'],
])

export const actionLabels: Record<Action, string> = {
  start: 'روشن کردن',
  stop: 'خاموش کردن',
  reboot: 'راه‌اندازی مجدد',
  reinstall: 'نصب مجدد',
}

/** A server whose paid time is over can be renewed for some days before it is switched off. */
function statusOf({ order, stage, expiresAt }: Server, clock: Clock): string {
  if (order.status === 'payment_pending') return order.status
  if (stage !== 'built') return stage
  const daysOver = (clock.now() - Date.parse(expiresAt!)) / 1000 / daySeconds
  if (daysOver < 0) return 'active'
  return daysOver < graceDays ? 'grace' : 'suspended'
}

export function serverJson(server: Server, clock: Clock): Json {
  const { id, plan, system, order, expiresAt, operation, isWithheld = false, isSuspendedBySupport = false } = server
  const status = statusOf(server, clock)
  const isUsable = (status === 'active' || status === 'grace') && !isSuspendedBySupport
  const end = expiresAt ? Date.parse(expiresAt) : null
  return {
    id,
    status,
    status_label: statusLabels.get(status),
    is_usable: isUsable,
    plan: sizesJson(plan),
    withheld: isWithheld,
    machine: isWithheld || !server.ipv4 ? null : machineJson(server, isUsable),
    expires_at: expiresAt,
    days_remaining: end === null ? 0 : Math.max(0, Math.floor((end - clock.now()) / 1000 / daySeconds)),
    has_open_operation: operation !== null,
    actions: isUsable && !isWithheld ? Object.entries(actionLabels).map(([key, label]) => ({ key, label })) : [],
    os: system,
    login_user: system.startsWith('Windows') ? 'Administrator' : 'root',
    order_id: order.id,
    renewable: ['active', 'grace', 'suspended'].includes(status) && !isSuspendedBySupport,
    grace_ends_at: status === 'grace' ? new Date(end! + graceDays * daySeconds * 1000).toISOString() : null,
    suspended_by_support: isSuspendedBySupport,
  }
}

function machineJson({ ipv4, password, isRunning, operation, stage }: Server, isUsable: boolean): Json {
  const state = stage === 'built' ? (isRunning && isUsable ? 'running' : 'stopped') : 'unknown'
  return {
    ipv4,
    ipv6: `2001:db8:${ipv4!.split('.').slice(2).join(':')}::1`,
    state,
    state_label: { running: 'روشن', stopped: 'خاموش', unknown: 'نامشخص' }[state],
    state_is_current: operation === null,
    has_password: password !== null && operation !== 'reinstall',
  }
}
