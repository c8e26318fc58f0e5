import { useState } from 'react'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { Text } from '#ui/text/Text.tsx'
import { FilterButton } from './FilterButton.tsx'
import { SearchBox } from './SearchBox.tsx'
import { SearchDoor } from './SearchDoor.tsx'

export const title = 'Search boxes'

export default function SearchBoxDemo() {
  const [query, setQuery] = useState('')
  const [isFiltered, setFiltered] = useState(false)
  return (
    <Column gap={16}>
      <Row gap={8}>
        <Column grow>
          <SearchBox hint="نام بازی را جست‌وجو کنید…" onSearch={setQuery} />
        </Column>
        <FilterButton isActive={isFiltered} onPress={() => setFiltered(!isFiltered)} />
      </Row>
      <SearchBox outlined initial="استیم" hint="جست‌وجو…" onSearch={setQuery} />
      <SearchDoor hint="جست‌وجوی بازی…" onPress={() => {}} />
      <Text type="body-3">جست‌وجو: {query}</Text>
    </Column>
  )
}
