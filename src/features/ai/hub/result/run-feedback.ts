import { SendingNotifier } from '#core/api/sending-notifier.ts'
import type { Container } from '#core/state/container.ts'
import { provider } from '#core/state/providers.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { showToast } from '#ui/overlays/toast.ts'
import { aiToolsRepositoryProvider } from '../runs/ai-tools-repository.ts'
import type { ToolOption } from '../tools/tool-option.ts'
import { askOption } from './ask-option.tsx'

export type Vote = 'up' | 'down'

interface RunFeedbackValues {
  readonly sending: boolean
  readonly vote?: Vote
}

interface RunFeedbackOptions {
  readonly runId: string
  /** Why a result can be bad, as the tool's definition says. Without any nobody is asked. */
  readonly reasons: readonly ToolOption[]
  readonly onVoted?: (vote: Vote, reason?: string) => void
}

/** What was said of each run: the prompt leaves the page while something else runs, and nobody is asked twice. */
const runVotesProvider = provider('runVotes', () => new Map<string, Vote>())

/** Says once whether a run's result has helped. */
export class RunFeedback extends SendingNotifier<RunFeedbackValues> {
  constructor(
    container: Container,
    private readonly options: RunFeedbackOptions,
  ) {
    super(container, { sending: false, vote: container.read(runVotesProvider).get(options.runId) })
  }

  async submitRunFeedback(vote: Vote) {
    const { runId, reasons, onVoted } = this.options
    if (this.state.vote) return
    const mustAsk = vote === 'down' && reasons.length > 0
    const reason = mustAsk ? await askOption(this.container, copyText('چه چیزی خوب نبود؟'), reasons) : undefined
    if ((mustAsk && reason === undefined) || !this.isOpen || this.state.vote) return
    this.update({ vote })
    const send = async () => {
      await this.container.read(aiToolsRepositoryProvider).sendRunFeedback(runId, vote, reason)
      this.container.read(runVotesProvider).set(runId, vote)
    }
    await this.send('sending', send, {
      onDone() {
        showToast(copyText('ممنون از بازخورد شما'))
        onVoted?.(vote, reason)
      },
      // Not worth a notice: the buttons are simply there again.
      onRefused: () => this.update({ vote: undefined }),
    })
  }
}
