import { useContainer, useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { Spinner } from '#ui/buttons/Spinner.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Text } from '#ui/text/Text.tsx'
import { steamSearchProvider } from '../providers.ts'
import { SteamHitRow } from './SteamHitRow.tsx'

export function SteamSearchResults({ query, isGift }: { query: string; isGift: boolean }) {
  const copyText = useCopyText()
  const container = useContainer()
  const search = steamSearchProvider(query)
  const { value: hits, error } = useWatch(search)
  if (hits && hits.length > 0) {
    return (
      <Column gap={10}>
        {hits.map((hit, index) => (
          <SteamHitRow key={index} hit={hit} isGift={isGift} />
        ))}
      </Column>
    )
  }
  return (
    <Column gap={8} align="center" padding={{ y: 32 }}>
      {hits ? (
        <Text color="text-secondary">{copyText('بازی‌ای با این نام پیدا نشد.')}</Text>
      ) : error === undefined ? (
        <Spinner size={32} />
      ) : (
        <>
          <Text color="text-secondary">{copyText('جست‌وجو ممکن نشد؛ دوباره تلاش کنید.')}</Text>
          <AppButton
            variant="ghost"
            fullWidth={false}
            label={copyText('تلاش دوباره')}
            onPress={() => container.invalidate(search)}
          />
        </>
      )}
    </Column>
  )
}
