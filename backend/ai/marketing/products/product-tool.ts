/*
 * Offers the writing and changing of product descriptions as a tool. start turns away what a guest
 * may not do, then hands the request to write or change, which check it and return a plan. The
 * model is called later, in the plan's finish, so what was true at planning has to be tested again
 * there. Both ways end in the shared store and answer in the same form through resultOf.
 */
import { isDeepStrictEqual } from 'node:util'
import { z } from 'zod'
import { type AiTool, aiTool } from '#backend/ai/hub/ai-tool.ts'
import { outdatedRun, unchangedRun } from '#backend/ai/hub/failed-run.ts'
import { keysOf } from '#backend/ai/hub/options.ts'
import { refuseLong } from '#backend/ai/hub/refuse-long.ts'
import { goesOnIn } from '#backend/ai/hub/text-tools/handoffs.ts'
import type { LanguageModel } from '#backend/ai/model/language-model.ts'
import { ClientFault, fail, type Json, refuse } from '#backend/core/answers.ts'
import type { Owner } from '#backend/core/owner.ts'
import type { RunPlan } from '#backend/core/runs.ts'
import { languages } from '../options.ts'
import type { ProductContent, ProductContents } from './product-contents.ts'
import { maxChars, productDefinition } from './product-definition.ts'
import { factsJson, plainText, productJson } from './product-json.ts'
import { categories, modes, tones } from './product-options.ts'
import { scopes, sectionsFor } from './sections.ts'
import { findShopGood } from './shop-goods.ts'
import { type Change, changed, describe, labelOfChange, type ProductFacts } from './written-description.ts'

/**
 * Nearly everything is optional because each action needs other fields; factsOf and changeIn
 * refuse a request that lacks its own.
 */
const input = {
  action: z.enum(['generate', 'improve', 'shorten', 'translate', 'section']),
  source: z.enum(['manual', 'product']).optional(),
  product_ref: z.string().optional(),
  improve_existing: z.literal(true).optional(),
  name: z.string().optional(),
  category: keysOf(categories).optional(),
  specs: z.string().optional(),
  audience: z.string().max(300).optional(),
  notes: z.string().max(1000).optional(),
  existing: z.string().optional(),
  brand: z.string().max(120).optional(),
  business: z.string().max(120).optional(),
  focus_keyword: z.string().max(80).optional(),
  mode: keysOf(modes).optional(),
  tone: keysOf(tones).optional(),
  language: keysOf(languages).optional(),
  seo: z.boolean().optional(),
  faq: z.boolean().optional(),
  scope: keysOf(scopes).optional(),
  content_id: z.string().optional(),
  section: z.string().optional(),
  target_language: keysOf(languages).optional(),
}

type ProductInput = z.output<z.ZodObject<typeof input>>

/** Writes what a shop's page says about a product, and changes it later. */
export function productTool(model: LanguageModel, contents: ProductContents): AiTool {
  const resultOf = (action: string, content: ProductContent): Json => ({
    output: plainText(content),
    result: { action, content: productJson(content), fact_validation: factsJson(content.versions.content) },
  })

  const write = (request: ProductInput, owner: Owner): RunPlan => {
    // Done before the plan is returned, so that a missing name or an unknown product is refused
    // before the run begins.
    const facts = factsOf(request)
    // A request that doesn't mention these gets neither section.
    const { seo = false, faq = false } = request
    return {
      stages: [{ key: 'writing', label: 'در حال نوشتن توضیحات', seconds: 3 }],
      hasProgress: true,
      credits: 4,
      async finish(run) {
        const text = await describe(model, facts, sectionsFor(request.scope, { seo, faq }))
        // A reference sent along with a product of the user's own is not stored, as it would make
        // the text look like one about the shop's goods.
        const ref = request.source === 'product' ? request.product_ref : undefined
        const content = contents.add(text, { owner, category: facts.category ?? 'other', ref })
        return {
          ...resultOf('generate', content),
          ...goesOnIn(run, 'ad_copy_generator', 'instagram_caption_generator'),
        }
      },
    }
  }

  const change = (request: ProductInput, owner: Owner): RunPlan => {
    const { id, versions } = contents.find(owner, request.content_id ?? '')
    // Remembered now to notice changes made before the model is done.
    const base = versions.number
    const wanted = changeIn(request)
    // Asked here so that no model is called for a section the text doesn't have.
    if (request.section && !(request.section in versions.content.sections)) refuse('section', 'این بخش پیدا نشد.')
    return {
      stages: [{ key: 'writing', label: 'در حال نوشتن', seconds: 1 }],
      hasProgress: true,
      credits: 1,
      async finish(run) {
        // Kept for the comparison below, as the current content may be another once the model has
        // answered.
        const present = versions.content
        const next = await changed(model, present, wanted)
        // Looked up again after the wait: if the description was deleted meanwhile, the run ends
        // here and writes nothing.
        const content = contents.find(owner, id)
        // A run planned at version 3 must not overwrite version 4 that the user has made by hand
        // in the meantime. Nothing is awaited between this test and the adding, so no other change
        // can slip in.
        if (versions.number !== base) return outdatedRun()
        // Compares just the sections, so a difference elsewhere in the description makes no new
        // version.
        if (isDeepStrictEqual(next.sections, present.sections)) return unchangedRun()
        versions.add(next, { label: labelOfChange(wanted) })
        contents.touch(content)
        return { ...resultOf(request.action, content), ...goesOnIn(run, 'ad_copy_generator') }
      },
    }
  }

  return aiTool({
    slug: 'product_description_generator',
    name: 'توضیحات محصول',
    description: 'از مشخصات محصول، توضیح فروشگاهی خوانا با عنوان و متن سئو می‌سازد.',
    summary: 'توضیح فروشگاهی و متن سئو از مشخصات محصول',
    icon: 'product',
    resultKind: 'product_content',
    guestRuns: 3,
    price: 'هر متن تازه 4 اعتبار، هر تغییر آن 1 اعتبار',
    definition: productDefinition,
    input,
    start(request, { owner }) {
      // An owner without a customer is a guest.
      const isGuest = !owner.customer
      // Covers the changes as well as the shop's goods, so neither change nor the lookup in
      // factsOf is reached for guests.
      if (isGuest && (request.action !== 'generate' || request.source === 'product')) {
        fail('AUTH_REQUIRED', 401, 'برای این کار وارد حساب خود شوید.')
      }
      // Applies to each action, even though the specs are read just for a new text.
      refuseLong('specs', request.specs ?? '', maxChars(isGuest))
      return request.action === 'generate' ? write(request, owner) : change(request, owner)
    },
  })
}

/**
 * Two sources, one shape. For the shop's goods the name, specs and category come from the shop and
 * whatever the request says about them is ignored; just mode, tone and language are taken over.
 */
function factsOf(request: ProductInput): ProductFacts {
  const { source, product_ref: ref = '', name = '', specs = '', notes, category = 'other' } = request
  const { brand, business, audience, existing, focus_keyword: focusKeyword, mode, tone, language } = request
  const manner = { mode, tone, language }
  if (source === 'product') {
    const good = findShopGood(ref) ?? refuse('product_ref', 'این محصول پیدا نشد.')
    // Undefined where the product has no directions. They are also given as the existing text if
    // the request asks to improve it.
    const directions = good.directions?.join('\n')
    return {
      name: good.name,
      business: 'وارنلو (به انگلیسی Varnelo)',
      category: good.category,
      specs: good.facts.join('\n'),
      directions,
      existing: request.improve_existing && directions,
      ...manner,
    }
  }
  // Spaces alone don't count as a name, nor as specs below.
  if (!name.trim()) refuse('name', 'نام محصول را بنویسید.')
  if (!specs.trim()) refuse('specs', 'مشخصات یا ویژگی‌های محصول را بنویسید.')
  return { name: name.trim(), category, specs, notes, brand, business, audience, existing, focusKeyword, ...manner }
}

/**
 * "generate" would end in the fault at the bottom too, but start never sends it here. A
 * translation without a language and a section without a name do end there.
 */
function changeIn({ action, section, target_language: language }: ProductInput): Change {
  if (action === 'improve' || action === 'shorten') return action
  if (action === 'translate' && language) return { language }
  if (action === 'section' && section) return { section }
  throw new ClientFault(`the action "${action}" lacks what it needs`)
}
