/*
 * Draws the shared surroundings: the orb, a greeting, suggestion cards, then whatever the caller
 * passes as children, all in one scrolling column. The text composer comes after that column and
 * does not scroll with it. A tapped suggestion and a typed message take the same path, through
 * `onPrompt`, so the caller decides in one place how writing goes on.
 */
import { CircleQuestionMark } from 'lucide-react'
import type { ReactNode } from 'react'
import { useCopyText } from '#core/theme/copy-text.ts'
import { AiOrb } from '#ui/effects/AiOrb.tsx'
import type { VlOrbMood } from '#ui/effects/orb-motion.ts'
import { AiIcon, BagIcon, Icon, type IconDrawing, OrdersIcon, StoreIcon } from '#ui/icons.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { centeredContentPadding } from '#ui/layout/spacing.ts'
import { useIsWide } from '#ui/layout/use-media-query.ts'
import { GlowCard } from '#ui/surfaces/GlowCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { LiveTextComposer } from './LiveTextComposer.tsx'
import styles from './LiveVoicePage.module.css'

/**
 * The label is on the card, and the prompt is what a tap sends. The label is also the React key,
 * so two entries must not share one. Both go through `copyText` where they are used, not here.
 */
const liveVoiceSuggestions: readonly (readonly [icon: IconDrawing, label: string, prompt: string])[] = [
  [BagIcon, 'راهنمای خرید', 'برای خرید از وارنلو راهنمایی‌ام کن.'],
  [OrdersIcon, 'پیگیری سفارش', 'چطور سفارشم را در وارنلو پیگیری کنم؟'],
  [StoreIcon, 'معرفی محصولات', 'محصولات وارنلو را معرفی کن.'],
  [CircleQuestionMark, 'سؤال متداول', 'پرسش‌های پرتکرار دربارهٔ وارنلو را بگو.'],
]

interface LiveVoicePageProps {
  /**
   * Goes to the orb unchanged; nothing else on the page depends on it.
   */
  mood: VlOrbMood
  /** Side of the orb on a phone, and on a wide screen. */
  orbSizes: readonly [phone: number, wide: number]
  /** Goes on in writing. True once the chat for that opens. */
  onPrompt: (prompt: string) => Promise<boolean>
  /**
   * Comes last in the scrolling column, under the suggestions.
   */
  children: ReactNode
}

/** What the offer of a call and the call itself have around them. */
export function LiveVoicePage({ mood, orbSizes, onPrompt, children }: LiveVoicePageProps) {
  const copyText = useCopyText()
  // Picks the orb's side from the pair: with `[260, 380]`, a wide screen takes index 1 and gets
  // 380, any other takes index 0 and gets 260.
  const isWide = useIsWide()
  return (
    <>
      <div className={styles.scroll} data-testid="live-voice-page">
        <div className={styles.column} style={{ paddingInline: centeredContentPadding(16, 680) }}>
          <div data-testid="live-voice-orb">
            <AiOrb mood={mood} size={orbSizes[isWide ? 1 : 0]} />
          </div>
          <Row gap={8} justify="center">
            <Icon icon={AiIcon} size={20} color="readable-accent" />
            <Text as="h2" type="heading-4" weight={800}>
              {copyText('سلام! من دستیار وارنلو هستم')}
            </Text>
          </Row>
          <Text align="center" color="text-secondary">
            {copyText('دستیار هوش مصنوعی شما در وارنلو؛ حرف بزنید، با صدا پاسخ می‌شنوید.')}
          </Text>
          <Row gap={8} wrap justify="center" padding={{ top: 12, bottom: 16 }}>
            {liveVoiceSuggestions.map(([icon, label, prompt]) => (
              <GlowCard
                key={label}
                radius={999}
                padding={{ x: 14, y: 10 }}
                onPress={() => void onPrompt(copyText(prompt))}
              >
                <Row gap={6}>
                  <Icon icon={icon} size={18} color="readable-accent" />
                  <Text type="label-2">{copyText(label)}</Text>
                </Row>
              </GlowCard>
            ))}
          </Row>
          {children}
        </div>
      </div>
      <LiveTextComposer onSend={onPrompt} />
    </>
  )
}
