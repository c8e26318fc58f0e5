/*
 * Asks the server how the text would be read, and lists the words it would change and those it
 * leaves as they are. ReadingPreview first settles whether there is a text at all. AnalyzedText
 * then sets up a Reading, which sends the request when it opens, and shows a spinner, an error or
 * the answer. AnalysisView draws the answer and passes a pressed word to onEdit. Later fixes thin
 * out the shown answer without a new request.
 */
import { ApiException } from '#core/api/api-exception.ts'
import { LatestAnswer } from '#core/state/latest-answer.ts'
import { useNotifier, useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { IconButton } from '#ui/buttons/IconButton.tsx'
import { Spinner } from '#ui/buttons/Spinner.tsx'
import { EditIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { SelectChip } from '#ui/rows/SelectChip.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { TextToSpeechState } from '../text-to-speech-state.ts'
import { PronunciationTermRow } from './PronunciationTermRow.tsx'
import type { PronunciationFix, SpeechReadingAnalysis } from './pronunciation-fix.ts'

interface ReadingPreviewProps {
  state: TextToSpeechState
  /** Puts a word into the fields; without it there is no room for another one. */
  onEdit?: (fix: PronunciationFix) => void
}

/** What the server would read in other words than it is written. */
export function ReadingPreview({ state, onEdit }: ReadingPreviewProps) {
  const copyText = useCopyText()
  // An empty text field alone doesn't rule out an analysis, as the text can also come from a
  // source run. Only when both are lacking is the user asked to write something, and no request is
  // made.
  if (state.state.text.trim() || state.usesSourceRunText) return <AnalyzedText state={state} onEdit={onEdit} />
  return <Text color="text-muted">{copyText('برای دیدن خوانش متن، آن را در کادر متن بنویسید.')}</Text>
}

/**
 * Binds the request to the speech state, so that AnalyzedText only has to watch the value and the
 * error.
 */
class Reading extends LatestAnswer<SpeechReadingAnalysis> {
  constructor(private readonly speech: TextToSpeechState) {
    super()
  }

  protected override onOpen() {
    // sourceFields is read inside the function, when the request is made, not when this object is
    // built. The promise is not waited for, since the outcome is taken from value and error.
    void this.ask(() => this.speech.repository.analyzeReading(this.speech.sourceFields))
  }
}

function AnalyzedText({ state, onEdit }: ReadingPreviewProps) {
  const copyText = useCopyText()
  const [{ value: analysis, error }] = useNotifier(() => new Reading(state))
  const { fixes } = useNotifierState(state)
  // An answer comes first, even if an error should be present as well.
  if (analysis) {
    // Leaves out words that have been given a fix since the request. The comparison is exact: a
    // fix for "Varnelo" hides "Varnelo" but not "varnelo". The renderings stay as the server sent
    // them, even for a word fixed in the meantime.
    const unresolved = analysis.unresolved.filter((word) => !fixes.some(({ term }) => term === word))
    return <AnalysisView analysis={{ ...analysis, unresolved }} onEdit={onEdit} />
  }
  // Neither an answer nor an error means that the request is still under way.
  if (error === undefined) return <Spinner size={24} />
  return (
    <Text color="danger" role="alert">
      {copyText(error instanceof ApiException ? error.firstMessage : 'خوانش متن دریافت نشد.')}
    </Text>
  )
}

/**
 * The keys are values of a rendering's source, which is 'rule' when the server names none. A
 * source without an entry here is no error, as the lookup has a fallback.
 */
const sources = new Map([
  ['rule', 'قاعدهٔ خواندن'],
  ['run', 'اصلاح همین فایل'],
  ['user', 'فرهنگ تلفظ شما'],
  ['brand', 'فرهنگ تلفظ برند'],
  ['system', 'تلفظ عمومی'],
])

/**
 * A rendering takes its spoken form along to the fields, as a start for the correction, while an
 * unresolved word leaves the reading to be typed. Without onEdit the edit buttons have no action
 * and the chips are disabled, but the readings can still be seen. Renderings are keyed by position
 * because nothing here ensures that their words are unique.
 */
function AnalysisView({
  analysis: { renderings, unresolved },
  onEdit,
}: Pick<ReadingPreviewProps, 'onEdit'> & { analysis: SpeechReadingAnalysis }) {
  const copyText = useCopyText()
  return (
    <Column gap={8} data-testid="speech-analysis">
      <Text type="heading-6">{copyText('این‌ها این‌طور خوانده می‌شوند')}</Text>
      {renderings.length === 0 && <Text color="text-muted">{copyText('واژه‌ای برای خواندن متفاوت پیدا نشد.')}</Text>}
      {renderings.map(({ original, spoken, source }, index) => (
        <PronunciationTermRow
          key={index}
          term={original}
          replacement={spoken}
          note={copyText(sources.get(source) ?? '')}
          action={
            <IconButton
              icon={EditIcon}
              size={20}
              color="readable-accent"
              label={copyText('اصلاح')}
              onPress={onEdit && (() => onEdit({ term: original, say: spoken }))}
              data-testid={`rendering-edit-${index}`}
            />
          }
          data-testid={`rendering-${index}`}
        />
      ))}
      {unresolved.length > 0 && (
        <>
          <Text type="heading-6" style={{ marginBlockStart: 8 }}>
            {copyText('واژه‌های لاتین (همان‌طور خوانده می‌شوند)')}
          </Text>
          <Text type="body-3" color="text-muted">
            {copyText('روی یکی بزنید تا تلفظ فارسی‌اش را بنویسید.')}
          </Text>
          <Row wrap gap={8}>
            {unresolved.map((word) => (
              <SelectChip
                key={word}
                icon={EditIcon}
                label={word}
                selected={false}
                disabled={!onEdit}
                onPress={() => onEdit?.({ term: word, say: '' })}
                data-testid={`unresolved-${word}`}
              />
            ))}
          </Row>
        </>
      )}
    </Column>
  )
}
