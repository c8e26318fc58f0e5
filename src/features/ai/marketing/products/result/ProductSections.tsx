/*
 * Shows the sections of a description under tabs, each as a part with its own copy, rewrite and
 * edit handlers. The config's tabs are first cut down to sections that have content, then the
 * selected tab is looked up among those left, and its sections are rendered. The selection lives
 * in the screen state and the running action in its actions, while a context from outside says
 * whether parts may be changed. Length limits come from the config by way of a small map from
 * section to limit name.
 */
import { use } from 'react'
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { OptionChipGroup } from '#features/ai/hub/input/OptionChipGroup.tsx'
import { PartsEditingContext } from '#features/ai/hub/result/PartsEditingContext.ts'
import { ResultPart } from '#features/ai/hub/result/ResultPart.tsx'
import { hasAction } from '#features/ai/hub/tools/tool-config.ts'
import { DirectionalText } from '../../DirectionalText.tsx'
import { LengthCount } from '../../LengthCount.tsx'
import { hasSectionContent, type ProductContent, sectionPlainText, sectionText } from '../product-content.ts'
import { sectionLabel } from '../product-description-config.ts'
import type { ProductDescriptionScreenState } from '../product-description-screen-state.ts'
import { openSectionEditor } from './ProductSectionEditor.tsx'
import { SectionContent } from './SectionContent.tsx'

/**
 * From a section to the name of its limit in the config. A section not listed here is looked up
 * under an empty name, and a limit that is not found counts as 0.
 */
const limits = new Map([
  ['seo_title', 'seo_title_chars'],
  ['meta_description', 'meta_description_chars'],
])

interface ProductSectionsProps {
  state: ProductDescriptionScreenState
  open: ProductContent
  isLocked: boolean
}

/** The sections of a description, group by group. Each goes into a field of its own in a shop, so each can be copied. */
export function ProductSections({ state, open, isLocked }: ProductSectionsProps) {
  const copyText = useCopyText()
  const { config, tab: selected } = useNotifierState(state)
  const { action } = useNotifierState(state.actions)
  // Read outside the provider rendered below, so this is the surrounding sheet's value. Parts
  // inside that provider read true in either case, which is why the handlers for rewriting and
  // editing depend on this constant instead.
  const isEditing = use(PartsEditingContext)
  // Each tab is copied with a shorter list, leaving the shared config as it was. A tab whose
  // sections are all empty disappears.
  const tabs = config.tabs
    .map((tab) => ({ ...tab, sections: tab.sections.filter((section) => hasSectionContent(open, section)) }))
    .filter(({ sections }) => sections.length > 0)
  // The selected tab may have been filtered out, or none may be selected yet. With tabs A and C
  // left and B selected, A is shown, while the state keeps its selection. With no tabs left, the
  // sections are an empty list.
  const tab = tabs.find(({ key }) => key === selected) ?? tabs[0]
  const sections = tab?.sections ?? []
  // Looks at the current tab only, so the heading returns on a tab that does not hold the title.
  // The texts must match exactly; without sections nothing matches, and the heading shows.
  const isTitleShown = sections.some((section) => sectionText(open, section) === open.title)

  // A lone tab needs no chips to choose from. The action "section:faq" marks just the faq part as
  // busy, while the lock reaches every part.
  return (
    <>
      {tabs.length > 1 && (
        <OptionChipGroup
          name="product-tab"
          label={copyText('بخش‌ها')}
          options={tabs}
          selected={tab?.key}
          onChange={(key) => state.selectTab(key)}
        />
      )}
      {!isTitleShown && (
        <DirectionalText
          as="h2"
          type="heading-5"
          text={open.title || copyText('توضیحات محصول')}
          language={open.title ? open.language : 'fa'}
        />
      )}
      {/* What each is, and how long it may be, shows before anybody changes it. */}
      <PartsEditingContext value>
        <div>
          {sections.map((section) => (
            <ResultPart
              key={section}
              part={section}
              label={sectionLabel(config, section, open.sectionLabels)}
              text={sectionPlainText(open, section)}
              isBusy={action === `section:${section}`}
              isLocked={isLocked}
              onCopy={() => void state.copySection(section)}
              onRewrite={
                isEditing && hasAction(config, 'section') ? () => void state.rebuildSection(section) : undefined
              }
              onEdit={isEditing ? () => void openSectionEditor(state, open, section) : undefined}
            >
              <div>
                <SectionContent content={open} section={section} />
                <LengthCount
                  text={sectionText(open, section)}
                  limit={config.limits.get(limits.get(section) ?? '') ?? 0}
                  data-testid={`limit-${section}`}
                />
              </div>
            </ResultPart>
          ))}
        </div>
      </PartsEditingContext>
    </>
  )
}
