import { readFileSync } from 'node:fs'
import type { HtmlTagDescriptor, Plugin } from 'vite'

/** Has the browser fetch the views with the entry, which imports them only after it has sent the first requests. */
const preloadViews: Plugin = {
  name: 'preload-views',
  transformIndexHtml(_html, { bundle = {} }) {
    const views = Object.values(bundle).find(({ name }) => name === 'show-application')
    if (views?.type !== 'chunk') return
    const link = (rel: string, file: string): HtmlTagDescriptor => ({
      tag: 'link',
      attrs: { rel, crossorigin: true, href: `/${file}` },
      injectTo: 'head',
    })
    const styles = [...(views.viteMetadata?.importedCss ?? [])]
    return [link('modulepreload', views.fileName), ...styles.map((file) => link('stylesheet', file))]
  },
}

/** Puts the logo into the page itself: it is there with the first frame, and no picture has to be loaded for it. */
const drawLogo: Plugin = {
  name: 'draw-logo',
  transformIndexHtml: {
    order: 'pre',
    handler: (html) =>
      html.replace(/<img src="(\.\/assets\/brand\/\S+\.svg)" alt="(.*?)" \/>/, (_, file, label) =>
        readFileSync(file, 'utf8').replace('<svg', `<svg role="img" aria-label="${label}"`),
      ),
  },
}

/** What lets index.html show something early. */
export const indexPage = [preloadViews, drawLogo]
