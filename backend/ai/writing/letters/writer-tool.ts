import { isDeepStrictEqual } from 'node:util'
import { type AiTool, aiTool } from '#backend/ai/hub/ai-tool.ts'
import { failedRun, misleadingRun, outdatedRun, unchangedRun } from '#backend/ai/hub/failed-run.ts'
import { whatIsWrong } from '#backend/ai/hub/guard/what-is-wrong.ts'
import { labelOf } from '#backend/ai/hub/options.ts'
import { reworded } from '#backend/ai/hub/text-tools/reworded.ts'
import { inWrittenPersian } from '#backend/ai/hub/text-tools/written-persian.ts'
import { findOrders } from '#backend/ai/hub/words/orders.ts'
import { ClientFault, fail, type Json, refuse } from '#backend/core/answers.ts'
import type { Owner } from '#backend/core/owner.ts'
import type { RunPlan } from '#backend/core/runs.ts'
import type { Backend } from '#backend/parts.ts'
import { checkText, issuesOf, qualityChecks } from './check-text.ts'
import { type Communication, type Communications, communicationJson } from './communications.ts'
import * as options from './options.ts'
import { signingFor } from './signing.ts'
import { type Brief, problemOf, readAny } from './text/compose.ts'
import { isClose, isOfficial } from './text/readers.ts'
import { saysYou } from './text/says-you.ts'
import { spokenPhrases } from './text/spoken-phrases.ts'
import { surestReading } from './text/surest-reading.ts'
import type { Decision, Language, Purpose } from './text/wording.ts'
import { type WriterInput, writerInput } from './writer-input.ts'
import type { WritingPreferences } from './writing-preferences.ts'
import {
  fullText,
  isUntouched,
  rewritePart,
  rewriteText,
  takeSubject,
  type WrittenText,
  writeText,
} from './written-text.ts'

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

  const write = (owner: Owner, request: WriterInput): RunPlan => {
    const { brief, doubt, problem } = surestReading(request.instruction ?? '', (instruction) =>
      briefOf({ ...request, instruction }, owner, preferences),
    )
    const sources = { isLetter, preferences, brands: backend.brands, clock: backend.clock }
    const { signing, brand } = signingFor(request, brief.request, owner, sources)
    if (problem) return { finish: () => failedRun(problem) }
    const type = isLetter ? 'letter' : request.action === 'reply' ? 'reply' : 'email'
    return {
      stages: [
        { key: 'writing', label: 'در حال نوشتن متن', seconds: 2 },
        { key: 'checking', label: 'در حال مقایسه با درخواست شما', seconds: 1 },
      ],
      credits: doubt ? 0 : 3,
      finish: () => {
        const text = writeText(brief, signing)
        // «پیگیری کنند» is «پیگیری کنید» to the reader.
        const { points: said, reader = '' } = readAny(brief.request, {
          purpose: brief.purpose,
          isAnswer: brief.incoming !== '',
        })
        const asked = [
          withoutReaders(brief.request, reader),
          ...said.map((point) => point.text),
          ...brief.mustInclude,
        ].join('\n')
        const ours = `${brief.incoming}\n${brief.request}`
        // A ready text has its own words for «امروز تولدشه».
        const isReady = said.some(({ form }) => form?.ways)
        const source = inWrittenPersian(reworded(asked, spokenPhrases))
        const faults = isReady ? [] : whatIsWrong('more', source, messageOf(text), ours)
        if (faults.length > 0) return misleadingRun(faults)
        const communication = communications.add(text, { owner, tool: slug, type, brand })
        return resultOf(request.action, communication, doubt)
      },
    }
  }

  const change = (owner: Owner, request: WriterInput): RunPlan => {
    const { id, versions } = communications.findReady(owner, request.communication_id ?? '')
    const base = versions.number
    return {
      stages: [{ key: 'writing', label: stageLabels[request.action] ?? 'در حال نوشتن متن', seconds: 1 }],
      credits: 1,
      finish: () => {
        const communication = communications.find(owner, id)
        if (request.action === 'check')
          return { ...resultOf('check'), result: { action: 'check', check: checkText(versions.content) } }
        if (versions.number !== base) return outdatedRun()
        const untranslatable = request.action === 'translate' && problemOfTranslation(versions.content, request)
        if (untranslatable) return failedRun(untranslatable)
        const next = changed(versions.content, request, {
          isLetter,
          signatures: owner.customer && preferences.of(owner.customer).signature,
        })
        if (isDeepStrictEqual(next.parts, versions.content.parts)) return unchangedRun()
        const faults = whatIsWrong('same', messageOf(versions.content), messageOf(next))
        if (faults.length > 0) return misleadingRun(faults)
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
    price: 'تبریک، تسلیت و پیام یک‌جمله‌ای 3 اعتبار، هر تغییر 1 اعتبار؛ هر متن دیگر پیش‌نویس رایگان است',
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
        if ([...(request[field] ?? '')].length > maxChars(isGuest)) refuse(field, 'متن از حد مجاز بلندتر است.')
      }
      if (request.action !== 'write' && request.action !== 'reply') return change(owner, request)
      if (request.action === 'reply' && (isLetter || !request.incoming_message))
        throw new ClientFault('nothing to answer')
      return write(owner, request)
    },
  })
}

/** «به همسایهٔ واحد ۳ بگو …»: the letter may call its reader otherwise. */
const withoutReaders = (request: string, called: string): string =>
  findOrders(request)
    .reduceRight((text, { reader = '', start, end }) => {
      const order = text.slice(start, end).replace(reader, unnumbered(reader))
      return `${text.slice(0, start)}\n${order}\n${text.slice(end)}`
    }, request)
    // «به آقای شمس برای جواب ندادن»: nobody denies him.
    .replace(called, `\n${unnumbered(called)}\n`)

const unnumbered = (reader: string) => reader.replace(/[\d۰-۹]+/g, '')

const stageLabels: Partial<Record<WriterInput['action'], string>> = {
  check: 'در حال خواندن متن',
  translate: 'در حال ترجمهٔ متن',
}

/** A letter that is in doubt is only a draft, and costs nothing. */
function resultOf(action: string, communication?: Communication, doubt?: string): Json {
  if (!communication) return { output: '' }
  const text = communication.versions.content
  // It asks to be read already.
  const issues = issuesOf(text).filter(({ key }) => key !== 'wording')
  return {
    output: fullText(text),
    result: {
      action,
      communication: communicationJson(communication),
      quality: { issues: doubt ? [{ key: 'draft', message: doubt }, ...issues] : issuesOf(text) },
    },
    ...(doubt && { credits: 0 }),
  }
}

interface Habits {
  isLetter: boolean
  /** By language. */
  signatures?: Record<string, string | null>
}

function changed(text: WrittenText, request: WriterInput, habits: Habits): WrittenText {
  const { action, style, part, target_language: language } = request
  if (action === 'rewrite' && style) return rewriteText(text, style)
  if (action === 'subject' || part === 'subject') return takeSubject(text, 'clear')
  if (action === 'part' && part) return rewritePart(text, part)
  if (action === 'translate' && language) return translate(text, language as Language, habits)
  throw new ClientFault(`the action "${action}" lacks what it needs`)
}

/** What was changed since, by hand or to make it shorter, is in no brief, so it can't be said in another language. */
function problemOfTranslation(text: WrittenText, { target_language: language }: WriterInput): string | undefined {
  if (!isUntouched(text)) return 'این متن پس از نوشتن تغییر کرده است و نمی‌توانیم آن تغییرها را به زبان دیگر بگوییم.'
  return problemOf({ ...text.brief, language: language as Language })
}

/** What the reader is told and how they are called, without signature; «خرابه» is «خراب است» to the check. */
const messageOf = ({ parts: { recipient_block, greeting, subject, body } }: WrittenText): string =>
  inWrittenPersian([recipient_block, greeting, subject, body].filter(Boolean).join('\n'))

function translate(text: WrittenText, language: Language, { isLetter, signatures }: Habits): WrittenText {
  const { date_line = '', sender_block = '', recipient_block = '', signature = '' } = text.parts
  return writeText(
    { ...text.brief, language },
    {
      signature: () => signatures?.[language] ?? signature,
      head: isLetter ? () => ({ date_line, sender_block, recipient_block }) : undefined,
    },
  )
}

function versionLabel({ action, style, target_language }: WriterInput): string {
  if (action === 'rewrite') return labelOf(options.rewrites, style) ?? 'بازنویسی'
  if (action === 'translate') return `نسخهٔ ${labelOf(options.languages, target_language)}`
  return action === 'subject' ? 'موضوع تازه' : 'نوشتن دوبارهٔ یک بخش'
}

/** Whoever writes so isn't answered with «تو». */
const isPolite = (incoming: string) =>
  /گرامی|محترم|با سلام|لطفاً|(?:کن|ده|شو|فرمای|توان|تون|مای|دار|هست|خواه)ید(?!\p{L})/u.test(incoming)

/** The decision has said so already. */
const yesOrNo = /^\s*(?:نه|نخیر|آره|بله)(?:[،,.]? (?:متأسفانه|متاسفانه))?[،,.]? (?=\S+ )/

function briefOf(request: WriterInput, owner: Owner, preferences: WritingPreferences): Brief {
  const { instruction = '', incoming_message: incoming = '', custom_notes: notes = '' } = request
  const own = owner.customer && preferences.of(owner.customer)
  const said = request.reply_mode ? instruction.replace(yesOrNo, '') : instruction
  const text = [said, notes].filter(Boolean).join('\n')
  const asked = instruction || incoming
  const { wantsEnglish, tones, reader = '', points } = readAny(asked, { isAnswer: incoming !== '' })
  const isFriendly =
    request.relationship === 'close' ||
    isClose(reader) ||
    saysYou(incoming) ||
    (!isPolite(incoming) &&
      !isOfficial(reader) &&
      !/^(?:آقای|خانم) /.test(reader) &&
      points.some(({ text }) => saysYou(text)))
  return {
    request: text,
    incoming,
    decision: request.reply_mode as Decision | undefined,
    purpose: request.purpose as Purpose | undefined,
    // «لپ‌تاپم رو پس بده» is firm, and no letter to an office.
    tones: (isFriendly && request.tone && !request.tone.includes('formal') && ['friendly', ...request.tone]) ||
      request.tone ||
      tones || [isFriendly ? 'friendly' : (own?.default_tone ?? 'formal')],
    length: (request.length ?? own?.default_length ?? 'medium') as Brief['length'],
    language: (request.language ??
      (wantsEnglish || /^[^\p{Script=Arabic}]+$/u.test(incoming) ? 'en' : (own?.default_language ?? 'fa'))) as Language,
    recipient: request.recipient_context as Brief['recipient'],
    mustInclude: request.must_include ?? [],
    mustAvoid: request.must_avoid ?? [],
    attempt: 0,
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
    feedback_reasons: [
      { key: 'tone', label: 'لحن مناسب نیست' },
      { key: 'meaning', label: 'حرف من را درست نگفت' },
      { key: 'length', label: 'بلند یا کوتاه است' },
    ],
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
