/*
 * Shows a translation in one of two layouts: the full original above the full translation, or
 * segment by segment. The choice lives in the translator state as `isBilingual`, and the switch
 * for it appears only where the result can be shown that way. Glossary terms that were used are
 * listed beneath either layout. The original folds when long, and that folding is local to its own
 * component.
 */
import { useState } from 'react'
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { SwitchLine } from '#ui/fields/SwitchLine.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Divider } from '#ui/surfaces/Divider.tsx'
import { Text } from '#ui/text/Text.tsx'
import { directionOf, languageLabel, type TranslatorConfig } from '../translator-config.ts'
import type { TranslatorState } from '../translator-state.ts'
import { BilingualSegmentsView } from './BilingualSegmentsView.tsx'
import { inReadingOrder, type ShownTranslation } from './shown-translation.ts'
import { canShowBilingual, type TranslationResult } from './translation-result.ts'

/** The translation below its original, or each sentence below its own. */
export function TranslationText({ state, shown }: { state: TranslatorState; shown: ShownTranslation }) {
  const copyText = useCopyText()
  const { config } = useNotifierState(state)
  const { result, text, isBilingual } = shown
  const { sourceLanguage, targetLanguage, segments, usedTerms } = result
  // Worked out once for both layouts, so the translation keeps its direction when the switch is
  // turned.
  const targetDirection = directionOf(config, targetLanguage)
  // An input of only white space drops the original with its heading and divider. A blank
  // translation shows a dash, so the place is never empty. Each used term is wrapped in isolate
  // marks, so that terms in another script keep their order around the commas.
  return (
    <>
      {isBilingual ? (
        <BilingualSegmentsView
          segments={segments}
          sourceDirection={directionOf(config, sourceLanguage)}
          targetDirection={targetDirection}
        />
      ) : (
        <>
          {result.input.trim() !== '' && <SourceText result={result} config={config} />}
          <Text
            as="div"
            type="body-1"
            lineHeight={1.9}
            dir={targetDirection}
            style={{ whiteSpace: 'pre-wrap' }}
            data-selectable="translation"
            data-testid="translation-text"
          >
            {text.trim() ? inReadingOrder(shown) : '—'}
          </Text>
        </>
      )}
      {canShowBilingual(result) && (
        <SwitchLine
          title={copyText('نمایش دوزبانه (بخش به بخش)')}
          checked={isBilingual}
          onChange={(checked) => state.setBilingual(checked)}
          data-testid="translation-bilingual"
        />
      )}
      {usedTerms.length > 0 && (
        <Text type="body-3" color="text-muted" data-testid="translation-terms">
          {copyText('از واژه‌نامه: {t}', { t: usedTerms.map((term) => `\u2068${term}\u2069`).join('، ') })}
        </Text>
      )}
    </>
  )
}

/**
 * Either limit is enough. One line of 280 characters is not long, but 281 are; six short lines are
 * long as well, since splitting gives 6 parts, while five are not. A line break at the end counts
 * as one more part.
 */
const isLong = (text: string) => text.length > 280 || text.split('\n').length > 5

function SourceText({ result, config }: { result: TranslationResult; config: TranslatorConfig }) {
  const copyText = useCopyText()
  // Starts folded and is lost on unmounting, so turning the bilingual view on and off again folds
  // a long original anew.
  const [isExpanded, setExpanded] = useState(false)
  // `sourceLanguage` may be missing, in which case the heading leaves out the language's name.
  const { input, sourceLanguage } = result
  // Eight lines are shown only while the text is long and not expanded; a short text is never cut
  // and gets no button. The whole input is passed in both states, so folding changes how much is
  // drawn and not what is there.
  return (
    <>
      <Column gap={4}>
        <Text type="label-3" color="text-muted">
          {sourceLanguage
            ? copyText('متن اصلی ({l})', { l: languageLabel(config, sourceLanguage) })
            : copyText('متن اصلی')}
        </Text>
        <Text
          as="div"
          color="text-secondary"
          lineHeight={1.8}
          dir={directionOf(config, sourceLanguage)}
          lines={isLong(input) && !isExpanded ? 8 : undefined}
          style={{ whiteSpace: 'pre-wrap' }}
          data-selectable="source"
          data-testid="translation-source"
        >
          {input}
        </Text>
        {isLong(input) && (
          <AppButton
            variant="ghost"
            fullWidth={false}
            label={copyText(isExpanded ? 'بستن متن اصلی' : 'نمایش کامل متن اصلی')}
            onPress={() => setExpanded(!isExpanded)}
            data-testid="translation-source-more"
          />
        )}
      </Column>
      <Divider />
    </>
  )
}
