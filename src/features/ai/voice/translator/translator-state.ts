import type { Container } from '#core/state/container.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { toolAccess } from '#features/ai/hub/access/use-tool-access.ts'
import { DocumentInput } from '#features/ai/hub/actions/document-input.ts'
import { ToolActions } from '#features/ai/hub/actions/tool-actions.ts'
import { ToolState } from '#features/ai/hub/actions/tool-state.ts'
import { shareText } from '#features/ai/hub/result/share-text.ts'
import { type AiToolRun, isFailedResult, isGuestRun } from '#features/ai/hub/runs/ai-tool-run.ts'
import { aiToolsRepositoryProvider } from '#features/ai/hub/runs/ai-tools-repository.ts'
import { fileLimitsOf } from '#features/ai/hub/runs/file-limits.ts'
import { isGoneCode } from '#features/ai/hub/runs/unless-gone.ts'
import { deleteKept } from '#features/ai/hub/texts/delete-kept.ts'
import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { pickOptionKey } from '#features/ai/hub/tools/tool-option.ts'
import { countCharacters } from '#ui/format/count-characters.ts'
import { ClipboardCopier } from '#ui/overlays/clipboard-copier.ts'
import { showToast } from '#ui/overlays/toast.ts'
import { type LanguagePair, swapped, withSourceLanguage, withTargetLanguage } from './language-pair.ts'
import { type ShownTranslation, showTranslation, takeAlternative } from './result/shown-translation.ts'
import {
  isAnswer,
  type TranslationAlternative,
  TranslationResult,
  translationFailureText,
} from './result/translation-result.ts'
import { buildTranslationRequest, textProblem } from './translation-request.ts'
import { TranslatorConfig } from './translator-config.ts'
import { defaultOptions, type TranslatorOptions } from './translator-options.ts'

/** What the translator is opened with. */
export interface TranslatorStart {
  /** An earlier translation to show again. */
  readonly runId?: string
  /** The run of another tool whose result is to be translated. */
  readonly from?: string
  readonly prefill?: string
  /** Translates the prefill unasked. */
  readonly startsAtOnce: boolean
}

interface TranslatorValues extends LanguagePair {
  readonly config: TranslatorConfig
  /** A translation can follow one of the user's brand profiles. */
  readonly offersBrands: boolean
  readonly text: string
  /** Translated in place of the text. */
  readonly sourceFile: File | null
  readonly mode?: string
  readonly options: TranslatorOptions
  /** Another tool's run: its result is translated as long as the text is left as it came. */
  readonly sourceRunId: string | null
  readonly sourceText: string
  readonly shown?: ShownTranslation
}

/** Another tool's result is translated, and not what stands in the field. */
export const usesSourceRun = ({ text, sourceRunId, sourceText }: TranslatorValues): boolean =>
  sourceRunId !== null && ['', sourceText.trim()].includes(text.trim())

/** What the form asks for stands below it already. */
export const isTranslated = ({ shown, text, sourceLanguage, targetLanguage, mode }: TranslatorValues): boolean =>
  shown !== undefined &&
  shown.result.input.trim() === text.trim() &&
  // What was found to be in the target language already went into the other one.
  (sourceLanguage === 'auto' || shown.result.targetLanguage === targetLanguage) &&
  (shown.result.mode ?? mode) === mode

const filesIn = ({ sourceFile }: TranslatorValues) => (sourceFile ? [sourceFile] : [])

/** Translates texts and files, and keeps the translation that shows. */
export class TranslatorState extends ToolState<TranslatorValues> {
  readonly actions: ToolActions
  readonly file: DocumentInput

  constructor(
    container: Container,
    tool: AiToolDefinition,
    private readonly start: TranslatorStart,
  ) {
    const { from, prefill = '' } = start
    const offer = offerOf(tool, container)
    const { config } = offer
    super(container, tool, {
      ...offer,
      text: prefill,
      sourceFile: null,
      sourceLanguage: pickOptionKey(config.sourceLanguages, config.defaultSourceLanguage),
      targetLanguage: pickOptionKey(config.targetLanguages, config.defaultTargetLanguage),
      mode: pickOptionKey(config.modes, config.defaultMode),
      options: defaultOptions(config),
      sourceRunId: from ?? null,
      sourceText: prefill,
    })
    this.keepForm(
      ({ text, sourceFile, sourceLanguage, targetLanguage, mode, options, sourceRunId }) => ({
        text,
        sourceFile,
        sourceLanguage,
        targetLanguage,
        mode,
        options,
        sourceRunId,
      }),
      prefill || from,
    )
    this.actions = new ToolActions(container, tool.slug, {
      failureText: translationFailureText,
      ending: (run, action) =>
        run && !isFailedResult(run.result.action) ? this.#take(run, action) : this.#tellGone(action),
      openText: (id) => this.#showAgain(id),
      keepsResult: isGuestRun,
    })
    this.file = new DocumentInput(container, this.actions, {
      limits: () => fileLimitsOf(this.tool),
      tool: tool.slug,
      onChoose: (sourceFile) => this.update({ sourceFile }),
    })
  }

  protected override onOpen() {
    const { runId, from, startsAtOnce } = this.start
    this.track('tool_viewed', { screen: 'translator', source: startsAtOnce ? 'share' : from && 'handoff' })
    if (runId) void this.resumeRun(runId)
    else if (startsAtOnce && this.state.text.trim()) void this.translate()
    else void this.actions.resumeLast(this.start)
  }

  override onToolChanged(tool: AiToolDefinition) {
    super.onToolChanged(tool)
    this.update(offerOf(tool, this.container))
  }

  fill(change: Partial<Pick<TranslatorValues, 'text' | 'mode'>>) {
    this.update(change)
  }

  /** What was pasted, or emptied, has nothing to do with the result that was handed over. */
  endHandOff() {
    this.update({ sourceRunId: null })
    this.actions.clearError()
  }

  setOptions(change: Partial<TranslatorOptions>) {
    this.update({ options: { ...this.state.options, ...change } })
  }

  setSourceLanguage(key: string) {
    this.update(withSourceLanguage(this.state.config, this.state, key))
  }

  setTargetLanguage(key: string) {
    this.update(withTargetLanguage(this.state.config, this.state, key))
  }

  /** Turns the languages around; a translation that shows becomes the text to translate back. */
  swapLanguages() {
    const { config, shown, sourceFile } = this.state
    this.update(swapped(config, this.state, shown?.result.sourceLanguage))
    if (!shown || isAnswer(shown.result) || sourceFile) return
    this.update({ text: shown.text, sourceRunId: null, shown: undefined })
  }

  startNew() {
    this.actions.letGo()
    this.replaceTyped({ text: '', sourceFile: null, sourceRunId: null, shown: undefined }, ({ text }) => text, filesIn)
  }

  removeFile() {
    this.replaceTyped({ sourceFile: null }, () => '', filesIn)
  }

  async translate() {
    const { actions, state } = this
    const { sourceFile: file } = state
    if (actions.state.action !== undefined) return
    const isTyped = !file && !usesSourceRun(state)
    const problem = isTyped && textProblem(state.text, state.config, this.tool.guestDailyLimit !== null)
    if (problem) return actions.refuse(problem.text, problem.code)
    const source = file ? { file } : isTyped ? state : { sourceRun: state.sourceRunId! }
    const input = buildTranslationRequest(state, source)
    await this.file.run(file, 'translate', input, this.tool.busyLabel ?? copyText('در حال ترجمه…'))
  }

  /** Has the translation that shows worked on once more, or told about. */
  async refine(refinement: string, phrase?: string) {
    const { config, shown } = this.state
    if (!shown || this.actions.state.action !== undefined) return
    const { phraseMaxChars } = config
    if (phrase && phraseMaxChars > 0 && countCharacters(phrase) > phraseMaxChars) {
      const text = 'عبارت انتخاب‌شده طولانی است؛ حداکثر {n} نویسه.'
      return showToast(copyText(text, { n: phraseMaxChars }), 'warning')
    }
    this.track('rewrite_retried', { refinement })
    const { runId } = shown.run
    const input = { refine_of: runId, refinement, ...(phrase && { phrase }) }
    const label = busyLabels[refinement] ?? this.tool.busyLabel ?? 'در حال ترجمه…'
    await this.actions.run(`refine:${refinement}`, input, copyText(label), { textId: runId })
  }

  /** Brings an earlier translation back, with the text and the languages it was made from. */
  async resumeRun(runId: string) {
    await this.actions.resume('open', runId, copyText('در حال باز کردن…'))
  }

  applyAlternative(alternative: TranslationAlternative) {
    this.#change((shown) => takeAlternative(shown, alternative))
    showToast(copyText('این ترجمه جایگزین شد.'), 'success')
  }

  setBilingual(isBilingual: boolean) {
    this.#change((shown) => ({ ...shown, isBilingual }))
  }

  closeReverse() {
    this.#change((shown) => ({ ...shown, reverse: undefined }))
  }

  closeExplanation(closed: TranslationResult) {
    this.#change((shown) => ({ ...shown, explanations: shown.explanations.filter((other) => other !== closed) }))
  }

  async copyTranslation() {
    const text = this.state.shown?.text
    if (!text?.trim()) return
    this.track('translation_copied')
    await ClipboardCopier.copy(text)
  }

  async shareTranslation() {
    const text = this.state.shown?.text ?? ''
    if (await shareText({ text })) this.track('translation_shared')
  }

  /** True once it is gone. */
  async deleteFromHistory(runId: string): Promise<boolean> {
    const isDeleted = await deleteKept(this.actions, {
      question: { title: copyText('حذف از تاریخچه'), message: copyText('این ترجمه از تاریخچهٔ شما حذف شود؟') },
      call: () => this.container.read(aiToolsRepositoryProvider).deleteAiToolRun(runId),
    })
    if (isDeleted && this.state.shown?.run.runId === runId) this.update({ shown: undefined })
    return isDeleted
  }

  #change(change: (shown: ShownTranslation) => ShownTranslation) {
    const { shown } = this.state
    if (shown) this.update({ shown: change(shown) })
  }

  #take(run: AiToolRun, action: string) {
    const result = TranslationResult.fromRun(run)
    // Opened by itself, an answer has no translation to stand below.
    if (isAnswer(result) && action !== 'open' && this.state.shown) {
      return this.#change((shown) =>
        result.kind === 'reverse'
          ? { ...shown, reverse: result }
          : { ...shown, explanations: [result, ...shown.explanations] },
      )
    }
    this.update({ shown: showTranslation(run) })
    if (action === 'translate') {
      this.endForm()
      if (!this.hasDraft) this.#showTarget(result)
    }
    if (action === 'open') this.#fillFrom(result)
  }

  /** An earlier translation that was deleted elsewhere is no fault of this page. */
  #tellGone(action: string) {
    const { error } = this.actions.state
    if (action !== 'open' || !isGoneCode(error?.code)) return
    this.actions.clearError()
    showToast(error!.text, 'warning')
  }

  #fillFrom(result: TranslationResult) {
    const { input, mode } = result
    const next = { sourceFile: null, sourceRunId: null, ...(input && { text: input }) }
    // What was translated before is in the history.
    if (this.hasDraft) this.replaceTyped(next, ({ text }) => (input ? text : ''), filesIn)
    else this.update(next)
    if (this.state.config.modes.some(({ key }) => key === mode)) this.update({ mode: mode! })
    this.#showTarget(result)
  }

  /** Where the text went: what was in the target language already has gone into the other one. */
  #showTarget({ targetLanguage }: TranslationResult) {
    const isOffered = this.state.config.targetLanguages.some(({ key }) => key === targetLanguage)
    if (isOffered) this.setTargetLanguage(targetLanguage!)
    // Nobody has typed it: it is in the history.
    this.endDraft()
  }

  /** For a refinement that an earlier page began. */
  async #showAgain(runId: string) {
    const read = () => this.container.read(aiToolsRepositoryProvider).fetchAiToolRun(runId)
    const run = await this.actions.perform('open', read, { busyLabel: copyText('در حال باز کردن…') })
    if (run) this.update({ shown: showTranslation(run) })
  }
}

const busyLabels: Readonly<Record<string, string>> = {
  explain: 'در حال نوشتن توضیح…',
  reverse: 'در حال ترجمهٔ معکوس…',
}

function offerOf(tool: AiToolDefinition, container: Container) {
  const config = TranslatorConfig.fromTool(tool)
  const offersBrands = toolAccess(container, tool) === 'customer' && config.features.has('brand_profiles')
  return { config, offersBrands }
}
