/*
 * Shows six examples of what the chat can do as a grid of cards. They differ only in icon and
 * words: every card opens the same new chat, without a prompt for its topic.
 */
import { CodeXml } from 'lucide-react'
import { opening } from '#core/navigation/opening.ts'
import { useNavigator } from '#core/navigation/react.tsx'
import { useCopyText } from '#core/theme/copy-text.ts'
import { newChatLocation } from '#features/ai/hub/locations.ts'
import { EditIcon, GlobeIcon, type IconDrawing, ImageIcon, LanguagesIcon, LayersIcon } from '#ui/icons.tsx'
import { columnsFrom, EqualColumns } from '#ui/layout/EqualColumns.tsx'
import { GlowCard } from '#ui/surfaces/GlowCard.tsx'
import { IconBadge } from '#ui/surfaces/IconBadge.tsx'
import { FitText } from '#ui/text/FitText.tsx'
import { Text } from '#ui/text/Text.tsx'

/**
 * The texts stand here untranslated and go through copyText when drawn, since its hook works only
 * inside a component. The title is also the card's React key, so no two may be the same.
 */
const aiAbilityItems: readonly (readonly [icon: IconDrawing, title: string, subtitle: string])[] = [
  [EditIcon, 'نوشتن و ویرایش', 'متن، ایمیل و مقاله'],
  [LanguagesIcon, 'ترجمهٔ دقیق', 'فارسی، انگلیسی و دیگر زبان‌ها'],
  [CodeXml, 'برنامه‌نویسی', 'کدنویسی و رفع خطا'],
  [GlobeIcon, 'جست‌وجو با منبع', 'پاسخ به‌روز با منبع معتبر'],
  [ImageIcon, 'تصویر و فایل', 'تحلیل عکس، متن و PDF'],
  [LayersIcon, 'مدل‌های مطرح دنیا', 'بهترین مدل‌های هوش مصنوعی'],
]

/**
 * Six cards fill both layouts without a gap: two rows of three, or three rows of two.
 */
const columns = columnsFrom([[640, 3]], 2)

/** What one can ask the chat for. */
export function AiAbilitiesGrid() {
  const copyText = useCopyText()
  const navigator = useNavigator()
  // Each subtitle keeps room for two lines, so cards with a short one are not lower than the
  // others.
  return (
    <EqualColumns columns={columns} inSteps>
      {aiAbilityItems.map(([icon, title, subtitle]) => (
        <GlowCard
          key={title}
          radius={18}
          padding={12}
          label={`${copyText(title)}، ${copyText(subtitle)}`}
          onPress={opening(navigator, newChatLocation)}
        >
          <IconBadge icon={icon} size={44} />
          <FitText type="heading-5" weight={800} style={{ marginBlockStart: 8 }}>
            {copyText(title)}
          </FitText>
          <Text type="body-3" lineHeight={1.5} lines={2} style={{ minBlockSize: '2lh' }}>
            {copyText(subtitle)}
          </Text>
        </GlowCard>
      ))}
    </EqualColumns>
  )
}
