import type { BuilderViewProps } from '../presentation-builder-state.ts'
import type { Presentation } from '../records/presentation.ts'
import type { PresentationTheme } from '../records/presentation-config.ts'

export interface SlidesViewProps extends BuilderViewProps {
  /** With slides. */
  readonly presentation: Presentation
}

export interface SelectedSlideProps extends SlidesViewProps {
  readonly theme: PresentationTheme
  /** Of the selected slide. */
  readonly index: number
}
