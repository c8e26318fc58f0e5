/*
 * Shows the services it is given as a titled grid of cards, each with an icon badge and a title of
 * at most two lines. The caller decides which services appear and in what order; nothing is
 * filtered or sorted here. A press hands the whole service to openSectionEntry along with the
 * navigator, so where it leads is settled there.
 */
import type { ServiceTileConfig } from '#core/config/app-config.ts'
import { useNavigator } from '#core/navigation/react.tsx'
import { useCopyText } from '#core/theme/copy-text.ts'
import { columnsFrom, EqualColumns } from '#ui/layout/EqualColumns.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { openSectionEntry } from '#ui/links/open-section-entry.ts'
import { SectionTitle } from '#ui/rows/SectionHeader.tsx'
import { serviceIcon } from '#ui/service-icon.ts'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { IconBadge } from '#ui/surfaces/IconBadge.tsx'
import { Text } from '#ui/text/Text.tsx'

/**
 * Built once for the module, so every render passes EqualColumns the same value.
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
