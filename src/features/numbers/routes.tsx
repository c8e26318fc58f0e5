import { lazyPage } from '#core/navigation/lazy-page.ts'
import { queryInteger, queryText } from '#core/navigation/page-parameters.ts'
import type { Route } from '#core/navigation/route-table.ts'

const NumberServicesPage = lazyPage(async () => (await import('./buy/NumberServicesPage.tsx')).NumberServicesPage)
const ServiceCountriesPage = lazyPage(async () => (await import('./buy/ServiceCountriesPage.tsx')).ServiceCountriesPage)
const NumberOrderPage = lazyPage(async () => (await import('./activation/NumberOrderPage.tsx')).NumberOrderPage)

/** Below "/store". */
export const numberStoreRoutes: Route[] = [
  {
    path: 'virtual-numbers',
    build: (page) => <NumberServicesPage query={queryText(page, 'q')} />,
    children: [
      {
        path: ':service',
        build: (page) => (
          <ServiceCountriesPage serviceKey={page.params.service!} countryId={queryInteger(page, 'country')} />
        ),
      },
    ],
  },
]

export const numberRoutes: Route[] = [
  { path: '/virtual-numbers/:id', build: ({ params }) => <NumberOrderPage activationId={params.id!} /> },
]
