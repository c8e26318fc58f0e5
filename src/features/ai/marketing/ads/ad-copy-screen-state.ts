/*
 * Holds the ad form, the open ad and what the last run told beside it, and carries out each action
 * on them. `submit` checks the form and starts a run; rewriting, hooks and translations go through
 * the versioned document instead. Finished runs arrive in `#take`, which updates the document
 * first and the run's details after it. Opening another ad clears those details, so claims and
 * hooks are not shown beside an ad that they don't belong to.
 */
import { unlessRefused } from '#core/api/unless-refused.ts'
import type { Container } from '#core/state/container.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { ToolActions } from '#features/ai/hub/actions/tool-actions.ts'
import { ToolState } from '#features/ai/hub/actions/tool-state.ts'
import { type AiToolRun, isGuestRun } from '#features/ai/hub/runs/ai-tool-run.ts'
import { VersionedDocument } from '#features/ai/hub/texts/versioned-document.ts'
import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { pickOptionKey } from '#features/ai/hub/tools/tool-option.ts'
import { showToast } from '#ui/overlays/toast.ts'
import {
  type AdClaimCheck,
  type AdContent,
  type AdHook,
  AdRunResult,
  isWritten,
  selectedVariant,
} from './ad-content.ts'
import { AdCopyConfig } from './ad-copy-config.ts'
import { adRepositoryProvider } from './ad-repository.ts'
import { type AdCopySettings, noAdCopySettings } from './compose/ad-copy-settings.ts'
import { type AdForm, adProblem, adRequest, fittingWords } from './compose/ad-request.ts'

/** What the ad writer is opened with. */
export interface AdStart {
  /**
   * Takes precedence on opening: with an id that ad is loaded, and without one the last run is
   * resumed.
   */
  readonly contentId?: string
  readonly prefill?: string
  /** A product of the catalogue. */
  readonly product?: string
  /** The run whose result goes on here. */
  readonly from?: string
}

/**
 * Extends the form's fields, so the whole state can be passed on where an `AdForm` is expected, as
 * `submit` does.
 */
interface AdCopyValues extends AdForm {
  readonly config: AdCopyConfig
  /** The run whose result the next ad is based on. */
  readonly from?: string
  /** The form shows though an ad is open. */
  readonly isComposing: boolean
  /** The last run that has brought something, and what it told beside the ad. */
  readonly run?: AiToolRun
  /**
   * Null is what a run without a claim check yields; `#take` then keeps the earlier value.
   */
  readonly claimCheck?: AdClaimCheck | null
  readonly hooks?: readonly AdHook[]
}

/**
 * The members are spelled out as undefined because an update merges: leaving them out would keep
 * the old run, claims and hooks.
 */
const nothingOfARun = { run: undefined, claimCheck: undefined, hooks: undefined }

const failureText = (code?: string | null) =>
  code === 'insufficient_credits' ? 'اعتبار هوش مصنوعی کافی نیست.' : 'انجام نشد؛ دوباره تلاش کنید. اعتباری کم نشد.'

/** Writes ads with the user, and keeps the one that is open. */
export class AdCopyScreenState extends ToolState<AdCopyValues> {
  readonly actions: ToolActions
  override readonly document: VersionedDocument<AdContent>

  constructor(
    container: Container,
    tool: AiToolDefinition,
    private readonly start: AdStart,
  ) {
    // Needed before `super`, since the initial choices are picked from its options and the limit
    // on characters comes from it.
    const config = AdCopyConfig.fromTool(tool)
    const { prefill = '', product, from } = start
    // Text handed over from an earlier run is fitted to `maxChars`, while a plain prefill is taken
    // as it is. A product given by `start` has only an id, so it gets a `catalog:` ref and a
    // general name.
    super(container, tool, {
      config,
      from,
      text: from ? fittingWords(prefill, config.maxChars) : prefill,
      product: product ? { ref: `catalog:${product}`, name: copyText('محصول انتخاب‌شده'), typeLabel: '' } : undefined,
      objective: pickOptionKey(config.objectives, config.defaultObjective),
      channel: pickOptionKey(config.channels, config.defaultChannel),
      tone: pickOptionKey(config.tones, config.defaultTone),
      settings: noAdCopySettings,
      isComposing: false,
    })
    // Only what the user fills in is kept: the configuration, `from`, `isComposing` and the run's
    // details are left out. The last argument is truthy when the screen was opened with something
    // to start from.
    this.keepForm(
      ({ text, product, objective, channel, tone, settings }) => ({
        text,
        product,
        objective,
        channel,
        tone,
        settings,
      }),
      prefill || product || from,
    )
    this.actions = new ToolActions(container, tool.slug, {
      failureText,
      // An action that ends without a run has nothing to take.
      ending: (run, action) => run && this.#take(run, action),
      openText: (id) => this.openContent(id),
      keepsResult: isGuestRun,
    })
    // Built after `actions`, which it receives. Its callbacks tie the document to this state: they
    // read and patch through the repository and clear the run's details when the ad is gone.
    this.document = new VersionedDocument<AdContent>(this.actions, {
      read: (id) => this.repository.fetch(id),
      patch: (open, operation, fields) => this.repository.patch(open, operation, fields),
      idField: 'social_content_id',
      isWhole: isWritten,
      isUnfinished: ({ isGenerating }) => isGenerating,
      onGone: () => this.update(nothingOfARun),
      // Without an ad before it, the one shown can't belong to the last run, so that run's details
      // go. An ad that is neither being written nor has any wording has failed, and its code is
      // reported; this also catches a failure found while polling.
      onShow: (open, before) => {
        if (!before) this.update(nothingOfARun)
        if (!open.isGenerating && !isWritten(open)) this.#tellFailure(open.failureCode)
      },
    })
  }

  get repository() {
    return this.container.read(adRepositoryProvider)
  }

  /**
   * Counts as shared when a prefill or a source run came along, whether or not an ad id did.
   */
  protected override onOpen() {
    const { prefill, from, contentId } = this.start
    this.track('tool_viewed', { screen: 'ad_copy', source: prefill || from ? 'share' : undefined })
    if (contentId) void this.openContent(contentId)
    else void this.actions.resumeLast(this.start)
  }

  /**
   * `config` is derived from the tool, so it is read again here. The choices already made in the
   * form are left as they are.
   */
  override onToolChanged(tool: AiToolDefinition) {
    super.onToolChanged(tool)
    this.update({ config: AdCopyConfig.fromTool(tool) })
  }

  /**
   * Leaves `settings` out of the type because an update would replace that object whole;
   * `setSettings` merges single members into it.
   */
  fill(change: Partial<Omit<AdForm, 'settings'> & Pick<AdCopyValues, 'from' | 'isComposing'>>) {
    this.update(change)
  }

  /** A member that is there without a value takes that choice back. */
  setSettings(change: Partial<AdCopySettings>) {
    this.update({ settings: { ...this.state.settings, ...change } })
  }

  /** True once there is an ad to look at. */
  async submit(): Promise<boolean> {
    // Only one action runs at a time, so a second press during a run does nothing.
    if (this.actions.state.action !== undefined) return false
    const { config, product } = this.state
    // Guests may have come with a product, but see it only once they have signed in.
    const form = { ...this.state, product: config.features.has('product_integration') ? product : undefined }
    // Checked before anything is sent: a problem is shown as a refusal, and no run is started.
    const problem = adProblem(form, config.maxChars, this.tool.guestDailyLimit !== null)
    if (problem) {
      this.actions.refuse(problem.text, problem.code)
      return false
    }
    const busyLabel = this.tool.busyLabel ?? copyText('در حال ساخت متن تبلیغاتی…')
    const run = await this.actions.run('generate', adRequest(form, this.state.from), busyLabel)
    // A run can come back and still leave an error, for instance when its result is of no use.
    // Both count as failure, and `isComposing` then keeps its value.
    if (!run || this.actions.state.error) return false
    this.update({ isComposing: false })
    return true
  }

  /**
   * The style is part of the action's name, so `formal` runs as `rewrite:formal` and can be told
   * apart from other rewrites in progress.
   */
  rewrite(style: string) {
    return this.document.rework(`rewrite:${style}`, { action: 'rewrite', style }, copyText('در حال بازنویسی…'))
  }

  writeHooks() {
    return this.document.rework('hooks', { action: 'hooks' }, copyText('در حال ساخت هوک…'))
  }

  writeCta() {
    return this.document.rework('cta', { action: 'cta' }, copyText('در حال ساخت CTA…'))
  }

  translate(language: 'fa' | 'en') {
    const input = { action: 'translate', target_language: language }
    return this.document.rework('translate', input, copyText('در حال ساخت نسخهٔ زبان دیگر…'))
  }

  adapt(channel: string) {
    const input = { action: 'adapt', target_channel: channel }
    return this.document.rework(`adapt:${channel}`, input, copyText('در حال ساخت نسخهٔ کانال دیگر…'))
  }

  selectVariant(variant: string) {
    // Tells from an ad whether the change has already arrived, here by the key of the selected
    // wording. The other edits pass a check of the same kind.
    const isStored = ({ selected }: AdContent) => selected === variant
    return tellDone(this.document.edit('select_variant', { variant }, { isStored }), copyText('این نسخه انتخاب شد.'))
  }

  /** True once the text is stored. */
  async editPart(part: string, value: string): Promise<boolean> {
    const isStored = (ad: AdContent) => selectedVariant(ad)?.parts.get(part) === value
    // An unchanged text counts as stored, with no request and no message.
    if (this.document.state && isStored(this.document.state)) return true
    return tellDone(this.document.edit('update_part', { part, value }, { isStored }), copyText('ذخیره شد.'))
  }

  takeHook(index: number, { text }: AdHook) {
    // Looks in the full text, because a hook may replace just the beginning of a part, and no part
    // need then equal it.
    const isStored = (ad: AdContent) => selectedVariant(ad)?.fullText.includes(text) ?? false
    return tellDone(this.document.edit('use_hook', { index }, { isStored }), copyText('هوک جایگزین شد.'))
  }

  /**
   * The run's details and the form go only if loading succeeds; otherwise the screen stays as it
   * was.
   */
  async openContent(id: string) {
    if (await this.document.load(id)) this.update({ ...nothingOfARun, isComposing: false })
  }

  /**
   * The document goes first. When it does not accept the result, the method returns early, and the
   * earlier run, claims and hooks stay.
   */
  async #take(run: AiToolRun, action: string) {
    const { content, claimCheck, hooks } = AdRunResult.fromRun(run)
    // First lines may come alone.
    if (!content && hooks.length > 0) await this.document.reload().catch(unlessRefused)
    else if (!(await this.document.take(run, content))) return
    // Claims survive a run that brings none, but hooks are replaced each time: a rewrite without
    // hooks leaves an empty list.
    this.update({ run, claimCheck: claimCheck ?? this.state.claimCheck, hooks })
    // Only a new ad uses up the form; a rewrite or a new hook leaves it alone.
    if (action === 'generate') this.endForm()
  }

  /**
   * An ad that failed without a code is reported as `unusable`, with the general text.
   */
  #tellFailure(code?: string | null) {
    this.actions.refuse(copyText(failureText(code)), code ?? 'unusable')
  }
}

/**
 * Shows the message only for true. A rejection passes on to the caller without one.
 */
async function tellDone(done: Promise<boolean>, success: string): Promise<boolean> {
  const isDone = await done
  if (isDone) showToast(success, 'success')
  return isDone
}
