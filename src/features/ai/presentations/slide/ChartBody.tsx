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
  const series = chart.series
    .filter(({ values }) => values.some((value) => value !== null))
    .map((one, index) => ({ ...one, color: colors[index % colors.length] ?? 'var(--slide-accent)' }))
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

const mostInLargeLetters = 8

function Plot({ series, labels }: { series: readonly DrawnSeries[]; labels: readonly string[] }) {
  const largest = Math.max(0, ...series.flatMap(({ values }) => values.map((value) => Math.abs(value ?? 0))))
  const categories = Math.max(labels.length, ...series.map(({ values }) => values.length))
  return (
    <div className={styles.plot} data-many={categories > mostInLargeLetters || undefined}>
      {largest > 0 &&
        Array.from({ length: categories }, (_, place) => (
          <div key={place} className={styles.category}>
            <div className={styles.bars}>
              {series.map(({ values, color }, index) => (
                <Bar key={index} value={values[place] ?? null} largest={largest} color={color} />
              ))}
            </div>
            <div className={styles.label}>{wrapLtrRuns(labels[place])}</div>
          </div>
        ))}
    </div>
  )
}

/** As high as the value is far from 0; one that is missing leaves its place empty. */
function Bar({ value, largest, color }: { value: number | null; largest: number; color: string }) {
  return (
    <div className={styles.slot}>
      {value !== null && (
        <>
          <span className={styles.value} dir="ltr">
            {value}
          </span>
          <div className={styles.bar} style={{ background: color, '--share': Math.abs(value) / largest }} />
        </>
      )}
    </div>
  )
}
