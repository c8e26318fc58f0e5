import { useCopyText } from '#core/theme/copy-text.ts'
import { PictureHero } from '#ui/layout/PictureHero.tsx'
import { Text } from '#ui/text/Text.tsx'
import picture from '/assets/images/art/ai_tools_hero.png'

export function AiToolsHero() {
  const copyText = useCopyText()
  return (
    <PictureHero picture={picture} height={145} wideHeight={170}>
      <Text as="h2" type="heading-3" weight={900}>
        {copyText('مجموعه ابزارهای هوش مصنوعی وارنلو')}
      </Text>
      <Text color="text-secondary" style={{ marginBlockStart: 8 }}>
        {copyText('ابزارهای هوش مصنوعی برای تولید محتوا، ویرایش، ترجمه و کارهای خلاقانه؛ همه در یک‌جا.')}
      </Text>
    </PictureHero>
  )
}
