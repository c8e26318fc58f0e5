import { environmentConfigProvider } from '#core/api/providers.ts'
import { Container } from '#core/state/container.ts'
import { ContainerContext } from '#core/state/react.ts'
import { HtmlPage } from './HtmlPage.tsx'
import { ZoomableHtmlPage } from './ZoomableHtmlPage.tsx'

export const title = 'A document of the server'

const document = `<!doctype html>
<html lang="fa" dir="rtl">
  <body style="font: 16px sans-serif; width: 794px">
    <h1>رزومه</h1>
    <p id="text">نیلوفر رستمی، طراح محصول</p>
    <a href="/about">وب‌سایت</a> <a href="mailto:me@example.com">ایمیل</a> <a href="#text">پایین</a>
    <script>document.getElementById('text').textContent = 'script'</script>
  </body>
</html>`

const container = new Container().override(environmentConfigProvider, {
  stage: 'development',
  apiBaseUrl: location.origin,
  siteUrl: 'https://varnelo.example',
  serviceSettings: {},
  tokenPrefixes: [],
})

export default function HtmlPageDemo() {
  return (
    <ContainerContext value={container}>
      <HtmlPage html={document} />
      <div style={{ blockSize: 160, marginBlockStart: 16 }}>
        <ZoomableHtmlPage html={document} />
      </div>
    </ContainerContext>
  )
}
