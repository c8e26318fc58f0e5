import { useState } from 'react'
import { ApiException } from '#core/api/api-exception.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { AppTextField } from '#ui/fields/AppTextField.tsx'
import { EmptyIcon, SearchIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { columnsFrom } from '#ui/layout/EqualColumns.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { EmptyState } from '#ui/status/EmptyState.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { PagedListView } from './PagedListView.tsx'
import type { FetchPage } from './paged-list-controller.ts'
import { usePagedList } from './use-paged-list.ts'

export const title = 'Paged lists'

const answerAfter = async (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds))

const loaders = {
  filled: async (page) => {
    await answerAfter(600)
    return { items: Array.from({ length: 10 }, (_, index) => page * 10 + index - 9), hasMore: page < 4, page }
  },
  empty: async (page) => ({ items: [], hasMore: false, page }),
  failing: async () => {
    throw new ApiException('NETWORK', 'اتصال اینترنت برقرار نیست.')
  },
  'failing later': async (page) => {
    if (page > 1) throw new ApiException('NETWORK', '')
    return { items: [1, 2, 3], hasMore: true, page }
  },
  loading: () => new Promise<never>(() => {}),
  '10,000 rows': async (page) => ({
    items: Array.from({ length: 10_000 }, (_, index) => index + 1),
    hasMore: false,
    page,
  }),
} satisfies Record<string, FetchPage<number>>

type State = keyof typeof loaders

function OrderCard({ number }: { number: number }) {
  return (
    <AppCard>
      <Row gap={12}>
        <Column gap={4} grow>
          <Text weight={700}>سفارش {number}</Text>
          <Text type="body-3">گیفت کارت · 1405/07/{String((number % 30) + 1).padStart(2, '0')}</Text>
        </Column>
        <Text weight={800}>{number * 12},000</Text>
      </Row>
    </AppCard>
  )
}

export default function PagedListDemo() {
  const [state, setState] = useState<State>('filled')
  const [isGrid, setGrid] = useState(false)
  const [query, setQuery] = useState('')
  const list = usePagedList<number>(loaders[state], { question: state + query, keyOf: String })
  return (
    <Column style={{ blockSize: 640 }}>
      <Row gap={8} wrap dir="ltr">
        {(Object.keys(loaders) as State[]).map((name) => (
          <AppButton key={name} variant="ghost" fullWidth={false} label={name} onPress={() => setState(name)} />
        ))}
        <AppButton variant="ghost" fullWidth={false} label="grid" onPress={() => setGrid(!isGrid)} />
      </Row>
      <PagedListView
        list={list}
        header={
          <Column padding={{ x: 16, top: 8 }}>
            <AppTextField
              hint="جست‌وجو در سفارش‌ها…"
              value={query}
              onChange={setQuery}
              start={<SearchIcon size={20} />}
            />
          </Column>
        }
        renderItem={(number) => <OrderCard number={number} />}
        columns={isGrid ? columnsFrom([[600, 3]], 2) : undefined}
        placeholders={[1, 2, 3]}
        empty={<EmptyState icon={EmptyIcon} title="سفارشی نیست" message="سفارش‌های شما اینجا نمایش داده می‌شوند." />}
      />
    </Column>
  )
}
