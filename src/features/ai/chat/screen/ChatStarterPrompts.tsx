/*
 * Offers four ready prompts as cards below a greeting. Each prompt is one text with several uses:
 * it is the card's React key, so no two may be equal, it is what the card shows, and on a press it
 * goes to onChoose. Nothing is sent here; the callback decides what becomes of the text.
 */
import { CalendarDays } from 'lucide-react'
import { useCopyText } from '#core/theme/copy-text.ts'
import { AiIcon, CodeIcon, EditIcon, Icon, type IconDrawing, LanguagesIcon } from '#ui/icons.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { centeredContentPadding } from '#ui/layout/spacing.ts'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import styles from './ChatStarterPrompts.module.css'

/** The user goes on writing after those that end with a space. */
const prompts: readonly (readonly [icon: IconDrawing, prompt: string])[] = [
  [EditIcon, 'یک متن معرفی کوتاه و حرفه‌ای برای کسب‌وکارم بنویس'],
  [LanguagesIcon, 'این متن را به انگلیسی روان ترجمه کن: '],
  [CodeIcon, 'این کد را خط به خط توضیح بده: '],
  [CalendarDays, 'یک برنامهٔ مطالعهٔ هفتگی برای یادگیری زبان برایم بچین'],
]

/** What an empty chat can begin with. */
export function ChatStarterPrompts({ onChoose }: { onChoose: (prompt: string) => void }) {
  const copyText = useCopyText()
  // Only the card's text is trimmed. onChoose gets the prompt with its last space, so after the
  // one for translating, which ends in a colon and a space, the user can write on directly.
  return (
    <div className={styles.prompts} style={{ paddingInline: centeredContentPadding() }}>
      <span className={styles.badge}>
        <Icon icon={AiIcon} size={30} color="readable-accent" />
      </span>
      <Text as="h2" type="heading-4" align="center" onPage>
        {copyText('چه کمکی از من برمی‌آید؟')}
      </Text>
      <Text color="text-secondary" align="center" onPage>
        {copyText('بپرسید، بنویسید، ترجمه کنید یا فایل و تصویر بفرستید.')}
      </Text>
      <div className={styles.cards}>
        {prompts.map(([icon, prompt]) => (
          <AppCard key={prompt} padding={{ x: 16, y: 12 }} onPress={() => onChoose(copyText(prompt))}>
            <Row gap={12}>
              <Icon icon={icon} size={20} color="readable-accent" />
              <Text>{copyText(prompt).trim()}</Text>
            </Row>
          </AppCard>
        ))}
      </div>
    </div>
  )
}
