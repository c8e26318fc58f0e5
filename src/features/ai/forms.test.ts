/*
 * Guards against form fields that users can fill in but that never reach the server. Each blank
 * form of an AI tool is filled with recognisable values and run through its real request builder,
 * and the helper reports which values don't come out again. A new text field that its builder
 * forgets makes the test fail with the field's name.
 */
import { expect, test } from 'vitest'
import type { JsonMap } from '#core/api/json.ts'
import { AiToolDefinition } from './hub/tools/ai-tool-definition.ts'
import { noAdCopySettings } from './marketing/ads/compose/ad-copy-settings.ts'
import { adRequest } from './marketing/ads/compose/ad-request.ts'
import { newProductForm, productRequest } from './marketing/products/compose/product-form.ts'
import { ProductDescriptionConfig } from './marketing/products/product-description-config.ts'
import { emptyForm } from './marketing/social/compose/social-form.ts'
import { buildRequest } from './marketing/social/compose/social-request.ts'
import { SocialContentConfig } from './marketing/social/social-content-config.ts'
import { startForm as presentationForm, sourceInput } from './presentations/start/start-form.ts'
import { buildTranslationRequest } from './voice/translator/translation-request.ts'
import { TranslatorConfig } from './voice/translator/translator-config.ts'
import { defaultOptions } from './voice/translator/translator-options.ts'
import { ResearchWriterConfig } from './writing/documents/records/research-writer-config.ts'
import { startForm as documentForm, settingsInput } from './writing/documents/start/start-form.ts'
import { CommunicationConfig } from './writing/letters/communication-config.ts'
import { noComposeOptions, toRequestFields } from './writing/letters/compose/compose-options.ts'

/**
 * One definition serves all the tools here; each config reads from it what it knows.
 */
const tool = AiToolDefinition.fromJson({
  slug: 'letter_writer',
  writing: { features: {} },
  social: { features: { keywords: true }, cta_types: [{ key: 'auto' }], hashtag_strategies: [{ key: 'niche' }] },
})

/** Sends a form in which everything that was blank says its own name, and gives the names that are missing. */
function unsent<Form extends object>(blank: Form, send: (form: Form) => JsonMap, ...sentElsewhere: (keyof Form)[]) {
  // Only fields that are '' or undefined are looked at, and the key has to exist in the blank
  // form. Fields named as sent elsewhere are neither filled in nor looked for.
  const names = Object.entries(blank).flatMap(([name, value]) =>
    (value === '' || value === undefined) && !sentElsewhere.includes(name as keyof Form) ? [name] : [],
  )
  // A blank { title: '' } is sent as { title: 'title' }, and 'title' must then be among the
  // request's values, under whatever key. Lists are opened one level deep; a value inside a nested
  // object, or joined with other text, counts as missing.
  const sent = Object.values(send({ ...blank, ...Object.fromEntries(names.map((name) => [name, name])) })).flat()
  return names.filter((name) => !sent.includes(name))
}

test('whatever users write into a form of an AI tool is sent', () => {
  const product = ProductDescriptionConfig.fromTool(tool)
  // The names after the builder are the exceptions of that form, here 'product'.
  expect(unsent(newProductForm(product, {}), (form) => productRequest(form, product), 'product')).toEqual([])

  expect(unsent(noAdCopySettings, (settings) => adRequest({ text: '', settings }))).toEqual([])

  const letter = CommunicationConfig.fromTool(tool)
  expect(unsent(noComposeOptions, (options) => toRequestFields(options, letter))).toEqual([])

  const article = ResearchWriterConfig.fromTool(tool)
  // Typed as literals, so that a name which is no field of the form fails to compile.
  const elsewhere = ['sourceText', 'links', 'mode'] as const
  expect(unsent(documentForm(article), (form) => settingsInput(article, form), ...elsewhere)).toEqual([])

  // The type is set beforehand, so it can't count as blank and be replaced by its own name.
  const slides = { ...presentationForm(tool, {}), inputType: 'text' }
  expect(unsent(slides, (form) => sourceInput(form, undefined), 'topic')).toEqual([])

  const post = SocialContentConfig.fromTool(tool)
  // These keep their blank values in the request, so the test says nothing about whether they are
  // sent.
  const onlyCustom = ['customCta', 'customHashtags', 'customDuration', 'duration', 'reelType', 'cameraMode'] as const
  const sendPost = (form: ReturnType<typeof emptyForm>) => buildRequest({ form, config: post })
  expect(unsent(emptyForm(post), sendPost, ...onlyCustom)).toEqual([])

  const config = TranslatorConfig.fromTool(tool)
  // The text to translate is passed beside the options and left empty, as only the options are
  // checked.
  const sendOptions = (options: ReturnType<typeof defaultOptions>) =>
    buildTranslationRequest({ config, options, offersBrands: false }, { text: '' })
  expect(unsent(defaultOptions(config), sendOptions)).toEqual([])
})
