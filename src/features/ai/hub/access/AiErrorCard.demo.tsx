/*
 * Shows the error card with a bare message, with each way out, and as a warning that has a step of
 * its own and can be closed.
 */
import { CameraIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { AiErrorCard } from './AiErrorCard.tsx'

export const title = 'AI tools: errors'

/**
 * Does nothing when pressed, but has to be passed: the card draws its sign-in and credit buttons
 * only when given a handler.
 */
const press = () => {}

export default function AiErrorCardDemo() {
  return (
    <Column gap={16}>
      <AiErrorCard message="متن از حد مجاز بلندتر است." />
      <AiErrorCard message="سهم امروز شما بدون ورود تمام شد. وارد شوید و همین حالا ادامه دهید." onSignIn={press} />
      <AiErrorCard message="اعتبار هوش مصنوعی شما برای این کار کافی نیست." onBuyCredits={press} />
      <AiErrorCard
        message="عکس تار است؛ عکس JPG واضح‌تری بگیرید تا پاسخ دقیق باشد."
        tone="warning"
        steps={[{ label: 'با همین عکس ادامه بده', icon: CameraIcon, onPress: press }]}
        onClose={press}
      />
    </Column>
  )
}
