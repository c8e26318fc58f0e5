/*
 * Draws a slide that has a title at its top and a body below it. ContentBody chooses the body by
 * the slide's layout and hands it just the part of the record that it shows. Texts end in CutText,
 * which limits their lines, while a chart sets its own.
 */
import type { Slide, SlideColumn, SlideStep, SlideTable } from '../records/slide.ts'
import { BulletList } from './BulletList.tsx'
import { ChartBody } from './ChartBody.tsx'
import { CutText } from './CutText.tsx'
import styles from './slide.module.css'

interface ContentSlideProps {
  slide: Slide
  language: string
  /** For the series of a chart, one after the other. */
  chartColors: readonly string[]
}

/** A title and, below it, what the slide's layout shows. */
export function ContentSlide(props: ContentSlideProps) {
  return (
    <div className={styles.frame}>
      <CutText lines={2} className={styles.title}>
        {props.slide.title}
      </CutText>
      <div className={styles.titleBar} />
      <div className={styles.body}>
        <ContentBody {...props} />
      </div>
    </div>
  )
}

function ContentBody({ slide, language, chartColors }: ContentSlideProps) {
  switch (slide.layout) {
    case 'two_column':
      return <ColumnsBody columns={slide.columns} />
    case 'table':
      // Without a table the body stays empty and the title stands alone; the same goes for a
      // chart.
      return slide.table && <TableBody table={slide.table} />
    case 'chart':
      return slide.chart && <ChartBody chart={slide.chart} language={language} colors={chartColors} />
    case 'timeline':
      return <StepsBody steps={slide.steps} />
    // A layout that isn't named above shows whatever bullets the slide has.
    default:
      return <BulletList bullets={slide.bullets} />
  }
}

/**
 * Columns after the second are not drawn.
 */
const ColumnsBody = ({ columns }: { columns: readonly SlideColumn[] }) => (
  <div className={styles.columns}>
    {columns.slice(0, 2).map(({ heading, bullets }, index) => (
      <div key={index} className={styles.column}>
        {heading && (
          <CutText lines={2} className={styles.columnHeading}>
            {heading}
          </CutText>
        )}
        <BulletList bullets={bullets} />
      </div>
    ))}
  </div>
)

function TableBody({ table: { headers, rows } }: { table: SlideTable }) {
  // The longest row decides, headers included: three headers and a row of four cells make four
  // columns.
  const columns = Math.max(headers.length, ...rows.map((row) => row.length))
  // A grid can't repeat a column 0 times, and there would be nothing to show in it.
  if (columns === 0) return null
  // Short rows are filled up with empty cells. The grid has no element for a row, so one cell too
  // few would pull all later cells out of their columns.
  const cells = (row: readonly string[], className: string | undefined) =>
    Array.from({ length: columns }, (_, column) => (
      <div key={column} className={className}>
        <CutText lines={2}>{row[column] ?? ''}</CutText>
      </div>
    ))
  // Stripes are counted without the headers: the first row below them has index 0 and takes the
  // plain cell.
  return (
    <div className={styles.table} style={{ gridTemplateColumns: `repeat(${columns}, minmax(0, 1fr))` }}>
      {headers.length > 0 && cells(headers, styles.headCell)}
      {rows.map((row, index) => cells(row, index % 2 === 0 ? styles.cell : styles.oddCell))}
    </div>
  )
}

/**
 * A step's number is its place, from 1 on, whether it has a label or not.
 */
const StepsBody = ({ steps }: { steps: readonly SlideStep[] }) => (
  <div className={styles.steps}>
    {steps.map(({ label, text }, index) => (
      <div key={index} className={styles.step}>
        <div className={styles.stepNumber}>{index + 1}</div>
        {label && (
          <CutText lines={2} className={styles.stepLabel}>
            {label}
          </CutText>
        )}
        <div className={styles.stepText}>
          <CutText lines={20}>{text}</CutText>
        </div>
      </div>
    ))}
  </div>
)
