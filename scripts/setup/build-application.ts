import { build } from 'vite'

interface BuildOptions {
  outDir: string
  /** Further pages for journeys; the real application has one. */
  pages?: string[]
}

export async function buildApplication({ outDir, pages = [] }: BuildOptions): Promise<void> {
  await build({
    logLevel: 'warn',
    build: { outDir, emptyOutDir: true, rolldownOptions: { input: ['index.html', ...pages] } },
  })
}
