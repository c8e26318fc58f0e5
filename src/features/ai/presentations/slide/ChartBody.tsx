/*
 * Draws a slide's chart as bars of plain elements that get their sizes from custom properties.
 * ChartBody drops the series without values, colours the others and sets the legend and the
 * caption around the plot. Plot finds one range for all series together, and each Bar turns its
 * value into a share of it, so bars of different series can be compared.
 */
import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import type { ChartSeries, SlideChart } from '../records/slide.ts'
import styles from './chart.module.css'

interface DrawnSeries extends ChartSeries {
  readonly color: string
}

interface ChartBodyProps {
  chart: SlideChart
  language: string
  colors: readonly string[]
}

/** Bars, whatever type of chart was chosen, below their legend and above what is to be said of them. */
export function ChartBody({ chart, language, colors }: ChartBodyProps) {
  const copyText = useCopyText()
  const { labels, unit, caption, source } = chart
  // Colours are given after the filter, so a dropped series uses none up. With two colours the
  // third series left takes the first again; with an empty list the index is NaN and the accent
  // stands in.
  const series = chart.series
    .filter(({ values }) => values.some((value) => value !== null))
    .map((one, index) => ({ ...one, color: colors[index % colors.length] ?? 'var(--slide-accent)' }))
  // A caption or source that is missing is filtered out, so no separator stands alone.
  const below = [caption, source && `${language === 'en' ? 'Source: ' : copyText('منبع: ')}${source}`]
    .filter(Boolean)
    .join(' · ')
  return (
    <div className={styles.chart}>
      {(series.length >= 2 || unit) && (
        <div className={styles.legend}>
          {series.map(
            ({ name, color }, index) =>
              name && (
                <span key={index} className={styles.name}>
                  <span className={styles.square} style={{ background: color }} />
                  {wrapLtrRuns(name)}
                </span>
              ),
          )}
          {unit && <span>{wrapLtrRuns(unit)}</span>}
        </div>
      )}
      <Plot series={series} labels={labels} />
      {below && <div className={styles.caption}>{wrapLtrRuns(below)}</div>}
    </div>
  )
}

/**
 * From the ninth category on the plot is marked with data-many.
 */
const mostInLargeLetters = 8

function Plot({ series, labels }: { series: readonly DrawnSeries[]; labels: readonly string[] }) {
  // A missing value may count as 0 here, for 0 is within the range anyway.
  const all = series.flatMap(({ values }) => values.map((value) => value ?? 0))
  // 0 is among both bounds, so the zero line lies within the plot. Values of 10 and -20 give a
  // lowest of -20, a range of 30 and a --below of 0.67. The range is 0 only if no value differs
  // from 0; then no Bar is drawn, and none divides by 0.
  const lowest = Math.min(0, ...all)
  const range = Math.max(0, ...all) - lowest
  // Labels and values may differ in number. The longest list decides, so a value without a label
  // still gets its place.
  const categories = Math.max(labels.length, ...series.map(({ values }) => values.length))
  return (
    <div
      className={styles.plot}
      data-many={categories > mostInLargeLetters || undefined}
      data-losses={lowest < 0 || undefined}
      style={{ '--below': range > 0 ? -lowest / range : 0 }}
    >
      {range > 0 &&
        Array.from({ length: categories }, (_, place) => (
          <div key={place} className={styles.category}>
            <div className={styles.bars}>
              {series.map(({ values, color }, index) => (
                <Bar key={index} value={values[place] ?? null} range={range} color={color} />
              ))}
            </div>
            <div className={styles.label}>{wrapLtrRuns(labels[place])}</div>
          </div>
        ))}
    </div>
  )
}

/** As long as the value is far from 0, a loss below it; one that is missing leaves its place empty. */
function Bar({ value, range, color }: { value: number | null; range: number; color: string }) {
  // The sign goes into data-loss, so this is a plain length from 0 to 1: -20 in a range of 30
  // gives 0.67.
  const share = Math.abs(value ?? 0) / range
  return (
    <div className={styles.slot} data-loss={(value ?? 0) < 0 || undefined} style={{ '--share': share }}>
      {value !== null && (
        <>
          <span className={styles.value} dir="ltr">
            {value}
          </span>
          <div className={styles.bar} style={{ background: color }} />
        </>
      )}
    </div>
  )
}
