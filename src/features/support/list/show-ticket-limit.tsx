/*
 * Holds the explanation of the ticket limit and shows it in a bottom sheet with one button that
 * closes it.
 */
import { copyText } from '#core/theme/copy-text.ts'
import { PrimaryButton } from '#ui/buttons/PrimaryButton.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { showAppBottomSheet } from '#ui/overlays/app-bottom-sheet.ts'
import { Text } from '#ui/text/Text.tsx'

/**
 * Kept as plain text because it is shown in two places, this sheet and the toolbar's card, and
 * each passes it through copyText when it draws.
 */
export const ticketLimitText =
  'چند تیکت باز دارید. تا وقتی یکی از آن‌ها پاسخ بگیرد و بسته شود، ادامهٔ گفت‌وگو را در همان تیکت‌ها پیگیری کنید.'

/** Says why no further ticket can be opened now. */
export const showTicketLimit = () =>
  showAppBottomSheet({
    title: copyText('فعلاً امکان تیکت جدید نیست'),
    build: (close) => (
      <Column gap={16}>
        <Text color="text-secondary">{copyText(ticketLimitText)}</Text>
        <PrimaryButton label={copyText('متوجه شدم')} onPress={() => close()} />
      </Column>
    ),
  })
