/*
 * Tests how letters and e-mails are configured, checked, sent and read back, without rendering
 * anything. Configs are built from JSON through the real parsers, so each case also covers the
 * defaults for what the JSON leaves out. The cases follow a text's course: the config first, then
 * the request and its checks, then the result with its issues and labels.
 */
import { expect, test } from 'vitest'
import type { JsonMap } from '#core/api/json.ts'
import { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { Communication, CommunicationRunResult } from './communication.ts'
import { CommunicationConfig, guardReasonLabels, isPartRewritable, isReplyAvailable } from './communication-config.ts'
import { activeCount, noComposeOptions, toRequestFields } from './compose/compose-options.ts'
import { inputProblem } from './compose/input-problem.ts'
import { openIssues } from './result/open-issues.ts'

/**
 * The slug matters even with empty JSON, since without a `type` it decides whether the config is
 * for letters.
 */
const configOf = (slug: string, communication: JsonMap = {}, input: JsonMap = {}) =>
  CommunicationConfig.fromTool(AiToolDefinition.fromJson({ slug, communication, input }))

/**
 * The label differs from the key, so a test can tell which of the two was shown.
 */
const options = (...keys: string[]) => keys.map((key) => ({ key, label: `«${key}»` }))

test('a tool that says nothing of itself writes by the usual addresses and answers no e-mails', () => {
  const config = configOf('email_writer')
  expect(config).toMatchObject({ isLetter: false, maxInputChars: 0, communicationsPath: '/ai/communications' })
  expect([isReplyAvailable(config), configOf('letter_writer').isLetter]).toEqual([false, true])
})

test.each<[string, JsonMap, Partial<CommunicationConfig>]>([
  ['the type counts before the slug', { type: 'email' }, { isLetter: false }],
  ['its limit counts before the form’s', { limits: { max_input_chars: '3000' } }, { maxInputChars: 3000 }],
  ['a safe address is taken', { paths: { communications: '/ai/texts' } }, { communicationsPath: '/ai/texts' }],
  [
    'letters go nowhere else',
    { paths: { communications: 'https://evil.example/x', preferences: '/a/../../b' } },
    { communicationsPath: '/ai/communications', preferencesPath: '/ai/writing-preferences' },
  ],
])('%s', (_, communication, expected) => {
  // Each row is laid over a letter tool whose form allows 2000 characters. The row with '3000'
  // therefore shows both that the tool's own limit wins and that a number given as a string is
  // read.
  expect(configOf('letter_writer', communication, { max_chars: 2000 })).toMatchObject(expected)
})

test('features count only when they are really on, and letters are never answers', () => {
  const reply = (slug: string, value: unknown) => isReplyAvailable(configOf(slug, { features: { reply: value } }))
  // The string 'true' does not switch a feature on; only the boolean does. For a letter even the
  // boolean is not enough.
  expect([reply('email_writer', true), reply('email_writer', 'true'), reply('letter_writer', true)]).toEqual([
    true,
    false,
    false,
  ])
})

test('only what is still offered is sent, and nothing that only letters have goes with an e-mail', () => {
  const offer = {
    tones: options('formal', 'short', 'warm', 'firm'),
    purposes: options('leave'),
    features: { business_profile: true },
  }
  // 'gone' is not among the offers, and four valid tones follow it, one more than `maxTones`
  // allows. Filtering has to come before cutting: the first three entries alone would leave just
  // 'firm' and 'warm'.
  const chosen = {
    ...noComposeOptions,
    purpose: 'gone',
    tones: ['gone', 'firm', 'warm', 'formal', 'short'],
    mustInclude: ' ۳ روز \n\n از شنبه',
    subject: ' مرخصی ۳ روزه ',
    isBusiness: true,
    brandProfileId: 'b1',
  }
  // The order of the tones is that of the choice, not of the offer. The unknown purpose and the
  // empty fields are absent altogether instead of being sent empty.
  const fields = {
    tone: ['firm', 'warm', 'formal'],
    must_include: ['۳ روز', 'از شنبه'],
    mode: 'business',
    brand_profile_id: 'b1',
  }
  const email = configOf('email_writer', offer)
  const letter = configOf('letter_writer', offer)
  expect(toRequestFields(chosen, email)).toEqual(fields)
  // Sender and recipient are empty in `chosen`, so a letter adds nothing but its trimmed subject.
  expect(toRequestFields(chosen, letter)).toEqual({ ...fields, subject: 'مرخصی ۳ روزه' })
  // Once the profiles are known and 'b1' is not among them, its id becomes empty and is dropped.
  // Without that third argument the id is sent as it is.
  expect(toRequestFields(chosen, email, ['b2'])).not.toHaveProperty('brand_profile_id')
  // Purpose, tones, points to include and the business choice make 4; the subject makes it 5 for a
  // letter. The purpose counts because it is set, whether or not it is still offered, and the
  // tones count as one setting.
  expect([activeCount(chosen, email), activeCount(chosen, letter), activeCount(noComposeOptions, letter)]).toEqual([
    4, 5, 0,
  ])
})

test.each<[string, Partial<Parameters<typeof inputProblem>[0]>, boolean, string | undefined]>([
  ['nothing asked', { instruction: '  ' }, false, 'validation'],
  ['an emoji is one character', { instruction: '😀😀😀😀' }, false, undefined],
  ['too long for a customer', { instruction: '12345' }, false, 'validation'],
  ['too long for a guest, who may sign in', { instruction: '12345' }, true, 'sign_in'],
  ['nothing to answer', { mode: 'reply', instruction: 'نه' }, false, 'validation'],
  ['nothing decided', { mode: 'reply', incoming: 'سلام' }, false, 'validation'],
  ['a decision is enough', { mode: 'reply', incoming: 'سلام', replyMode: 'accept' }, false, undefined],
  ['an e-mail that is not answered may be long', { incoming: '12345', instruction: 'نه' }, false, undefined],
])('before writing: %s', (_, input, isGuest, code) => {
  // With a limit of 4, '12345' is one too long. The four emojis just fit, though they take eight
  // UTF-16 units, which is what `length` would count.
  const config = configOf('email_writer', { limits: { max_input_chars: 4 } })
  // Each row overrides only what it is about, so write mode and empty texts hold wherever it says
  // nothing.
  const empty = { config, mode: 'write' as const, instruction: '', incoming: '' }
  expect(inputProblem({ ...empty, ...input }, isGuest)?.code).toBe(code)
})

test('a text keeps what is a text, and a run tells also of one that comes without content', () => {
  // The number 12 becomes '12' and the array is dropped. The alternatives go into a map of their
  // own, where the blank one is left out but the spaces around the other are kept.
  const { content, subjectAlternatives, hasContent } = Communication.fromJson({
    content: { body: 'متن', date_line: 12, odd: ['x'], subject_alternatives: { short: ' کوتاه ', none: '  ' } },
  })
  expect([[...content], [...subjectAlternatives], hasContent]).toEqual([
    [
      ['body', 'متن'],
      ['date_line', '12'],
    ],
    [['short', ' کوتاه ']],
    true,
  ])
  const { communication } = CommunicationRunResult.fromRun({ result: { communication: { id: 'c1' } } })
  expect(communication).toMatchObject({ id: 'c1', hasContent: false })
})

test('issues are those of the last run, else of this very version; removed sentences stand for "facts"', () => {
  const config = configOf('email_writer', { quality_checks: options('tone') })
  // The quality always belongs to version 3, so the version passed in decides whether it still
  // applies to the text.
  const text = (version: number, removed: JsonMap[] = []) =>
    Communication.fromJson({
      version,
      guard: { removed },
      quality: { version: 3, statuses: { tone: 'issue', facts: 'attention', length: 'good' } },
    })
  const keys = (...question: Parameters<typeof openIssues>) => openIssues(...question).map(({ message }) => message)
  // 'good' is no issue. 'facts' has no label in this config, so its key stands in for one.
  expect(keys(text(3), config)).toEqual(['«tone»: مشکل دارد', 'facts: نیاز به توجه'])
  expect(keys(text(3, [{ text: 'x' }]), config)).toEqual(['«tone»: مشکل دارد'])
  // Version 4 no longer matches the quality of version 3. An empty list from the last run counts
  // as an answer too, and wins over the issues stored with the text.
  expect([keys(text(4), config), keys(text(3), config, [])]).toEqual([[], []])
})

test('a reason is told once, and parts that only the user knows are not written again', () => {
  const config = configOf('email_writer', { actions: options('subject') })
  // Both figures share one label, which is told once; the unknown reason adds none.
  expect(guardReasonLabels(config, ['figure:12', 'odd', 'figure:15'])).toEqual(['عدد یا مبلغی که در درخواست شما نبود'])
  expect(['subject', 'body', 'signature'].map((part) => isPartRewritable(config, part))).toEqual([true, false, false])
})
