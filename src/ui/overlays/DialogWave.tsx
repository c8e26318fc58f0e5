import styles from './AppDialog.module.css'

const lines = [
  { height: 55, opacity: 0.8, width: 1.6 },
  { height: 35, opacity: 0.35, width: 1 },
  { height: 75, opacity: 0.25, width: 1 },
]

/** The waves along the lower edge of a dialog. */
export function DialogWave() {
  return (
    <svg aria-hidden className={styles.wave} viewBox="0 0 100 100" preserveAspectRatio="none">
      <linearGradient id="dialog-wave" x2="0" y2="1">
        <stop stopColor="#2ee6a6" stopOpacity={0.16} />
        <stop offset={1} stopColor="#2ee6a6" stopOpacity={0.02} />
      </linearGradient>
      <path d="M0 55C30 90 60 10 100 45V100H0Z" fill="url(#dialog-wave)" />
      {lines.map(({ height, opacity, width }) => (
        <path
          key={height}
          d={`M0 ${height}C30 ${height + 35} 60 ${height - 45} 100 ${height - 10}`}
          fill="none"
          stroke="#2ee6a6"
          strokeOpacity={opacity}
          strokeWidth={width}
          vectorEffect="non-scaling-stroke"
        />
      ))}
    </svg>
  )
}
