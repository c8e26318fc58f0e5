import type { JsonMap } from '#core/api/json.ts'
import type { Container } from '#core/state/container.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { toolAccess } from '#features/ai/hub/access/use-tool-access.ts'
import { ToolActions } from '#features/ai/hub/actions/tool-actions.ts'
import { ToolState } from '#features/ai/hub/actions/tool-state.ts'
import { lengthProblem, problem } from '#features/ai/hub/input/form-problem.ts'
import { trimmedCharCount } from '#features/ai/hub/input/input-text.ts'
import { type AiToolRun, isGuestRun } from '#features/ai/hub/runs/ai-tool-run.ts'
import { isGoneCode } from '#features/ai/hub/runs/unless-gone.ts'
import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { type PronunciationFix, withFix } from './pronunciation/pronunciation-fix.ts'
import { pickOutputSettings, type SpeechOutputSettings } from './speech-output-settings.ts'
import { SpeechPrice } from './speech-price.ts'
import { speechRepositoryProvider } from './speech-repository.ts'
import { isSameRequest, requestOf, type SpeechRequest } from './speech-request.ts'
import { SpeechResult, speechFailureText } from './speech-result.ts'
import { clampSpeed, initialSpeed, pickStyle, pickVoiceId, TextToSpeechConfig } from './text-to-speech-config.ts'

/** What the screen is opened with. */
export interface SpeechStart {
  /** An earlier run to show again. */
  readonly runId?: string
  /** The run of another tool whose result is to be read. */
  readonly from?: string
  readonly prefill?: string
}

interface TextToSpeechValues extends SpeechRequest {
  readonly config: TextToSpeechConfig
  /** They go into the user's dictionary too. */
  readonly savesFixes: boolean
  /** The last run that has finished, and what it has made. */
  readonly run?: AiToolRun
  readonly result?: SpeechResult
  readonly madeFrom?: SpeechRequest
  /** The run that was to be shown again is gone. */
  readonly isAudioMissing: boolean
}

const nothingMade = { run: undefined, result: undefined, madeFrom: undefined, isAudioMissing: false }

/** The whole text has been read just as the form says: there is nothing more to make. */
export const isMade = (values: TextToSpeechValues): boolean =>
  values.result?.isPreview === false && values.madeFrom !== undefined && isSameRequest(values, values.madeFrom)

/** Has a text read aloud, and keeps the file that was made last. */
export class TextToSpeechState extends ToolState<TextToSpeechValues> {
  readonly actions: ToolActions
  readonly price: SpeechPrice
  #asked?: SpeechRequest

  constructor(
    container: Container,
    tool: AiToolDefinition,
    private readonly start: SpeechStart,
  ) {
    const { from, prefill = '' } = start
    const config = TextToSpeechConfig.fromTool(tool)
    super(container, tool, {
      config,
      text: prefill,
      sourceRunId: from ?? null,
      speed: initialSpeed(config),
      outputSettings: {},
      fixes: [],
      savesFixes: false,
      isAudioMissing: false,
    })
    this.#fitTo(config)
    this.keepForm((values) => ({ ...requestOf(values), savesFixes: values.savesFixes }), prefill || from)
    this.#fitTo(config)
    this.actions = new ToolActions(container, tool.slug, {
      failureText: speechFailureText,
      ending: (run, action) => this.#take(run, action),
      openText: (id) => this.#show('show', id),
      keepsResult: isGuestRun,
    })
    this.price = new SpeechPrice(container)
    this.subscribe(() => this.isOpen && this.#keepPrice())
  }

  get repository() {
    return this.container.read(speechRepositoryProvider)
  }

  protected override onOpen() {
    const { runId, from, prefill } = this.start
    this.track('tool_viewed', { screen: 'text_to_speech', source: from || prefill ? 'handoff' : undefined })
    this.price.open()
    this.#keepPrice()
    if (runId) void this.resumeRun(runId)
    else void this.actions.resumeLast(this.start)
  }

  protected override onClose() {
    this.price.close()
  }

  override onToolChanged(tool: AiToolDefinition) {
    super.onToolChanged(tool)
    this.price.forget()
    this.#fitTo(TextToSpeechConfig.fromTool(tool))
  }

  setText(text: string) {
    this.update({ text })
  }

  /** What was pasted has nothing to do with the result that was handed over. */
  endHandOff() {
    this.update({ sourceRunId: null })
    this.actions.clearError()
  }

  selectVoice(voiceId: string) {
    const { config, style } = this.state
    this.update({ voiceId, style: pickStyle(config, voiceId, style) })
  }

  selectStyle(style: string) {
    this.update({ style })
  }

  setSpeed(speed: number) {
    this.update({ speed: clampSpeed(this.state.config, speed) })
  }

  setOutput(change: SpeechOutputSettings) {
    this.update({ outputSettings: { ...this.state.outputSettings, ...change } })
  }

  setFixes(fixes: readonly PronunciationFix[]) {
    this.update({ fixes })
  }

  setSavesFixes(savesFixes: boolean) {
    this.update({ savesFixes })
  }

  startNew() {
    this.actions.letGo()
    const blank = { ...nothingMade, text: '', sourceRunId: null, fixes: [], savesFixes: false }
    this.replaceTyped(blank, ({ text }) => text)
  }

  /** The shown file was deleted. */
  dropResult() {
    this.update(nothingMade)
  }

  async synthesize(action: 'generate' | 'preview') {
    if (this.actions.state.action !== undefined) return
    const problem = this.#textProblem()
    if (problem) return this.actions.refuse(problem.text, problem.code)
    const busyLabel = action === 'preview' ? copyText('در حال ساخت پیش‌نمایش…') : this.#busyLabel
    this.#asked = requestOf(this.state)
    await this.actions.run(action, this.buildRunInput(action), busyLabel)
  }

  /** Makes the shown file once more, a little different: the tool's definition says in which ways. */
  async refine(refinement: string) {
    const { result } = this.state
    if (!result || this.actions.state.action !== undefined) return
    this.track('rewrite_retried', { refinement })
    const input = { refine_of: result.id, refinement }
    await this.actions.run(`refine:${refinement}`, input, this.#busyLabel, { textId: result.id })
  }

  /** Makes the shown file once more, with the words read as the user has said. */
  async rerunWithFixes() {
    const { result } = this.state
    if (!result) return
    const input = { refine_of: result.id, refinement: 'again', ...this.#pronunciationFields() }
    await this.actions.run('rerun', input, this.#busyLabel, { textId: result.id })
  }

  async mendMisreadWord(fix: PronunciationFix, savesFixes: boolean) {
    this.update({ fixes: withFix(this.state.fixes, fix), savesFixes })
    await this.rerunWithFixes()
  }

  /** Opens an earlier file with its text and settings. */
  async resumeRun(runId: string) {
    await this.#show('open', runId)
  }

  /** To "show" a file leaves what is typed as it is. */
  async #show(action: 'open' | 'show', runId: string) {
    this.update({ isAudioMissing: false })
    await this.actions.resume(action, runId, copyText('در حال باز کردن…'))
  }

  buildRunInput(action: 'generate' | 'preview'): JsonMap {
    const { config, voiceId, style, speed, outputSettings } = this.state
    const { format, quality, language } = outputSettings
    return {
      ...this.sourceFields,
      action,
      ...(voiceId && { voice_profile_id: voiceId }),
      ...(style && { style }),
      speed,
      ...(format && { format }),
      ...(quality && { quality }),
      ...(language && config.languages.length > 1 && { language }),
      ...this.#pronunciationFields(),
    }
  }

  /** What is to be read. */
  get sourceFields(): JsonMap {
    const { text, sourceRunId } = this.state
    return {
      ...(sourceRunId && { source_run: sourceRunId }),
      ...(!this.usesSourceRunText && { text: text.trim() }),
    }
  }

  /** The text is still as another tool has handed it over. */
  get usesSourceRunText(): boolean {
    const text = this.state.text.trim()
    return this.state.sourceRunId !== null && (text === '' || text === this.start.prefill?.trim())
  }

  /** Guests have no dictionary to keep them in. */
  get canSaveFixes(): boolean {
    return this.state.config.features.has('save_pronunciation') && toolAccess(this.container, this.tool) === 'customer'
  }

  get #busyLabel(): string {
    return this.tool.busyLabel ?? copyText('در حال ساخت صدا…')
  }

  #pronunciationFields(): JsonMap {
    const { config, fixes, savesFixes } = this.state
    if (!config.features.has('pronunciation') || fixes.length === 0) return {}
    return { pronunciations: fixes, ...(this.canSaveFixes && { save_pronunciations: savesFixes }) }
  }

  /** Why it can't be read, with the code by which the error card knows a way out. */
  #textProblem() {
    const { minChars, maxChars } = this.state.config
    const length = trimmedCharCount(this.state.text)
    if (this.usesSourceRunText) return undefined
    if (length < Math.max(minChars, 1)) return problem('متنی برای خواندن بنویسید یا بچسبانید.')
    return lengthProblem(length, maxChars, this.tool.guestDailyLimit !== null)
  }

  /** Keeps of what is chosen whatever the tool still offers. */
  #fitTo(config: TextToSpeechConfig) {
    const voiceId = pickVoiceId(config, this.state.voiceId)
    this.update({
      config,
      voiceId,
      style: pickStyle(config, voiceId, this.state.style),
      speed: clampSpeed(config, this.state.speed),
      outputSettings: pickOutputSettings(config, this.state.outputSettings),
    })
  }

  #take(run: AiToolRun | undefined, action: string) {
    if (!run) {
      if (!['open', 'show'].includes(action) || !isGoneCode(this.actions.state.error?.code)) return
      this.actions.clearError()
      this.update({ ...nothingMade, isAudioMissing: true })
      return
    }
    const result = SpeechResult.fromRun(run)
    this.update({ run, result, madeFrom: this.#requestBehind(result, action), isAudioMissing: false })
    if (action === 'generate') this.endForm()
  }

  /** Brings what the file tells of its making into the form, where that belongs there. */
  #requestBehind(result: SpeechResult, action: string): SpeechRequest | undefined {
    const { text, madeFrom, fixes } = this.state
    const isFormEmpty = text.trim() === '' && !this.#asked && !this.usesSourceRunText
    if (action === 'open' || isFormEmpty) {
      this.#applyReopenedResult(result)
      return requestOf(this.state)
    }
    if (action === 'generate' || action === 'preview') return this.#asked ?? requestOf(this.state)
    if (action === 'rerun') return madeFrom && { ...madeFrom, fixes }
    if (result.speed === null || !['refine:slower', 'refine:faster'].includes(action)) return madeFrom
    this.setSpeed(result.speed)
    return madeFrom && { ...madeFrom, speed: this.state.speed }
  }

  #applyReopenedResult({ text, voiceId, style, speed, format, quality }: SpeechResult) {
    const { config, outputSettings, ...chosen } = this.state
    const voice = config.voices.some(({ id }) => id === voiceId) ? (voiceId ?? undefined) : chosen.voiceId
    const isOffered = { format: config.formats, quality: config.qualities }
    const known = (name: 'format' | 'quality', key: string | null) =>
      isOffered[name].some((option) => option.key === key) ? { [name]: key } : {}
    this.update({
      sourceRunId: null,
      text: text.trim() ? text : chosen.text,
      voiceId: voice,
      style: pickStyle(config, voice, style ?? chosen.style),
      speed: speed === null ? chosen.speed : clampSpeed(config, speed),
      outputSettings: { ...outputSettings, ...known('format', format), ...known('quality', quality) },
    })
  }

  #keepPrice() {
    const { config, voiceId, speed, outputSettings } = this.state
    const body = this.#textProblem()
      ? undefined
      : {
          ...this.sourceFields,
          ...(voiceId && { voice_profile_id: voiceId }),
          ...(outputSettings.quality && { quality: outputSettings.quality }),
          speed,
          action: 'generate',
        }
    this.price.keep(config.estimatePath, body)
  }
}
