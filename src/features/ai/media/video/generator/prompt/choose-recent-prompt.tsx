/*
 * Opens a bottom sheet with one card for each earlier prompt and gives back the text of the card
 * that is pressed.
 */
import { copyText } from '#core/theme/copy-text.ts'
import { Column } from '#ui/layout/Column.tsx'
import { showAppBottomSheet } from '#ui/overlays/app-bottom-sheet.ts'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { detectTextDirection } from '#ui/text/text-direction.ts'

export const chooseRecentPrompt = (prompts: readonly string[]) =>
  showAppBottomSheet<string>({
    title: copyText('پرامپت‌های قبلی'),
    // The text serves as the key, so the list must not hold a prompt twice. Each card finds its
    // own direction, since Persian and English prompts can stand side by side.
    build: (close) => (
      <Column gap={8}>
        {prompts.map((prompt) => (
          <AppCard key={prompt} padding={{ x: 14, y: 10 }} onPress={() => close(prompt)}>
            <Text lines={2} dir={detectTextDirection(prompt)}>
              {prompt}
            </Text>
          </AppCard>
        ))}
      </Column>
    ),
  })
