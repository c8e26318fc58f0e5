/*
 * Watches one activation and hosts the page around it. The activation comes from its provider,
 * while passing matters such as refreshing, arrivals and shown codes come from
 * NumberOrderPageState. Both meet in NumberOrderBody, which AsyncValueView draws with the loaded
 * value.
 */
import { useState } from 'react'
import { useNavigator, usePage } from '#core/navigation/react.tsx'
import { useContainer, useNotifier, useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { IconButton } from '#ui/buttons/IconButton.tsx'
import { Spinner } from '#ui/buttons/Spinner.tsx'
import { RetryIcon } from '#ui/icons.tsx'
import { PageFrame } from '#ui/layout/PageFrame.tsx'
import { SecureContent } from '#ui/overlays/SecureContent.tsx'
import { AsyncValueView } from '#ui/status/AsyncValueView.tsx'
import { activationProvider } from '../providers.ts'
import { activationSkeleton } from '../sample-numbers.ts'
import styles from './activation.module.css'
import { NumberOrderBody } from './NumberOrderBody.tsx'
import { NumberOrderPageState } from './number-order-page-state.ts'

/** One rented number: waits with the user for its codes. */
export function NumberOrderPage({ activationId }: { activationId: string }) {
  const copyText = useCopyText()
  const container = useContainer()
  const navigator = useNavigator()
  const { id: pageId } = usePage()
  const activation = useWatch(activationProvider(activationId))
  // The page state is given the container, the navigator and both ids, so it works outside the
  // components; the hook returns its current values and the object to call.
  const [values, page] = useNotifier(() => new NumberOrderPageState(container, navigator, { pageId, activationId }))
  // Held in state so that later renders pass the same sample instead of a new one.
  const [sample] = useState(activationSkeleton)
  // Undefined until the activation has a value, and the title is the general one until then.
  const service = activation.value?.service
  // Refreshing through the frame calls reload, while the button and a retry call refresh. The
  // button gives way to a spinner while refreshing is set, so it can't be pressed again meanwhile.
  return (
    <SecureContent>
      <PageFrame
        title={service ? copyText('شمارهٔ ') + service : copyText('شماره مجازی')}
        onRefresh={() => page.reload()}
        actions={
          values.refreshing ? (
            <span className={styles.refreshing}>
              <Spinner size={20} />
            </span>
          ) : (
            <IconButton icon={RetryIcon} size={20} label={copyText('به‌روزرسانی')} onPress={() => void page.refresh()} />
          )
        }
      >
        <AsyncValueView
          value={activation}
          sample={sample}
          onRetry={() => void page.refresh()}
          elsewhere={{ label: copyText('سفارش‌ها'), location: '/orders' }}
        >
          {(shown) => <NumberOrderBody activation={shown} values={values} page={page} />}
        </AsyncValueView>
      </PageFrame>
    </SecureContent>
  )
}
