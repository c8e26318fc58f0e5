import type { ApiClient } from '#core/api/client.ts'
import { asIs, readMapList, readStringField } from '#core/api/json.ts'
import { requireData } from '#core/api/json-strict.ts'
import { apiPath } from '#core/api/paths.ts'
import { AccountSummary } from './account-summary.ts'
import { DeviceSession } from './sessions/device-session.ts'

export interface NotificationPreferences {
  readonly serviceUpdates: boolean
  readonly promotional: boolean
}

/** The calls on the signed-in user's own account. */
export class AccountRepository {
  constructor(private readonly api: ApiClient) {}

  async fetchSummary(): Promise<AccountSummary> {
    return (await this.api.get('/me', (data) => AccountSummary.fromJson(requireData(data)))).data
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
