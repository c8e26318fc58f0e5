/*
 * Suggests a capacity from two answers, play style and priority, and offers a button that picks
 * it. The answers live in the helper's own state; once both are given, each render asks
 * recommendCapacity anew with the current options, so the suggestion is never stored. Nothing is
 * selected until the buyer presses the button, which passes the capacity key to onPick.
 */
import { useState } from 'react'
import { useCopyText } from '#core/theme/copy-text.ts'
import { PrimaryButton } from '#ui/buttons/PrimaryButton.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { Expander } from '#ui/rows/Expander.tsx'
import { SelectChip } from '#ui/rows/SelectChip.tsx'
import { GlowCard } from '#ui/surfaces/GlowCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { PsCapacityOption } from './ps-game.ts'
import { type PlayStyle, type Priority, recommendCapacity } from './recommend-capacity.ts'

interface PsCapacityHelperProps {
  options: readonly PsCapacityOption[]
  /**
   * Only filled into the answer's sentence; the recommendation itself is not given the console.
   */
  console: string
  onPick: (capacity: string) => void
}

/**
 * Pairs of key and label, shown in the order written. The key goes into the state and the test id;
 * the label passes through copyText when drawn, since that function comes from a hook and cannot
 * be had at module level.
 */
type Answers<Key> = readonly (readonly [Key, label: string])[]

const playStyles: Answers<PlayStyle> = [
  ['online', 'آنلاین'],
  ['offline', 'آفلاین'],
  ['both', 'هر دو'],
]
const priorities: Answers<Priority> = [
  ['price', 'قیمت اقتصادی'],
  ['daily', 'استفادهٔ روزمره'],
  ['own', 'اکانت اختصاصی'],
]

/** Asks two questions and names the capacity that fits. */
export function PsCapacityHelper({ options, console, onPick }: PsCapacityHelperProps) {
  const copyText = useCopyText()
  // Both answers start undefined, and the result stays hidden until each has a value. With
  // 'online' given and no priority yet, only the questions and the note on the console show.
  // Answers can be changed in any order, but not taken back to undefined.
  const [playStyle, setPlayStyle] = useState<PlayStyle>()
  const [priority, setPriority] = useState<Priority>()
  return (
    <GlowCard padding={{ x: 16, y: 4 }} data-testid="ps-helper">
      <Expander title={<Text weight={800}>{copyText('کدام ظرفیت برای من مناسب است؟')}</Text>}>
        <Column gap={12} padding={{ top: 4, bottom: 12 }}>
          <Question
            text={copyText('بیشتر چگونه بازی می‌کنید؟')}
            answers={playStyles}
            given={playStyle}
            onAnswer={setPlayStyle}
          />
          <Question text={copyText('اولویت شما چیست؟')} answers={priorities} given={priority} onAnswer={setPriority} />
          <Text type="body-3" color="text-muted">
            {copyText('کنسول همان است که بالای صفحه انتخاب کرده‌اید.')}
          </Text>
          {playStyle && priority && (
            <Answer option={recommendCapacity(options, playStyle, priority)} console={console} onPick={onPick} />
          )}
        </Column>
      </Expander>
    </GlowCard>
  )
}

interface QuestionProps<Key> {
  text: string
  answers: Answers<Key>
  given: Key | undefined
  onAnswer: (key: Key) => void
}

/**
 * Key is inferred from the answers, so the type checker refuses a handler meant for the other
 * question. The keys of both questions share the "ps-helper-" test ids with the result below, so a
 * new key must not repeat one of the other question, nor be "answer" or "pick".
 */
function Question<Key extends string>({ text, answers, given, onAnswer }: QuestionProps<Key>) {
  const copyText = useCopyText()
  return (
    <Column gap={8}>
      <Text>{text}</Text>
      <Row gap={8} wrap>
        {answers.map(([key, label]) => (
          <SelectChip
            key={key}
            data-testid={`ps-helper-${key}`}
            label={copyText(label)}
            selected={key === given}
            onPress={() => onAnswer(key)}
          />
        ))}
      </Row>
    </Column>
  )
}

interface AnswerProps extends Pick<PsCapacityHelperProps, 'console' | 'onPick'> {
  option: PsCapacityOption | undefined
}

function Answer({ option, console, onPick }: AnswerProps) {
  const copyText = useCopyText()
  // No option fits these answers: the text points to the guide or to support, and there is no
  // button, as there is nothing to pick.
  if (!option) {
    return (
      <Text data-testid="ps-helper-answer">
        {copyText(
          'برای این پاسخ‌ها گزینهٔ موجودی پیدا نشد. جدول «راهنمای انتخاب ظرفیت» را ببینید یا از پشتیبانی بپرسید.',
        )}
      </Text>
    )
  }
  // The label is for reading, the capacity is the key that onPick expects.
  const { label, capacity } = option
  return (
    <>
      <Text weight={700} data-testid="ps-helper-answer">
        {copyText('برای {console} و پاسخ‌های شما، {label} مناسب‌تر است.', { console, label })}
      </Text>
      <PrimaryButton
        data-testid="ps-helper-pick"
        label={copyText('انتخاب {label}', { label })}
        onPress={() => onPick(capacity)}
      />
    </>
  )
}
