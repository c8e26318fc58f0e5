/*
 * Fetches the reasons for a report and posts the finished one. Views watch the reasons through a
 * shared provider, while `submitReport` is called on the repository itself.
 */
import type { ApiClient } from '#core/api/client.ts'
import { asIs, hasLabel, readMapList } from '#core/api/json.ts'
import { apiClientProvider } from '#core/api/providers.ts'
import { sharedDataProvider } from '#core/api/shared-data.ts'
import { provider } from '#core/state/providers.ts'
import { ReportReason } from '../records/report-reason.ts'

/** What is reported: a product or a seller, by its slug. */
export interface ReportSubject {
  readonly type: 'product' | 'seller'
  readonly slug: string
}

class ReportsRepository {
  constructor(private readonly api: ApiClient) {}

  async fetchReportReasons(): Promise<ReportReason[]> {
    const { data } = await this.api.get('/market/report-reasons', asIs)
    // The filter comes after the parsing because it looks at the finished records; those that fail
    // `hasLabel` never reach the sheet.
    return readMapList(data, 'reasons').map(ReportReason.fromJson).filter(hasLabel)
  }

  /** Answers what the server says to it, if anything. */
  async submitReport({ type, slug }: ReportSubject, reason: string, details: string): Promise<string | null> {
    // Without any text `details` is falsy and spreads to nothing, so the body then has no such key
    // instead of a blank one.
    const body = { subject_type: type, subject: slug, reason, ...(details && { details }) }
    return (await this.api.post('/market/reports', asIs, { body })).message
  }
}

export const reportsRepositoryProvider = provider(
  'reportsRepository',
  (ref) => new ReportsRepository(ref.watch(apiClientProvider)),
)

export const reportReasonsProvider = sharedDataProvider('reportReasons', (ref) =>
  ref.watch(reportsRepositoryProvider).fetchReportReasons(),
)
