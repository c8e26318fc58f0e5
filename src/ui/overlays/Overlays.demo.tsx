import { AppButton } from '#ui/buttons/AppButton.tsx'
import { DangerIcon, FilterIcon, WalletIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { Text } from '#ui/text/Text.tsx'
import { showAnchoredPopover } from './anchored-popover.ts'
import { showAppBottomSheet, showPanel } from './app-bottom-sheet.ts'
import { showAppDialog } from './app-dialog.ts'
import { ClipboardCopier } from './clipboard-copier.ts'
import { showConfirmSheet } from './confirm-sheet.tsx'
import { showToast } from './toast.ts'

export const title = 'Notices, sheets, dialogs, popovers'

const choices = ['همه', 'در انتظار پرداخت', 'تکمیل شده', 'لغو شده']

function ChoiceList({ onChoose, count = 4 }: { onChoose: (choice: string) => void; count?: number }) {
  return (
    <Column gap={8}>
      {Array.from({ length: count }, (_, index) => (
        <AppButton
          key={index}
          variant="secondary"
          label={choices[index % choices.length]!}
          onPress={() => onChoose(choices[index % choices.length]!)}
        />
      ))}
    </Column>
  )
}

async function chooseInSheet(count: number) {
  const choice = await showAppBottomSheet<string>({
    title: 'وضعیت سفارش',
    build: (close) => <ChoiceList count={count} onChoose={close} />,
  })
  showToast(choice ?? 'چیزی انتخاب نشد.', choice ? 'success' : 'info')
}

const askToDelete = async () => {
  const isSure = await showConfirmSheet({
    title: 'حذف گفت‌وگو',
    message: 'این گفت‌وگو برای همیشه حذف می‌شود و برگرداندن آن ممکن نیست.',
    confirmLabel: 'حذف گفت‌وگو',
    danger: true,
  })
  if (isSure) showToast('گفت‌وگو حذف شد.', 'success', { label: 'بازگردانی', onPress: () => showToast('برگشت.') })
}

const openDialog = () =>
  showAppDialog({
    title: 'شارژ کیف پول',
    icon: WalletIcon,
    build: (close) => (
      <Column gap={16}>
        <Text align="center" color="text-secondary">
          موجودی کیف پول شما برای این خرید کافی نیست.
        </Text>
        <AppButton label="افزایش موجودی" onPress={() => close()} />
        <AppButton label="حذف" variant="ghost" onPress={askToDelete} />
      </Column>
    ),
  })

const openDrawer = (side: 'bottom' | 'start') =>
  showPanel({
    side,
    label: 'گفت‌وگوها',
    build: (close) => (
      <Column padding={16} gap={16}>
        <Text as="h2" type="heading-4">
          گفت‌وگوها
        </Text>
        <AppButton label="گفت‌وگوی جدید" onPress={() => close()} />
      </Column>
    ),
  })

const openPopover = async (anchor: Element) => {
  const choice = await showAnchoredPopover<string>({
    anchor,
    title: 'فیلتر سفارش‌ها',
    build: (close) => <ChoiceList onChoose={close} />,
  })
  if (choice) showToast(choice)
}

const openFilter = (event: { currentTarget: Element }) => void openPopover(event.currentTarget)

export default function OverlaysDemo() {
  return (
    <Column gap={12}>
      <Row gap={8} justify="between">
        {['start', 'end'].map((place) => (
          <button key={place} type="button" data-testid={`popover-${place}`} aria-label="فیلتر" onClick={openFilter}>
            <FilterIcon />
          </button>
        ))}
      </Row>
      <AppButton label="Sheet" variant="secondary" onPress={() => chooseInSheet(4)} />
      <AppButton label="Long sheet" variant="secondary" onPress={() => chooseInSheet(20)} />
      <AppButton label="Confirm" variant="secondary" onPress={askToDelete} />
      <AppButton label="Dialog" variant="secondary" onPress={openDialog} />
      <AppButton label="Drawer" variant="secondary" onPress={() => openDrawer('start')} />
      <AppButton label="Tall panel" variant="secondary" onPress={() => openDrawer('bottom')} />
      <AppButton
        label="Copy a secret"
        variant="secondary"
        onPress={() => ClipboardCopier.copy('A1B2-C3D4', { isSensitive: true })}
      />
      <AppButton
        label="Danger notice"
        variant="secondary"
        icon={DangerIcon}
        onPress={() => showToast('کار انجام نشد. اتصال اینترنت را بررسی کنید و دوباره تلاش کنید.', 'danger')}
      />
    </Column>
  )
}
