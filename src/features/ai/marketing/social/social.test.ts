/*
 * Checks the rules behind the social tools without a server or a screen: which form may be sent
 * and with what problem, what ends up in the request, which choices outlive a new configuration,
 * how scene times read, and what the pre-publish check and the choice rows show. Configurations
 * are made from JSON through the same `fromTool` that takes a tool's definition. Several tests
 * share `reel`, whose tight limits and short option lists explain the expected values, and `form`,
 * which lays the typed fields over that configuration's empty form.
 */
import { expect, test } from 'vitest'
import type { JsonMap } from '#core/api/json.ts'
import { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { choiceRows } from './check/choice-rows.ts'
import { PrePublishCheck } from './check/pre-publish-check.ts'
import { dimensionStatus, shownCheck } from './check/shown-check.ts'
import { emptyForm, type SocialForm, withNewChoices } from './compose/social-form.ts'
import { buildRequest, formProblem, handedTopic } from './compose/social-request.ts'
import { sceneTimeRange } from './result/scene-time.ts'
import { SocialContentConfig } from './social-content-config.ts'

/**
 * The JSON is spread after the slug, so a `slug` in it would win.
 */
const configOf = (slug: string, json: JsonMap = {}) =>
  SocialContentConfig.fromTool(AiToolDefinition.fromJson({ slug, ...json }))

/**
 * The marks around a label tell it apart from its key: a row that shows `«auto»` used the label, a
 * request that holds `auto` used the key.
 */
const options = (...keys: string[]) => keys.map((key) => ({ key, label: `«${key}»` }))

/**
 * With 3 to 10 characters allowed, «قهوه» with its 4 passes and «یازده حرف است» with 13 is too
 * long. The first option stands where nothing is chosen, hence the duration 15 and the `auto`
 * style in the expectations below.
 */
const reel = configOf('reels_script_writer', {
  input: { min_chars: 3, max_chars: 10 },
  reel: { durations: options('15', '30'), duration_min: 10, duration_max: 90, types: options('product') },
  social: {
    cta_types: options('auto', 'custom'),
    hashtag_strategies: options('niche', 'custom'),
    hook_types: options('news', 'question'),
  },
})
const form = (typed: Partial<SocialForm>) => ({ ...emptyForm(reel), ...typed })

// The columns are the case's name, what was typed, the run that it starts from, and the message.
// The vowel mark case has four code points but only two letters, which is below the minimum of 3.
// A duration of 7 lies outside 10 to 90, while 7.5 is not read as a duration and so can't be out
// of range.
test.each<[string, Partial<SocialForm>, string | undefined, string | undefined]>([
  ['nothing said', { topic: '   ' }, undefined, 'موضوع ریلز را بنویسید.'],
  ['a vowel mark is no character', { topic: 'کَِی' }, undefined, 'موضوع ریلز را بنویسید.'],
  ['an earlier result is enough', { topic: '' }, 'r1', undefined],
  ['too much', { topic: 'یازده حرف است' }, 'r1', 'متن بیشتر از 10 نویسه است.'],
  ['too short a film', { topic: 'قهوه', customDuration: '7' }, undefined, 'مدت ریلز باید بین 10 تا 90 ثانیه باشد.'],
  ['no whole number is no duration', { topic: 'قهوه', customDuration: '7.5' }, undefined, undefined],
])('before writing: %s', (_, typed, from, problem) => {
  expect(formProblem({ form: form(typed), config: reel, from })).toBe(problem)
})

test('a result that is too long for the field stands for itself; a text of the user’s own is never left out', () => {
  const prefill = 'یازده حرف است'
  expect(handedTopic({ from: 'r1', prefill }, reel)).toBeUndefined()
  expect(handedTopic({ from: 'r1', prefill: 'قهوه' }, reel)).toBe('قهوه')
  // Without a run to stand for it, the text is handed over whole; `formProblem` then reports its
  // length.
  expect(handedTopic({ prefill }, reel)).toBe(prefill)
})

test('a request holds what was chosen, also in rows that are hidden, and no brand that is gone', () => {
  const typed = {
    topic: ' قهوه ',
    hashtagStrategy: 'custom',
    customHashtags: '#یک,  #دو ،#سه',
    keywords: 'هرگز',
    customDuration: '7.5',
    brand: 'b1',
  }
  // The typed 7.5 seconds is ignored in favour of the option 15, and the keywords don't appear
  // because the strategy is `custom`. `toEqual` would fail if they were sent.
  const common = { action: 'generate', text: 'قهوه', cta_style: 'auto', reel_type: 'product', duration: 15 }
  // Both the Latin and the Persian comma separate hashtags, and the blanks around each are
  // dropped.
  const hashtags = { hashtag_strategy: 'custom', custom_hashtags: ['#یک', '#دو', '#سه'] }
  const asked = { form: form(typed), config: reel }
  expect(buildRequest(asked, ['b1'])).toEqual({ ...common, ...hashtags, brand_profile_id: 'b1' })
  expect(buildRequest(asked, ['b2'])).toEqual({ ...common, ...hashtags })
  const noBrand = { form: form({ brand: 'none' }), config: reel, from: 'r1' }
  // `none` is an answer of its own, not the id of a brand, so it is sent although the list of
  // brands is empty.
  expect(buildRequest(noBrand, [])).toMatchObject({ source_run: 'r1', brand_profile_id: 'none' })
  // `toMatchObject` lets further fields pass, so the missing text needs a check of its own.
  expect(buildRequest(noBrand, [])).not.toHaveProperty('text')
})

test('whoever signs in keeps their choices, and gets those that guests don’t have', () => {
  const asGuest = configOf('reels_script_writer', { social: { tones: options('auto', 'formal') } })
  const asCustomer = configOf('reels_script_writer', {
    social: { tones: options('auto'), cta_types: options('direct') },
  })
  const chosen = { ...emptyForm(asGuest), tone: 'formal' }
  // `formal` stays although the customer's tones no longer offer it; `ctaStyle` had no options for
  // the guest and takes the first new one.
  expect(withNewChoices(chosen, asCustomer)).toMatchObject({ tone: 'formal', ctaStyle: 'direct' })
})

// Times go down to the half second: 59.49 becomes 59, and 125.7 becomes 125.5, which reads 2:05.5.
// Minutes run on past an hour's end, so 3600 is 60:00.
test.each([
  [0, 3.5, '0:00–0:03.5'],
  [59.49, 59.5, '0:59–0:59.5'],
  [125.7, 3600, '2:05.5–60:00'],
])('a scene from %d to %d seconds', (startTime, endTime, text) => {
  expect(sceneTimeRange({ startTime, endTime })).toBe(text)
})

test('nothing passes rules that could not be looked up; without guidance only the rest shows', () => {
  const check = (json: JsonMap) =>
    PrePublishCheck.fromJson({
      checks: { odd: { status: 'odd' }, platform: {}, cta: { status: 'pass' }, claims: { status: 'risk' } },
      notices: [{ key: 'a', kind: 'platform' }, { key: 'b' }],
      ...json,
    })
  const config = configOf('instagram_caption_generator', {
    social: { dimensions: { claims: 'ادعاها', gone: 'x', cta: 'CTA' }, features: { policy_guidance: true } },
  })
  // Without `available` a pass counts as unknown, but a risk still stands. A status that isn't
  // known and a dimension without a check are unknown too.
  const statuses = ['odd', 'cta', 'claims', 'none'].map((dimension) => dimensionStatus(check({}), dimension))
  expect(statuses).toEqual(['unknown', 'unknown', 'risk', 'unknown'])
  expect(dimensionStatus(check({ available: true }), 'cta')).toBe('pass')

  // The configuration's order comes first, then the checks that it doesn't name. `gone` has no
  // check and is left out.
  expect(shownCheck(check({}), config).dimensions).toEqual(['claims', 'cta', 'odd', 'platform'])
  // The check's own `policy_guidance: false` outweighs the feature that the configuration has
  // switched on, and takes both the `platform` dimension and the notice of that kind away.
  const plain = shownCheck(check({ policy_guidance: false }), config)
  expect([plain.dimensions, plain.notices.map(({ key }) => key)]).toEqual([['claims', 'cta', 'odd'], ['b']])
})

test('before there is a post its choices are those of the form', () => {
  const rows = new Map(choiceRows({ config: reel, form: form({ customDuration: '20', audience: ' نوجوان ' }) }))
  expect(Object.fromEntries(rows)).toMatchObject({
    مخاطب: 'نوجوان',
    هدف: '—',
    هوک: '«news»، «question»',
    CTA: '«auto»',
    قالب: '«product»',
    'مدت ریلز': '20 ثانیه',
  })
  expect(rows.has('صدای برند')).toBe(false)
  // A duration that can't be used falls back to the chosen option, as it does in the request.
  const undecided = new Map(choiceRows({ config: reel, form: form({ customDuration: '7.5' }) }))
  expect(undecided.get('مدت ریلز')).toBe('«15»')
})
