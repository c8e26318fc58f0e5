import { BookA, SpellCheck } from 'lucide-react'
import type { Navigator } from '#core/navigation/navigator.ts'
import { useNotifierState } from '#core/state/react.ts'
import { copyText, useCopyText } from '#core/theme/copy-text.ts'
import { openSignupForTool } from '#features/ai/hub/access/open-signup-for-tool.ts'
import { useToolAccess } from '#features/ai/hub/access/use-tool-access.ts'
import { TitledChoice } from '#features/ai/hub/input/TitledChoice.tsx'
import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import type { ToolOption } from '#features/ai/hub/tools/tool-option.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { CheckIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { showUserSheet } from '#ui/overlays/user-sheet.ts'
import { ActionRow } from '#ui/rows/ActionRow.tsx'
import { WideRows } from '#ui/rows/WideRows.tsx'
import { SignInPromptCard } from '#ui/status/SignInPromptCard.tsx'
import { openPronunciationFixes } from '../pronunciation/PronunciationFixSheet.tsx'
import { signInMessage } from '../sign-in-message.ts'
import type { SpeechOutputSettings } from '../speech-output-settings.ts'
import type { TextToSpeechState } from '../text-to-speech-state.ts'

/** Where the sheet leads on to. */
type Way = 'pronunciation' | 'dictionary' | 'sign_in'

export async function openMoreSettings(tool: AiToolDefinition, state: TextToSpeechState, navigator: Navigator) {
  const way = await showUserSheet<Way>(state.container, {
    title: copyText('تنظیمات بیشتر'),
    build: (close) => <SpeechOptionsSheet tool={tool} state={state} close={close} />,
  })
  if (!state.isOpen) return
  if (way === 'pronunciation') await openPronunciationFixes(state)
  if (way === 'dictionary') void navigator.push(state.state.config.pronunciation.path)
  if (way === 'sign_in') openSignupForTool(state.container, navigator, tool.slug)
}

interface SpeechOptionsSheetProps {
  tool: AiToolDefinition
  state: TextToSpeechState
  close: (way?: Way) => void
}

/** All that can be said of a file beside its voice. Each change counts at once. */
function SpeechOptionsSheet({ tool, state, close }: SpeechOptionsSheetProps) {
  const copyText = useCopyText()
  const access = useToolAccess(tool)
  const { config, outputSettings, fixes } = useNotifierState(state)
  const { formats, qualities, languages, features } = config
  const hasPronunciation = features.has('pronunciation')

  const choose = (name: keyof SpeechOutputSettings, label: string, options: readonly ToolOption[]) =>
    options.length > 1 && (
      <TitledChoice
        name={name}
        title={label}
        options={options}
        selected={outputSettings[name]}
        onChange={(key) => state.setOutput({ [name]: key })}
      />
    )

  return (
    <Column gap={16}>
      {choose('format', copyText('فرمت فایل'), features.has('multiple_formats') ? formats : [])}
      {choose('quality', copyText('کیفیت'), qualities)}
      {choose('language', copyText('زبان متن'), languages)}
      {hasPronunciation && (
        <WideRows>
          <ActionRow
            icon={SpellCheck}
            title={copyText('اصلاح تلفظ')}
            subtitle={
              fixes.length === 0
                ? copyText('ببینید هر واژه چطور خوانده می‌شود و درستش کنید')
                : copyText('{n} اصلاح برای این فایل', { n: fixes.length })
            }
            onPress={() => close('pronunciation')}
            data-testid="speech-open-pronunciation"
          />
          {access === 'customer' && (
            <ActionRow
              icon={BookA}
              title={copyText('فرهنگ تلفظ من')}
              onPress={() => close('dictionary')}
              data-testid="speech-open-dictionary"
            />
          )}
        </WideRows>
      )}
      {access === 'guest' && <SignInPromptCard message={copyText(signInMessage)} onSignIn={() => close('sign_in')} />}
      <AppButton
        label={copyText('تأیید')}
        icon={CheckIcon}
        onPress={() => close()}
        data-testid="speech-settings-done"
      />
    </Column>
  )
}
