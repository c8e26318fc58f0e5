import { AudioLines } from 'lucide-react'
import { useNavigator } from '#core/navigation/react.tsx'
import { useCopyText } from '#core/theme/copy-text.ts'
import { liveVoiceLocation } from '#features/ai/hub/locations.ts'
import { haptics } from '#platform/haptics.ts'
import { Spinner } from '#ui/buttons/Spinner.tsx'
import { Icon, type IconDrawing, SendIcon, StopIcon } from '#ui/icons.tsx'
import type { AiChatController } from '../conversation/ai-chat-controller.ts'
import type { AiChatValues } from '../conversation/conversation-state.ts'
import styles from './ChatComposer.module.css'

interface ChatMainButtonProps {
  chat: AiChatController
  state: Pick<AiChatValues, 'sending' | 'growingRowId' | 'conversationId'>
  /** There is nothing to send yet: one could talk instead. */
  offersLiveVoice: boolean
  isUploading: boolean
  /** Without it there is nothing to send, or not yet. */
  onSend?: () => void
}

/** Sends, stops the reply, or begins a live conversation: whichever one would want now. */
export function ChatMainButton({ chat, state, offersLiveVoice, isUploading, onSend }: ChatMainButtonProps) {
  const copyText = useCopyText()
  const navigator = useNavigator()
  const stop = () => {
    haptics.selectionClick()
    chat.stop()
  }
  if (state.sending) {
    // It may take a moment until the server has named what was stopped.
    const onPress = state.growingRowId === null ? undefined : stop
    return <RoundButton isStop icon={StopIcon} label={copyText('توقف نمایش پاسخ')} onPress={onPress} />
  }
  if (offersLiveVoice) {
    const open = () => void navigator.push(liveVoiceLocation(state.conversationId))
    return <RoundButton icon={AudioLines} label={copyText('گفت‌وگوی زنده')} onPress={open} />
  }
  return <RoundButton icon={isUploading ? undefined : SendIcon} label={copyText('ارسال')} onPress={onSend} />
}

interface RoundButtonProps {
  /** Without one it waits. */
  icon?: IconDrawing
  label: string
  onPress?: () => void
  isStop?: boolean
}

function RoundButton({ icon, label, onPress, isStop }: RoundButtonProps) {
  return (
    <button
      type="button"
      data-testid="ai-chat-main"
      className={`${styles.main} ${isStop ? styles.stop : ''}`}
      title={label}
      disabled={!onPress}
      onClick={onPress}
    >
      {icon ? <Icon icon={icon} size={isStop ? 16 : 22} /> : <Spinner size={20} stroke={2} color="inherit" />}
    </button>
  )
}
