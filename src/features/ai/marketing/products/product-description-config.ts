import {
  type JsonMap,
  readMapField,
  readMapList,
  readStringField,
  readStringList,
  readStringOrNull,
} from '#core/api/json.ts'
import { copyText } from '#core/theme/copy-text.ts'
import type { AiToolControl, AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { readFlags, readLimits } from '#features/ai/hub/tools/tool-config.ts'
import { optionLabel, pickOptionKey, readToolOptions, type ToolOption } from '#features/ai/hub/tools/tool-option.ts'

/** What the server says of the tool that describes products: its choices, limits and the sections of a description. */
export type ProductDescriptionConfig = ReturnType<typeof ProductDescriptionConfig.fromTool>

const overridable = ['brand', 'business', 'focus_keyword']

export const ProductDescriptionConfig = {
  fromTool({ raw, controls }: Pick<AiToolDefinition, 'raw' | 'controls'>) {
    const product = readMapField(raw, 'product')
    const input = readMapField(raw, 'input')
    return {
      actions: readToolOptions(product, 'actions'),
      sources: readToolOptions(product, 'sources'),
      categories: readToolOptions(product, 'categories'),
      /** What is worth telling about such goods. */
      categoryHints: new Map(
        readMapList(product, 'categories').flatMap((category) => {
          const hint = readStringField(category, 'hint')
          return hint ? [[readStringField(category, 'key'), hint]] : []
        }),
      ),
      modes: readToolOptions(product, 'modes'),
      tones: readToolOptions(product, 'tones'),
      languages: readToolOptions(product, 'languages'),
      scopes: readToolOptions(product, 'scopes'),
      sections: readToolOptions(product, 'sections'),
      /** Sections that are shown together. */
      tabs: readMapList(product, 'tabs').map((tab) => ({
        key: readStringField(tab, 'key'),
        label: readStringField(tab, 'label'),
        sections: readStringList(tab, 'sections'),
      })),
      factStatuses: readToolOptions(product, 'fact_statuses'),
      validationStatuses: readToolOptions(product, 'validation_statuses'),
      defaults: readMapField(product, 'defaults'),
      /** Such as "product_core", "fact_validation", "translation", "ad_copy", "seo" and "faq". */
      features: readFlags(readMapField(product, 'features')),
      /** "max_input_chars", "seo_title_chars" and "meta_description_chars". */
      limits: readLimits(readMapField(product, 'limits')),
      signInForMore: product.sign_in_for_more === true,
      inputPlaceholder: readStringOrNull(input, 'placeholder'),
      /** How the server words some of the form's fields. */
      inputOverrides: new Map(
        controls.flatMap((control) => (overridable.includes(control.key) ? [[control.key, control]] : [])),
      ) as ReadonlyMap<string, AiToolControl>,
    }
  },
}

export const canUseCatalogProduct = ({ features, sources }: ProductDescriptionConfig): boolean =>
  features.has('product_core') && sources.some(({ key }) => key === 'product')

/** A description can name its sections itself. */
export function sectionLabel({ sections }: ProductDescriptionConfig, section: string, own: JsonMap = {}): string {
  const label = own[section]
  return typeof label === 'string' ? label : optionLabel(sections, section)
}

/** What the field for a product's properties shows while it is empty; `fallback` for `copyText`. */
export function specsHint(config: ProductDescriptionConfig, category: string | undefined, fallback: string): string {
  const hint = config.categoryHints.get(category ?? '')
  if (hint !== undefined) return `${copyText('هر ویژگی در یک خط؛ مثلاً')}\n${hint}`
  return config.inputPlaceholder ?? copyText(fallback)
}

/** A field of the form as the server words it; `label` for `copyText`. */
export function inputOverride({ inputOverrides }: ProductDescriptionConfig, key: string, label: string, max: number) {
  const control = inputOverrides.get(key)
  return {
    label: control?.label.trim() || copyText(label),
    hint: control?.placeholder.trim() ?? '',
    maxChars: control?.maxChars || max,
  }
}

export const defaultOptionKey = (
  { defaults }: ProductDescriptionConfig,
  options: readonly ToolOption[],
  key: string,
): string | undefined => pickOptionKey(options, readStringOrNull(defaults, key))
