import type { JsonMap } from '#core/api/json.ts'
import { onlyGiven } from '#core/api/only-given.ts'
import { pickOptionKey } from '#features/ai/hub/tools/tool-option.ts'
import { splitWordList } from '#ui/format/texts.ts'
import type { ResearchWriterConfig } from '../records/research-writer-config.ts'

/** What the user says about the text that is wanted. */
export type StartForm = ReturnType<typeof startForm>

/** What a new text is asked for with. */
export function startForm(config: ResearchWriterConfig, sourceText = '') {
  const wanted = (key: string) => config.defaults.get(key)
  const mode = wanted('mode') ?? config.defaultMode
  return {
    topic: '',
    sourceText,
    links: '',
    files: [] as readonly File[],
    audience: '',
    primaryKeyword: '',
    secondaryKeywords: '',
    instruction: '',
    language: pickOptionKey(config.languages, 'fa'),
    citationStyle: pickOptionKey(config.citationStyles, config.defaultCitationStyle),
    articleType: pickOptionKey(config.articleTypes, wanted('article_type')),
    /** Only what the user has chosen, though the first one shows. */
    purpose: undefined as string | undefined,
    style: pickOptionKey(config.styles, wanted('style')),
    length: pickOptionKey(config.lengths, wanted('length')),
    research: pickOptionKey(config.researchLevels, wanted('research')),
    mode: (config.modes.find(({ key }) => key === mode) ?? config.modes[0])?.key,
    recentOnly: false,
    /** Only what the user has chosen; until then the kind of text decides. */
    faq: undefined as boolean | undefined,
  }
}

export const includesFaq = ({ faq, articleType, purpose }: StartForm): boolean =>
  faq ?? (articleType === 'seo_article' || articleType === 'pillar_content' || purpose === 'seo')

/** The form's part of what a run is asked with. */
export function settingsInput({ isResearch, maxKeywords }: ResearchWriterConfig, form: StartForm): JsonMap {
  const settings = {
    topic: form.topic.trim(),
    language: form.language,
    citation_style: form.citationStyle,
    instruction: form.instruction.trim(),
    ...(isResearch
      ? { mode: form.mode }
      : {
          article_type: form.articleType,
          purpose: form.purpose,
          style: form.style,
          length: form.length,
          research: form.research,
          audience: form.audience.trim(),
          primary_keyword: form.primaryKeyword.trim(),
          secondary_keywords: splitWordList(form.secondaryKeywords).slice(0, maxKeywords),
        }),
  }
  const switches = isResearch ? { recent_only: form.recentOnly } : form.faq !== undefined && { include_faq: form.faq }
  return { ...onlyGiven(settings), ...switches }
}

/** Addresses can hold commas themselves: one separates only where the next address follows. */
export const sourceLinks = (text: string): string[] =>
  text
    .split(/\s+|[,،]+(?=https?:)/i)
    .map((link) => link.replace(/^[,،]+|[,،]+$/g, ''))
    .filter(Boolean)

const usualMaxLinks = 5

export const maxLinksOf = ({ maxLinks }: Pick<ResearchWriterConfig, 'maxLinks'>): number => maxLinks || usualMaxLinks
