/*
 * Fetches the referral summary and the two lists that go with it, and reports invitation actions
 * to the server. The summary is turned into a model inside the request itself, while the lists are
 * read out of the answer afterwards, entry by entry. A failed fetch rejects for the caller; a
 * failed report doesn't.
 */
import type { ApiClient } from '#core/api/client.ts'
import { asIs, readMapList } from '#core/api/json.ts'
import { requireData } from '#core/api/json-strict.ts'
import { ReferralCommission, ReferralInvitee } from './referral-lists.ts'
import { ReferralSummary } from './referral-summary.ts'

export type ReferralEvent = 'invite_link_copied' | 'invite_shared'
export type ReferralChannel = 'copy' | 'telegram_link' | 'native' | 'telegram' | 'whatsapp'

export class ReferralRepository {
  constructor(private readonly api: ApiClient) {}

  async fetchSummary(): Promise<ReferralSummary> {
    // requireData runs before fromJson, so an answer without data rejects instead of becoming a
    // summary full of defaults.
    return (await this.api.get('/referral', (data) => ReferralSummary.fromJson(requireData(data)))).data
  }

  async fetchInvitees(): Promise<ReferralInvitee[]> {
    const { data } = await this.api.get('/referral/invitees', asIs)
    return readMapList(data, 'invitees').map(ReferralInvitee.fromJson)
  }

  async fetchCommissions(): Promise<ReferralCommission[]> {
    const { data } = await this.api.get('/referral/commissions', asIs)
    return readMapList(data, 'commissions').map(ReferralCommission.fromJson)
  }

  /** Best effort: a lost event disturbs nobody. */
  async recordEvent(event: ReferralEvent, channel: ReferralChannel) {
    // The catch turns a failed post into a normal end, which is why callers may leave this promise
    // unawaited.
    await this.api.post('/referral/events', asIs, { body: { event, channel } }).catch(() => {})
  }
}
