/*
 * Contract between the generator's state and the parts that it builds with itself, the output and
 * the script writer. They reach the container, the document, the actions and the repository
 * through it, and may write back only the fields that set accepts. Types alone are declared and
 * imported here, so the parts and the state class can refer to each other without a cycle when
 * modules load.
 */
import type { JsonMap } from '#core/api/json.ts'
import type { Container, Provider } from '#core/state/container.ts'
import type { ToolAccess } from '#features/ai/hub/access/use-tool-access.ts'
import type { ToolActions, ToolWork } from '#features/ai/hub/actions/tool-actions.ts'
import type { AiToolRun } from '#features/ai/hub/runs/ai-tool-run.ts'
import type { ProjectDocument } from './project/project-document.ts'
import type { IvrProject } from './records/ivr-project.ts'
import type { ivrRepositoryProvider } from './records/ivr-repository.ts'
import type { IvrToolConfig } from './records/ivr-tool-config.ts'

/** The scripts before and after somebody had them written anew, message by message. */
export interface ReplacedScripts {
  readonly before: readonly string[]
  readonly after: readonly string[]
  /** Of the only one that was meant. */
  readonly position?: number
}

/** What the generator's parts work with. */
export interface IvrWork {
  readonly container: Container
  readonly isOpen: boolean
  readonly state: { readonly config: IvrToolConfig; readonly replaced?: ReplacedScripts }
  readonly access: ToolAccess
  readonly actions: ToolActions
  readonly document: ProjectDocument
  readonly project: IvrProject
  /**
   * Taken from the provider's own type, so that the two cannot drift apart.
   */
  readonly repository: typeof ivrRepositoryProvider extends Provider<infer Repository> ? Repository : never
  set(change: {
    readonly notice?: string
    readonly replaced?: ReplacedScripts
    /**
     * A part can clear the told business but not set one; goTo records it.
     */
    readonly told?: undefined
    readonly outdated?: readonly string[]
  }): void
  track(event: string): void
  /** Any call but a run. */
  perform<Result>(
    action: string,
    busyLabel: string,
    work: (work: ToolWork) => Promise<Result>,
  ): Promise<Result | undefined>
  /**
   * Gives undefined, without calling input, while another action is under way.
   */
  run(action: string, busyLabel: string, input: () => Promise<JsonMap>): Promise<AiToolRun | undefined>
}
