import {
  type JsonMap,
  readIntField,
  readMapField,
  readMapList,
  readMapOrNull,
  readStringField,
  readStringOrNull,
} from '#core/api/json.ts'
import type { AiToolRun } from '#features/ai/hub/runs/ai-tool-run.ts'
import { SavedVersion } from '#features/ai/hub/runs/saved-version.ts'
import { stripMarkupForDirection } from '#ui/text/strip-markup-for-direction.ts'
import { detectTextDirectionByMajority } from '#ui/text/text-direction.ts'

/** An ad that the server has written and keeps, in several wordings. */
export type AdContent = ReturnType<typeof AdContent.fromJson>

export const AdContent = {
  fromJson(json: JsonMap) {
    const content = readMapField(json, 'content')
    return {
      id: readStringField(json, 'id'),
      version: readIntField(json, 'version'),
      /** The server still writes it. */
      isGenerating: json.status === 'generating',
      failureCode: readStringOrNull(json, 'failure_code'),
      title: readStringOrNull(json, 'title'),
      topic: readStringOrNull(json, 'topic'),
      channel:
        readStringOrNull(content, 'channel') ?? readStringField(readMapField(json, 'settings'), 'channel', 'general'),
      /** The key of the chosen wording. */
      selected: readStringOrNull(content, 'selected'),
      variants: readMapList(content, 'variants').map(AdVariant.fromJson),
      hooks: readMapList(json, 'hooks').map(AdHook.fromJson),
      versions: readMapList(json, 'versions').map(SavedVersion.fromJson),
      updatedAt: readStringOrNull(json, 'updated_at'),
    }
  },
}

const partKeys = ['headline', 'subheadline', 'hook', 'body', 'primary_benefit', 'cta', 'short_copy']

/** One wording of an ad. */
export type AdVariant = ReturnType<typeof AdVariant.fromJson>

const AdVariant = {
  fromJson: (json: JsonMap) => ({
    key: readStringField(json, 'key'),
    label: readStringField(json, 'label'),
    /** Only those that say something. */
    parts: new Map(
      partKeys.flatMap((part) => {
        const text = readStringField(json, part)
        return text.trim() ? [[part, text]] : []
      }),
    ),
    /** What is copied. */
    fullText: readStringField(json, 'full_text'),
  }),
}

/** A first line to choose from. */
export type AdHook = ReturnType<typeof AdHook.fromJson>

const AdHook = { fromJson: (json: JsonMap) => ({ text: readStringField(json, 'text') }) }

/** There is something to see, and not only a note that it was asked for. */
export const isWritten = ({ variants }: AdContent): boolean => variants.length > 0

export const selectedVariant = ({ variants, selected }: AdContent): AdVariant | undefined =>
  variants.find(({ key }) => key === selected) ?? variants[0]

/** The part that a hook replaces, or whose beginning it replaces. */
export const firstLineOf = ({ parts }: AdVariant): string =>
  parts.get('hook') ?? parts.get('headline') ?? parts.get('body') ?? ''

export function adLanguage(ad: AdContent): 'fa' | 'en' {
  const text = selectedVariant(ad)?.fullText ?? ''
  return text !== '' && detectTextDirectionByMajority(stripMarkupForDirection(text)) === 'ltr' ? 'en' : 'fa'
}

/** Claims that nothing in the request bears out. */
export type AdClaimCheck = ReturnType<typeof AdClaimCheck.fromJson>

const AdClaimCheck = {
  fromJson: (json: JsonMap) => ({
    /** "warnings", "fixed", "removed" or "clean". */
    status: readStringField(json, 'status', 'clean'),
    items: readMapList(json, 'items').map((item) => ({
      part: readStringField(item, 'part'),
      text: readStringField(item, 'text'),
      reasons: readMapList(item, 'reasons').map((reason) => readStringField(reason, 'label')),
      /** The key of the wording that it stands in. */
      variant: readStringOrNull(item, 'variant'),
    })),
  }),
}

/** What a finished run has brought. */
export const AdRunResult = {
  fromRun({ result }: Pick<AiToolRun, 'result'>) {
    const content = readMapOrNull(result, 'social')
    const claimCheck = readMapOrNull(result, 'claim_check')
    return {
      content: content && AdContent.fromJson(content),
      claimCheck: claimCheck && AdClaimCheck.fromJson(claimCheck),
      hooks: readMapList(result, 'hooks').map(AdHook.fromJson),
    }
  },
}
