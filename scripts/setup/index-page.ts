import { readFileSync } from 'node:fs'
import type { HtmlTagDescriptor, Plugin } from 'vite'

/** The scripts that run before anything shows. */
const firstFiles = ['index', 'show-application']

/**
 * Has the browser fetch the views with the entry, which imports them only after it has sent the first requests. That
 * also makes a stylesheet of their styles: if this page did, its splash would wait for them.
 */
const preloadViews: Plugin = {
  name: 'preload-views',
  transformIndexHtml(_html, { bundle = {} }) {
    const views = Object.values(bundle).find(({ name }) => name === 'show-application')
    if (views?.type !== 'chunk') return
    const link = (file: string, attrs: HtmlTagDescriptor['attrs']): HtmlTagDescriptor => ({
      tag: 'link',
      attrs: { ...attrs, crossorigin: true, href: `/${file}` },
      injectTo: 'head',
    })
    const styles = [...(views.viteMetadata?.importedCss ?? [])]
    return [
      link(views.fileName, { rel: 'modulepreload' }),
      ...styles.map((file) => link(file, { rel: 'preload', as: 'style' })),
    ]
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

/**
 * Most of what the first files hold runs at once. Told so, the browser compiles it while it loads, beside the page's own
 * thread, instead of function by function when each is first called.
 */
const compileEarly: Plugin = {
  name: 'compile-early',
  enforce: 'post',
  generateBundle: {
    order: 'post',
    handler(_options, bundle) {
      for (const file of Object.values(bundle)) {
        if (file.type === 'chunk' && firstFiles.includes(file.name))
          file.code = `//# allFunctionsCalledOnLoad\n${file.code}`
      }
    },
  },
}

/** What lets index.html show something early. */
export const indexPage = [preloadViews, drawLogo, compileEarly]
