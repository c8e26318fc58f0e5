import {
  type JsonMap,
  readDouble,
  readMapList,
  readMapOrNull,
  readStringField,
  readStringList,
} from '#core/api/json.ts'

/** One slide, with the parts of its layout. */
export type Slide = ReturnType<typeof Slide.fromJson>

export const Slide = {
  fromJson(json: JsonMap) {
    const [quote, table, chart] = ['quote', 'table', 'chart'].map((part) => readMapOrNull(json, part))
    return {
      id: readStringField(json, 'id'),
      /** Any other than the known ones is drawn as "bullets". */
      layout: readStringField(json, 'layout', 'bullets'),
      title: readStringField(json, 'title'),
      subtitle: readStringField(json, 'subtitle'),
      /** For the speaker. */
      notes: readStringField(json, 'notes'),
      bullets: readStringList(json, 'bullets'),
      columns: readMapList(json, 'columns').map(SlideColumn.fromJson),
      quote: quote && SlideQuote.fromJson(quote),
      table: table && SlideTable.fromJson(table),
      chart: chart && SlideChart.fromJson(chart),
      steps: readMapList(json, 'steps').map(SlideStep.fromJson),
    }
  },
}

/** As it is sent: only what its layout shows, without the id. */
export const slideJson = ({ layout, title, notes, ...parts }: Slide): JsonMap => ({
  layout,
  title,
  notes,
  ...partsJson(layout, parts),
})

function partsJson(layout: string, slide: Omit<Slide, 'layout' | 'title' | 'notes'>): JsonMap {
  const { subtitle, bullets, columns, quote, table, chart, steps } = slide
  switch (layout) {
    case 'title':
    case 'section':
      return { subtitle }
    case 'closing':
      return { subtitle, bullets }
    case 'two_column':
      return { columns }
    case 'quote':
      return { quote: quote ?? SlideQuote.fromJson({}) }
    case 'table':
      return { table: table ?? SlideTable.fromJson({}) }
    case 'chart':
      return { chart: chart ?? SlideChart.fromJson({}) }
    case 'timeline':
      return { steps }
    default:
      return { bullets }
  }
}

/** These fill the canvas with the theme's cover colour. */
export const isCoverLayout = (layout: string): boolean => ['title', 'section', 'closing'].includes(layout)

export type SlideColumn = ReturnType<typeof SlideColumn.fromJson>

const SlideColumn = {
  fromJson: (json: JsonMap) => ({
    heading: readStringField(json, 'heading'),
    bullets: readStringList(json, 'bullets'),
  }),
}

const SlideQuote = {
  fromJson: (json: JsonMap) => ({ text: readStringField(json, 'text'), by: readStringField(json, 'by') }),
}

export type SlideTable = ReturnType<typeof SlideTable.fromJson>

const SlideTable = {
  fromJson: (json: JsonMap) => ({
    headers: readStringList(json, 'headers'),
    rows: Array.isArray(json.rows) ? json.rows.filter(Array.isArray).map(readCells) : [],
  }),
}

/** An empty cell keeps its place. */
const readCells = (row: readonly unknown[]): string[] => row.map((cell) => readStringField({ cell }, 'cell'))

export type SlideChart = ReturnType<typeof SlideChart.fromJson>

const SlideChart = {
  fromJson: (json: JsonMap) => ({
    type: readStringField(json, 'type', 'bar'),
    labels: readStringList(json, 'labels'),
    series: readMapList(json, 'series').map(ChartSeries.fromJson),
    unit: readStringField(json, 'unit'),
    caption: readStringField(json, 'caption'),
    source: readStringField(json, 'source'),
  }),
}

export type ChartSeries = ReturnType<typeof ChartSeries.fromJson>

const ChartSeries = {
  fromJson: (json: JsonMap) => ({
    name: readStringField(json, 'name'),
    /** One for each label; null where there is none, so that the next stays under its own. */
    values: Array.isArray(json.values) ? json.values.map(readDouble) : [],
  }),
}

/** One of a timeline. */
export type SlideStep = ReturnType<typeof SlideStep.fromJson>

const SlideStep = {
  fromJson: (json: JsonMap) => ({ label: readStringField(json, 'label'), text: readStringField(json, 'text') }),
}
