/*
 * Checks how the marketing tools read loosely typed JSON into their configs and contents. Most
 * cases mix good values with wrong types, blanks, fractions or names that lead nowhere, and fix
 * what each turns into: a converted value, a fallback or nothing. The remaining ones cover what is
 * derived from such records, such as the language of an ad, the count of notices and the text of a
 * whole description.
 */
import { expect, test } from 'vitest'
import type { JsonMap } from '#core/api/json.ts'
import { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { AdContent, adLanguage, selectedVariant } from './ads/ad-content.ts'
import { AdCopyConfig, limitFor, partsFor } from './ads/ad-copy-config.ts'
import { allSectionsText, ProductContent } from './products/product-content.ts'
import {
  canUseCatalogProduct,
  defaultOptionKey,
  inputOverride,
  ProductDescriptionConfig,
  specsHint,
} from './products/product-description-config.ts'
import { InstagramGuidance } from './social/check/instagram-guidance.ts'
import { PrePublishCheck } from './social/check/pre-publish-check.ts'
import { hasUsableResult, openNoticeCount, partText, SocialContent } from './social/social-content.ts'
import { SocialContentConfig } from './social/social-content-config.ts'

const tool = (json: JsonMap) => AiToolDefinition.fromJson({ slug: 'instagram_caption_generator', ...json })
const textControl = { key: 'text', type: 'textarea', min_chars: 3, max_chars: 2000 }

test('the limits of a post’s text stand in two places, and only whole ranges of words count', () => {
  const config = (json: JsonMap) => SocialContentConfig.fromTool(tool({ controls: [textControl], ...json }))
  // Without an input or social block, the limit comes from the text control and features are off.
  expect(config({})).toMatchObject({ minChars: 3, maxChars: 2000, isReel: false, features: { cta: false } })
  // Only the first range survives, with 80.9 cut to 80. The second lacks an end, and the third has
  // a string for its start.
  const lengths = { short: [40, 80.9], long: [120], mid: ['60', 90] }
  const full = config({
    input: { max_chars: '500' },
    social: { content_type: 'instagram_reel_script', features: { cta: 'true', hashtags: true } },
    caption: { length_words: lengths },
  })
  // The input's limit goes before the control's 2000 and may be a string, whereas the string
  // "true" does not turn a feature on.
  expect(full).toMatchObject({ maxChars: 500, isReel: true, features: { cta: false, hashtags: true } })
  expect([...full.lengthWords]).toEqual([['short', [40, 80]]])
})

test('a post is a script or a caption by what it says of itself, and usable once there is a text', () => {
  const content = { scenes: [{ order: '2', start_time: 1, end_time: null }], voiceover: 'الف', caption: 'ب' }
  const json = { tool: 'instagram_caption_generator', content_type: 'instagram_reel_script', version: 1, content }
  const script = SocialContent.fromJson(json)
  // The content type makes this a script although the tool named is the one for captions. The
  // order "2" becomes a number, and the missing end becomes 0.
  expect(script).toMatchObject({ caption: null, reel: { scenes: [{ order: 2, startTime: 1, endTime: 0 }] } })
  // The body of a script joins the voiceover and the caption with a blank line.
  expect(partText(script, 'body')).toBe('الف\n\nب')
  // The number among the hashtags is kept as text, and the variant that is no object is dropped.
  // The selected key names no variant, so the hashtags come from the first one; without any text
  // the result is still not usable.
  const variants = [{ key: 'a', hashtags: ['#یک', 5] }, 'x']
  const caption = SocialContent.fromJson({ version: 0, content: { variants, selected: 'gone' } })
  expect(partText(caption, 'hashtags')).toBe('#یک 5')
  expect([hasUsableResult(script), hasUsableResult(caption)]).toEqual([true, false])
})

test('only notices that are open and matter are counted', () => {
  // The keys run from n0 to n3. Of the four, n2 is mere information and n3 has been dismissed,
  // which leaves 2.
  const notices = ['risk', 'attention', 'info', 'risk'].map((severity, index) => ({ key: `n${index}`, severity }))
  const { guidance } = SocialContent.fromJson({ guidance: { notices, dismissed: ['n3'] } })
  expect(openNoticeCount(guidance)).toBe(2)
})

test('what is blank in a check or a rule counts as missing', () => {
  const notice = { key: 'n', evidence: '  ', fix_target: '', source: { title: 'قواعد', url: ' ' } }
  // An empty check is kept with the status unknown, while one that is no object is dropped.
  const check = PrePublishCheck.fromJson({ checks: { cta: {}, tone: 'x' }, notices: [notice] })
  expect([...check.statuses]).toEqual([['cta', 'unknown']])
  expect(check).toMatchObject({
    policyGuidance: true,
    notices: [{ evidence: null, fixTarget: null, source: { title: 'قواعد', url: null } }],
  })
  // A blank message gives way to the description.
  const rule = { user_message: ' ', description: 'توضیح' }
  expect(InstagramGuidance.fromJson({ policies: [rule] }).policies).toMatchObject([{ message: 'توضیح' }])
})

test('an ad has the parts of its channel, else the usual ones, and speaks the language of its chosen wording', () => {
  // The parts for sms are a string instead of a list, so the usual four apply. Limits are cut to
  // whole numbers, 70.9 to 70, and one that is no number becomes 0.
  const ad = { channel_parts: { sms: 'body', banner: ['headline'] }, channel_limits: { sms: { body: 70.9, cta: 'x' } } }
  const config = AdCopyConfig.fromTool(tool({ ad }))
  expect([partsFor(config, 'banner'), partsFor(config, 'sms')]).toEqual([
    ['headline'],
    ['headline', 'hook', 'body', 'cta'],
  ])
  expect([limitFor(config, 'sms', 'body'), limitFor(config, 'sms', 'cta')]).toEqual([70, 0])
  // The second wording mixes two scripts and is still expected to count as English.
  const variants = [
    { key: 'a', full_text: 'کیف چرم' },
    { key: 'b', full_text: 'Leather bag از ایران', hook: ' ', body: ' متن ' },
  ]
  const read = (selected: string) =>
    AdContent.fromJson({ settings: { channel: 'sms' }, content: { variants, selected } })
  // The key "gone" matches no variant, so the language is that of the first, which is Persian.
  expect([adLanguage(read('gone')), adLanguage(read('b')), read('b').channel]).toEqual(['fa', 'en', 'sms'])
  // A blank hook is left out, but the spaces around a part with text are kept.
  expect([...selectedVariant(read('b'))!.parts]).toEqual([['body', ' متن ']])
})

test('the form for products words its fields as the server does', () => {
  // One category has a hint of its own and the other does not, so the second falls back to the
  // input's placeholder.
  const categories = [{ key: 'food', label: 'خوراکی', hint: 'وزن: ۲۵۰ گرم' }, { key: 'other' }]
  const controls = [{ key: 'brand', type: 'text', label: ' نشان ', max_chars: 0 }]
  // The default category does not exist, so the first one is expected instead. The feature is
  // given as 1, and a catalog product is expected to be refused.
  const product = { categories, defaults: { category: 'gone' }, features: { product_core: 1 } }
  const config = ProductDescriptionConfig.fromTool(tool({ product, controls, input: { placeholder: 'مشخصات' } }))
  expect(specsHint(config, 'food', '')).toBe('هر ویژگی در یک خط؛ مثلاً\nوزن: ۲۵۰ گرم')
  expect(specsHint(config, 'other', '')).toBe('مشخصات')
  // The label is trimmed, and a maximum of 0 gives way to the 120 passed in.
  expect(inputOverride(config, 'brand', 'برند', 120)).toEqual({ label: 'نشان', hint: '', maxChars: 120 })
  expect([defaultOptionKey(config, config.categories, 'category'), canUseCatalogProduct(config)]).toEqual([
    'food',
    false,
  ])
})

test('a whole description is copied tab by tab, each section in its own form, without empty ones', () => {
  // The number among the steps is dropped without leaving a gap in the numbering, so the last step
  // is 2. A number as a question becomes text, and the entry that is no object is dropped.
  const sections = {
    title: 'کیف',
    empty: '  ',
    keywords: ['کیف', 'چرم'],
    how_to_use: ['باز کنید', 5, 'بردارید'],
    faq: [{ q: 5 }, 'x', { q: 'رنگ؟', a: 'مشکی' }],
    unknown: 'نه',
  }
  // The tab's sections come first, then those in no tab, so faq is not repeated. The key "unknown"
  // is listed nowhere and stays out.
  const product = {
    tabs: [{ sections: ['keywords', 'faq'] }],
    sections: ['title', 'empty', 'how_to_use', 'faq'].map((key) => ({ key, label: `(${key})` })),
  }
  const content = ProductContent.fromJson({ sections, section_labels: { keywords: 'کلمه‌ها' } })
  // Three line breaks follow the 5: one ends the question, its answer is empty, and two separate
  // it from the next pair.
  expect(allSectionsText(content, ProductDescriptionConfig.fromTool(tool({ product })))).toBe(
    'کلمه‌ها\nکیف، چرم\n\n(faq)\n5\n\n\nرنگ؟\nمشکی\n\n(title)\nکیف\n\n(how_to_use)\n1. باز کنید\n2. بردارید',
  )
})
