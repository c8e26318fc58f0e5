import type { ApiClient } from '#core/api/client.ts'
import { asIs, type JsonMap, readMapField, readMapList, readStringField } from '#core/api/json.ts'
import type { JsonCache } from '#core/api/json-cache.ts'
import { requireData } from '#core/api/json-strict.ts'
import { apiPath } from '#core/api/paths.ts'
import { AccountSummary } from './account-summary.ts'
import { DeviceSession } from './sessions/device-session.ts'

export interface NotificationPreferences {
  readonly serviceUpdates: boolean
  readonly promotional: boolean
}

const shapeKey = 'me.account'

/** What decides which rows the account has. Whose it is, and the way into their identity check, stay off the disk. */
function shapeOf({ restrictions, sales_count, ...account }: JsonMap): JsonMap {
  const customer = readMapField(account, 'customer')
  const kyc = { ...readMapField(customer, 'kyc'), verify_url: null }
  return { restrictions, sales_count, customer: { kyc, sales_count: customer.sales_count } }
}

/** The calls on the signed-in user's own account. */
export class AccountRepository {
  constructor(
    private readonly api: ApiClient,
    private readonly cache: JsonCache,
  ) {}

  fetchSummary(): Promise<AccountSummary> {
    return this.cache.load(shapeKey, {
      fetch: () => this.api.get('/me', asIs),
      read: ({ data }) => AccountSummary.fromJson(requireData(data)),
      keeps: shapeOf,
      coversFailure: () => false,
    })
  }

  /** What the last answer said of the account, but whose it is. */
  get lastShape(): JsonMap | null {
    return this.cache.read(shapeKey)
  }

  /** Nothing takes the name away. */
  async updateDisplayName(name: string | null) {
    await this.api.patch('/me', { display_name: name }, asIs)
  }

  async updateNotificationPreferences({ serviceUpdates, promotional }: NotificationPreferences) {
    await this.api.put('/me/notification-preferences', { service_updates: serviceUpdates, promotional }, asIs)
  }

  async fetchSessions(): Promise<DeviceSession[]> {
    const { data } = await this.api.get('/me/sessions', asIs)
    return readMapList(data, 'sessions').map(DeviceSession.fromJson)
  }

  async revokeSession(id: string) {
    await this.api.delete(apiPath`/me/sessions/${id}`, asIs)
  }

  /** A fresh address of the page where the user proves who they are; empty when there is none. */
  async requestKycVerifyLink(): Promise<string> {
    const { data } = await this.api.post('/me/kyc/verify-link', asIs)
    return readStringField(data, 'url')
  }
}
