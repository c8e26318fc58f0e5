/*
 * Turns the text of a card into speech and plays it in a sheet. A request goes from `listen` to a
 * tool run, unless the same words were spoken before; then the kept audio is used again. Failures
 * end in a toast and open no sheet. The deck's state owns the object and opens and closes it
 * together with itself.
 */
import { readMapOrNull } from '#core/api/json.ts'
import type { Container } from '#core/state/container.ts'
import { useContainer } from '#core/state/react.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { ToolActions } from '#features/ai/hub/actions/tool-actions.ts'
import { isPlayable, SpeechAudio } from '#features/ai/voice/speech-audio.ts'
import { speechAudioFile } from '#features/ai/voice/speech-audio-file.ts'
import { AudioFilePlayer } from '#ui/audio/AudioFilePlayer.tsx'
import { useAudioPlayer } from '#ui/audio/use-audio-player.ts'
import { Column } from '#ui/layout/Column.tsx'
import { showToast } from '#ui/overlays/toast.ts'
import { showUserSheet } from '#ui/overlays/user-sheet.ts'
import { type Flashcard, speechText } from '../../records/flashcard-deck.ts'
import { StudyRichText } from '../../text/StudyRichText.tsx'
import { spokenPart } from './spoken-part.ts'

const failureText = 'صدا ساخته نشد؛ دوباره تلاش کنید.'

/**
 * Has cards read aloud, beside whatever else the page does; its `action` is the card's id. Each speech is paid once as
 * long as the page is open and the card says the same.
 */
export class CardSpeech extends ToolActions {
  readonly isOffered: boolean
  /**
   * By spoken text and not by card id: an edited card gets a new speech, and two cards that say
   * the same share one.
   */
  readonly #made = new Map<string, SpeechAudio>()

  constructor(
    private readonly app: Container,
    /** The tool that reads them; without one nobody does. */
    tool: string | null,
  ) {
    super(app, tool ?? '', { place: `${tool}/cards`, failureText: () => failureText })
    // Without a tool the object still exists, so its owner can open, close and watch it as usual;
    // this flag keeps the menu from offering `listen`.
    this.isOffered = tool !== null
  }

  async listen(card: Flashcard) {
    const text = spokenPart(speechText(card))
    const audio = this.#made.get(text) ?? (await this.#make(card.id, text))
    if (!audio) return
    // Kept before the sheet is awaited, so that listening again needs no second run.
    this.#made.set(text, audio)
    await showUserSheet(this.app, {
      title: copyText('خواندن کارت'),
      build: () => <CardAudio audio={audio} front={card.front} />,
    })
  }

  async #make(cardId: string, text: string): Promise<SpeechAudio | undefined> {
    const run = await this.run(cardId, { action: 'generate', text }, copyText('در حال انجام…'))
    const json = run && readMapOrNull(run.result, 'audio')
    const audio = json && SpeechAudio.fromJson(json)
    if (audio && isPlayable(audio)) return audio
    // Read after the run, since the reason for a failure is left in the state. A run that ended
    // without playable audio may have no error there; the general text then stands in. With
    // neither a run nor an error, nothing is said.
    const { error } = this.state
    if (run || error) showToast(error?.text ?? copyText(failureText), 'danger')
    this.clearError()
    return undefined
  }
}

function CardAudio({ audio, front }: { audio: SpeechAudio; front: string }) {
  const container = useContainer()
  const player = useAudioPlayer((again) => speechAudioFile(container, audio, { again }), {
    clip: audio.id,
    lengthHint: audio.durationMs,
  })
  return (
    <Column gap={12} data-testid="card-audio">
      <StudyRichText text={front} lines={2} lineHeight={1.8} />
      <AudioFilePlayer player={player} />
    </Column>
  )
}
