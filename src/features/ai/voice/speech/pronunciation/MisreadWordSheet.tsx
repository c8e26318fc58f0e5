/*
 * Asks for one misread word and its reading, then has the audio made again with it.
 * openMisreadWord is the way in: it does nothing when the feature is off, turns to the full list
 * of fixes when no further one fits, and otherwise waits for the sheet. The sheet only gathers the
 * word and closes with it; the state does the work afterwards.
 */
import { useState } from 'react'
import { copyText, useCopyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { SwitchLine } from '#ui/fields/SwitchLine.tsx'
import { RetryIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { showUserSheet } from '#ui/overlays/user-sheet.ts'
import { Text } from '#ui/text/Text.tsx'
import type { TextToSpeechState } from '../text-to-speech-state.ts'
import { PronunciationFixFields, useTypedFix } from './PronunciationFixFields.tsx'
import { openPronunciationFixes } from './PronunciationFixSheet.tsx'
import { isFull, type PronunciationFix } from './pronunciation-fix.ts'

interface MendedWord {
  readonly fix: PronunciationFix
  readonly isSaved: boolean
}

/** After the user has said that a word was misread. */
export async function openMisreadWord(state: TextToSpeechState) {
  const { config, fixes } = state.state
  if (!config.features.has('pronunciation')) return
  // There one of the others can make room.
  if (isFull(fixes, config.pronunciation)) return openPronunciationFixes(state, { fromResult: true })
  const mended = await showUserSheet<MendedWord>(state.container, {
    title: copyText('اصلاح تلفظ'),
    build: (close) => <MisreadWordSheet state={state} onMend={close} />,
  })
  // Without a word nothing is made again. The state may have been closed while the sheet was
  // waiting, so isOpen is checked only now.
  if (mended && state.isOpen) await state.mendMisreadWord(mended.fix, mended.isSaved)
}

interface MisreadWordSheetProps {
  state: TextToSpeechState
  onMend: (word: MendedWord) => void
}

function MisreadWordSheet({ state, onMend }: MisreadWordSheetProps) {
  const copyText = useCopyText()
  // Stays false where the switch is hidden, since the switch is the only thing that sets it.
  const [isSaved, setSaved] = useState(false)
  // Runs for a complete fix only, because add stops earlier when either half is blank. isSaved
  // comes from the latest render, so it matches the switch as the user sees it.
  const fix = useTypedFix((fix) => onMend({ fix, isSaved }))
  return (
    <Column gap={16}>
      <Text color="text-secondary" lineHeight={1.7}>
        {copyText('کدام واژه اشتباه خوانده شد؟ بنویسید چطور خوانده شود تا فایل دوباره ساخته شود.')}
      </Text>
      <PronunciationFixFields fix={fix} limits={state.state.config.pronunciation} />
      {state.canSaveFixes && (
        <SwitchLine
          title={copyText('از این پس همین تلفظ استفاده شود')}
          checked={isSaved}
          onChange={setSaved}
          data-testid="correction-save"
        />
      )}
      <AppButton
        label={copyText('ساخت دوباره با این تلفظ')}
        icon={RetryIcon}
        onPress={fix.add}
        data-testid="correction-add"
      />
    </Column>
  )
}
