import type { ComponentProps } from 'react'
import { ApiException } from '#core/api/api-exception.ts'
import { useNavigator } from '#core/navigation/react.tsx'
import { useCopyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { StoreIcon } from '#ui/icons.tsx'
import { PageFrame } from '#ui/layout/PageFrame.tsx'
import { WayOnContext } from '#ui/status/WayOnContext.ts'
import { sellerPanelLocation } from './locations.ts'

/** The frame of the seller's pages, most of which are forms. */
export const SellerPageScaffold = (props: ComponentProps<typeof PageFrame>) => (
  <WayOnContext value={wayToPanel}>
    <PageFrame dragHidesKeyboard {...props} />
  </WayOnContext>
)

/** Whoever has no store yet finds on the panel how to get one. */
const wayToPanel = (error: unknown) =>
  error instanceof ApiException && error.kind === 'ACTION_NOT_ALLOWED' && <PanelButton />

function PanelButton() {
  const copyText = useCopyText()
  const navigator = useNavigator()
  return (
    <AppButton
      label={copyText('پنل فروشنده')}
      onPress={() => navigator.replace(sellerPanelLocation)}
      variant="secondary"
      icon={StoreIcon}
      fullWidth={false}
    />
  )
}
