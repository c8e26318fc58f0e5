import type { ServiceTileConfig } from '#core/config/app-config.ts'
import type { Navigator } from '#core/navigation/navigator.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { showToast } from '#ui/overlays/toast.ts'

const insideTab = /^\/(home|store|ai|orders|account)([/?]|$)/

/** Opens a service of the configuration, or tells why it is closed. */
export function openSectionEntry(
  navigator: Navigator,
  { state, route, maintenanceMessage }: Pick<ServiceTileConfig, 'state' | 'route' | 'maintenanceMessage'>,
) {
  if (state === 'maintenance') {
    showToast(maintenanceMessage ?? copyText('این بخش موقتاً در حال به‌روزرسانی است.'), 'warning')
  } else if (state === 'update_required') {
    showToast(copyText('برای این بخش، نسخهٔ جدید اپ را نصب کنید.'), 'warning')
  } else if (route === null) return
  else if (insideTab.test(route)) navigator.replace(route)
  else void navigator.push(route)
}
