/*
 * Shows the outcome of one run as a card: title and file buttons, player, facts about how it was
 * read, and notices. Whether the audio is playable decides most of it: if so there are buttons and
 * a player, otherwise a line that says why not. PlayableSpeech sets up a single player, and the
 * scene rows steer that same player. The share and download buttons both follow the action held in
 * state.actions, so one blocks the other.
 */
import { readDouble } from '#core/api/json.ts'
import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { useContainer, useNotifierState } from '#core/state/react.ts'
import { type CopyText, useCopyText } from '#core/theme/copy-text.ts'
import { IconTitleRow } from '#features/ai/hub/result/IconTitleRow.tsx'
import { ToneLine } from '#features/ai/hub/result/ToneLine.tsx'
import { optionLabel } from '#features/ai/hub/tools/tool-option.ts'
import { AudioFilePlayer } from '#ui/audio/AudioFilePlayer.tsx'
import type { AudioPlayer } from '#ui/audio/audio-player.ts'
import { useAudioPlayer } from '#ui/audio/use-audio-player.ts'
import { IconButton } from '#ui/buttons/IconButton.tsx'
import { Spinner } from '#ui/buttons/Spinner.tsx'
import { formatPlaybackClock } from '#ui/format/clock.ts'
import { formatWholeNumberText } from '#ui/format/numbers.ts'
import { AudioFileIcon, DownloadIcon, Icon, type IconDrawing, InfoIcon, PlayIcon, ShareIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { ActionRow } from '#ui/rows/ActionRow.tsx'
import { TonePill } from '#ui/rows/ToneChip.tsx'
import { WideRows } from '#ui/rows/WideRows.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { isPlayable, type SpeechAudio } from '../../speech-audio.ts'
import { speechAudioFile } from '../../speech-audio-file.ts'
import { formatSpeedFactor } from '../../speech-speed.ts'
import { downloadAudio, shareAudio } from '../speech-files.ts'
import type { SpeechResult } from '../speech-result.ts'
import type { TextToSpeechConfig } from '../text-to-speech-config.ts'
import type { TextToSpeechState } from '../text-to-speech-state.ts'

interface SpeechResultCardProps {
  state: TextToSpeechState
  result: SpeechResult
  /**
   * A number written as text. Null, unreadable text or anything not above 0 keeps the fact off the
   * card.
   */
  chargedCredits: string | null
}

/** The file that was made: to be heard, with how it was read. */
export function SpeechResultCard({ state, result, chargedCredits }: SpeechResultCardProps) {
  const copyText = useCopyText()
  const { config } = useNotifierState(state)
  // The audio can be null, for instance before there is a file, so it is checked ahead of each
  // isPlayable below.
  const { audio, isPreview, notices } = result
  // Without a preview in the config this is 0, and the note about the length is left out rather
  // than promising 0 seconds.
  const previewSeconds = config.preview?.maxSeconds ?? 0
  // Facts without a value are already gone here, so an empty list means that the whole row is
  // skipped.
  const facts = factsOf(result, { config, chargedCredits, copyText })
  return (
    <AppCard padding={16} data-testid={`result-${result.id}`}>
      <Column gap={12}>
        <Row flush="end" gap={8} style={{ minBlockSize: 48, marginBlock: '-10px -8px' }}>
          <Row grow gap={8}>
            <IconTitleRow icon={AudioFileIcon} title={copyText(isPreview ? 'پیش‌نمایش صدا' : 'فایل صوتی')} />
            {isPreview && <TonePill label={copyText('پیش‌نمایش')} tone="warning" />}
          </Row>
          {audio && isPlayable(audio) && <FileButtons state={state} audio={audio} />}
        </Row>
        {isPreview && previewSeconds > 0 && (
          <Text type="body-3" color="text-muted" lineHeight={1.7}>
            {copyText('فقط بخش کوتاهی از متن (تا {n} ثانیه)؛ برای همهٔ متن «ساخت فایل کامل» را بزنید.', {
              n: previewSeconds,
            })}
          </Text>
        )}
        {audio && isPlayable(audio) ? (
          <PlayableSpeech audio={audio} />
        ) : (
          <Text color="text-muted" data-testid="speech-not-ready">
            {notReadyText(audio, copyText)}
          </Text>
        )}
        {facts.length > 0 && (
          <Row wrap gap={6} data-testid="speech-facts">
            {facts.map(([label, value]) => (
              <TonePill key={label} label={wrapLtrRuns(`${label}: ${value}`)} tone="neutral" />
            ))}
          </Row>
        )}
        {notices.map(({ code, text }) => (
          <ToneLine key={code} icon={InfoIcon} tone="info" data-testid={`notice-${code}`}>
            {text}
          </ToneLine>
        ))}
      </Column>
    </AppCard>
  )
}

/** Hands the file on. */
function FileButtons({ state, audio }: { state: TextToSpeechState; audio: SpeechAudio }) {
  const copyText = useCopyText()
  // Holds the key of the action under way, or undefined. While it is 'download', that button is a
  // spinner and the share button has no action, so a second one can't be started from here.
  const { action } = useNotifierState(state.actions)
  // The key is compared with the running action, so 'share' and 'download' have to be the names
  // under which state.actions knows them. With another name the spinner would never show, though
  // the buttons would still be locked.
  const button = (key: string, label: string, icon: IconDrawing, onPress: () => unknown) =>
    action === key ? (
      <Row justify="center" style={{ inlineSize: 48 }}>
        <Spinner size={20} stroke={2} />
      </Row>
    ) : (
      <IconButton
        icon={icon}
        size={22}
        color="readable-accent"
        label={label}
        onPress={action === undefined ? () => void onPress() : undefined}
        data-testid={`speech-${key}`}
      />
    )
  return (
    <Row>
      {button('share', copyText('اشتراک‌گذاری'), ShareIcon, () => shareAudio(state, audio))}
      {button('download', copyText('ذخیرهٔ فایل'), DownloadIcon, () => downloadAudio(state, audio))}
    </Row>
  )
}

/** The player, and the scenes from which it can begin. */
function PlayableSpeech({ audio }: { audio: SpeechAudio }) {
  const copyText = useCopyText()
  const container = useContainer()
  // The player gets a function and not a ready file, so that it can ask for the audio again; again
  // is passed on to speechAudioFile.
  const player = useAudioPlayer((again) => speechAudioFile(container, audio, { again }), {
    clip: audio.id,
    lengthHint: audio.durationMs,
  })
  // Tested against null and not for truth, so a scene numbered 0 would be kept. A reading without
  // scenes shows the player alone.
  const scenes = audio.segments.filter(({ scene }) => scene !== null)
  return (
    <>
      <AudioFilePlayer player={player} />
      {scenes.length > 0 && <SpeechScenes scenes={scenes} player={player} title={copyText('بخش‌ها')} />}
    </>
  )
}

interface SpeechScenesProps {
  title: string
  scenes: SpeechAudio['segments']
  player: AudioPlayer
}

/**
 * Expects segments whose scene is not null; the ! in the title relies on the filter in
 * PlayableSpeech. A press starts the shared player at startMs, while endMs is only shown: playback
 * is not told to stop there and runs on into the next scene.
 */
function SpeechScenes({ title, scenes, player }: SpeechScenesProps) {
  const copyText = useCopyText()
  return (
    <WideRows>
      <Text type="heading-6" style={{ paddingInline: 16 }}>
        {title}
      </Text>
      {scenes.map(({ position, scene, startMs, endMs }) => (
        <ActionRow
          key={position}
          leading={<Icon icon={PlayIcon} size={18} color="readable-accent" />}
          title={copyText('صحنهٔ {n}', { n: scene! })}
          chevron={false}
          trailing={
            <Text type="body-3" color="text-muted" dir="ltr" tabular>
              {formatPlaybackClock(startMs)}–{formatPlaybackClock(endMs)}
            </Text>
          }
          onPress={() => void player.playFrom(startMs)}
          data-testid={`scene-${position}`}
        />
      ))}
    </WideRows>
  )
}

/**
 * Meant for audio that is missing or not playable. A failed or expired file is settled first, so a
 * stage label it still carries is not shown as if work were going on. Otherwise the stage label is
 * used, and the general text when there is no audio or no label.
 */
function notReadyText(audio: SpeechAudio | null, copyText: CopyText): string {
  const isGone = audio?.status === 'failed' || audio?.status === 'expired'
  if (isGone) return copyText('این فایل صوتی دیگر در دسترس نیست.')
  return audio?.stageLabel ?? copyText('فایل صوتی هنوز آماده نیست.')
}

interface FactSources {
  config: TextToSpeechConfig
  chargedCredits: string | null
  copyText: CopyText
}

/**
 * Pairs each label with its value or with something falsy, so a condition can stand right beside
 * its fact. The order of the array is the order on the card. For voice and format the result's own
 * value wins, and the audio's fills in when that is null.
 */
function factsOf(result: SpeechResult, { config, chargedCredits, copyText }: FactSources): [string, string][] {
  const { audio, voiceName, style, speed, format } = result
  // An unknown duration counts as 0 and is left out just like a real 0, which also makes both !
  // sound: a length above 0 needs an audio with a durationMs. The speed is tested against null
  // instead, so each known speed is formatted. Credits are rounded up, so a charge of 2.3 is shown
  // as 3 and never as less than was taken.
  const facts: [string, string | null | undefined | false][] = [
    ['مدت', (audio?.durationMs ?? 0) > 0 && formatPlaybackClock(audio!.durationMs!)],
    ['گوینده', voiceName ?? audio?.voiceName],
    ['سبک', style && optionLabel(config.styles, style)],
    ['سرعت', speed !== null && formatSpeedFactor(speed)],
    ['فرمت', optionLabel(config.formats, format ?? audio?.format)],
    [
      'اعتبار مصرف‌شده',
      (readDouble(chargedCredits) ?? 0) > 0 && formatWholeNumberText(chargedCredits, { roundUp: true }),
    ],
  ]
  // An empty array drops a fact and a pair inside an array keeps it. The labels pass through
  // copyText only here, so the list above holds them in their source form.
  return facts.flatMap(([label, value]) => (value ? [[copyText(label), value]] : []))
}
