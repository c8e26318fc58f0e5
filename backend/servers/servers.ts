import { randomInt } from 'node:crypto'
import type { Customer } from '#backend/core/accounts.ts'
import { fail, refuse } from '#backend/core/answers.ts'
import { newCode, newId } from '#backend/core/ids.ts'
import { paidActions } from '#backend/core/order-json.ts'
import type { Order } from '#backend/core/orders.ts'
import type { Backend } from '#backend/parts.ts'
import type { Plan } from './plans.ts'

export type Action = 'start' | 'stop' | 'reboot' | 'reinstall'

/** How far a server has come; whether a built one has run out follows from its time. */
type Stage = 'pending' | 'provisioning' | 'built' | 'terminating' | 'terminated' | 'failed' | 'archived'

/** A server that somebody has ordered. */
export interface Server {
  id: string
  customer: Customer
  /** Its first one. */
  order: Order
  plan: Plan
  /** The operating system's name. */
  system: string
  stage: Stage
  /** None until the machine stands. */
  ipv4: string | null
  password: string | null
  isRunning: boolean
  /** What is being done to the machine. */
  operation: Action | null
  expiresAt: string | null
  /** Its order is under review. */
  isWithheld?: boolean
  isSuspendedBySupport?: boolean
}

const addressSeconds = 10
const buildingSeconds = 25
const operationSeconds = 12
const daySeconds = 86_400
export const graceDays = 3

/** Every rented server, from its order to its end. */
export class Servers {
  #all: Server[] = []

  constructor(private readonly backend: Pick<Backend, 'clock' | 'orders' | 'push'>) {}

  /** Newest first. */
  of(customer: Customer): Server[] {
    return this.#all.filter((server) => server.customer === customer)
  }

  find(customer: Customer, id: string): Server {
    return this.of(customer).find((server) => server.id === id) ?? fail('NOT_FOUND', 404, 'این سرور پیدا نشد.')
  }

  /** A server as it is, for the past. */
  add(server: Server): Server {
    this.#all.unshift(server)
    return server
  }

  /** An unpaid order, whose server is built once it is paid. */
  order(customer: Customer, plan: Plan, system: string): Order {
    const order = this.backend.orders.create(customer, {
      family: 'vps',
      title: plan.name,
      items: [{ title: plan.name, description: system, subtotal: plan.price }],
      onPaid: () => this.build(server),
      onLapsed: () => {
        this.#all = this.#all.filter((other) => other !== server)
        this.#tell(server, 'lapsed')
      },
    })
    const server = this.add({
      id: newId('vs'),
      customer,
      order,
      plan,
      system,
      stage: 'pending',
      ipv4: null,
      password: null,
      isRunning: false,
      operation: null,
      expiresAt: null,
    })
    return order
  }

  /** Its order is paid. */
  build(server: Server): void {
    const { clock, orders } = this.backend
    server.stage = 'provisioning'
    server.order.extra = serverExtra(server.id, server.order.id)
    this.#tell(server, 'provisioning')
    clock.after(addressSeconds, () => {
      server.ipv4 = newAddress()
      this.#tell(server, 'address')
    })
    clock.after(buildingSeconds, () => {
      server.stage = 'built'
      server.isRunning = true
      server.password = newPassword()
      server.expiresAt = clock.iso(server.plan.days * daySeconds)
      orders.complete(server.order)
      this.#tell(server, 'active', 'سرور شما آماده است')
    })
  }

  /** An unpaid order of one more period, the last one if that is still to be paid or confirmed. */
  renew(server: Server): Order {
    const { plan } = server
    return this.backend.orders.create(server.customer, {
      family: 'vps',
      onlyOnce: `renewal of ${server.id}`,
      title: `تمدید ${plan.name}`,
      items: [{ title: `تمدید ${plan.name}`, subtotal: plan.price }],
      onPaid: (order) => {
        const end = Math.max(Date.parse(server.expiresAt!), this.backend.clock.now())
        server.expiresAt = new Date(end + plan.days * daySeconds * 1000).toISOString()
        order.extra = serverExtra(server.id, order.id)
        this.backend.orders.complete(order)
        this.#tell(server, 'renewed', 'سرور شما تمدید شد')
      },
    })
  }

  run(server: Server, action: Action): void {
    if (server.operation) fail('ACTION_NOT_ALLOWED', 409, 'یک عملیات دیگر روی این سرور در حال انجام است.')
    server.operation = action
    this.#tell(server, action)
    this.backend.clock.after(operationSeconds, () => {
      server.operation = null
      server.isRunning = action !== 'stop'
      if (action === 'reinstall') server.password = newPassword()
      this.#tell(server, `${action}_done`)
    })
  }

  #tell({ id, customer, plan }: Server, event: string, title?: string): void {
    this.backend.push.send(customer, {
      ...(title && { notification: { title, body: plan.name } }),
      data: { type: `vps.${event}`, vps_id: id, route: `/vps/services/${id}` },
    })
  }
}

/** The operating system that a new server gets; a plan with a choice needs one. */
export function systemFor({ systems }: Plan, code: string | undefined): string {
  if (systems.length === 0 && code === undefined) return 'Ubuntu 24.04'
  const system = systems.find((system) => system.code === code)
  return system?.label ?? refuse('os', 'این سیستم‌عامل برای این پلن ارائه نمی‌شود؛ یکی دیگر را انتخاب کنید.')
}

/** What a paid order of a server leads to. */
export const serverExtra = (id: string, orderId: string) => ({
  vps: { id },
  actions: paidActions(orderId, { key: 'open_server', label: 'مدیریت سرور', route: `/vps/services/${id}` }),
})

/** From the blocks that are kept for examples. */
export const newAddress = () => `${['192.0.2', '198.51.100', '203.0.113'][randomInt(3)]}.${randomInt(1, 255)}`

export const newPassword = () => newCode(3, 5)
