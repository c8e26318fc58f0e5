import '#core/theme/theme.css'
import { createRoot } from 'react-dom/client'
import { emptyAppearance } from '#core/theme/appearance.ts'
import { showAppearance } from '#core/theme/show-appearance.ts'
import { DemoPage } from './DemoPage.tsx'
import { ThemePair } from './ThemePair.tsx'

// dev.html?demo=Buttons&theme=light: without a name all demos, without a theme both side by side.
const query = new URLSearchParams(location.search)
const theme = query.get('theme')

showAppearance(document.documentElement, emptyAppearance, theme === 'light' ? 'light' : 'dark')
createRoot(document.getElementById('root')!).render(theme ? <DemoPage name={query.get('demo')} /> : <ThemePair />)
