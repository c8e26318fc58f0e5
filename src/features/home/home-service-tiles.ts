import type { AppConfig, ServiceTileConfig } from '#core/config/app-config.ts'
import { copyText } from '#core/theme/copy-text.ts'
import type { HomeData } from './home-data.ts'

const homeKeys = new Set(['gift_cards', 'virtual_numbers', 'ai', 'vps'])

/** The tiles for home: those of its own answer, else the configuration's. */
export function homeServiceTiles(data: HomeData, config: AppConfig | undefined): ServiceTileConfig[] {
  const offered = data.services.length > 0 ? data.services : (config?.tiles ?? [])
  const tiles = offered.filter(({ key }) => homeKeys.has(key))
  return tiles.some(({ key }) => key === 'ai') ? tiles : [...tiles, closedAiTile()]
}

/** Shown dimmed until the server offers the AI. */
const closedAiTile = (): ServiceTileConfig => ({
  key: 'ai',
  title: copyText('هوش مصنوعی'),
  subtitle: copyText('گفت‌وگو با مدل‌های هوش مصنوعی'),
  icon: 'sparkles',
  route: '/ai',
  badge: null,
  state: 'unavailable',
  maintenanceMessage: null,
})
