import { useState } from 'react'
import { unlessDone } from '#core/api/unless-done.ts'
import type { Container } from '#core/state/container.ts'
import { copyText, useCopyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { AppTextField } from '#ui/fields/AppTextField.tsx'
import { amountInputFormatter } from '#ui/fields/input-formatters.ts'
import { Column } from '#ui/layout/Column.tsx'
import { NoticeWrapper } from '#ui/overlays/notice-wrapper.ts'
import { showUserSheet } from '#ui/overlays/user-sheet.ts'
import { Text } from '#ui/text/Text.tsx'
import type { MarketAlert } from './market-alert.ts'
import { alertsProvider, savedRepositoryProvider } from './saved-repository.ts'

/** For a signed-in user: asks below which price they want to hear of a product. */
export async function createPriceAlertFlow(container: Container, productSlug: string): Promise<void> {
  const target = await showUserSheet<string>(container, {
    title: copyText('هشدار کاهش قیمت'),
    build: (close) => <PriceAlertSheet close={close} />,
  })
  if (target) await createAlert(container, productSlug, 'price', target)
}

/** For a signed-in user who wants to hear when a product is there again. */
export const createStockAlertFlow = (container: Container, productSlug: string) =>
  createAlert(container, productSlug, 'stock')

async function createAlert(container: Container, productSlug: string, type: 'price' | 'stock', target?: string) {
  const saved = container.read(savedRepositoryProvider)
  const isThere = async () => {
    const alerts = await saved.fetchAlerts()
    const isSame = (alert: MarketAlert) => alert.type === type && alert.product.slug === productSlug
    return alerts.some((alert) => isSame(alert) && (!target || alert.target?.formatted === target))
  }
  await NoticeWrapper.run(() => unlessDone(saved.createAlert(productSlug, type, target), isThere), {
    successOf: (message) => message || copyText('هشدار ثبت شد.'),
  })
  container.invalidate(alertsProvider)
}

function PriceAlertSheet({ close }: { close: (target: string) => void }) {
  const copyText = useCopyText()
  const [target, setTarget] = useState('')
  const submit = () => close(target.trim())
  return (
    <Column gap={16}>
      <Text color="text-secondary">
        {copyText('وقتی ارزان‌ترین پیشنهاد به این قیمت یا کمتر رسید، به شما خبر می‌دهیم.')}
      </Text>
      <AppTextField
        data-testid="price-alert-target"
        label={copyText('قیمت هدف (تومان)')}
        value={target}
        onChange={setTarget}
        onSubmit={submit}
        formatters={[amountInputFormatter]}
        dir="ltr"
        inputMode="numeric"
        autoFocus
      />
      <AppButton data-testid="price-alert-save" label={copyText('ثبت هشدار')} onPress={submit} />
    </Column>
  )
}
