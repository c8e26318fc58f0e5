/*
 * Holds the state of the screen where letters and e-mails are composed, and carries out what the
 * user does there. The form goes out as a run through submit; when a run ends, #take hands its
 * text to the versioned document first and only then puts its findings into the state. Changes to
 * the open text go through that same document, either as reworks or as edits patched through the
 * repository. The run, its issues and its check describe the open text, so they are cleared when
 * another one takes its place.
 */
import { unlessRefused } from '#core/api/unless-refused.ts'
import type { Container } from '#core/state/container.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { toolAccess } from '#features/ai/hub/access/use-tool-access.ts'
import { ToolActions } from '#features/ai/hub/actions/tool-actions.ts'
import { ToolState } from '#features/ai/hub/actions/tool-state.ts'
import { shareText } from '#features/ai/hub/result/share-text.ts'
import { type AiToolRun, isGuestRun } from '#features/ai/hub/runs/ai-tool-run.ts'
import { deleteKept } from '#features/ai/hub/texts/delete-kept.ts'
import { VersionedDocument } from '#features/ai/hub/texts/versioned-document.ts'
import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { hasAction } from '#features/ai/hub/tools/tool-config.ts'
import { brandProfilesProvider } from '#features/ai/marketing/brand-profiles.ts'
import { ClipboardCopier } from '#ui/overlays/clipboard-copier.ts'
import { showToast } from '#ui/overlays/toast.ts'
import {
  type Communication,
  type CommunicationCheckResult,
  CommunicationRunResult,
  communicationFailureText,
  partText,
  type QualityIssue,
} from './communication.ts'
import { CommunicationConfig, isReplyAvailable, isSubjectOfEmail, partLabel } from './communication-config.ts'
import { communicationsRepositoryProvider } from './communications-repository.ts'
import { type CommunicationComposeOptions, noComposeOptions, toRequestFields } from './compose/compose-options.ts'
import { type ComposeMode, inputProblem } from './compose/input-problem.ts'

/** What the writer is opened with. */
export interface WriterStart {
  readonly communicationId?: string
  /**
   * Fills the incoming e-mail if the screen starts in reply mode, otherwise the instruction.
   */
  readonly prefill?: string
  /** The text is an e-mail to answer. */
  readonly isReply: boolean
}

interface CommunicationWriterValues {
  readonly config: CommunicationConfig
  /** Texts can be written in the name of a brand. */
  readonly offersBusiness: boolean
  /** Whether the user can answer an e-mail here, or could after signing in. */
  readonly canReply: boolean
  /**
   * Sent as the action of the run, and decides whether the incoming e-mail goes along.
   */
  readonly mode: ComposeMode
  readonly instruction: string
  /** The e-mail to answer. */
  readonly incoming: string
  readonly replyMode?: string
  readonly options: CommunicationComposeOptions
  /** The form shows though a text is open. */
  readonly isComposing: boolean
  /** The last run that has finished, and what it found wrong with its own text. */
  readonly run?: AiToolRun
  /**
   * Undefined when the run brought no quality map; an empty list when it did but no issue had a
   * message.
   */
  readonly issues?: readonly QualityIssue[]
  readonly check?: CommunicationCheckResult
}

/**
 * The keys are written out with undefined so that spreading them into an update overwrites what
 * the state holds.
 */
const nothingOfARun = { run: undefined, issues: undefined, check: undefined }

/** Writes letters or e-mails with the user, and keeps the one that is open. */
export class CommunicationWriterScreenState extends ToolState<CommunicationWriterValues> {
  readonly actions: ToolActions
  override readonly document: VersionedDocument<Communication>
  /**
   * Ends the current listening to the brand profiles. It starts as a no-op, so it can be called
   * before anything is listened to.
   */
  #dropBrandProfiles = () => {}

  constructor(
    container: Container,
    tool: AiToolDefinition,
    private readonly start: WriterStart,
  ) {
    const { prefill = '', isReply } = start
    const offer = offerOf(tool, container)
    // A reply that this user cannot have falls back to writing, and the prefill then lands in the
    // instruction instead of being lost.
    const mode = isReply && offer.canReply ? 'reply' : 'write'
    super(container, tool, {
      ...offer,
      mode,
      instruction: mode === 'write' ? prefill : '',
      incoming: mode === 'reply' ? prefill : '',
      options: noComposeOptions,
      isComposing: false,
    })
    // Only what the user typed or chose belongs to the form; the run and its findings stay out of
    // it.
    this.keepForm(
      ({ mode, instruction, incoming, replyMode, options }) => ({ mode, instruction, incoming, replyMode, options }),
      prefill || (isReply ? 'reply' : undefined),
    )
    this.actions = new ToolActions(container, tool.slug, {
      failureText: communicationFailureText,
      ending: (run, action) => run && this.#take(run, action),
      openText: (id) => this.openCommunication(id),
      keepsResult: isGuestRun,
    })
    // Built after the actions, because it works through them.
    this.document = new VersionedDocument<Communication>(this.actions, {
      read: (id) => this.repository.fetchCommunication(id),
      // The repository takes both id and version from the open text, so each edit names the
      // version it was made on.
      patch: (open, op, fields, signal) => this.repository.patchCommunication(open, { op, ...fields }, signal),
      idField: 'communication_id',
      isWhole: ({ hasContent }) => hasContent,
      isUnfinished: ({ isGenerating }) => isGenerating,
      onGone: () => this.update(nothingOfARun),
      onShow: (open, before) => {
        // With nothing open before, any findings belong to some other text. Going from version 3
        // to 4 drops the check and the issues but keeps the run; showing version 3 again changes
        // nothing.
        if (!before) this.update(nothingOfARun)
        // What was found in the text before may be mended; the server tells what is wrong with this version.
        else if (before.version !== open.version) this.update({ check: undefined, issues: undefined })
      },
    })
  }

  /**
   * Looked up on each use with the path of the current config, so a changed tool definition takes
   * effect without rebuilding the state.
   */
  get repository() {
    return this.container.read(communicationsRepositoryProvider(this.state.config.communicationsPath))
  }

  protected override onOpen() {
    const { prefill, communicationId } = this.start
    this.track('tool_viewed', { screen: 'communication', source: prefill ? 'share' : undefined })
    // Neither call is awaited, so the screen does not wait for them. The last run is resumed only
    // when no text was asked for by id.
    if (communicationId) void this.openCommunication(communicationId)
    else void this.actions.resumeLast(this.start)
    this.#keepBrandProfiles()
  }

  protected override onClose() {
    this.#dropBrandProfiles()
  }

  /**
   * Losing the reply offer in reply mode switches to writing. With an empty instruction and the
   * e-mail "Hello", the instruction becomes "Hello"; an instruction already typed is kept.
   */
  override onToolChanged(tool: AiToolDefinition) {
    super.onToolChanged(tool)
    const offer = offerOf(tool, this.container)
    const { mode, instruction, incoming } = this.state
    this.update(offer)
    // Has to follow the update, since it reads offersBusiness from the state.
    this.#keepBrandProfiles()
    // What was pasted stays in sight.
    if (mode === 'reply' && !offer.canReply) this.update({ mode: 'write', instruction: instruction || incoming })
  }

  fill(change: Partial<Pick<CommunicationWriterValues, 'instruction' | 'incoming' | 'replyMode' | 'isComposing'>>) {
    this.update(change)
  }

  setMode(mode: ComposeMode) {
    this.update({ mode })
    this.actions.clearError()
  }

  /**
   * Merges into the current options, so a change names only the members it touches. A member given
   * as undefined is overwritten, which is how a choice goes back to automatic.
   */
  setOptions(change: Partial<CommunicationComposeOptions>) {
    this.update({ options: { ...this.state.options, ...change } })
  }

  closeCheck() {
    this.update({ check: undefined })
  }

  startNew() {
    this.actions.letGo()
    this.document.show(undefined)
    this.update({ ...nothingOfARun, isComposing: false })
    // Mode and options are not among the fields that are blanked.
    const blank = { instruction: '', incoming: '', replyMode: undefined }
    this.replaceTyped(blank, ({ instruction, incoming }) => instruction + incoming)
  }

  /** True once there is a text to look at. */
  async submit(): Promise<boolean> {
    const { config, mode, replyMode, options } = this.state
    const instruction = this.state.instruction.trim()
    const incoming = this.state.incoming.trim()
    // One action at a time: a second press during a run ends here, without an error.
    if (this.actions.state.action !== undefined) return false
    const problem = inputProblem(this.state, this.tool.guestDailyLimit !== null)
    if (problem) {
      this.actions.refuse(problem.text, problem.code)
      return false
    }
    // Stays undefined when the business mode is off or the profiles have not loaded, which differs
    // from an empty list.
    const brandProfiles = options.isBusiness ? this.container.read(brandProfilesProvider).value?.profiles : undefined
    // Empty fields are left out, not sent empty. In write mode an incoming e-mail still in the
    // state is not sent: the instruction " Hi " gives just action "write" and instruction "Hi",
    // plus the fields from the options.
    const input = {
      action: mode,
      ...(instruction && { instruction }),
      ...(mode === 'reply' && { incoming_message: incoming, ...(replyMode && { reply_mode: replyMode }) }),
      ...toRequestFields(
        options,
        config,
        brandProfiles?.map(({ id }) => id),
      ),
    }
    const busyLabel = this.tool.busyLabel ?? copyText(config.isLetter ? 'در حال نوشتن نامه…' : 'در حال نوشتن ایمیل…')
    const run = await this.actions.run(mode, input, busyLabel)
    // A run may come back and still have left an error, so both are looked at. On failure
    // isComposing is not touched.
    if (!run || this.actions.state.error) return false
    this.update({ isComposing: false })
    return true
  }

  rewriteWithStyle(style: string) {
    return this.document.rework(`rewrite:${style}`, { action: 'rewrite', style }, copyText('در حال بازنویسی…'))
  }

  rewritePart(part: string) {
    const { config } = this.state
    // The subject of an e-mail goes through its own action where the tool has one; otherwise it is
    // sent as a part like the rest.
    const isSubject = isSubjectOfEmail(config, part) && hasAction(config, 'subject')
    return this.document.rework(
      `part:${part}`,
      isSubject ? { action: 'subject' } : { action: 'part', part },
      copyText('در حال نوشتن دوبارهٔ {x}…', { x: partLabel(config, part) }),
    )
  }

  translate(language: string) {
    const input = { action: 'translate', target_language: language }
    return this.document.rework('translate', input, copyText('در حال نوشتن به زبان دیگر…'))
  }

  async checkText() {
    const run = await this.document.rework('check', { action: 'check' }, copyText('در حال بررسی متن…'))
    // Read after the wait, because the check gets here through #take and not through the returned
    // run.
    const { check } = this.state
    if (!run || !check) return
    const { checks, suggestions, unverified } = check
    // Entries with the status "good" count too, so the toast appears only when all three lists are
    // empty.
    if (checks.length + suggestions.length + unverified.length === 0) showToast(copyText('نکته‌ای برای گفتن نبود.'))
  }

  fixSpelling() {
    // Nothing tells whether it was done; once more it finds nothing left to mend.
    const options = { isStored: () => false, thinkingLabel: copyText('در حال اصلاح نگارش…') }
    const done = this.document.edit('spelling', {}, options)
    return this.#tellChange(done, copyText('نگارش متن اصلاح شد.'))
  }

  takeSubjectAlternative(alternative: string) {
    const subject = this.document.state?.subjectAlternatives.get(alternative)
    // Tells from a copy of the text whether the edit is already in it. For an unknown alternative
    // the subject is undefined, which never equals the string from partText.
    const isStored = (latest: Communication) => partText(latest, 'subject') === subject
    const done = this.document.edit('use_subject', { value: alternative }, { isStored })
    return this.#tellChange(done, copyText('موضوع عوض شد.'))
  }

  /** True once the text is stored. */
  async editPart(part: string, value: string): Promise<boolean> {
    const isStored = (latest: Communication) => partText(latest, part) === value
    // An unchanged part sends nothing and counts as stored. The comparison is exact, so one added
    // space is a change, while an empty value for a missing part is not.
    if (this.document.state && isStored(this.document.state)) return true
    return this.#tellChange(this.document.edit('update_part', { part, value }, { isStored }), copyText('ذخیره شد.'))
  }

  async openCommunication(id: string) {
    if (await this.document.load(id)) this.update({ ...nothingOfARun, isComposing: false })
  }

  /** True once it is gone. */
  async deleteCommunication({ id }: Communication): Promise<boolean> {
    const { isLetter } = this.state.config
    const isDeleted = await deleteKept(this.actions, {
      question: {
        title: copyText('حذف'),
        message: copyText(isLetter ? 'این نامه و همهٔ نسخه‌هایش حذف شود؟' : 'این ایمیل و همهٔ نسخه‌هایش حذف شود؟'),
      },
      call: () => this.repository.deleteCommunication(id),
      id,
    })
    // Another text may be open than the one deleted, and it then stays. The check comes after the
    // wait because the open text can change meanwhile.
    if (isDeleted && this.document.state?.id === id) {
      this.document.show(undefined)
      this.update(nothingOfARun)
    }
    return isDeleted
  }

  async copy(text: string) {
    if (!text.trim()) return
    // Not awaited, so the copying need not wait for the server.
    this.#recordEvent('communication_copied')
    await ClipboardCopier.copy(text)
  }

  async share() {
    const open = this.document.state
    if (!open) return
    const title = this.state.config.isLetter ? undefined : partText(open, 'subject')
    const outcome = await shareText({ title, text: open.fullText })
    // The outcome completes the event's name: "copied" gives "communication_copied". Without an
    // outcome nothing is recorded.
    if (outcome) this.#recordEvent(`communication_${outcome}`)
  }

  async #take(run: AiToolRun, action: string) {
    const { communication, issues, check } = CommunicationRunResult.fromRun(run)
    // A check alone brings findings but no text, so there is nothing for the document to take.
    const isOnlyCheck = check && !communication
    // Has to come before the update: showing a new version clears the check and the issues, and in
    // the other order this run's own findings would be lost.
    if (!isOnlyCheck && !(await this.document.take(run, communication))) return
    // A check leaves the issues in place; a run without one replaces the issues and clears the old
    // check.
    this.update({ run, ...(check ? { check } : { check, issues }) })
    if (action === 'write' || action === 'reply') this.endForm()
  }

  /** True once it is done. The server may have found nothing to change. */
  async #tellChange(done: Promise<boolean>, success: string): Promise<boolean> {
    // Noted before the wait, to compare with the version afterwards: 3 then 4 is a change, 3 then
    // 3 means that nothing needed changing.
    const before = this.document.state?.version
    if (!(await done)) return false
    if (this.document.state?.version !== before) showToast(success, 'success')
    else showToast(copyText('تغییری لازم نبود.'))
    return true
  }

  /** They load beside the screen, so that the settings open with them. */
  #keepBrandProfiles() {
    this.#dropBrandProfiles()
    const { offersBusiness } = this.state
    // The callback is empty because nothing reacts here; listening keeps the profiles at hand for
    // submit, which reads them without waiting.
    this.#dropBrandProfiles = offersBusiness ? this.container.listen(brandProfilesProvider, () => {}) : () => {}
  }

  #recordEvent(name: 'communication_copied' | 'communication_shared') {
    const open = this.document.state
    if (open) void this.repository.recordEvent(open.id, name).catch(unlessRefused)
  }
}

/** What this user may do. Whoever could answer e-mails after signing in is shown how; for others that is left out. */
function offerOf(tool: AiToolDefinition, container: Container) {
  const config = CommunicationConfig.fromTool(tool)
  // Guests can see the reply mode without having the action, but the business mode takes customer
  // access.
  const access = toolAccess(container, tool)
  return {
    config,
    offersBusiness: access === 'customer' && config.features.has('business_profile'),
    canReply: isReplyAvailable(config) && (hasAction(config, 'reply') || access === 'guest'),
  }
}
