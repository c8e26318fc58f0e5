/*
 * Turns the server's raw description of a writing tool into a typed config and answers questions
 * about it, such as which parts can be rewritten and how things are called. `fromTool` comes
 * first, and most helpers take its result and pick out the fields they need. Labels share one
 * pattern: the server's wording is looked up first, and a built-in text that passes through
 * `copyText` serves as the fallback.
 */
import { actionPath } from '#core/api/action-path.ts'
import {
  looseIntOrNull,
  readIntField,
  readMapField,
  readStringField,
  readStringList,
  readStringOrNull,
} from '#core/api/json.ts'
import { copyText } from '#core/theme/copy-text.ts'
import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { hasAction, readFlags, readTexts } from '#features/ai/hub/tools/tool-config.ts'
import { optionLabel, readToolOptions } from '#features/ai/hub/tools/tool-option.ts'

/** What the server says of a tool that writes letters or e-mails: its choices, limits, labels and addresses. */
export type CommunicationConfig = ReturnType<typeof CommunicationConfig.fromTool>

/**
 * The type of the same name is derived from what `fromTool` returns, so a field added there
 * appears in the type by itself.
 */
export const CommunicationConfig = {
  fromTool({ slug, raw, controls }: Pick<AiToolDefinition, 'slug' | 'raw' | 'controls'>) {
    // Nearly all of the config comes from these two maps: 'communication' for what is special to
    // writing, 'input' for the general limits and the placeholder.
    const section = readMapField(raw, 'communication')
    const input = readMapField(raw, 'input')
    const defaults = readMapField(section, 'defaults')
    const limits = readMapField(section, 'limits')
    const paths = readMapField(section, 'paths')
    // The slug decides between letter and e-mail only if the section names no type. For the upper
    // limit, `limits.max_input_chars` goes before the input's `max_chars`; `??` passes over null
    // but keeps a 0, so "no limit" is not overruled by the other value. `signInForMore` needs a
    // real `true`: the string "true" does not count.
    return {
      slug,
      isLetter: readStringField(section, 'type', slug === 'letter_writer' ? 'letter' : 'email') === 'letter',
      actions: readToolOptions(section, 'actions'),
      purposes: readToolOptions(section, 'purposes'),
      recipients: readToolOptions(section, 'recipients'),
      relationships: readToolOptions(section, 'relationships'),
      tones: readToolOptions(section, 'tones'),
      lengths: readToolOptions(section, 'lengths'),
      languages: readToolOptions(section, 'languages'),
      replyModes: readToolOptions(section, 'reply_modes'),
      rewrites: readToolOptions(section, 'rewrites'),
      /** The keys of a text's parts, in the order in which they stand. */
      parts: readStringList(section, 'parts'),
      defaultLanguage: readStringOrNull(defaults, 'language'),
      defaultTone: readStringOrNull(defaults, 'tone'),
      defaultLength: readStringOrNull(defaults, 'length'),
      /** Such as "reply", "business_profile", "spell_check" and "preferences". */
      features: readFlags(readMapField(section, 'features')),
      /** 0 is no limit. */
      maxInputChars: looseIntOrNull(limits.max_input_chars) ?? readIntField(input, 'max_chars'),
      minInputChars: readIntField(input, 'min_chars'),
      communicationsPath: pathOr('/ai/communications', readStringOrNull(paths, 'communications')),
      preferencesPath: pathOr('/ai/writing-preferences', readStringOrNull(paths, 'preferences')),
      signInForMore: section.sign_in_for_more === true,
      placeholder: readStringOrNull(input, 'placeholder'),
      instructionLabel: controls.find(({ key }) => key === 'instruction')?.label ?? null,
      partLabels: readTexts(section.part_labels),
      qualityChecks: readToolOptions(section, 'quality_checks'),
      checkStatuses: readToolOptions(section, 'check_statuses'),
      guardReasons: readToolOptions(section, 'guard_reasons'),
      subjectAlternativeLabels: readTexts(section.subject_alternative_labels),
    }
  },
}

/** Letters and signatures go nowhere but below the API's own address. */
const pathOr = (usual: string, path: string | null): string => (path && actionPath(path)) || usual

/** Nobody answers a letter with this tool, whatever the server says. */
export const isReplyAvailable = ({ isLetter, features }: CommunicationConfig): boolean =>
  !isLetter && features.has('reply')

/**
 * Takes the fallback as untranslated text, since `copyText` is applied here; callers should not
 * apply it beforehand.
 */
export const actionLabel = ({ actions }: CommunicationConfig, key: string, fallback: string): string =>
  optionLabel(actions, key, copyText(fallback))

/** The page's title until the tool's own name is known; for `copyText`. */
export const writerTitle = (slug: string): string => (slug === 'letter_writer' ? 'نامه‌نویس' : 'ایمیل‌نویس')

/** "نامه" or "ایمیل". */
export const typeWord = ({ isLetter }: Pick<CommunicationConfig, 'isLetter'>): string =>
  copyText(isLetter ? 'نامه' : 'ایمیل')

/**
 * Names for parts that the server sends no label for. This is not a list of what is allowed: a
 * part that is absent here is still shown.
 */
const defaultPartLabels = new Map([
  ['subject', 'موضوع'],
  ['greeting', 'شروع'],
  ['body', 'متن'],
  ['closing', 'پایان'],
  ['signature', 'امضا'],
  ['sender_block', 'فرستنده'],
  ['recipient_block', 'گیرنده'],
  ['date_line', 'تاریخ'],
  ['salutation', 'خطاب'],
])

/**
 * Tries the server's label, then the default, then the key itself. Without a server label,
 * 'closing' gives the built-in word for it, while an unknown 'footnote' is shown by that key.
 */
export const partLabel = ({ partLabels }: CommunicationConfig, part: string): string =>
  partLabels.get(part) ?? copyText(defaultPartLabels.get(part) ?? part)

/**
 * Tells whether a single part of a text may be written anew, from the part's key and the actions
 * in the config.
 */
export function isPartRewritable(config: CommunicationConfig, part: string): boolean {
  // Checked first, so these two stay excluded even when the config has the general 'part' action.
  if (part === 'date_line' || part === 'signature') return false
  // 'part' covers every part that is left, while 'subject' alone covers just the subject of an
  // e-mail. With only 'subject' in the config, an e-mail's 'subject' gives true, but its 'body'
  // and a letter's 'subject' give false.
  return hasAction(config, 'part') || (isSubjectOfEmail(config, part) && hasAction(config, 'subject'))
}

/**
 * The kind has to be checked as well as the key, because a letter may also have a part called
 * 'subject'.
 */
export const isSubjectOfEmail = ({ isLetter }: CommunicationConfig, part: string): boolean =>
  !isLetter && part === 'subject'

/**
 * Fallback wording for the results of quality checks.
 */
const defaultStatusLabels = new Map([
  ['good', 'خوب'],
  ['attention', 'نیاز به توجه'],
  ['issue', 'مشکل دارد'],
  ['not_applicable', 'مربوط نیست'],
])

/**
 * For a status in neither the server's options nor the defaults, the key itself is the fallback
 * text.
 */
export const checkStatusLabel = ({ checkStatuses }: CommunicationConfig, status: string): string =>
  optionLabel(checkStatuses, status, copyText(defaultStatusLabels.get(status) ?? status))

/**
 * Keyed by the kind alone, without the details that may follow it in a reason.
 */
const defaultReasonLabels = new Map([
  ['figure', 'عدد یا مبلغی که در درخواست شما نبود'],
  ['deadline', 'زمانی که در درخواست شما نبود'],
  ['claim', 'ادعا یا تعهدی که در درخواست شما نبود'],
])

/** Why a sentence was taken out; each reason is a kind that details may follow: "figure:12". */
export function guardReasonLabels({ guardReasons }: CommunicationConfig, reasons: readonly string[]): string[] {
  const labels = reasons.map((reason) => {
    // Cuts off the details: "figure:12" and "figure:30" both become "figure". `split` returns at
    // least one element even without a colon, so the assertion holds.
    const kind = reason.split(':')[0]!
    // A kind without a default has '' as its fallback, not its key, so no bare key is passed on as
    // an explanation.
    return optionLabel(guardReasons, kind, copyText(defaultReasonLabels.get(kind) ?? ''))
  })
  // Repeats are removed by label, not by reason, so two figures give one line; the order of first
  // appearance is kept. Empty labels are dropped, so the result can be shorter than `reasons` or
  // even empty.
  return [...new Set(labels)].filter(Boolean)
}

/** The language that a text could also be written in. */
export const translationTarget = ({ languages }: CommunicationConfig, language: string) =>
  languages.find(({ key }) => key !== language)
