/*
 * Shows the field for the prompt with its tools: speaking, earlier prompts, copying and, where the
 * tool has it, improving. The text lives in the generator's state, and whatever changes it, typing
 * or choosing an earlier prompt, goes through the state as well. While any action runs, the field
 * and its buttons are locked, so the text can't change under a request that is working with it.
 */
import { WandSparkles } from 'lucide-react'
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { TextInputCard } from '#features/ai/hub/input/TextInputCard.tsx'
import { clipboard } from '#platform/clipboard.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { IconButton } from '#ui/buttons/IconButton.tsx'
import { CopyIcon, HistoryIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { showToast } from '#ui/overlays/toast.ts'
import { Text } from '#ui/text/Text.tsx'
import type { GeneratorPartProps } from '../video-generator-state.ts'
import { chooseRecentPrompt } from './choose-recent-prompt.tsx'
import { VoicePrompt } from './VoicePrompt.tsx'

/** What the video is to show, in the user's words. */
export function PromptCard({ tool, state }: GeneratorPartProps) {
  const copyText = useCopyText()
  const { prompt, recentPrompts, earlierPrompt } = useNotifierState(state)
  const { action } = useNotifierState(state.actions)
  // Covers every action, not just the improvement: saving or remixing locks the card too.
  const isBusy = action !== undefined
  // Replaces the whole prompt, so a chosen earlier one overwrites what stands there.
  const fill = (text: string) => state.fill({ prompt: text })
  // The message waits for the clipboard, so a write that fails is not reported as copied.
  const copy = async () => {
    await clipboard.write(prompt)
    showToast(copyText('کپی شد.'), 'success')
  }
  // Closing the sheet without a choice gives `undefined`, and the prompt stays as it is.
  const reuse = async () => {
    const chosen = await chooseRecentPrompt(recentPrompts)
    if (chosen !== undefined) fill(chosen)
  }
  // Stands after the hooks, which React needs to run in the same order on each render even when
  // the card is hidden. The model decides here, so choosing another one can hide or bring back the
  // card.
  if (!state.model.takesPrompt) return null
  // Copying is offered for any text, improving just for one with more than spaces: with " " the
  // copy button shows, but the improve button can't be pressed. The button for undoing appears as
  // long as the state holds an `earlierPrompt`.
  return (
    <Column gap={10}>
      <Text as="h2" type="heading-5" weight={800} onPage>
        {copyText('ایدهٔ ویدئو')}
      </Text>
      <TextInputCard
        value={prompt}
        onChange={fill}
        hint={copyText(
          'ویدئویی را که می‌خواهید توصیف کنید؛ مثلاً «یک فنجان قهوه روی میز چوبی، بخار آرام، نور صبح، دوربین آهسته نزدیک می‌شود»',
        )}
        maxChars={tool.maxPromptChars}
        disabled={isBusy}
        data-testid="video-prompt"
      >
        {tool.hasVoicePrompt && <VoicePrompt state={state} disabled={isBusy} />}
        {recentPrompts.length > 0 && (
          <IconButton
            icon={HistoryIcon}
            size={20}
            color="text-secondary"
            label={copyText('پرامپت‌های قبلی')}
            onPress={isBusy ? undefined : () => void reuse()}
            data-testid="prompt-history"
          />
        )}
        {prompt !== '' && (
          <IconButton
            icon={CopyIcon}
            size={20}
            color="text-secondary"
            label={copyText('کپی')}
            onPress={isBusy ? undefined : () => void copy()}
            data-testid="prompt-copy"
          />
        )}
      </TextInputCard>
      {tool.hasPromptImprover && (
        <Row gap={8}>
          <AppButton
            variant="secondary"
            fullWidth={false}
            icon={WandSparkles}
            label={copyText('بهبود پرامپت')}
            loading={action === 'improve'}
            onPress={!isBusy && prompt.trim() ? () => void state.improvePrompt() : undefined}
            data-testid="video-improve"
          />
          {earlierPrompt !== undefined && (
            <AppButton
              variant="ghost"
              fullWidth={false}
              label={copyText('برگرداندن')}
              onPress={isBusy ? undefined : () => state.undoImprove()}
              data-testid="video-improve-undo"
            />
          )}
        </Row>
      )}
    </Column>
  )
}
