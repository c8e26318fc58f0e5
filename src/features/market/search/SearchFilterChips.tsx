/*
 * Shows the filters as chips and reports each change to the parent, which holds them. Category and
 * sort open a choice and wait for its answer, while instant delivery switches on and off in place.
 * A report holds just the field that changed, so the parent has to merge it into the rest.
 */
import { ArrowDownWideNarrow } from 'lucide-react'
import { useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { alongText, BoltIcon, LayersIcon } from '#ui/icons.tsx'
import { ScrollStrip } from '#ui/layout/ScrollStrip.tsx'
import { SelectChip } from '#ui/rows/SelectChip.tsx'
import { marketCategoriesProvider, type SearchFilters } from '../market-repository.ts'
import { chooseOption } from './choose-option.tsx'

/**
 * Made once, outside the component: a component type created during a render would be new each
 * time, and React would mount the icon afresh.
 */
const SortIcon = alongText(ArrowDownWideNarrow)

/**
 * The first entry must stay first, because the sort chip falls back on its label when the key is
 * not in this list.
 */
const marketSortOptions = [
  { key: '', label: 'مرتبط‌ترین' },
  { key: 'popular', label: 'پرفروش‌ترین' },
  { key: 'cheapest', label: 'ارزان‌ترین' },
  { key: 'newest', label: 'تازه‌ترین' },
  { key: 'instant', label: 'تحویل آنی اول' },
]

interface SearchFilterChipsProps {
  filters: SearchFilters
  onChange: (change: Partial<SearchFilters>) => void
}

export function SearchFilterChips({ filters: { category, sort, delivery }, onChange }: SearchFilterChipsProps) {
  const copyText = useCopyText()
  // Until the categories are there, the choice offers just the entry for all of them, and the chip
  // shows the bare slug of a category that is already set.
  const loaded = useWatch(marketCategoriesProvider).value ?? []
  const categories = [
    { key: '', label: copyText('همهٔ دسته‌ها') },
    ...loaded.map(({ slug, name }) => ({ key: slug, label: name })),
  ]
  // Translated here and not in the list above, since `copyText` comes from a hook.
  const sorts = marketSortOptions.map(({ key, label }) => ({ key, label: copyText(label) }))

  const chooseCategory = async () => {
    const chosen = await chooseOption({ title: copyText('دسته‌بندی'), options: categories, selected: category })
    // Undefined means that nothing was chosen. A plain truth test would not do, as the key for all
    // categories is falsy too and has to reach the parent to clear the filter.
    if (chosen !== undefined) onChange({ category: chosen })
  }
  const chooseSort = async () => {
    const chosen = await chooseOption({ title: copyText('ترتیب'), options: sorts, selected: sort })
    // The same test as for the category, so that the first sort can be chosen again after another
    // one.
    if (chosen !== undefined) onChange({ sort: chosen })
  }
  return (
    <ScrollStrip>
      <SelectChip
        data-testid="market-search-category"
        icon={LayersIcon}
        label={categories.find(({ key }) => key === category)?.label ?? category}
        selected={category !== ''}
        onPress={() => void chooseCategory()}
      />
      <SelectChip
        data-testid="market-search-instant"
        icon={BoltIcon}
        label={copyText('فقط تحویل آنی')}
        selected={delivery !== ''}
        onPress={() => onChange({ delivery: delivery ? '' : 'instant' })}
      />
      <SelectChip
        data-testid="market-search-sort"
        icon={SortIcon}
        label={(sorts.find(({ key }) => key === sort) ?? sorts[0]!).label}
        selected={sort !== ''}
        onPress={() => void chooseSort()}
      />
    </ScrollStrip>
  )
}
