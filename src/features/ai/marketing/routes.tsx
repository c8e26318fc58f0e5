/*
 * Maps the addresses of the marketing tools to their pages and turns query parameters into props.
 * Each page sits behind a dynamic import. The routes for the tools also define an identity, from
 * chosen parameters or from the full location, and pass on the prefill of a hand-off. Product
 * references are checked against a pattern before a page gets them, and one that does not fit is
 * dropped as if absent.
 */
import { handOffOf } from '#core/navigation/hand-off.ts'
import { lazyPage } from '#core/navigation/lazy-page.ts'
import { identityOf, queryId, queryText } from '#core/navigation/page-parameters.ts'
import type { PageState, Route } from '#core/navigation/route-table.ts'

type SocialTool = 'instagram_caption_generator' | 'reels_script_writer'

/**
 * The import stands inside a function, so listing the route does not load the page's module.
 */
const SocialContentToolPage = lazyPage(
  async () => (await import('./social/SocialContentToolPage.tsx')).SocialContentToolPage,
)
const AdCopyToolPage = lazyPage(async () => (await import('./ads/AdCopyToolPage.tsx')).AdCopyToolPage)
const ProductDescriptionToolPage = lazyPage(
  async () => (await import('./products/ProductDescriptionToolPage.tsx')).ProductDescriptionToolPage,
)
const SocialContentItemPage = lazyPage(
  async () => (await import('./social/SocialContentItemPage.tsx')).SocialContentItemPage,
)
const BrandProfilesScreen = lazyPage(async () => (await import('./brands/BrandProfilesScreen.tsx')).BrandProfilesScreen)

const socialRoute = (path: string, tool: SocialTool): Route => ({
  path,
  // Built from these three parameters and the extra data, so a change to another query parameter
  // leaves the identity as it was.
  identity: (page) => identityOf(queryText(page, 'c'), queryText(page, 'run'), queryText(page, 'from'), page.extra),
  build: (page) => (
    <SocialContentToolPage
      tool={tool}
      contentId={queryText(page, 'c')}
      runId={queryText(page, 'run')}
      from={queryText(page, 'from')}
      prefill={handOffOf(page).prefill}
    />
  ),
})

/**
 * Takes a reference with or without its prefix: "catalog:ab-1" and "ab-1" both give "ab-1". One of
 * another kind, such as "vps:ab-1", keeps its colon and fails the pattern.
 */
function catalogProductOf(page: PageState): string | undefined {
  const product = queryText(page, 'product')?.replace('catalog:', '')
  // The check for undefined has to come first, because a pattern test turns undefined into the
  // word "undefined", which would match.
  return product !== undefined && /^[A-Za-z0-9_-]{2,80}$/.test(product) ? product : undefined
}

/**
 * Here the prefix is required and stays in the result, and two letters may follow at the end:
 * "vps:ab12:de" passes, "ab12" does not. A missing parameter becomes an empty string, which fails
 * too.
 */
function productReferenceOf(page: PageState): string | undefined {
  const product = queryText(page, 'product') ?? ''
  return /^(catalog|vps|number):[A-Za-z0-9_-]{2,80}(:[A-Za-z]{2})?$/.test(product) ? product : undefined
}

export const marketingRoutes: Route[] = [
  socialRoute('/ai/tools/instagram-caption', 'instagram_caption_generator'),
  socialRoute('/ai/tools/reels-script', 'reels_script_writer'),
  {
    path: '/ai/tools/ad-copy-generator',
    // The full location counts here, so a change to any query parameter, such as the product or
    // the run, gives another identity.
    identity: (page) => identityOf(page.location, page.extra),
    build: (page) => (
      <AdCopyToolPage
        contentId={queryId(page, 'c')}
        prefill={handOffOf(page).prefill}
        product={catalogProductOf(page)}
        from={queryId(page, 'from')}
      />
    ),
  },
  {
    path: '/ai/tools/product-description-generator',
    identity: (page) => identityOf(page.location, page.extra),
    build: (page) => (
      <ProductDescriptionToolPage
        contentId={queryId(page, 'c')}
        product={productReferenceOf(page)}
        prefill={handOffOf(page).prefill}
      />
    ),
  },
  { path: '/ai/social-content/:id', build: ({ params }) => <SocialContentItemPage contentId={params.id!} /> },
  { path: '/ai/brand-profiles', build: () => <BrandProfilesScreen /> },
]
