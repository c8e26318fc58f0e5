/*
 * Draws the row below a reply: copy, answer again, and a short line of facts. Each button appears
 * only when its action makes sense for the message, and replyFacts builds the line from the
 * message's version, duration and cost, leaving out what tells nothing.
 */
import { use } from 'react'
import { readDouble } from '#core/api/json.ts'
import { type CopyText, useCopyText } from '#core/theme/copy-text.ts'
import { IconButton } from '#ui/buttons/IconButton.tsx'
import { normalizeDigits } from '#ui/format/digits.ts'
import { formatWholeNumberText } from '#ui/format/numbers.ts'
import { CopyIcon, RetryIcon } from '#ui/icons.tsx'
import { ClipboardCopier } from '#ui/overlays/clipboard-copier.ts'
import { BonesContext } from '#ui/text/BonesContext.ts'
import { Text } from '#ui/text/Text.tsx'
import { type ChatMessage, isInProgress } from '../records/chat-message.ts'
import styles from './reply.module.css'

interface ReplyActionsProps {
  message: ChatMessage
  /**
   * Takes the action from the regenerate button but leaves the button in place, so the row doesn't
   * shift.
   */
  busy: boolean
  onRegenerate?: () => void
}

/** What can be done with a stored reply, and what it took. */
export function ReplyActions({ message, busy, onRegenerate }: ReplyActionsProps) {
  const copyText = useCopyText()
  const { text, serverId } = message
  // A new answer needs a handler, a reply that has its server id, and one that is no longer being
  // written.
  const canRegenerate = onRegenerate && serverId !== null && !isInProgress(message)
  // While BonesContext holds a truthy value the row is hidden by visibility, not removed, so it
  // keeps its height and nothing jumps when it shows.
  return (
    <div className={styles.actions} style={use(BonesContext) ? { visibility: 'hidden' } : undefined}>
      {text.trim() && (
        <IconButton
          icon={CopyIcon}
          label={copyText('کپی پاسخ')}
          size={18}
          color="text-secondary"
          onPress={() => void ClipboardCopier.copy(text, { message: copyText('پاسخ کپی شد') })}
        />
      )}
      {canRegenerate && (
        <IconButton
          icon={RetryIcon}
          label={copyText('پاسخ دوباره')}
          size={20}
          color="text-secondary"
          onPress={busy ? undefined : onRegenerate}
        />
      )}
      <Text type="label-3" color="text-muted" lines={1} className={styles.facts}>
        {replyFacts(message, copyText)}
      </Text>
    </div>
  )
}

/** Which answer this is, how long it took and what it cost, as far as that says something. */
export function replyFacts(message: ChatMessage, copyText: CopyText): string {
  const { versionIndex, versionTotal, durationMs, chargedCredits } = message
  // This number only decides whether there is a cost to show; the text below is formatted from
  // chargedCredits itself. Digits are normalized first so that the amount can be parsed whatever
  // digits it is written in.
  const credits = readDouble(normalizeDigits(chargedCredits ?? ''))
  // Parts that don't apply are falsy and get filtered out, so no separator is left over. Version 2
  // of 3 that took 3240 ms and has no charge gives two parts, the second with "3.2". A single
  // version isn't numbered, and the cost is rounded up to a whole number.
  return [
    versionTotal > 1 && copyText('نسخهٔ {n} از {x}', { n: versionIndex, x: versionTotal }),
    durationMs && durationMs > 0 && copyText('{n} ثانیه', { n: (durationMs / 1000).toFixed(1) }),
    credits && credits > 0 && copyText('{n} اعتبار', { n: formatWholeNumberText(chargedCredits, { roundUp: true }) }),
  ]
    .filter(Boolean)
    .join(' · ')
}
