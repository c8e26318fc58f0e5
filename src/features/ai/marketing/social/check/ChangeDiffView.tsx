/*
 * Shows a fix as two boxes, the old lines and the new ones, and asks whether to keep it. The texts
 * are cut down to the differing lines first. The answer goes to `onDecide`; nothing is saved or
 * undone here.
 */
import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { toneColors } from '#core/theme/tones.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { CheckIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Text } from '#ui/text/Text.tsx'
import { detectTextDirection } from '#ui/text/text-direction.ts'
import { changedLines } from './changed-lines.ts'
import styles from './check.module.css'

interface ChangeDiffViewProps {
  /**
   * The reader sees this name in the heading, so it has to be a readable label.
   */
  part: string
  before: string
  after: string
  /** True to keep the change. */
  onDecide: (isKept: boolean) => void
}

/** What a fix has changed. */
export function ChangeDiffView({ part, before, after, onDecide }: ChangeDiffViewProps) {
  const copyText = useCopyText()
  const [old, present] = changedLines(before, after)
  // The direction is found for each text by itself, so an English line and a Persian one can stand
  // one above the other. A blank text becomes a dash: when a fix only adds lines, the old side is
  // empty.
  const box = (tone: string, label: string, text: string) => {
    const { foreground, background } = toneColors(tone)
    return (
      <div className={styles.change} style={{ background }}>
        <Text type="label-3" color={foreground}>
          {copyText(label)}
        </Text>
        <Text lineHeight={1.8} dir={detectTextDirection(text)} style={{ whiteSpace: 'pre-wrap' }}>
          {text.trim() ? wrapLtrRuns(text) : '—'}
        </Text>
      </div>
    )
  }
  return (
    <Column gap={12}>
      <Text>{copyText('فقط «{p}» تغییر کرد:', { p: part })}</Text>
      {box('neutral', 'قبل', old)}
      {box('success', 'بعد', present)}
      <AppButton icon={CheckIcon} label={copyText('نگه دار')} onPress={() => onDecide(true)} data-testid="fix-keep" />
      <AppButton
        variant="ghost"
        label={copyText('برگرداندن نسخهٔ قبلی')}
        onPress={() => onDecide(false)}
        data-testid="fix-undo"
      />
    </Column>
  )
}
