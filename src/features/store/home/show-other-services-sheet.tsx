/*
 * Shows a bottom sheet with a row for all products, followed by one row for each given service. A
 * row doesn't navigate by itself: it closes the sheet with a function as the result, and that
 * function runs once the sheet's promise has settled.
 */
import type { ServiceTileConfig } from '#app/config/app-config.ts'
import { serviceIcon } from '#app/config/service-icon.ts'
import { openSectionEntry } from '#app/links/open-section-entry.ts'
import { copyText } from '#app/theme/copy-text.ts'
import type { Navigator } from '#core/navigation/navigator.ts'
import { catalogLocation } from '#features/store/locations.ts'
import { BagIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { showAppBottomSheet } from '#ui/overlays/app-bottom-sheet.ts'
import { ActionRow } from '#ui/rows/ActionRow.tsx'

/** Lists what has no tile of its own in the store. */
export async function showOtherServicesSheet(navigator: Navigator, services: readonly ServiceTileConfig[]) {
  // The sheet's result is the action to run, not the chosen service, so both kinds of row are
  // handled alike.
  const open = await showAppBottomSheet<() => void>({
    title: copyText('سایر خدمات'),
    build: (close) => (
      <Column>
        <ActionRow
          icon={BagIcon}
          title={copyText('همهٔ محصولات')}
          onPress={() => close(() => void navigator.push(catalogLocation()))}
        />
        {services.map((service) => (
          <ActionRow
            key={service.key}
            icon={serviceIcon(service.icon)}
            title={service.title}
            onPress={() => close(() => openSectionEntry(navigator, service))}
          />
        ))}
      </Column>
    ),
  })
  // Without a choice there is no function to call, and nothing opens.
  open?.()
}
