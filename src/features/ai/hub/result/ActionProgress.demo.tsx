import { useContainer, useNotifier } from '#core/state/react.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { showAppBottomSheet } from '#ui/overlays/app-bottom-sheet.ts'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { ToolActions } from '../actions/tool-actions.ts'
import { RewriteSheet } from '../texts/RewriteSheet.tsx'
import { TitleSheet } from '../texts/TitleSheet.tsx'
import { ActionProgress } from './ActionProgress.tsx'

export const title = 'AI tools: what runs and what went wrong'

export default function ActionProgressDemo() {
  const container = useContainer()
  const [, actions] = useNotifier(() => new ToolActions(container, 'email_writer'))
  const write = () =>
    actions.perform('write', () => new Promise((resolve) => setTimeout(resolve, 5000)), {
      busyLabel: 'در حال نوشتن ایمیل…',
    })
  const rewrite = () =>
    showAppBottomSheet({
      title: 'نگارش دوبارهٔ این بخش',
      build: (close) => (
        <RewriteSheet
          draft={{ about: '', instruction: '' }}
          label="چه تغییری بدهد؟ (اختیاری)"
          hint="مثلاً: کوتاه‌تر و با یک مثال"
          confirmLabel="نگارش دوباره"
          onConfirm={() => close()}
        />
      ),
    })
  const rename = () =>
    showAppBottomSheet({
      title: 'عنوان',
      build: (close) => <TitleSheet label="عنوان" draft="Remote work in 2026" actions={actions} save={() => close()} />,
    })
  return (
    <div>
      <ActionProgress slug="email_writer" actions={actions} />
      <Column gap={12}>
        <AppCard>
          <Text lineHeight={1.9}>
            از شنبه تا دوشنبه به مرخصی نیاز دارم. کارهای جاری را پیش از آن تحویل می‌دهم و در این سه روز همکارم پاسخ‌گو
            است.
          </Text>
        </AppCard>
        <AppButton label="نوشتن" onPress={() => void write()} data-testid="demo-write" />
        <AppButton
          label="خطا"
          variant="secondary"
          onPress={() => actions.refuse('سهم امروز شما بدون ورود تمام شد.', 'insufficient_credits')}
          data-testid="demo-error"
        />
        <AppButton label="بازنویسی" variant="secondary" onPress={() => void rewrite()} />
        <AppButton label="عنوان" variant="secondary" onPress={() => void rename()} />
      </Column>
    </div>
  )
}
