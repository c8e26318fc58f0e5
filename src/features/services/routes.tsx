/*
 * Declares the routes of virtual numbers and virtual servers, with placeholder pages standing
 * behind them. Path parameters and query values are taken out of the address here and passed on as
 * props, so the pages themselves needn't know the address.
 */
import { queryInteger, queryText } from '#core/navigation/page-parameters.ts'
import type { Route } from '#core/navigation/route-table.ts'
import { placeholderPage } from '#ui/layout/PlaceholderPage.tsx'

/**
 * The type argument fixes which props the routes below must pass; the pages declared without one
 * are given none.
 */
const NumberServicesPage = placeholderPage<{ query?: string }>('شماره مجازی')
const NumberServicePage = placeholderPage<{ service: string; country?: number }>('خرید شمارهٔ مجازی')
const VirtualNumberPage = placeholderPage<{ numberId: string }>('شماره مجازی')
const VpsPlansPage = placeholderPage('سرور مجازی')
const VpsPlanPage = placeholderPage<{ plan: string }>('خرید سرور مجازی')
const MyServersPage = placeholderPage('سرورهای من')
const VpsServicePage = placeholderPage<{ serviceId: string }>('سرور مجازی')

/** Below "/store". */
export const serviceStoreRoutes: Route[] = [
  {
    path: 'virtual-numbers',
    // The search text comes from ?q= in the address.
    build: (page) => <NumberServicesPage query={queryText(page, 'q')} />,
    children: [
      {
        path: ':service',
        // The service is part of the path and so surely there; the country comes from the query as
        // an integer and may be absent.
        build: (page) => <NumberServicePage service={page.params.service!} country={queryInteger(page, 'country')} />,
      },
    ],
  },
  {
    path: 'vps',
    build: () => <VpsPlansPage />,
    children: [{ path: ':plan', build: ({ params }) => <VpsPlanPage plan={params.plan!} /> }],
  },
]

/**
 * These paths are absolute, unlike those above, which continue "/store".
 */
export const serviceRoutes: Route[] = [
  { path: '/virtual-numbers/:id', build: ({ params }) => <VirtualNumberPage numberId={params.id!} /> },
  {
    path: '/vps/services',
    build: () => <MyServersPage />,
    children: [{ path: ':id', build: ({ params }) => <VpsServicePage serviceId={params.id!} /> }],
  },
]
