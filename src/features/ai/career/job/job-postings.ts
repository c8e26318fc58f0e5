import { AttemptKey } from '#core/api/attempt-key.ts'
import { asIs, readStringField } from '#core/api/json.ts'
import { readMadeRecord } from '#core/api/made-record.ts'
import { apiClientProvider } from '#core/api/providers.ts'
import type { Container } from '#core/state/container.ts'
import { family, provider } from '#core/state/providers.ts'
import { UploadOnce } from '#features/ai/hub/actions/upload-once.ts'
import { sentFilesProvider } from '#features/ai/hub/runs/sent-files.ts'

export const isLink = (text: string): boolean => /^https?:\/\/\S+$/.test(text)

const savePosting = (container: Container, path: string, source: string) => {
  const attempt = new AttemptKey(container)
  return async (posting: string, signal: AbortSignal): Promise<string> => {
    const content = isLink(posting) ? { url: posting } : { text: posting }
    const key = attempt.keyFor(posting)
    const body = { ...content, source_type: source || (isLink(posting) ? 'url' : 'paste'), idempotency_key: key }
    try {
      const { data } = await container.read(apiClientProvider).post(path, asIs, { body, signal })
      attempt.succeeded()
      const id = readStringField(readMadeRecord(data, 'job'), 'id')
      await container.read(sentFilesProvider).add(id, new Blob([posting]))
      return id
    } catch (failure) {
      attempt.failed(key, failure)
      throw failure
    }
  }
}

/**
 * The id of the last posting that was sent: `jobPostingProvider(config.paths.jobs)('share')`, or with '' for one that was
 * not shared. It outlives the page, so that the same posting stays the same request after a lost answer.
 */
export const jobPostingProvider = family((path: string) =>
  family((source: 'share' | '') =>
    provider(
      'jobPosting',
      ({ container }) => new UploadOnce<string, string>(container, savePosting(container, path, source)),
    ),
  ),
)
