import { placeholderPage } from '#app/router/PlaceholderPage.tsx'

export const GamingHubPage = placeholderPage('گیمینگ')
