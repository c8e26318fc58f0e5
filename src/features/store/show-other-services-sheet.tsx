/*
 * Offers all products and the given services as rows in a bottom sheet. Pressing a row closes the
 * sheet and gives back a function that opens the target; it is called only after the sheet's
 * promise has settled. The services are listed as given, without a check of their state.
 */
import type { ServiceTileConfig } from '#core/config/app-config.ts'
import type { Navigator } from '#core/navigation/navigator.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { catalogLocation } from '#features/catalog/locations.ts'
import { BagIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { openSectionEntry } from '#ui/links/open-section-entry.ts'
import { showAppBottomSheet } from '#ui/overlays/app-bottom-sheet.ts'
import { ActionRow } from '#ui/rows/ActionRow.tsx'
import { serviceIcon } from '#ui/service-icon.ts'

/** Lists what has no tile of its own in the store. */
export async function showOtherServicesSheet(navigator: Navigator, services: readonly ServiceTileConfig[]) {
  // Waits for the user's choice, so the promise of this function stays open as long as the sheet's
  // does.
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
  // The optional call covers a sheet that ends without a choice.
  open?.()
}
