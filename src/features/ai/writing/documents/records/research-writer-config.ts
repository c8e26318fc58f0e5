import {
  isJsonMap,
  type JsonMap,
  readIntField,
  readMapField,
  readMapList,
  readMapOrNull,
  readStringField,
  readStringList,
  readStringOrNull,
} from '#core/api/json.ts'
import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { readLimits, readTexts } from '#features/ai/hub/tools/tool-config.ts'
import { readToolOptions } from '#features/ai/hub/tools/tool-option.ts'

/** What the two writers of long texts offer, as the tool's definition says. */
export type ResearchWriterConfig = ReturnType<typeof ResearchWriterConfig.fromTool>

const usualStages = [
  'planning',
  'searching',
  'fetching_sources',
  'evaluating_sources',
  'extracting_evidence',
  'writing',
  'verifying',
]

export const ResearchWriterConfig = {
  fromTool({ slug, controls, raw }: Pick<AiToolDefinition, 'slug' | 'controls' | 'raw'>) {
    const isResearch = slug === 'research_writer'
    const [writing, article, research] = ['writing', 'article', 'research'].map((section) => readMapField(raw, section))
    return {
      slug,
      /** A report from sources; else an article with an outline. */
      isResearch,
      actions: readToolOptions(isResearch ? research! : article!, 'actions'),
      articleTypes: readToolOptions(article!, 'types'),
      purposes: readToolOptions(article!, 'purposes'),
      styles: readToolOptions(article!, 'styles'),
      lengths: readToolOptions(article!, 'lengths'),
      /** How much an article draws on the web. */
      researchLevels: readToolOptions(article!, 'research'),
      maxKeywords: readIntField(article!, 'max_keywords', 10),
      maxSections: readIntField(article!, 'max_sections', 24),
      modes: readMapList(research!, 'modes').map(ResearchMode.fromJson),
      defaultMode: readStringOrNull(research!, 'default_mode'),
      stages: textsOr(research!, 'stages', usualStages),
      /** The web can be searched for sources. */
      isResearchEnabled: research!.enabled !== false,
      languages: readToolOptions(writing!, 'languages'),
      citationStyles: readToolOptions(writing!, 'citation_styles'),
      defaultCitationStyle: readStringOrNull(writing!, 'default_citation_style'),
      limits: readLimits(readMapField(writing!, 'limits')),
      exportFormats: textsOr(writing!, 'export_formats', ['markdown', 'docx']),
      /** What is said of a paragraph's evidence, by its status. */
      paragraphStatuses: readTexts(writing!.paragraph_statuses),
      signInToWrite: writing!.sign_in_to_write === true,
      maxFiles: maxCount(raw, 'files'),
      maxLinks: maxCount(raw, 'urls'),
      /** Of the source's text, in characters as a reader counts them; 0 is no limit. */
      maxSourceLength: readIntField(readMapField(raw, 'input'), 'max_chars'),
      placeholder: readStringOrNull(readMapField(raw, 'input'), 'placeholder'),
      defaults: new Map(controls.flatMap(({ key, defaultValue }) => (defaultValue ? [[key, defaultValue]] : []))),
    }
  },
}

export type ResearchMode = ReturnType<typeof ResearchMode.fromJson>

const ResearchMode = {
  fromJson: (json: JsonMap) => ({
    key: readStringField(json, 'key'),
    label: readStringField(json, 'label'),
    minSources: readIntField(json, 'min_sources', 1),
    words: readIntField(json, 'words'),
  }),
}

const textsOr = (json: JsonMap, key: string, usual: readonly string[]): readonly string[] =>
  Array.isArray(json[key]) ? readStringList(json, key) : usual

/** A tool that takes none of a kind has no section for it. */
function maxCount(raw: JsonMap, section: string): number {
  const limits = readMapOrNull(raw, section)
  return isJsonMap(limits) ? readIntField(limits, 'max_count', 5) : 0
}

/** How long a title or heading may be. */
export const limitFor = ({ limits }: Pick<ResearchWriterConfig, 'limits'>, key: string): number =>
  limits.get(key) ?? 160
