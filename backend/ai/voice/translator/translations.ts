/*
 * Plans the runs of the translator: a new translation, another wording of an earlier one, its
 * reversal or its explanation. A plan states price and stages at once, while the model is asked
 * only in its finish step. Finished translations are remembered by their run, and that memory is
 * what refinements and lookups draw on. Reversals and explanations are not remembered, so they
 * can't be refined in turn.
 */
import type { ToolContext } from '#backend/ai/hub/ai-tool.ts'
import { unchangedRun } from '#backend/ai/hub/failed-run.ts'
import { type Language, languageOf } from '#backend/ai/hub/languages.ts'
import { labelOf } from '#backend/ai/hub/options.ts'
import { goesOnIn } from '#backend/ai/hub/text-tools/handoffs.ts'
import type { LanguageModel } from '#backend/ai/model/language-model.ts'
import { ClientFault, fail } from '#backend/core/answers.ts'
import type { Owner } from '#backend/core/owner.ts'
import type { Run, RunEnd, RunPlan } from '#backend/core/runs.ts'
import type { Backend } from '#backend/parts.ts'
import type { Glossary } from './glossary.ts'
import { type Translation, translateText } from './translate-text.ts'
import { resultOf, type TranslationRequest } from './translation-result.ts'
import { alternativesMaxChars, reverseNotice } from './translator-definition.ts'
import { sourceOf, type TranslatorInput } from './translator-input.ts'
import { contexts, domains } from './translator-options.ts'
import { explain, type Order, readLanguage } from './written-translation.ts'

/** One that its user can find again. */
export interface Made {
  run: Run
  request: TranslationRequest
  translation: Translation
  at: string
  platform: string
}

/** Of a long text only the beginning is explained. */
const explainedSentences = 20

const other = (language: Language): Language => (language === 'fa' ? 'en' : 'fa')

/** Translates, and remembers what for those who want it another way. */
export class Translations {
  /**
   * Keyed by the run object itself, not by its id, so lookups work only with the same object that
   * keep was given. Weak keys let an entry go once nothing else holds its run.
   */
  readonly #made = new WeakMap<Run, Made>()

  constructor(
    private readonly backend: Pick<Backend, 'clock' | 'model' | 'runs' | 'uploads'>,
    readonly glossary: Glossary,
  ) {}

  /** What a run ends with that has translated something. */
  keep(run: Run, { request, translation }: Pick<Made, 'request' | 'translation'>): RunEnd {
    // The request is stored as it was finally settled, so that refinements start from the real
    // languages and manner.
    this.#made.set(run, { run, request, translation, at: this.backend.clock.iso(), platform: 'android' })
    return {
      output: translation.text,
      result: resultOf(request, translation),
      ...goesOnIn(run, 'summarizer', 'text_to_speech'),
    }
  }

  /** Without what became of them later: refinements that only say something about a translation. */
  of(owner: Owner): Made[] {
    // Runs without a remembered translation give an empty list, which flatMap drops.
    return this.backend.runs.of(owner, 'natural_translator').flatMap((run) => this.#made.get(run) ?? [])
  }

  /**
   * Fails with 404 when the run exists but has no remembered translation, as for an explanation.
   */
  find(owner: Owner, runId: string): Made {
    return this.#made.get(this.backend.runs.find(owner, runId)) ?? fail('NOT_FOUND', 404, 'این ترجمه پیدا نشد.')
  }

  /**
   * Without an earlier run this is a new translation. Otherwise the refinement decides: explain
   * and reverse have plans of their own, any other is taken as the new manner, and none at all
   * means "again" in the same manner.
   */
  planFor(input: TranslatorInput, context: ToolContext): RunPlan {
    const { refine_of: earlierId, refinement, phrase } = input
    if (!earlierId) return this.#translating(this.#requestOf(input, context), context.owner)
    const earlier = this.#made.get(context.earlier(earlierId))
    if (!earlier) throw new ClientFault('this run has translated nothing')
    if (refinement === 'explain') return this.#explaining(earlier, phrase)
    if (refinement === 'reverse') return this.#reversing(earlier, context.owner)
    const { request, translation } = earlier
    const order = refinement ?? 'again'
    const manner = order === 'again' ? request.manner : order
    // Text, languages and glossary choice carry over from the earlier request, while precision and
    // its price do not.
    const again = { ...request, manner, isPrecise: false, price: 1 }
    return this.#translating(again, context.owner, { translation, order })
  }

  /**
   * Settles languages, manner and price from the input. If the target is "fa" and the detected
   * language is also "fa", the direction is provisionally set to "en" and marked uncertain; the
   * finish step then has the text read to decide.
   */
  #requestOf(input: TranslatorInput, context: ToolContext): TranslationRequest {
    const source = sourceOf(input, context, this.backend.uploads)
    const detected = languageOf(source.text)
    const wanted = input.source_language ?? 'auto'
    const from = wanted === 'auto' ? detected : wanted
    const { context: use, mode = 'natural' } = input
    // The use picks a manner only while the mode is natural: "work" gives formal, but "work" with
    // the mode literal stays literal.
    const byUse = use === 'work' ? 'formal' : use === 'friends' ? 'casual' : mode
    // The price counts every started 500 characters: 1200 characters cost 3 credits, or 6 in high
    // quality.
    return {
      ...source,
      isDetected: wanted === 'auto',
      isUncertain: wanted === 'auto' && detected === input.target_language,
      from,
      // A text that is in the wanted language already goes the other way.
      to: input.target_language && input.target_language !== from ? input.target_language : other(from),
      manner: mode === 'natural' ? byUse : mode,
      use:
        [use !== 'general' && use !== 'custom' && labelOf(contexts, use), input.context_note]
          .filter(Boolean)
          .join('؛ ') || null,
      domain: input.domain ?? 'general',
      brandId: input.brand_profile_id,
      usesGlossary: input.use_glossary ?? true,
      wantsAlternatives: input.alternatives ?? true,
      isPrecise: input.quality === 'high',
      price: Math.ceil(source.text.length / 500) * (input.quality === 'high' ? 2 : 1),
    }
  }

  /**
   * Shared by new translations and new wordings; the latter pass the earlier translation along, so
   * that the model knows what to depart from and an identical answer can be recognised.
   */
  #translating(asked: TranslationRequest, owner: Owner, earlier?: { translation: Translation; order: Order }): RunPlan {
    const { text, isFile, manner } = asked
    const { model } = this.backend
    // Long texts get no alternatives, whatever was asked.
    const hasOthers = asked.wantsAlternatives && text.length <= alternativesMaxChars
    return {
      credits: asked.price,
      members: { input: isFile ? '' : text },
      stages: [{ key: 'translating', label: isFile ? 'در حال ترجمهٔ فایل' : 'در حال ترجمه', seconds: isFile ? 4 : 2 }],
      finish: async (run) => {
        // The direction that was read must come last to replace the provisional one; when nothing
        // is uncertain, spreading false adds nothing. Clearing the mark keeps later refinements
        // from asking the model again.
        const request = { ...asked, ...(asked.isUncertain && (await directionOf(model, text))), isUncertain: false }
        // Has to follow the line above, since terms are looked up by the settled source language.
        const terms = request.usesGlossary ? this.glossary.termsFor(owner, request.from, request.brandId) : []
        const translation = await translateText(model, text, {
          ...wishesOf(request),
          terms,
          isPrecise: request.isPrecise,
          others: hasOthers ? (['formal', 'casual'] as const).filter((other) => other !== manner) : [],
          earlier,
        })
        // Also true when there are no segments at all.
        const isSame = translation.segments.every(({ source, target }) => source === target)
        // Returns before keep, so an unchanged run is not remembered and can't be refined.
        if (isSame || translation.text === earlier?.translation.text) return unchangedRun()
        return this.keep(run, { request, translation })
      },
    }
  }

  /**
   * Translates the result back literally, so that users can compare it with what they wrote. If
   * the source language was neither of the two, the way back leads to the other one of the pair.
   */
  #reversing({ request, translation }: Made, owner: Owner): RunPlan {
    const { from, to, brandId } = request
    const { text } = translation
    return {
      credits: 1,
      members: { input: text },
      stages: [{ key: 'translating', label: 'در حال ترجمهٔ معکوس', seconds: 1 }],
      finish: async () => {
        const reversed: TranslationRequest = { ...request, text, from: to, to: from ?? other(to), manner: 'literal' }
        const terms = this.glossary.termsFor(owner, to, brandId)
        const back = await translateText(this.backend.model, text, { ...wishesOf(reversed), terms })
        const notices = [{ code: 'reverse', text: reverseNotice }]
        // The kind and notices stand after the spread because they replace those of an ordinary
        // result.
        return { output: back.text, result: { ...resultOf(reversed, back), kind: 'reverse', notices } }
      },
    }
  }

  #explaining({ translation }: Made, phrase?: string): RunPlan {
    return {
      credits: 1,
      stages: [{ key: 'explaining', label: 'در حال نوشتن توضیح', seconds: 1 }],
      finish: async () => {
        const { segments } = translation
        // The phrase may come from either side, the source or its translation. Without a phrase
        // nothing is found.
        const found = segments.filter(
          ({ source, target }) => phrase && (source.includes(phrase.trim()) || target.includes(phrase.trim())),
        )
        // Falls back to the opening sentences when the phrase is missing or matches no segment.
        const about = found.length > 0 ? found : segments.slice(0, explainedSentences)
        const explanation = await explain(this.backend.model, {
          phrase,
          text: about.map(({ source }) => source).join(' '),
          translation: about.map(({ target }) => target).join(' '),
        })
        return { output: explanation, result: { kind: 'explanation', phrase: phrase ?? null, explanation } }
      },
    }
  }
}

/** For a text whose letters are those of the wanted language. */
async function directionOf(model: LanguageModel, text: string): Promise<Pick<TranslationRequest, 'from' | 'to'>> {
  // Called only when the detected language equals the wanted one, so detecting it again yields the
  // target. Persian letters with "fa" wanted: if the model reads "fa", the text goes to "en"; if
  // it reads anything else, it goes to "fa".
  const wanted = languageOf(text)
  const from = await readLanguage(model, text, wanted)
  return { from, to: from === wanted ? other(wanted) : wanted }
}

const wishesOf = ({ to, manner, use, domain }: TranslationRequest) => ({
  to,
  manner,
  use,
  field: domain === 'general' ? null : labelOf(domains, domain),
})
