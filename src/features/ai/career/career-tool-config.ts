import { actionPath } from '#core/api/action-path.ts'
import {
  isJsonMap,
  type JsonMap,
  readBoolField,
  readIntField,
  readMapField,
  readMapList,
  readStringField,
  readStringList,
  readStringOrNull,
} from '#core/api/json.ts'
import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { readFlags, readLimits, readTexts } from '#features/ai/hub/tools/tool-config.ts'
import { readToolOptions } from '#features/ai/hub/tools/tool-option.ts'

export const careerTool = 'resume_builder'

/** What the server offers around resumes: choices, forms, limits and addresses. */
export type CareerToolConfig = ReturnType<typeof CareerToolConfig.fromTool>

export const CareerToolConfig = {
  fromTool({ raw }: Pick<AiToolDefinition, 'raw'>) {
    const section = readMapField(raw, 'career')
    const input = readMapField(raw, 'input')
    const paths = readMapField(section, 'paths')
    return {
      actions: readToolOptions(section, 'actions'),
      languages: readToolOptions(section, 'languages'),
      /** Kinds of resumes; "job_targeted" is none that users choose. */
      modes: readToolOptions(section, 'modes'),
      templates: readMapList(section, 'templates').map(ResumeTemplate.fromJson),
      defaultTemplate: readStringOrNull(section, 'default_template'),
      polishStyles: readToolOptions(section, 'polish_styles'),
      /** The sections of a profile, in their order. */
      sections: readToolOptions(section, 'sections'),
      /** What the form of each section asks for: the kind of each field, in their order. */
      fieldKinds: readFieldKinds(section),
      contactFields: readStringList(section, 'contact_fields'),
      personalFields: readStringList(section, 'personal_fields'),
      /** Those personal fields that nobody needs to apply. */
      sensitiveFields: readStringList(section, 'sensitive_fields'),
      languageLevels: readToolOptions(section, 'language_levels'),
      skillLevels: readToolOptions(section, 'skill_levels'),
      employmentTypes: readToolOptions(section, 'employment_types'),
      atsStatuses: readTexts(section.ats_statuses),
      atsStatement: readStringOrNull(section, 'ats_statement'),
      /** The steps in which the profile is filled in. */
      wizard: readToolOptions(section, 'wizard'),
      /** Such as "career_profile", "free_text", "ats_check" and "pdf_export". */
      features: readFlags(readMapField(section, 'features')),
      /** "max_resumes", "max_skills" and the like; 0 is no limit. */
      limits: readLimits(readMapField(section, 'limits')),
      /** The endings of the files that a profile can be read from. */
      importTypes: readStringList(section, 'import_types'),
      paths: {
        profile: safePath(paths, 'profile', '/career/profile'),
        resumes: safePath(paths, 'resumes', '/ai/resumes'),
        jobs: safePath(paths, 'jobs', '/ai/career/jobs'),
        imports: safePath(paths, 'imports', '/ai/career/imports'),
        estimate: safePath(paths, 'estimate', '/ai/resumes/estimate'),
      },
      signInForMore: readBoolField(section, 'sign_in_for_more'),
      /** Of what users write freely about their work; 0 is no limit. */
      inputMaxChars: readIntField(input, 'max_chars'),
      inputPlaceholder: readStringOrNull(input, 'placeholder'),
    }
  },
}

/** Whole working lives go there. */
const safePath = (paths: JsonMap, key: string, usual: string) => actionPath(readStringField(paths, key, usual)) ?? usual

function readFieldKinds(section: JsonMap): ReadonlyMap<string, ReadonlyMap<string, string>> {
  const forms = Object.entries(readMapField(section, 'fields'))
  return new Map(forms.flatMap(([key, kinds]) => (isJsonMap(kinds) ? [[key, readTexts(kinds)]] : [])))
}

export type ResumeTemplate = ReturnType<typeof ResumeTemplate.fromJson>

export const ResumeTemplate = {
  fromJson: (json: JsonMap) => ({
    key: readStringField(json, 'key'),
    name: readStringField(json, 'name'),
    description: readStringField(json, 'description'),
    /** None means all. */
    languages: readStringList(json, 'languages'),
    hasPhoto: readBoolField(json, 'photo'),
    /** Read well by the software of employers. */
    isAtsFriendly: readBoolField(json, 'ats_friendly'),
    columns: readIntField(json, 'columns', 1),
  }),
}

type Templates = Pick<CareerToolConfig, 'templates' | 'defaultTemplate'>

export const templatesFor = ({ templates }: Templates, language: string | undefined): readonly ResumeTemplate[] =>
  templates.filter(({ languages }) => languages.length === 0 || languages.includes(language ?? ''))

/** The wanted template where it is offered for that language, else the usual one, else the first. */
export function templateKeyFor(config: Templates, language: string | undefined, wanted?: string): string | undefined {
  const offered = templatesFor(config, language)
  const find = (key?: string | null) => offered.find((template) => template.key === key)
  return (find(wanted) ?? find(config.defaultTemplate) ?? offered[0])?.key
}
