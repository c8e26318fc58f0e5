import { useState } from 'react'
import { Column } from '#ui/layout/Column.tsx'
import { Text } from '#ui/text/Text.tsx'
import { SearchBox } from './SearchBox.tsx'

export const title = 'Search boxes'

export default function SearchBoxDemo() {
  const [query, setQuery] = useState('')
  return (
    <Column gap={16}>
      <SearchBox hint="نام بازی را جست‌وجو کنید…" onSearch={setQuery} />
      <SearchBox outlined initial="استیم" hint="جست‌وجو…" onSearch={setQuery} />
      <Text type="body-3">جست‌وجو: {query}</Text>
    </Column>
  )
}
