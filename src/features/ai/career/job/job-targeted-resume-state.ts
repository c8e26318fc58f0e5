import type { Container } from '#core/state/container.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { ToolActions } from '#features/ai/hub/actions/tool-actions.ts'
import { ToolState } from '#features/ai/hub/actions/tool-state.ts'
import type { AiToolRun } from '#features/ai/hub/runs/ai-tool-run.ts'
import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { hasAction } from '#features/ai/hub/tools/tool-config.ts'
import { optionLabel } from '#features/ai/hub/tools/tool-option.ts'
import { countCharacters } from '#ui/format/count-characters.ts'
import { CareerToolConfig } from '../career-tool-config.ts'
import { type Resume, ResumeRunResult, type ResumeSummary } from '../resume.ts'
import type { SkillGap } from '../resume-quality.ts'
import { resumesProvider } from '../resumes-repository.ts'
import { isLink, jobPostingProvider } from './job-postings.ts'

/** What the page is opened with. */
export interface JobStart {
  /** The posting, as a text or a link. */
  readonly jobText?: string
  readonly resumeId?: string
  /** The posting came from another application. */
  readonly isShared: boolean
}

interface JobTargetedResumeValues {
  readonly config: CareerToolConfig
  readonly text: string
  /** The resume to fit to the posting; the first one until another is chosen. */
  readonly resumeId?: string
  /** The last run that has brought something, and what that was. */
  readonly run?: AiToolRun
  readonly skillGap?: SkillGap
  readonly targeted?: Resume
  /** It was made for the posting and from the resume that the form shows. */
  readonly isFitted?: boolean
}

/** Fits one of the user's resumes to a job posting. */
export class JobTargetedResumeState extends ToolState<JobTargetedResumeValues> {
  readonly actions: ToolActions

  constructor(
    container: Container,
    tool: AiToolDefinition,
    readonly start: JobStart,
  ) {
    const { jobText = '', resumeId } = start
    super(container, tool, { config: CareerToolConfig.fromTool(tool), text: jobText, resumeId })
    const place = `${tool.slug}/job`
    this.keepForm(({ text }) => ({ text }), jobText, place)
    this.actions = new ToolActions(container, tool.slug, { place, ending: (run) => this.#take(run) })
  }

  protected override onOpen() {
    void this.actions.resumeLast({ jobText: this.start.jobText })
  }

  override onToolChanged(tool: AiToolDefinition) {
    super.onToolChanged(tool)
    this.update({ config: CareerToolConfig.fromTool(tool) })
  }

  write(text: string) {
    this.update({ text, isFitted: false })
  }

  choose(resumeId: string) {
    this.update({ resumeId, isFitted: false })
  }

  async fitResume(resumeId: string) {
    const { config } = this.state
    const posting = this.state.text.trim()
    const limit = config.limits.get('max_job_description_chars') ?? 0
    if (!isLink(posting) && limit > 0 && countCharacters(posting) > limit) {
      return this.actions.refuse(copyText('متن آگهی بیشتر از {n} نویسه است.', { n: limit }), 'validation')
    }
    // Else the latest one would take its place in the list, which this run may change.
    this.choose(resumeId)
    await this.actions.run(
      'target',
      async ({ signal, onStage }) => {
        onStage(copyText(isLink(posting) ? 'در حال خواندن آگهی…' : 'در حال ذخیرهٔ آگهی…'))
        const job_description_id = await this.#postings.upload(posting, signal)
        onStage()
        return { action: 'target', resume_id: resumeId, job_description_id }
      },
      optionLabel(config.actions, 'target'),
    )
  }

  get #postings() {
    return this.container.read(jobPostingProvider(this.state.config.paths.jobs)(this.start.isShared ? 'share' : ''))
  }

  #take(run: AiToolRun | undefined) {
    // The server keeps a posting for a while only.
    if (this.actions.needsFilesAgain) this.#postings.forget()
    if (!run || this.actions.state.error) return
    const { skillGap, resume } = ResumeRunResult.fromRun(run)
    this.update({ run, skillGap: skillGap ?? undefined, targeted: resume ?? undefined, isFitted: resume !== null })
    this.container.invalidate(resumesProvider(this.state.config.paths.resumes))
    this.endForm()
  }
}

export const isTargetingAvailable = (config: Pick<CareerToolConfig, 'features' | 'actions'>): boolean =>
  config.features.has('job_targeting') && hasAction(config, 'target')

/** The resumes that can be fitted to a posting, with the one from which the user comes. */
export function resumesToFit<Item extends Pick<ResumeSummary, 'id' | 'isTargeted' | 'status'>>(
  all: readonly Item[],
  givenId?: string,
): Item[] {
  const usable = all.filter(({ status }) => status !== 'failed')
  const hasOwn = usable.some(({ isTargeted }) => !isTargeted)
  return usable.filter(({ id, isTargeted }) => !hasOwn || !isTargeted || id === givenId)
}
