import { isDeepStrictEqual } from 'node:util'
import { type AiTool, aiTool } from '#backend/ai/hub/ai-tool.ts'
import { failedRun, outdatedRun, unchangedRun } from '#backend/ai/hub/failed-run.ts'
import { type Language, languageOf } from '#backend/ai/hub/languages.ts'
import { labelOf, optionsOf } from '#backend/ai/hub/options.ts'
import { refuseLong } from '#backend/ai/hub/refuse-long.ts'
import { ClientFault, fail, type Json } from '#backend/core/answers.ts'
import type { Owner } from '#backend/core/owner.ts'
import type { RunPlan } from '#backend/core/runs.ts'
import type { Backend } from '#backend/parts.ts'
import { checkText, issuesOf, qualityChecks } from './check-text.ts'
import { type Communication, type Communications, communicationJson } from './communications.ts'
import { fullText } from './letter-parts.ts'
import * as options from './options.ts'
import { brandOf, signed, signedAnew } from './signing.ts'
import { type WriterInput, writerInput } from './writer-input.ts'
import type { WritingPreferences } from './writing-preferences.ts'
import { type Change, changed } from './written-change.ts'
import { type Brief, write } from './written-text.ts'

const maxChars = (isGuest: boolean) => (isGuest ? 500 : 3000)
const guestActions = ['write', 'rewrite']

interface WriterTexts {
  slug: 'email_writer' | 'letter_writer'
  name: string
  description: string
  summary: string
  icon: string
  placeholder: string
}

interface Stores {
  communications: Communications
  preferences: WritingPreferences
}

/** A tool that writes letters or e-mails, and changes them later. */
export function writerTool(
  { placeholder, ...texts }: WriterTexts,
  backend: Backend,
  { communications, preferences }: Stores,
): AiTool {
  const { slug } = texts
  const isLetter = slug === 'letter_writer'
  const { brands, clock, model } = backend

  const writeNew = (owner: Owner, request: WriterInput): RunPlan => {
    const brand = brandOf(request, owner, brands)
    const brief = { ...briefOf(request, owner, preferences), isLetter, brand }
    const type = isLetter ? 'letter' : request.action === 'reply' ? 'reply' : 'email'
    return {
      stages: [{ key: 'writing', label: 'در حال نوشتن متن', seconds: 2 }],
      credits: 3,
      async finish() {
        const written = await write(model, brief)
        if (written.problem) return failedRun(written.problem)
        const text = signed(written, brief, request, owner, { preferences, clock })
        return resultOf(request.action, communications.add(text, { owner, tool: slug, type, brand }))
      },
    }
  }

  const change = (owner: Owner, request: WriterInput): RunPlan => {
    const { id, versions } = communications.findReady(owner, request.communication_id ?? '')
    const base = versions.number
    const order = request.action === 'check' ? undefined : changeIn(request)
    return {
      stages: [{ key: 'writing', label: stageLabels[request.action] ?? 'در حال نوشتن متن', seconds: 1 }],
      credits: 1,
      async finish() {
        if (!order) {
          const check = await checkText(model, versions.content)
          communications.find(owner, id)
          return { output: '', result: { action: 'check', check }, ...(!model.name && { credits: 0 }) }
        }
        const written = await changed(model, versions.content, order)
        const next = 'language' in order ? signedAnew(written, owner, { preferences, clock }) : written
        const communication = communications.find(owner, id)
        if (versions.number !== base) return outdatedRun()
        if (isDeepStrictEqual(next.parts, versions.content.parts)) return unchangedRun()
        versions.add(next, { label: versionLabel(request) })
        communications.touch(communication)
        return resultOf(request.action, communication)
      },
    }
  }

  return aiTool({
    ...texts,
    resultKind: 'communication',
    guestRuns: 3,
    price: 'هر متن تازه 3 اعتبار، هر تغییر آن 1 اعتبار',
    definition: (isGuest) => ({
      ...definitionOf(isLetter, isGuest),
      input: { placeholder, min_chars: 5, max_chars: maxChars(isGuest) },
    }),
    input: writerInput,
    start(request, { owner }) {
      const isGuest = !owner.customer
      if (isGuest && !guestActions.includes(request.action)) {
        fail('AUTH_REQUIRED', 401, 'برای این کار وارد حساب خود شوید.')
      }
      for (const field of ['instruction', 'incoming_message'] as const) {
        refuseLong(field, request[field] ?? '', maxChars(isGuest))
      }
      if (request.action !== 'write' && request.action !== 'reply') return change(owner, request)
      if (request.action === 'reply' && (isLetter || !request.incoming_message))
        throw new ClientFault('nothing to answer')
      return writeNew(owner, request)
    },
  })
}

const stageLabels: Partial<Record<WriterInput['action'], string>> = {
  check: 'در حال خواندن متن',
  translate: 'در حال ترجمهٔ متن',
}

function resultOf(action: string, communication: Communication): Json {
  const text = communication.versions.content
  return {
    output: fullText(text),
    result: { action, communication: communicationJson(communication), quality: { issues: issuesOf(text) } },
  }
}

function changeIn({ action, style, part, target_language: language }: WriterInput): Change {
  if (action === 'rewrite' && style) return { style }
  if (action === 'subject') return { part: 'subject' }
  if (action === 'part' && part) return { part }
  if (action === 'translate' && language) return { language: language as Language }
  throw new ClientFault(`the action "${action}" lacks what it needs`)
}

function versionLabel({ action, style, target_language }: WriterInput): string {
  if (action === 'rewrite') return labelOf(options.rewrites, style) ?? 'بازنویسی'
  if (action === 'translate') return `نسخهٔ ${labelOf(options.languages, target_language)}`
  return action === 'subject' ? 'موضوع تازه' : 'نوشتن دوبارهٔ یک بخش'
}

function briefOf(request: WriterInput, { customer }: Owner, preferences: WritingPreferences): Omit<Brief, 'isLetter'> {
  const own = customer && preferences.of(customer)
  const incoming = request.incoming_message ?? ''
  return {
    request: [request.instruction, request.custom_notes].filter(Boolean).join('\n'),
    incoming,
    decision: request.reply_mode,
    purpose: request.purpose,
    reader: request.recipient,
    recipient: request.recipient_context,
    relationship: request.relationship,
    subject: request.subject,
    tones: request.tone ?? [],
    usualTone: own?.default_tone ?? undefined,
    length: request.length ?? own?.default_length ?? 'medium',
    language: request.language ?? (incoming ? languageOf(incoming) : (own?.default_language ?? undefined)),
    mustInclude: request.must_include ?? [],
    mustAvoid: request.must_avoid ?? [],
  }
}

function definitionOf(isLetter: boolean, isGuest: boolean): Json {
  const word = isLetter ? 'نامه' : 'ایمیل'
  const actions = [
    { key: 'write', label: `نوشتن ${word}` },
    ...(isLetter ? [] : [{ key: 'reply', label: 'پاسخ به ایمیل' }]),
    { key: 'rewrite', label: 'بازنویسی' },
    { key: 'part', label: 'نوشتن دوبارهٔ یک بخش' },
    ...(isLetter ? [] : [{ key: 'subject', label: 'موضوع تازه' }]),
    { key: 'check', label: 'بررسی متن' },
    { key: 'translate', label: 'نسخهٔ دیگر' },
  ]
  return {
    submit_label: `نوشتن ${word}`,
    busy_label: `در حال نوشتن ${word}…`,
    feedback_reasons: optionsOf({
      tone: 'لحن مناسب نیست',
      meaning: 'حرف من را درست نگفت',
      length: 'بلند یا کوتاه است',
    }),
    communication: {
      type: isLetter ? 'letter' : 'email',
      actions: actions.filter(({ key }) => !isGuest || guestActions.includes(key)),
      purposes: options.purposes,
      recipients: options.recipients,
      relationships: options.relationships,
      tones: options.tones,
      lengths: options.lengths,
      languages: options.languages,
      reply_modes: options.replyModes,
      rewrites: options.rewrites,
      parts: isLetter
        ? ['date_line', 'sender_block', 'recipient_block', 'subject', 'salutation', 'body', 'closing', 'signature']
        : ['subject', 'greeting', 'body', 'closing', 'signature'],
      defaults: { language: 'fa', tone: 'formal', length: 'medium' },
      limits: { max_input_chars: maxChars(isGuest) },
      features: {
        reply: !isLetter,
        spell_check: true,
        quality_check: true,
        translation: !isGuest,
        business_profile: !isGuest,
        preferences: !isGuest,
      },
      paths: { communications: '/ai/communications', preferences: '/ai/writing-preferences' },
      sign_in_for_more: isGuest,
      quality_checks: qualityChecks,
      subject_alternative_labels: options.alternativeLabels,
    },
  }
}
