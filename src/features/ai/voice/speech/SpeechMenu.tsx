import { BookA } from 'lucide-react'
import { useNavigator } from '#core/navigation/react.tsx'
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { useToolAccess } from '#features/ai/hub/access/use-tool-access.ts'
import { HistoryButton } from '#features/ai/hub/texts/HistoryButton.tsx'
import { ToolMenu } from '#features/ai/hub/texts/ToolMenu.tsx'
import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { IconButton } from '#ui/buttons/IconButton.tsx'
import { AddIcon } from '#ui/icons.tsx'
import { openMyVoices } from './history/SpeechHistorySheet.tsx'
import { deleteAudio } from './speech-files.ts'
import type { TextToSpeechState } from './text-to-speech-state.ts'

/** The top bar's buttons: the user's words, their earlier files, and what is seldom needed. */
export function SpeechMenu({ tool, state }: { tool: AiToolDefinition; state: TextToSpeechState }) {
  const copyText = useCopyText()
  const navigator = useNavigator()
  const isCustomer = useToolAccess(tool) === 'customer'
  const { config, result } = useNotifierState(state)
  const audio = result?.audio
  return (
    <>
      {isCustomer && config.features.has('pronunciation') && (
        <IconButton
          icon={BookA}
          size={22}
          label={copyText('فرهنگ تلفظ من')}
          onPress={() => void navigator.push(config.pronunciation.path)}
          data-testid="speech-dictionary"
        />
      )}
      {isCustomer && (
        <HistoryButton
          actions={state.actions}
          label={copyText('صداهای من')}
          onPress={() => void openMyVoices(state)}
          data-testid="speech-history"
        />
      )}
      <ToolMenu
        actions={state.actions}
        name="speech"
        fresh={{ label: copyText('صدای جدید'), icon: AddIcon, onPress: () => state.startNew() }}
        remove={Boolean(audio) && { label: copyText('حذف فایل صوتی'), onPress: () => void deleteAudio(state, audio!) }}
      />
    </>
  )
}
