/*
 * Fills the messages of a project with text by four routes and keeps the user's edits out of
 * harm's way. compose and follow wait for the repository and apply the answer themselves, whereas
 * write and rewrite only start a run, whose result comes in through take. Each route compares the
 * current scripts with those at the start, because the user can type while waiting. All but follow
 * end in #replace, which remembers the old texts so that restore can bring them back.
 */
import { readMapList, readStringField } from '#core/api/json.ts'
import { copyText } from '#core/theme/copy-text.ts'
import type { AiToolRun } from '#features/ai/hub/runs/ai-tool-run.ts'
import { isSame } from '#features/ai/hub/texts/keep-typed.ts'
import { optionLabel } from '#features/ai/hub/tools/tool-option.ts'
import type { IvrWork } from '../ivr-work.ts'
import { businessJson, type IvrBusiness, type IvrMessage, scriptOf } from '../records/ivr-project.ts'
import { withDepartments } from '../records/ivr-tool-config.ts'
import { chooseVariant } from './choose-variant.tsx'
import { followedMessages } from './followed-messages.ts'

type WrittenScript = Pick<IvrMessage, 'kind' | 'script'>

/**
 * Prefix of a rewrite's action name, followed by the message's position: 'rw2' is the third
 * message. take cuts the prefix off to find the position again, so the two must stay in step.
 */
const rewriting = 'rw'

/** Has the messages of a project written. What the user edits meanwhile stays. */
export class ScriptWriter {
  constructor(private readonly generator: IvrWork) {}

  addMessage(kind: string) {
    const { document, project, state } = this.generator
    const title = optionLabel(state.config.kinds, kind)
    // The id is null for a message added here, and the script starts blank, so a later compose or
    // write can fill it.
    document.edit({ messages: [...project.messages, { id: null, kind, title, script: '', enabled: true }] })
  }

  /** From ready texts. */
  async compose() {
    const { repository, project, state } = this.generator
    const kinds = project.messages.map(({ kind }) => kind)
    const written = await this.generator.perform('template', copyText('در حال آماده کردن پیام‌ها…'), () =>
      repository.composeMessages(kinds, withDepartments(state.config, project)),
    )
    // This project was read before the request, so its scripts are the ones the answer was asked
    // for; #fill reads the current project itself and compares the two.
    if (written) this.#fill(written, scriptsOf(project.messages))
  }

  /** Has the messages tell the business as it is now, in place of what they told. */
  async follow(told: IvrBusiness) {
    const { repository, project, state } = this.generator
    const [before, now] = [told, project].map((business) => withDepartments(state.config, business)) as [
      IvrBusiness,
      IvrBusiness,
    ]
    // Nothing that reaches the texts has changed, so the mark is cleared without a request.
    if (isSame(businessJson(before), businessJson(now))) return this.generator.set({ told: undefined })
    // A kind that occurs twice is asked for once; followedMessages looks texts up by kind and so
    // serves both messages.
    const kinds = [...new Set(project.messages.map(({ kind }) => kind))]
    const texts = await this.generator.perform('follow', copyText('در حال به‌روز کردن پیام‌ها…'), async () => ({
      before: await repository.composeMessages(kinds, before),
      now: await repository.composeMessages(kinds, now),
    }))
    // Without texts, told stays set, so the change still counts as not yet followed.
    if (!texts) return
    // The project is read afresh, since messages may have been edited during the two requests. A
    // script that equals the old ready text takes the new one; one in other words stays and is
    // listed in outdated.
    const { messages, outdated } = followedMessages(this.generator.project.messages, texts)
    if (!isSame(messages, this.generator.project.messages)) this.generator.document.edit({ messages })
    this.generator.set({ told: undefined, outdated })
  }

  /** Puts back what the last text took the place of, unless that was edited since. */
  restore() {
    const { document, project, state } = this.generator
    // With nothing replaced, both lists are empty and no script equals undefined, so the messages
    // keep their texts.
    const { before = [], after = [] } = state.replaced ?? {}
    // If "A" was replaced by "B", a message still reading "B" goes back to "A", while one since
    // changed to "C" is kept.
    const messages = project.messages.map((message, position) =>
      message.script === after[position] ? { ...message, script: before[position]! } : message,
    )
    document.edit({ messages })
    this.generator.set({ replaced: undefined })
  }

  async write() {
    await this.generator.run('ai', copyText('در حال نوشتن پیام‌ها…'), async () => {
      // The flush comes before the project is read, so the request is built from the project as it
      // stands after saving, its id included. An empty id is sent as null.
      await this.generator.document.autosave.flush()
      const { project, state } = this.generator
      const kinds = [...new Set(project.messages.map(({ kind }) => kind))]
      const business = businessJson(withDepartments(state.config, project))
      return { action: 'script', kinds, ...business, project_id: project.id || null }
    })
  }

  async rewrite(position: number, mode: string) {
    const { tone, messages } = this.generator.project
    const { kind, script } = messages[position]!
    // A blank script gives nothing to rewrite, so no run is started.
    if (!script.trim()) return
    const input = { action: 'rewrite', mode, kind, tone, text: script }
    // The input was put together before the run, so it carries the script as it was at the press.
    await this.generator.run(`${rewriting}${position}`, copyText('در حال بازنویسی…'), async () => input)
  }

  /** Puts in place what a run has written; `asked` are the scripts as they were when it began. */
  take({ result }: AiToolRun, action: string, asked: readonly string[]) {
    if (action === 'ai') {
      const written = readMapList(result, 'messages').map((message) => ({
        kind: readStringField(message, 'kind'),
        script: scriptOf(message.lines),
      }))
      this.#fill(written, asked)
    } else if (action.startsWith(rewriting)) {
      const variants = Array.isArray(result.variants) ? result.variants.map(scriptOf) : []
      const position = Number(action.slice(rewriting.length))
      void this.#takeVariant(
        variants.filter((text) => text.trim()),
        position,
        asked[position],
      )
    }
  }

  /** Only the first message of a kind, and nothing where no text has come. */
  #fill(written: readonly WrittenScript[], asked: readonly string[]) {
    const { messages } = this.generator.project
    const filled = messages.map((message, position) => {
      // Of the kinds menu, promo, menu, the last finds position 0 and not its own 2, so it is left
      // alone and the same text isn't put in twice.
      const isFirst = messages.findIndex(({ kind }) => kind === message.kind) === position
      const script = isFirst && written.find(({ kind }) => kind === message.kind)?.script
      // An empty text is falsy and can't wipe a script. A script that no longer equals the asked
      // one was edited meanwhile and stays; a message added since counts as asked with '', so it
      // is filled only while still blank.
      return script && message.script === (asked[position] ?? '') ? { ...message, script } : message
    })
    // Untouched messages are the same objects, so comparing references is enough to tell whether
    // anything was filled.
    if (filled.some((message, position) => message !== messages[position])) this.#replace(filled)
  }

  async #takeVariant(variants: readonly string[], position: number, asked: string | undefined) {
    const { container } = this.generator
    const [first] = variants
    if (first === undefined) return
    const isEdited = this.generator.project.messages[position]?.script !== asked
    // A single variant goes in directly only if the script is still the one sent; after an edit
    // even a single one is offered for choice, so that typing isn't overwritten unasked.
    const script = variants.length > 1 || isEdited ? await chooseVariant(container, variants) : first
    // The sheet may have been dismissed, or the generator closed, during the wait.
    if (script === undefined || !this.generator.isOpen) return
    // Read again after the wait, so that changes to other messages aren't undone by an old list.
    const { messages } = this.generator.project
    this.#replace(
      messages.map((message, index) => (index === position ? { ...message, script } : message)),
      position,
    )
  }

  #replace(messages: readonly IvrMessage[], position?: number) {
    const { document, project } = this.generator
    const before = scriptsOf(project.messages)
    document.edit({ messages })
    // A notice is due only if some non-blank script was changed: going from '' to "X" loses
    // nothing, going from "A" to "B" does. The callback's position shadows the parameter, which is
    // what the next line stores; it is undefined when the whole set was filled.
    if (before.some((script, position) => script.trim() && script !== messages[position]!.script)) {
      this.generator.set({ replaced: { before, after: scriptsOf(messages), position } })
    }
  }
}

const scriptsOf = (messages: readonly IvrMessage[]) => messages.map(({ script }) => script)
