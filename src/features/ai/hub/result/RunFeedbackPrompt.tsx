import { ThumbsDown, ThumbsUp } from 'lucide-react'
import { useContainer, useNotifier } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { Icon, type IconDrawing } from '#ui/icons.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { ToolOption } from '../tools/tool-option.ts'
import styles from './RunFeedbackPrompt.module.css'
import { RunFeedback, type Vote } from './run-feedback.ts'

interface RunFeedbackPromptProps {
  runId: string
  /** The tool's `feedbackReasons`. */
  reasons: readonly ToolOption[]
  question: string
  onVoted?: (vote: Vote, reason?: string) => void
}

/** Asks once whether a result has helped. Each run has its own: give it the run's id as `key`. */
export function RunFeedbackPrompt({ question, ...options }: RunFeedbackPromptProps) {
  const copyText = useCopyText()
  const container = useContainer()
  const [{ vote }, feedback] = useNotifier(() => new RunFeedback(container, options))
  const button = (value: Vote, label: string, icon: IconDrawing) => (
    <button
      type="button"
      data-testid={`vote-${value}`}
      className={styles.vote}
      data-vote={value}
      aria-pressed={vote === value}
      disabled={vote !== undefined}
      onClick={() => void feedback.submitRunFeedback(value)}
    >
      <Icon icon={icon} size={20} />
      <Text type="label-2" color="inherit" onPage>
        {label}
      </Text>
    </button>
  )
  return (
    <Row wrap justify="between">
      <Text type="body-3" role="status" onPage>
        {vote ? copyText('ممنون از بازخورد شما') : question}
      </Text>
      <Row>
        {button('up', copyText('خوب بود'), ThumbsUp)}
        {button('down', copyText('خوب نبود'), ThumbsDown)}
      </Row>
    </Row>
  )
}
