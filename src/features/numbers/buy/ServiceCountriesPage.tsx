import { useNavigator, usePage } from '#core/navigation/react.tsx'
import { useContainer, useNotifier, useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { PageFrame } from '#ui/layout/PageFrame.tsx'
import { AsyncValueView } from '#ui/status/AsyncValueView.tsx'
import { serviceCountriesProvider } from '../providers.ts'
import { skeletonServiceCountries } from '../sample-numbers.ts'
import { CountryList } from './CountryList.tsx'
import { ServiceCountriesState } from './service-countries-state.ts'

interface ServiceCountriesPageProps {
  /** A slug or an id. */
  serviceKey: string
  /** Opens the checkout of this one by itself. */
  countryId?: number
}

/** One service, with every country that it has numbers of. */
export function ServiceCountriesPage({ serviceKey, countryId }: ServiceCountriesPageProps) {
  const copyText = useCopyText()
  const container = useContainer()
  const navigator = useNavigator()
  const { id: pageId } = usePage()
  const countriesData = serviceCountriesProvider(serviceKey)
  const countries = useWatch(countriesData)
  const [, page] = useNotifier(() => new ServiceCountriesState(container, navigator, { pageId, serviceKey, countryId }))
  return (
    <PageFrame
      title={countries.value?.service.name ?? copyText('شماره مجازی')}
      onRefresh={() => container.reload(countriesData)}
    >
      <AsyncValueView
        value={countries}
        sample={skeletonServiceCountries}
        onRetry={() => container.invalidate(countriesData)}
      >
        {(shown) => <CountryList shown={shown} onSelect={(country) => void page.selectNumberCountry(country)} />}
      </AsyncValueView>
    </PageFrame>
  )
}
