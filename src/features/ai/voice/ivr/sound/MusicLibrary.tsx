/*
 * Draws the library's tracks as selectable cards under a strip of category chips. The chosen
 * category lives in the generator's state and only narrows the list, while the chosen track is
 * written into the project's music settings through changeSetting. Both come back through
 * useNotifierState, so a press redraws the chips and cards from the stored values and nothing is
 * kept in the component itself.
 */
import { useContainer, useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { Column } from '#ui/layout/Column.tsx'
import { ScrollStrip } from '#ui/layout/ScrollStrip.tsx'
import { SelectChip } from '#ui/rows/SelectChip.tsx'
import { Facts } from '#ui/text/Facts.tsx'
import { loadSample } from '../../load-sample.ts'
import { SampleButton } from '../../SampleButton.tsx'
import { ChoiceCard } from '../ChoiceCard.tsx'
import type { IvrGeneratorState } from '../ivr-generator-state.ts'
import { musicSettings } from '../records/ivr-project.ts'
import { recommendedTracks } from '../records/ivr-tool-config.ts'

/** The pieces that come with the tool. */
export function MusicLibrary({ state }: { state: IvrGeneratorState }) {
  const copyText = useCopyText()
  const container = useContainer()
  const { config, musicCategory } = useNotifierState(state)
  const { project } = useNotifierState(state.document)
  const recommended = recommendedTracks(config, project)
  // A category with no track in config.music gets no chip, so pressing a category chip can't lead
  // to an empty list.
  const categories = config.musicCategories.filter(({ key }) => config.music.some(({ category }) => category === key))
  // An undefined category means no filter, which is what the first chip sets. A selected track
  // outside the chosen category stays selected in the project though its card isn't drawn.
  const shown = config.music.filter(({ category }) => musicCategory === undefined || category === musicCategory)
  return (
    <Column gap={12}>
      <ScrollStrip>
        {[{ key: undefined, label: copyText('همه') }, ...categories].map(({ key, label }) => (
          <SelectChip
            key={label}
            label={label}
            selected={key === musicCategory}
            onPress={() => state.set({ musicCategory: key })}
            data-testid={`ivr-category-${key ?? 'all'}`}
          />
        ))}
      </ScrollStrip>
      {shown.map(({ key, title, categoryLabel, previewUrl }) => (
        <ChoiceCard
          key={key}
          title={title}
          subtitle={<Facts of={[categoryLabel, recommended.has(key) && copyText('پیشنهادی')]} />}
          selected={key === musicSettings(project).track}
          onSelect={() => state.changeSetting('music', { mode: 'library', track: key })}
          trailing={
            previewUrl && (
              <SampleButton
                loadAudio={loadSample(container, previewUrl)}
                failureText="پخش موسیقی ممکن نشد."
                data-testid={`ivr-listen-${key}`}
              />
            )
          }
          data-testid={`ivr-track-${key}`}
        />
      ))}
    </Column>
  )
}
