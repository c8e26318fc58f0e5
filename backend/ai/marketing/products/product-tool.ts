import { isDeepStrictEqual } from 'node:util'
import { z } from 'zod'
import { type AiTool, aiTool } from '#backend/ai/hub/ai-tool.ts'
import { failedRun, misleadingRun, outdatedRun, unchangedRun } from '#backend/ai/hub/failed-run.ts'
import { whatIsWrong } from '#backend/ai/hub/guard/what-is-wrong.ts'
import { keysOf, labelOf } from '#backend/ai/hub/options.ts'
import { goesOnIn } from '#backend/ai/hub/text-tools/handoffs.ts'
import { ClientFault, fail, type Json, refuse } from '#backend/core/answers.ts'
import type { Owner } from '#backend/core/owner.ts'
import { lettersOf } from '#backend/core/plain-text.ts'
import type { RunPlan } from '#backend/core/runs.ts'
import { languages } from '../options.ts'
import { composeDescription, type DescriptionBrief, type ProductFacts, unknownInEnglish } from '../text/description.ts'
import { doubtAbout } from '../text/left-out.ts'
import { nameWithHalfSpaces, toldIn, wordCount } from '../text/request-pieces.ts'
import { readSpecs } from '../text/specs.ts'
import { englishWanted } from '../text/unwritable.ts'
import { checkFacts } from './checked-facts.ts'
import type { ProductContent, ProductContents, WrittenDescription } from './product-contents.ts'
import { maxChars, productDefinition } from './product-definition.ts'
import { plainText, productJson, textOf } from './product-json.ts'
import { categories, modes, tones } from './product-options.ts'
import { scopes, sectionLabels, sectionsFor } from './sections.ts'
import { findShopGood } from './shop-goods.ts'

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
export function productTool(contents: ProductContents): AiTool {
  const resultOf = (action: string, content: ProductContent): Json => ({
    output: plainText(content),
    result: { action, content: productJson(content), fact_validation: content.versions.content.check },
  })

  const write = (request: ProductInput, owner: Owner): RunPlan => {
    const { facts, category, ref } = factsOf(request)
    const { seo = false, faq = false } = request
    return {
      stages: [
        { key: 'reading', label: 'در حال خواندن مشخصات', seconds: 1 },
        { key: 'writing', label: 'در حال نوشتن توضیحات', seconds: 2 },
        { key: 'checking', label: 'در حال مقایسه با مشخصات', seconds: 1 },
      ],
      hasProgress: true,
      credits: 4,
      finish: (run) => {
        const text = writeDescription({
          facts,
          mode: (request.mode ?? 'complete') as DescriptionBrief['mode'],
          tone: (request.tone ?? 'friendly') as DescriptionBrief['tone'],
          language: (request.language ?? 'fa') as DescriptionBrief['language'],
          sections: sectionsFor(request.scope, { seo, faq }),
          attempt: 0,
        })
        const reason = whyMisleading(text)
        if (reason) return failedRun(reason)
        const content = contents.add(text, { owner, category, ref })
        return {
          ...resultOf('generate', content),
          ...goesOnIn(run, 'ad_copy_generator', 'instagram_caption_generator'),
        }
      },
    }
  }

  const change = (request: ProductInput, owner: Owner): RunPlan => {
    const { id, versions } = contents.find(owner, request.content_id ?? '')
    const base = versions.number
    return {
      stages: [{ key: 'writing', label: 'در حال نوشتن', seconds: 1 }],
      hasProgress: true,
      credits: 1,
      finish: (run) => {
        const content = contents.find(owner, id)
        if (versions.number !== base) return outdatedRun()
        const { label, next } = changeOf(request, versions.content)
        if (isDeepStrictEqual(next.sections, versions.content.sections)) return unchangedRun()
        const reason = request.action === 'translate' && whyMisleading(next)
        if (reason) return failedRun(reason)
        versions.add(next, { label })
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
      const isGuest = !owner.customer
      if (isGuest && (request.action !== 'generate' || request.source === 'product')) {
        fail('AUTH_REQUIRED', 401, 'برای این کار وارد حساب خود شوید.')
      }
      if ([...(request.specs ?? '')].length > maxChars(isGuest)) refuse('specs', 'مشخصات از حد مجاز بلندتر است.')
      return request.action === 'generate' ? write(request, owner) : change(request, owner)
    },
  })
}

/** Only what the shop or the user has said of the product, without what nobody can prove. */
export function writeDescription(brief: DescriptionBrief): WrittenDescription {
  const { facts, check } = checkFacts(brief.facts)
  return { brief, sections: composeDescription({ ...brief, facts }), check }
}

/** Why a description is no use to its user: half of it in another language, or not what they have said. */
function whyMisleading({ brief, sections: written }: WrittenDescription): string | undefined {
  const { facts } = checkFacts(brief.facts)
  const { name, brand, business, audience, specs, notes, directions, existing, focusKeyword } = facts
  if (brief.facts.unclear)
    return `نمی‌دانیم «${brief.facts.unclear}» برای خریدار است یا فقط برای ما. فقط چیزی را بنویسید که باید در صفحهٔ محصول بیاید.`
  const unknown = brief.language === 'en' ? unknownInEnglish(facts) : []
  if (unknown.length > 0) return englishWanted(unknown)
  const run = specs.find((spec) => wordCount(spec) > 9 && !/[،:]/.test(spec))
  if (run) return `میان ویژگی‌های جدا در «${run}» ویرگول بگذارید یا هر کدام را در یک خط بنویسید.`
  const isWhole = 'key_features' in written && brief.language === 'fa'
  const source = [name, ...specs, ...notes, ...directions].join('\n')
  const faults = whatIsWrong(
    isWhole ? 'more' : 'less',
    source,
    Object.values(written).map(textOf).join('\n'),
    [brand, business, audience, existing, focusKeyword].join('\n'),
  )
  return faults.length > 0 ? String(misleadingRun(faults).output) : undefined
}

function factsOf(request: ProductInput): { facts: ProductFacts; category: string; ref?: string } {
  const { source, product_ref: ref = '', name = '', specs = '', notes = '', category = 'other' } = request
  if (source === 'product') {
    const good = findShopGood(ref) ?? refuse('product_ref', 'این محصول پیدا نشد.')
    const { facts, directions = [] } = good
    const existing = request.improve_existing ? directions.join(' ') : undefined
    return {
      facts: { name: good.name, business: 'وارنلو', specs: facts, notes: [], directions, existing },
      category: good.category,
      ref,
    }
  }
  if (!name.trim()) refuse('name', 'نام محصول را بنویسید.')
  if (!specs.trim() || lettersOf(name).includes(lettersOf(specs)))
    refuse('specs', 'مشخصات یا ویژگی‌های محصول را بنویسید.')
  const { brand, business, audience, existing, focus_keyword: focusKeyword } = request
  const [about, remarks] = [toldIn(specs), toldIn(notes)]
  return {
    facts: {
      name: name.trim(),
      brand,
      business,
      audience,
      existing,
      focusKeyword,
      specs: readSpecs(withoutName(about.text, name)).filter((spec) => !lettersOf(name).includes(lettersOf(spec))),
      notes: readSpecs(remarks.text),
      unclear:
        about.unclear ??
        remarks.unclear ??
        doubtAbout({ request: specs, isAd: true }) ??
        doubtAbout({ request: notes, isAd: true }),
      directions: [],
    },
    category,
  }
}

/** Many begin with the name once more: «روغن زیتون رودبار نیم لیتری». */
function withoutName(specs: string, name: string): string {
  const known = nameWithHalfSpaces(name.trim())
  return specs.startsWith(`${known} `) ? specs.slice(known.length + 1) : specs
}

function changeOf(
  { action, section = '', target_language: language }: ProductInput,
  text: WrittenDescription,
): { label: string; next: WrittenDescription } {
  const { brief } = text
  const attempt = brief.attempt + 1
  if (action === 'translate' && language) {
    const next = writeDescription({ ...brief, language: language as DescriptionBrief['language'] })
    return { label: labelOf(languages, language) ?? 'زبان دیگر', next }
  }
  if (action === 'section') {
    const before = text.sections[section] ?? refuse('section', 'این بخش پیدا نشد.')
    const value = wordingsOf(brief, section).find((other) => other && !isDeepStrictEqual(other, before)) ?? before
    const next = { ...text, sections: { ...text.sections, [section]: value } }
    return { label: `${sectionLabels[section]}، دوباره`, next }
  }
  if (action === 'improve')
    return { label: 'بهتر شد', next: rewritten(text, { ...brief, mode: 'persuasive', attempt }) }
  if (action === 'shorten') return { label: 'کوتاه شد', next: rewritten(text, { ...brief, mode: 'simple', attempt }) }
  throw new ClientFault(`the action "${action}" lacks what it needs`)
}

/** All that this tool can say there, the present wording last. */
const wordingsOf = (brief: DescriptionBrief, section: string) =>
  [1, 2, 3].map((more) => writeDescription({ ...brief, attempt: brief.attempt + more }).sections[section])

/** What the user has written by hand stays. */
function rewritten(text: WrittenDescription, brief: DescriptionBrief): WrittenDescription {
  const next = writeDescription(brief)
  const kept = Object.entries(text.sections).filter(
    ([key, value]) => !wordingsOf(text.brief, key).some((wording) => isDeepStrictEqual(wording, value)),
  )
  return { ...next, sections: { ...next.sections, ...Object.fromEntries(kept) } }
}
