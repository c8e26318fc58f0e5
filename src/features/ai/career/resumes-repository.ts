import { defaultErrorMessage } from '#core/api/api-errors.ts'
import { ApiException } from '#core/api/api-exception.ts'
import type { ApiClient } from '#core/api/client.ts'
import { asIs, type JsonMap, readMapField, readMapList, readStringField } from '#core/api/json.ts'
import { readMadeRecord } from '#core/api/made-record.ts'
import { apiPath } from '#core/api/paths.ts'
import { apiClientProvider } from '#core/api/providers.ts'
import { userDataProvider } from '#core/api/session/user-data.ts'
import { family, provider } from '#core/state/providers.ts'
import { CreditEstimate } from '#features/ai/hub/runs/credit-estimate.ts'
import { thinkingTimeout } from '#features/ai/hub/thinking-timeout.ts'
import { Resume } from './resume.ts'
import { ResumeQuality } from './resume-quality.ts'

/** What a new resume is to be like; the server decides what is left out. */
export interface NewResume {
  readonly language?: string
  readonly mode?: string
  readonly templateKey?: string
}

/** The calls for resumes. */
class ResumesRepository {
  constructor(
    private readonly api: ApiClient,
    /** Where the tool's definition says that they are. */
    private readonly path: string,
  ) {}

  async fetchResumes(): Promise<Resume[]> {
    const { data } = await this.api.get(this.path, asIs)
    return readMapList(data, 'resumes').map(Resume.fromJson)
  }

  async createResume({ language, mode, templateKey }: NewResume, key: string): Promise<Resume> {
    const body = { language, mode, template_key: templateKey, idempotency_key: key }
    const { data } = await this.api.post(this.path, asIs, { body })
    return Resume.fromJson(readMadeRecord(data, 'resume'))
  }

  async fetchResume(id: string): Promise<Resume> {
    const { data } = await this.api.get(this.pathOf(id), asIs)
    return Resume.fromJson(readMadeRecord(data, 'resume'))
  }

  /** The resume as it is after the edit. Refused with the code "conflict" when it has another version by now. */
  async patchResume(
    { id, version }: Pick<Resume, 'id' | 'version'>,
    op: string,
    fields: JsonMap,
    signal?: AbortSignal,
  ): Promise<Resume> {
    const { data } = await this.api.patch(this.pathOf(id), { base_version: version, op, ...fields }, asIs, {
      signal,
      ...(['spelling', 'sync_profile'].includes(op) && { answerTimeout: thinkingTimeout }),
    })
    return Resume.fromJson(readMadeRecord(data, 'resume'))
  }

  async deleteResume(id: string): Promise<void> {
    await this.api.delete(this.pathOf(id), asIs)
  }

  /** The resume as a page of its own, in HTML. */
  async fetchResumePreview(id: string): Promise<string> {
    const { data } = await this.api.get(`${this.pathOf(id)}/preview`, asIs)
    const html = readStringField(data, 'html')
    if (html.trim() === '') throw new ApiException('UNKNOWN', defaultErrorMessage('UNKNOWN'))
    return html
  }

  async checkResumeAts(id: string): Promise<ResumeQuality> {
    const { data } = await this.api.post(`${this.pathOf(id)}/ats`, asIs)
    return ResumeQuality.fromJson(readMapField(data, 'ats'))
  }

  /** Below it are the resume's "exports" too. */
  pathOf(id: string): string {
    return this.path + apiPath`/${id}`
  }
}

// Each takes an address from the `paths` of the `CareerToolConfig`.

export const resumesRepositoryProvider = family((path: string) =>
  provider('resumesRepository', (ref) => new ResumesRepository(ref.watch(apiClientProvider), path)),
)

/** The user's resumes. */
export const resumesProvider = family((path: string) =>
  userDataProvider('resumes', (ref) => ref.watch(resumesRepositoryProvider(path)).fetchResumes(), {
    reloadOn: ['all'],
  }),
)

/** What an action would cost, on that resume where it works on one: `resumeEstimateProvider(path)('write')(id)`. */
export const resumeEstimateProvider = family((path: string) =>
  family((action: string) =>
    family((resumeId: string) =>
      userDataProvider('resumeEstimate', async (ref) => {
        const body = { action, ...(resumeId && { resume_id: resumeId }) }
        const { data } = await ref.watch(apiClientProvider).post(path, asIs, { body })
        return CreditEstimate.fromJson(readMapField(data, 'estimate'))
      }),
    ),
  ),
)
