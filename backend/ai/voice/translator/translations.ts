import type { ToolContext } from '#backend/ai/hub/ai-tool.ts'
import { failedRun } from '#backend/ai/hub/failed-run.ts'
import { goesOnIn } from '#backend/ai/hub/text-tools/handoffs.ts'
import { ClientFault, fail } from '#backend/core/answers.ts'
import type { Owner } from '#backend/core/owner.ts'
import type { Run, RunPlan } from '#backend/core/runs.ts'
import type { Backend } from '#backend/parts.ts'
import { explain } from './explain.ts'
import type { Glossary } from './glossary.ts'
import { languageOf, type Manner, type Translation, translate } from './translate.ts'
import { leftIn, resultOf, type TranslationRequest } from './translation-result.ts'
import { reverseNotice } from './translator-definition.ts'
import { sourceOf, type TranslatorInput } from './translator-input.ts'
import type { Language } from './words/read-words.ts'

/** One that its user can find again. */
export interface Made {
  run: Run
  request: TranslationRequest
  translation: Translation
  at: string
  platform: string
}

const other = (language: Language): Language => (language === 'fa' ? 'en' : 'fa')

/** Translates, and remembers what for those who want it another way. */
export class Translations {
  readonly #made = new WeakMap<Run, Made>()

  constructor(
    private readonly backend: Pick<Backend, 'clock' | 'runs' | 'uploads'>,
    readonly glossary: Glossary,
  ) {}

  /** Without what became of them later: refinements that only say something about a translation. */
  of(owner: Owner): Made[] {
    return this.backend.runs.of(owner, 'natural_translator').flatMap((run) => this.#made.get(run) ?? [])
  }

  find(owner: Owner, runId: string): Made {
    return this.#made.get(this.backend.runs.find(owner, runId)) ?? fail('NOT_FOUND', 404, 'این ترجمه پیدا نشد.')
  }

  planFor(input: TranslatorInput, context: ToolContext): RunPlan {
    const { refine_of: earlierId, refinement, phrase } = input
    if (!earlierId) return this.#translating(this.#requestOf(input, context), context.owner)
    const earlier = this.#made.get(context.earlier(earlierId))
    if (!earlier) throw new ClientFault('this run has translated nothing')
    if (refinement === 'explain') return explaining(earlier, phrase)
    if (refinement === 'reverse') return this.#reversing(earlier, context.owner)
    const { request } = earlier
    const manner = refinement === 'again' ? nextManner[request.manner] : (refinement ?? request.manner)
    return this.#translating({ ...request, manner, price: 1 }, context.owner)
  }

  #requestOf(input: TranslatorInput, context: ToolContext): TranslationRequest {
    const source = sourceOf(input, context, this.backend.uploads)
    const detected = languageOf(source.text)
    const wanted = input.source_language ?? 'auto'
    const from = wanted === 'auto' ? detected : wanted
    const { context: use, mode = 'natural' } = input
    const byUse = use === 'work' ? 'formal' : use === 'friends' ? 'casual' : mode
    return {
      ...source,
      isDetected: wanted === 'auto',
      from,
      // A text that is in the wanted language already goes the other way.
      to: input.target_language && input.target_language !== from ? input.target_language : other(from),
      manner: mode === 'natural' ? byUse : mode,
      domain: input.domain ?? 'general',
      brandId: input.brand_profile_id,
      usesGlossary: input.use_glossary ?? true,
      wantsAlternatives: input.alternatives ?? true,
      price: Math.ceil(source.text.length / 500) * (input.quality === 'high' ? 2 : 1),
    }
  }

  #translating(request: TranslationRequest, owner: Owner): RunPlan {
    const { text, isFile, from, to, manner } = request
    return {
      credits: request.price,
      members: { input: isFile ? '' : text },
      stages: [{ key: 'translating', label: isFile ? 'در حال ترجمهٔ فایل' : 'در حال ترجمه', seconds: isFile ? 4 : 2 }],
      finish: (run) => {
        const terms = request.usesGlossary ? this.glossary.termsFor(owner, from, request.brandId) : []
        const translation = translate(text, { to, manner, terms })
        if (isNothing(translation)) return failedRun(notTranslated(translation))
        this.#made.set(run, { run, request, translation, at: this.backend.clock.iso(), platform: 'android' })
        return {
          output: translation.text,
          result: resultOf(request, translation),
          credits: priceOf(request, translation),
          ...goesOnIn(run, 'summarizer', 'text_to_speech'),
        }
      },
    }
  }

  #reversing({ request, translation }: Made, owner: Owner): RunPlan {
    const { from, to } = request
    return {
      credits: 1,
      members: { input: translation.text },
      stages: [{ key: 'translating', label: 'در حال ترجمهٔ معکوس', seconds: 1 }],
      finish: () => {
        const back = translate(translation.text, {
          to: from,
          manner: 'natural',
          terms: this.glossary.termsFor(owner, to, request.brandId),
        })
        if (isNothing(back)) return failedRun(notTranslated(back))
        const reversed = { ...request, text: translation.text, from: to, to: from, wantsAlternatives: false }
        const notices = [{ code: 'reverse', text: reverseNotice }]
        return { output: back.text, result: { ...resultOf(reversed, back), kind: 'reverse', notices } }
      },
    }
  }
}

/** What is for the greater part still in the other language serves nobody. */
const isNothing = (translation: Translation) => {
  const lengthOf = (segments: Translation['segments']) => segments.reduce((sum, { source }) => sum + source.length, 0)
  return translation.segments.length > 0 && lengthOf(leftIn(translation)) * 3 >= lengthOf(translation.segments) * 2
}

/** Only what was translated is paid for, and nothing where a third of the text, mostly what matters, stays as it was. */
function priceOf({ text, price }: TranslationRequest, translation: Translation): number {
  const left = leftIn(translation).reduce((sum, { source }) => sum + source.length, 0)
  if (left * 3 >= text.length) return 0
  return Math.min(price, Math.max(1, Math.ceil((price * (text.length - left)) / text.length)))
}

function notTranslated({ segments, notUnderstood }: Translation): string {
  const what = segments.length > 1 ? 'این متن' : 'این جمله'
  const words = notUnderstood.slice(0, 5).map((word) => `«${word}»`)
  const why =
    words.length > 0
      ? `این ${words.length > 1 ? 'واژه‌ها' : 'واژه'} را نشناختیم: ${words.join('، ')}.`
      : 'آن را ساده‌تر یا در چند جملهٔ کوتاه بنویسید.'
  return `${what} را بی‌خطا نمی‌توانیم ترجمه کنیم؛ اعتباری کسر نشد. ${why}`
}

/** What "another translation" is like. */
const nextManner: Record<Manner, Manner> = {
  natural: 'literal',
  literal: 'natural',
  formal: 'natural',
  casual: 'natural',
}

function explaining({ request, translation }: Made, phrase?: string): RunPlan {
  return {
    credits: 1,
    stages: [{ key: 'explaining', label: 'در حال نوشتن توضیح', seconds: 1 }],
    finish: () => {
      const explanation = explain(request, translation, phrase)
      return { output: explanation, result: { kind: 'explanation', phrase: phrase ?? null, explanation } }
    },
  }
}
