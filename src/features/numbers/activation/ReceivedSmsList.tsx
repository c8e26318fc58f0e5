/*
 * Lists the received messages and brings a newly arrived one into view. The title's action shows
 * or hides all codes, while a single card can only ask to show them, which then uncovers the
 * others too.
 */
import { useEffect, useRef } from 'react'
import { useCopyText } from '#core/theme/copy-text.ts'
import { reveal } from '#ui/effects/reveal.ts'
import { HideIcon, ShowIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { SectionTitle } from '#ui/rows/SectionHeader.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { ActivationSms } from '../number-activation.ts'
import { ReceivedSmsCard } from './ReceivedSmsCard.tsx'

interface ReceivedSmsListProps {
  sms: readonly ActivationSms[]
  arrivals: number
  canReceiveMore: boolean
  showsCodes: boolean
  showCodes: (shows: boolean) => void
}

/** The newest first. */
export function ReceivedSmsList(props: ReceivedSmsListProps) {
  const { sms, arrivals, canReceiveMore, showsCodes, showCodes } = props
  const copyText = useCopyText()
  const newest = useRef<HTMLDivElement>(null)
  // On a small phone it would come in below the lower edge.
  useEffect(() => {
    // Zero arrivals scroll nothing, so a page opened on old messages stays where it is. React sets
    // the ref before the effect runs, so it already points to the new card.
    if (arrivals > 0) reveal(newest.current, 'center')
  }, [arrivals])
  // Keys count from the oldest: three messages get 3, 2, 1, and a fourth added at the end of sms
  // gets 4 while the others keep theirs. Keys by index would shift all of them.
  return (
    <div>
      <SectionTitle
        title={sms.length === 1 ? copyText('پیامک دریافتی') : `${copyText('پیامک‌های دریافتی (')}${sms.length})`}
        actionLabel={showsCodes ? copyText('پنهان کردن') : copyText('نمایش کدها')}
        actionIcon={showsCodes ? HideIcon : ShowIcon}
        onAction={() => showCodes(!showsCodes)}
        padding={{ top: 8, bottom: 12 }}
      />
      <Column gap={12}>
        {sms.toReversed().map((message, index) => (
          <div key={sms.length - index} ref={index === 0 ? newest : undefined}>
            <ReceivedSmsCard sms={message} showsCode={showsCodes} reveal={() => showCodes(true)} />
          </div>
        ))}
        {canReceiveMore && (
          <Text type="body-3">
            {copyText('این شماره می‌تواند پیامک بعدی را هم دریافت کند؛ اگر کد دیگری لازم دارید، دوباره درخواست کنید.')}
          </Text>
        )}
      </Column>
    </div>
  )
}
