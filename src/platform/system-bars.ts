import { phone } from './phone.ts'

interface SystemBarStyle {
  /** Of the navigation bar; the status bar is transparent. */
  readonly color: string
  readonly isDark: boolean
}

/** The phone's status and navigation bars, and the room that the application takes beside them. */
interface SystemBars {
  /** Draws the application beneath the bars, upright or turned to any side. */
  takeWholeScreen(): Promise<void>
  setStyle(style: SystemBarStyle): void
}

export const systemBars: SystemBars = {
  async takeWholeScreen() {
    screen.orientation?.unlock()
  },

  // A browser colours its own bars after the page; their icons follow by themselves.
  setStyle({ color, isDark }) {
    void phone?.SystemBars.setStyle({ style: isDark ? 'DARK' : 'LIGHT' })
    // The call before it has painted them in the theme's colour.
    void phone?.Phone.colorBars({ color })
    document.querySelector('meta[name="theme-color"]')?.setAttribute('content', color)
  },
}
