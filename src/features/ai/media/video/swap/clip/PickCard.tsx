/*
 * Draws the card that starts the choice of a clip, with a hint on what is accepted. A press hands
 * over to `state.clip.pick()`, and the running action comes back through `state.actions`: it
 * disables the card and, while the file is being measured, turns the icon into a spinner.
 */
import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { useNotifierState } from '#core/state/react.ts'
import { copyText, useCopyText } from '#core/theme/copy-text.ts'
import { Spinner } from '#ui/buttons/Spinner.tsx'
import { FilmIcon, Icon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { GlowCard } from '#ui/surfaces/GlowCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { spokenDuration, videoFormatNames } from '../../video-texts.ts'
import type { VideoEditorConfig } from '../../video-tool-config.ts'
import type { SwapProps } from '../swap-props.ts'

const circle = {
  display: 'grid',
  placeItems: 'center',
  inlineSize: 64,
  blockSize: 64,
  borderRadius: '50%',
  background: 'var(--color-accent-soft)',
}

/** Where everything begins. */
export function PickCard({ tool, state }: SwapProps) {
  // Hides the imported function of the same name within the component; `pickHint` is no component,
  // can't call a hook, and uses the import.
  const copyText = useCopyText()
  const { action } = useNotifierState(state.actions)
  return (
    <GlowCard
      padding={{ x: 20, y: 32 }}
      glow={0.6}
      disabled={action !== undefined}
      onPress={() => void state.clip.pick()}
      data-testid="swap-pick"
    >
      <Column gap={12} align="center">
        <span style={circle}>
          {action === 'measure' ? (
            <Spinner size={28} stroke={2.4} />
          ) : (
            <Icon icon={FilmIcon} size={30} color="readable-accent" />
          )}
        </span>
        <Text type="heading-4">{copyText('انتخاب ویدئو')}</Text>
        <Text align="center" color="text-secondary" lineHeight={1.7} data-testid="swap-pick-hint">
          {wrapLtrRuns(pickHint(tool.editor))}
        </Text>
      </Column>
    </GlowCard>
  )
}

function pickHint(editor: VideoEditorConfig): string {
  // Only WebM has its own spelling; all other names are put in capitals.
  const formats = videoFormatNames(editor).map((name) => (name === 'webm' ? 'WebM' : name.toUpperCase()))
  // `pop` also shortens `formats`. From MP4, MOV and WebM it takes WebM, and the other two are
  // joined by commas before the "or". A single format stands alone, without the "or".
  const last = formats.pop() ?? ''
  const f = formats.length > 0 ? copyText('{a} یا {b}', { a: formats.join('، '), b: last }) : last
  const [d, t] = [spokenDuration(editor.maxSourceSeconds), spokenDuration(editor.maxTrimSeconds)]
  return copyText('{f}، تا {d}؛ بعد تا {t} از آن را انتخاب می‌کنید', { f, d, t })
}
