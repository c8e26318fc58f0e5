/*
 * Lays out the given services as cards under a section title, each with its icon and a title cut
 * at two lines. The list is drawn as it comes, so choosing and ordering the services is up to the
 * caller, and an empty list still leaves the title standing. Pressing a card passes its service
 * and the navigator to openSectionEntry, which does the opening.
 */
import type { ServiceTileConfig } from '#app/config/app-config.ts'
import { serviceIcon } from '#app/config/service-icon.ts'
import { openSectionEntry } from '#app/links/open-section-entry.ts'
import { useCopyText } from '#app/theme/copy-text.ts'
import { useNavigator } from '#core/navigation/react.tsx'
import { columnsFrom, EqualColumns } from '#ui/layout/EqualColumns.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { SectionTitle } from '#ui/rows/SectionHeader.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { IconBadge } from '#ui/surfaces/IconBadge.tsx'
import { Text } from '#ui/text/Text.tsx'

/**
 * Kept outside the component, so it isn't built again on each render.
 */
const columns = columnsFrom([[600, 4]], 2)

export function OtherServicesGrid({ services }: { services: readonly ServiceTileConfig[] }) {
  const copyText = useCopyText()
  const navigator = useNavigator()
  return (
    <section>
      <SectionTitle title={copyText('سایر خدمات')} />
      <EqualColumns columns={columns}>
        {services.map((service) => (
          <AppCard
            key={service.key}
            padding={12}
            label={service.title}
            onPress={() => openSectionEntry(navigator, service)}
          >
            <Row gap={10}>
              <IconBadge icon={serviceIcon(service.icon)} size={40} />
              <Text type="heading-6" weight={700} lines={2} lineHeight={1.5}>
                {service.title}
              </Text>
            </Row>
          </AppCard>
        ))}
      </EqualColumns>
    </section>
  )
}
