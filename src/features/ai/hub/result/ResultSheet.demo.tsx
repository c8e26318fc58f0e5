import { TextSearch } from 'lucide-react'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { AiIcon, HistoryIcon, MoreIcon } from '#ui/icons.tsx'
import { ResultPart } from './ResultPart.tsx'
import { ResultSheet } from './ResultSheet.tsx'

export const title = 'AI tools: a finished text'

const press = () => {}
const part = { onCopy: press, onRewrite: press, onEdit: press }
const body = `از شنبه تا دوشنبه به مرخصی نیاز دارم. کارهای جاری را پیش از آن تحویل می‌دهم و در این سه روز همکارم پاسخ‌گو است.

اگر زمان دیگری مناسب‌تر است، لطفاً بفرمایید.`

export default function ResultSheetDemo() {
  return (
    <ResultSheet
      about="ایمیل · درخواست · رسمی"
      onCopy={press}
      onShare={press}
      edit="parts"
      steps={[
        {
          icon: AiIcon,
          label: 'بازنویسی',
          menu: [
            { icon: AiIcon, label: 'کوتاه‌تر', onPress: press },
            { icon: AiIcon, label: 'خودمانی‌تر', onPress: press },
          ],
        },
        { icon: MoreIcon, label: 'بیشتر', menu: [{ icon: TextSearch, label: 'بررسی متن', onPress: press }] },
      ]}
      below={<AppButton variant="ghost" icon={HistoryIcon} label="نسخه‌ها (۳)" onPress={press} />}
    >
      <ResultPart {...part} part="subject" label="موضوع" text="درخواست سه روز مرخصی" isTitle />
      <ResultPart {...part} part="greeting" label="شروع" text="آقای رضایی گرامی،" />
      <ResultPart {...part} part="body" label="متن" text={body} />
      <ResultPart {...part} part="closing" label="پایان" text={'با احترام\nنیلوفر رستمی'} />
    </ResultSheet>
  )
}
