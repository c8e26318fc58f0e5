/*
 * Sends the requests for telephone menus through the shared API client and reads the answers into
 * records. Creating, fetching and saving a project share one reader, so they give back the same
 * kind of record. A save carries the lock version of the project it is given, so a caller goes on
 * with the project from the latest answer, or with the one inside the conflict error when the save
 * was refused.
 */
import { ApiException } from '#core/api/api-exception.ts'
import type { ApiClient } from '#core/api/client.ts'
import { asIs, type JsonMap, readMapList, readMapOrNull, readStringField } from '#core/api/json.ts'
import { readMadeRecord } from '#core/api/made-record.ts'
import { apiPath } from '#core/api/paths.ts'
import { apiClientProvider } from '#core/api/providers.ts'
import { newRequestId } from '#core/api/request-id.ts'
import { userDataProvider } from '#core/api/session/user-data.ts'
import { provider } from '#core/state/providers.ts'
import { appendFilesField } from '#ui/attachments/files-field.ts'
import {
  businessJson,
  exportSystem,
  type IvrBusiness,
  IvrMessage,
  IvrProject,
  IvrProjectSummary,
  mannerJson,
} from './ivr-project.ts'
import { IvrQuote } from './ivr-render.ts'

/** A save was refused, since the project has changed meanwhile. */
export class IvrProjectConflict extends ApiException {
  /**
   * Carries the project as the server sent it with the refusal, lock version included, so whoever
   * catches this can go on from it without another fetch.
   */
  constructor(
    readonly project: IvrProject,
    message: string,
  ) {
    super('CONFLICT', message, { isNamed: true })
  }
}

const uploadTimeout = 180_000

/** The calls for telephone menus. */
class IvrRepository {
  constructor(private readonly api: ApiClient) {}

  async listProjects(): Promise<IvrProjectSummary[]> {
    const { data } = await this.api.get('/ai/ivr/projects', asIs)
    return readMapList(data, 'projects').map(IvrProjectSummary.fromJson)
  }

  /** With the messages of the starter, written by the server. */
  async createProject(starter: string, project: IvrProject): Promise<IvrProject> {
    // The name and the messages of the draft are not sent, so the caller has to take both from the
    // project that comes back.
    const body = { starter, ...businessJson(project), ...mannerJson(project) }
    return projectIn(await this.api.post('/ai/ivr/projects', asIs, { body }))
  }

  async fetchProject(id: string): Promise<IvrProject> {
    return projectIn(await this.api.get(apiPath`/ai/ivr/projects/${id}`, asIs))
  }

  /** Fails with an `IvrProjectConflict` where somebody else was faster. */
  async saveProject(project: IvrProject): Promise<IvrProject> {
    // The answer is awaited inside the `try`; a bare returned promise would fail outside it and
    // never reach the `catch`.
    try {
      return projectIn(
        await this.api.patch(apiPath`/ai/ivr/projects/${project.id}`, IvrProject.toSaveJson(project), asIs),
      )
    } catch (failure) {
      // Stays falsy for other failures, and also for a conflict whose `meta` has no project; those
      // are thrown on unchanged.
      const latest =
        failure instanceof ApiException && failure.kind === 'CONFLICT' && readMapOrNull(failure.meta, 'project')
      throw latest ? new IvrProjectConflict(IvrProject.fromJson(latest), failure.message) : failure
    }
  }

  /**
   * Only the id and the telephone system are sent, so edits that have not been saved are not part
   * of the request.
   */
  async fetchQuote(project: IvrProject): Promise<IvrQuote> {
    const { data } = await this.api.get(apiPath`/ai/ivr/projects/${project.id}/quote`, asIs, {
      query: { system: exportSystem(project) },
    })
    return IvrQuote.fromJson(readMadeRecord(data, 'quote', 'accepted_credits'))
  }

  /** Ready texts for messages of these kinds. */
  async composeMessages(kinds: readonly string[], business: IvrBusiness): Promise<IvrMessage[]> {
    // Departments go out as they stand in `business`. If the user has none of their own, those of
    // the business type have to be filled in beforehand.
    const { data } = await this.api.post('/ai/ivr/compose', asIs, { body: { kinds, ...businessJson(business) } })
    return readMapList(data, 'messages').map(IvrMessage.fromComposed)
  }

  async uploadMusic(file: File, signal: AbortSignal): Promise<{ id: string; name: string }> {
    const body = new FormData()
    // Made anew in each call, so calling again with the same file sends a different key.
    body.append('idempotency_key', newRequestId())
    body.append('rights', '1')
    await appendFilesField(body, 'file', [file])
    const { data } = await this.api.post('/ai/ivr/music', asIs, { body, answerTimeout: uploadTimeout, signal })
    const music = readMadeRecord(data, 'music')
    return { id: readStringField(music, 'id'), name: readStringField(music, 'name') }
  }

  async cancelRender(id: string): Promise<void> {
    await this.api.post(apiPath`/ai/ivr/renders/${id}/cancel`, asIs)
  }
}

const projectIn = ({ data }: { data: JsonMap }) => IvrProject.fromJson(readMadeRecord(data, 'project'))

export const ivrRepositoryProvider = provider('ivrRepository', (ref) => new IvrRepository(ref.watch(apiClientProvider)))

export const ivrProjectsProvider = userDataProvider('ivrProjects', (ref) =>
  ref.watch(ivrRepositoryProvider).listProjects(),
)
