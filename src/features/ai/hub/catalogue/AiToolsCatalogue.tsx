import { useCopyText } from '#core/theme/copy-text.ts'
import { SearchBox } from '#ui/fields/SearchBox.tsx'
import { AiIcon, NothingFoundIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { columnsFrom, EqualColumns } from '#ui/layout/EqualColumns.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { SelectChip } from '#ui/rows/SelectChip.tsx'
import { EmptyState } from '#ui/status/EmptyState.tsx'
import type { AiFeatureEntry } from '../tools/ai-feature-entry.ts'
import { AiToolFeatureCard } from './AiToolFeatureCard.tsx'
import { AiToolGrid } from './AiToolGrid.tsx'
import { AiToolsHero } from './AiToolsHero.tsx'
import { type AiToolCategory, aiToolCategories, findAiTools } from './tool-search.ts'

interface AiToolsCatalogueProps {
  entries: readonly AiFeatureEntry[]
  searchText: string
  setSearchText: (text: string) => void
  category: AiToolCategory
  setCategory: (category: AiToolCategory) => void
}

const featuredColumns = columnsFrom([[600, 2]], 1)

export function AiToolsCatalogue(props: AiToolsCatalogueProps) {
  const { entries, searchText, setSearchText, category, setCategory } = props
  const copyText = useCopyText()
  if (entries.length === 0) {
    return (
      <EmptyState
        title={copyText('فعلاً ابزاری در دسترس نیست')}
        message={copyText('کمی بعد دوباره سر بزنید.')}
        icon={AiIcon}
      />
    )
  }
  const { featured, rest } = findAiTools(entries, category, searchText)
  return (
    <Column gap={16}>
      <AiToolsHero />
      <SearchBox hint={copyText('جست‌وجو در ابزارها...')} initial={searchText} onSearch={setSearchText} instant />
      {featured.length > 0 && (
        <EqualColumns columns={(width) => Math.min(featuredColumns(width), featured.length)}>
          {featured.map((entry) => (
            <AiToolFeatureCard key={entry.key} entry={entry} />
          ))}
        </EqualColumns>
      )}
      <Row gap={8} wrap>
        {aiToolCategories.map(([key, label, icon]) => (
          <SelectChip
            key={key}
            label={copyText(label)}
            icon={icon}
            iconColor={key === category ? 'readable-accent' : 'text-secondary'}
            selected={key === category}
            onPress={() => setCategory(key)}
          />
        ))}
      </Row>
      {rest.length > 0 && <AiToolGrid entries={rest} />}
      {featured.length + rest.length === 0 && (
        <EmptyState
          title={copyText('ابزاری پیدا نشد')}
          message={copyText('جست‌وجو یا دسته‌بندی دیگری را امتحان کنید.')}
          icon={NothingFoundIcon}
        />
      )}
    </Column>
  )
}
