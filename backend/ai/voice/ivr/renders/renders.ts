/*
 * Turns an agreed order into a run that speaks and packs a project's messages. planFor checks the
 * order and returns a plan: begin lists an empty build in the project, and finish makes the files
 * and fills in that same object. For samples, addMade lists a build as ready and makes its files
 * on first use. Both rely on begin coming before finish, because finish looks the build up by its
 * id.
 */
import { ClientFault, fail, type Json } from '#backend/core/answers.ts'
import { newId } from '#backend/core/ids.ts'
import type { Owner } from '#backend/core/owner.ts'
import type { RunPlan, Runs } from '#backend/core/runs.ts'
import type { Project, Projects } from '../projects.ts'
import type { Prompts } from './prompts.ts'
import { priceOf } from './quote.ts'
import { type Render, renderJson } from './render.ts'

/**
 * All fields are optional, as they come from the client; planFor decides what the lack of each one
 * means.
 */
interface Order {
  project_id?: string | null
  lock_version?: number
  accepted_credits?: string
  system?: string
}

/**
 * Both refusals carry the same code, so a client can answer either by fetching a new quote.
 */
const outdated = (message: string) => fail('CONFLICT', 409, message, { meta: { tool_code: 'quote_outdated' } })

/** Builds the files of a project, for the price that its owner has seen. */
export class Renders {
  constructor(
    private readonly projects: Projects,
    private readonly prompts: Prompts,
    private readonly runs: Runs,
  ) {}

  planFor(owner: Owner, order: Order): RunPlan {
    const project = this.projects.find(owner, order.project_id ?? '')
    if (order.accepted_credits === undefined) throw new ClientFault('nobody has agreed to a price')
    if (order.lock_version !== project.lockVersion) {
      outdated('پروژه پس از محاسبهٔ هزینه تغییر کرده است؛ هزینه را دوباره ببینید.')
    }
    // Worked out again because sentences that were kept at the time of the quote may no longer be.
    // Accepted "18.0000" lets a maximum of 15 pass and refuses 20; a lower price needs no new
    // consent.
    const price = priceOf(this.prompts, owner, project.content)
    if (price.most > Number(order.accepted_credits)) outdated('هزینهٔ ساخت تغییر کرده است؛ هزینهٔ تازه را ببینید.')

    const { settings } = project.content
    // The ordered system goes into a copy, so the project keeps its own export setting.
    const content = { ...project.content, settings: { ...settings, export: { system: order.system ?? 'general' } } }
    const id = newId('render')
    return {
      members: { options: { render_ref: id } },
      credits: price.most,
      hasProgress: true,
      stages: [
        { key: 'queued', label: 'در صف ساخت', seconds: 3 },
        { key: 'speaking', label: 'در حال خواندن پیام‌ها', seconds: 3 },
        { key: 'mixing', label: 'در حال آماده کردن فایل‌ها', seconds: 2 },
      ],
      begin: (run) => this.#add(project, { id, run }),
      finish: async () => {
        // Without this check speak would quietly leave the music out and the customer would pay
        // for files without it.
        if (this.prompts.musicOf(owner, settings) === 'missing') return { failure: 'music_unavailable' }
        const files = this.prompts.describe(content)
        const contents = await this.prompts.make(owner, content, files)
        const made = { files, charged: String(price.expected), contents: async () => contents }
        // Fills the listed object itself, so the project's list and the run's result both show the
        // files.
        const render = Object.assign(this.find(owner, id), made)
        // Must come before the version rises, or the two would always differ. Ordered at version 5
        // and still at 5, the project is no draft any more; edited to 6 meanwhile, it stays one.
        project.isDraft = project.lockVersion !== order.lock_version
        project.lockVersion += 1
        return { credits: price.expected, result: resultOf(render) }
      },
    }
  }

  /** For samples: files that lie ready, but are only made when somebody plays them. */
  addMade(project: Project, charged: number): void {
    const { owner } = project
    // A copy, because the files may be made long after the project has been edited.
    const content = structuredClone(project.content)
    const files = this.prompts.describe(content)
    let made: ReturnType<Render['contents']> | undefined
    // Keeps the promise, not just its outcome, so requests that arrive while the files are being
    // made share the same work.
    const contents = () => (made ??= this.prompts.make(owner, content, files))
    const id = newId('render')
    this.runs.start({ owner, key: id, tool: 'ivr_voice_generator', input: { action: 'render' } }, () => ({
      begin: (run) => Object.assign(this.#add(project, { id, run }), { files, contents, charged: String(charged) }),
      finish: () => ({ result: resultOf(this.find(owner, id)) }),
    }))
    this.prompts.keep(owner, content)
    project.isDraft = false
  }

  /**
   * Searches only the owner's own projects, so a build of somebody else is simply not found.
   */
  find(owner: Owner, id: string): Render {
    const all = this.projects.of(owner).flatMap(({ renders }) => renders)
    return all.find((render) => render.id === id) ?? fail('NOT_FOUND', 404, 'این فایل‌ها پیدا نشد.')
  }

  /** Only while it waits for its turn. */
  cancel({ run }: Render): void {
    if (run.status !== 'queued') fail('ACTION_NOT_ALLOWED', 409, 'ساخت شروع شده است و دیگر لغو نمی‌شود.')
    run.giveUp()
  }

  #add({ renders }: Project, about: Pick<Render, 'id' | 'run'>): Render {
    // Counted before the build joins the list: the first one gets version 1.
    const render = { ...about, version: renders.length + 1, charged: '0', files: [], contents: async () => new Map() }
    renders.unshift(render)
    return render
  }
}

const resultOf = (render: Render): Json => ({
  /** As it is when somebody reads the run: it isn't completed before it has its result. */
  get render() {
    return renderJson(render)
  },
})
