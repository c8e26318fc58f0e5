import { ArrowUp, Lightbulb } from 'lucide-react'
import { useRef } from 'react'
import { useNavigator } from '#core/navigation/react.tsx'
import { useContainer, useNotifier } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { chatLocationWithPrompt } from '#features/ai/hub/locations.ts'
import { AppTextField } from '#ui/fields/AppTextField.tsx'
import type { TextInput } from '#ui/fields/use-formatted-input.ts'
import { AiIcon, CodeIcon, EditIcon, Icon, type IconDrawing, ImageIcon, LanguagesIcon } from '#ui/icons.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { GlowCard } from '#ui/surfaces/GlowCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import styles from './HomePromptComposer.module.css'
import { PromptDraft } from './prompt-draft.ts'

const quickPrompts: readonly (readonly [icon: IconDrawing, label: string, prompt: string])[] = [
  [EditIcon, 'نوشتن متن', 'یک متن بنویس دربارهٔ '],
  [LanguagesIcon, 'ترجمه', 'این متن را ترجمه کن: '],
  [ImageIcon, 'تحلیل تصویر', 'این تصویر را تحلیل کن.'],
  [Lightbulb, 'ایده‌پردازی', 'چند ایدهٔ خلاقانه بده برای '],
  [CodeIcon, 'برنامه‌نویسی', 'در برنامه‌نویسی کمکم کن: '],
]

/** The card on the AI home that begins a conversation. */
export function HomePromptComposer() {
  const copyText = useCopyText()
  const navigator = useNavigator()
  const container = useContainer()
  const [{ text }, question] = useNotifier(() => new PromptDraft(container, 'ai/home'))
  const field = useRef<TextInput>(null)
  const send = () => {
    const prompt = text.trim()
    if (!prompt) return field.current?.focus()
    question.handOver()
    void navigator.push(chatLocationWithPrompt(prompt))
  }
  const begin = (prompt: string) => {
    question.write(prompt)
    field.current?.focus()
  }
  return (
    <GlowCard glow={1} radius={28} padding={16} data-testid="ai-quick-prompt">
      <div className={styles.box}>
        <Row gap={8}>
          <Icon icon={AiIcon} size={26} color="readable-accent" />
          <div className={styles.field}>
            <AppTextField
              bare
              ref={field}
              data-testid="ai-quick-input"
              hint={copyText('امروز چطور می‌تونم کمکت کنم؟')}
              value={text}
              onChange={(text) => question.write(text)}
              onSubmit={send}
              enterKeyHint="send"
              autoCapitalize="none"
              keepsDigits
              maxLines={4}
              maxLength={4000}
            />
          </div>
          <button
            type="button"
            data-testid="ai-quick-send"
            className={styles.send}
            aria-label={copyText('ارسال سؤال به هوش مصنوعی')}
            onClick={send}
          >
            <Icon icon={ArrowUp} size={26} />
          </button>
        </Row>
        <Row gap={8} wrap>
          {quickPrompts.map(([icon, label, prompt]) => (
            <button key={label} type="button" className={styles.chip} onClick={() => begin(copyText(prompt))}>
              <Icon icon={icon} size={18} color="readable-accent" />
              <Text type="label-2">{copyText(label)}</Text>
            </button>
          ))}
        </Row>
      </div>
    </GlowCard>
  )
}
