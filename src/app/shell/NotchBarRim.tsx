import styles from './NotchNavBar.module.css'

const white = (opacity: string) => ({ stopColor: '#fff', stopOpacity: `var(${opacity})` })

/** The light on the bar's edge; its paths follow the notch. */
export function NotchBarRim() {
  return (
    <svg className={styles.rim} aria-hidden="true">
      <linearGradient id="vl-notch-edge" x1="0" y1="0" x2="1" y2="1">
        <stop style={white('--edge')} />
        <stop offset="0.55" style={white('--edge-middle')} />
        <stop offset="1" style={white('--edge-end')} />
      </linearGradient>
      <linearGradient id="vl-notch-highlight" x1="0" y1="0" x2="0" y2="0.4">
        <stop style={white('--highlight')} />
        <stop offset="1" stopColor="#fff" stopOpacity="0" />
      </linearGradient>
      <path className={styles.edge} data-part="outline" stroke="url(#vl-notch-edge)" strokeWidth="0.9" />
      <path className={styles.hairline} data-part="outline" />
      <path
        className={styles.highlight}
        data-part="outline"
        stroke="url(#vl-notch-highlight)"
        transform="translate(0 1.4)"
      />
    </svg>
  )
}
