/*
 * Shows how the text will be read and lets the user add, replace and delete fixes. The fixes live
 * in the shared state, and each change goes to setFixes at once; only the text in the fields is
 * local to the sheet. Both buttons at the bottom add a complete typed word before they close. The
 * wish to make the file anew travels back as 'rerun', and openPronunciationFixes acts on it once
 * the sheet is gone.
 */
import { useRef } from 'react'
import { useNotifierState } from '#core/state/react.ts'
import { copyText, useCopyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { IconButton } from '#ui/buttons/IconButton.tsx'
import { SwitchLine } from '#ui/fields/SwitchLine.tsx'
import type { TextInput } from '#ui/fields/use-formatted-input.ts'
import { AddIcon, CheckIcon, DeleteIcon, RetryIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { showUserSheet } from '#ui/overlays/user-sheet.ts'
import { Text } from '#ui/text/Text.tsx'
import type { TextToSpeechState } from '../text-to-speech-state.ts'
import { PronunciationFixFields, useTypedFix } from './PronunciationFixFields.tsx'
import { PronunciationTermRow } from './PronunciationTermRow.tsx'
import { completeFix, isFull, type PronunciationFix, withFix } from './pronunciation-fix.ts'
import { ReadingPreview } from './ReadingPreview.tsx'

interface FixSheetOptions {
  /** The shown file can be made anew with the fixes. */
  readonly fromResult?: boolean
}

/** How the text is read, and how it is to be read. Whatever is changed stays, however the sheet closes. */
export async function openPronunciationFixes(state: TextToSpeechState, { fromResult = false }: FixSheetOptions = {}) {
  // Only 'rerun' asks for more work. The confirming button closes with undefined, after which
  // nothing is made again.
  const next = await showUserSheet<'rerun'>(state.container, {
    title: copyText('اصلاح تلفظ'),
    // Coming from a result is not enough: without one in the state there is nothing to make anew,
    // and the button for it is left out.
    build: (close) => (
      <PronunciationFixSheet state={state} canRerun={fromResult && state.state.result !== undefined} close={close} />
    ),
  })
  // The state can be closed while the sheet is up, so isOpen is checked after the wait.
  if (next && state.isOpen) await state.rerunWithFixes()
}

interface PronunciationFixSheetProps {
  state: TextToSpeechState
  canRerun: boolean
  close: (next?: 'rerun') => void
}

function PronunciationFixSheet({ state, canRerun, close }: PronunciationFixSheetProps) {
  const copyText = useCopyText()
  const { config, fixes, savesFixes } = useNotifierState(state)
  const limits = config.pronunciation
  // A maxOverrides below 1 means no limit. With a limit of 3 and 3 fixes the fields are gone, so
  // even a known word can't be given another reading until one fix is deleted.
  const isAtLimit = isFull(fixes, limits)
  const sayField = useRef<TextInput>(null)
  // withFix drops an older fix of the same term and puts the new one last. The rows below rely on
  // terms being unique, both for their keys and for deleting by term.
  const fix = useTypedFix((added) => state.setFixes(withFix(fixes, added)))
  // Puts a word of the preview into the fields, over anything typed there, and moves on to its
  // reading. At the limit the preview gets no edit function, as the fields it would fill are not
  // shown.
  const edit = (known: PronunciationFix) => {
    fix.fill(known)
    sayField.current?.focus()
  }
  // The hook keeps its text even while the fields are hidden. Without the check of the limit, such
  // text could be added past it on closing.
  const isTyped = !isAtLimit && completeFix(fix.typed) !== undefined
  // The order matters: the typed word has to be among the fixes before the sheet closes, because
  // the caller starts the rerun right after. A word with only one half filled in is dropped
  // without an error, as isTyped is false for it.
  const end = (next?: 'rerun') => {
    // Whoever has typed a word means it, with or without the button for it.
    if (isTyped) fix.add()
    close(next)
  }

  // The rerun button has no action until there is a fix or a complete typed word, since otherwise
  // the file would be made again unchanged.
  return (
    <Column gap={20}>
      <ReadingPreview state={state} onEdit={isAtLimit ? undefined : edit} />
      <Column gap={8}>
        <Text type="heading-6">{copyText('اصلاح‌های این فایل')}</Text>
        {fixes.length === 0 && <Text color="text-muted">{copyText('هنوز اصلاحی اضافه نکرده‌اید.')}</Text>}
        {fixes.map(({ term, say }) => (
          <PronunciationTermRow
            key={term}
            term={term}
            replacement={say}
            action={
              <IconButton
                icon={DeleteIcon}
                size={20}
                color="text-muted"
                label={copyText('حذف')}
                onPress={() => state.setFixes(fixes.filter((kept) => kept.term !== term))}
              />
            }
            data-testid={`correction-${term}`}
          />
        ))}
      </Column>
      {isAtLimit ? (
        <Text color="text-muted" data-testid="correction-limit">
          {copyText('برای هر فایل حداکثر {n} اصلاح.', { n: limits.maxOverrides })}
        </Text>
      ) : (
        <Column gap={12}>
          <PronunciationFixFields fix={fix} limits={limits} sayField={sayField} />
          <AppButton
            variant="secondary"
            icon={AddIcon}
            label={copyText('افزودن اصلاح')}
            onPress={fix.add}
            data-testid="correction-add"
          />
        </Column>
      )}
      {state.canSaveFixes && (
        <SwitchLine
          title={copyText('از این پس همین تلفظ استفاده شود')}
          subtitle={copyText('به فرهنگ تلفظ شما اضافه می‌شود (سایت، اپ و ربات).')}
          checked={savesFixes}
          onChange={(checked) => state.setSavesFixes(checked)}
          data-testid="speech-save-pronunciations"
        />
      )}
      <Column gap={8}>
        {canRerun && (
          <AppButton
            icon={RetryIcon}
            label={copyText('ساخت دوباره با این تلفظ')}
            onPress={fixes.length > 0 || isTyped ? () => end('rerun') : undefined}
            data-testid="speech-rerun"
          />
        )}
        <AppButton
          variant={canRerun ? 'secondary' : 'primary'}
          icon={CheckIcon}
          label={copyText('تأیید')}
          onPress={() => end()}
          data-testid="speech-fixes-done"
        />
      </Column>
    </Column>
  )
}
