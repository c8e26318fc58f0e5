import type { HtmlTagDescriptor, Plugin } from 'vite'

/** Has the browser fetch the views with the entry, which imports them only after it has sent the first requests. */
export const preloadViews = (): Plugin => ({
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
})
