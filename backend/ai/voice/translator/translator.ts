import { aiTool, type Studio } from '#backend/ai/hub/ai-tool.ts'
import { newRoutes } from '#backend/core/api.ts'
import { Glossary, glossaryRoutes } from './glossary.ts'
import { addSampleTranslations } from './sample-translations.ts'
import { Translations } from './translations.ts'
import { translatorDefinition } from './translator-definition.ts'
import { translatorInput } from './translator-input.ts'
import { translatorRoutes } from './translator-routes.ts'

/** Persian and English into each other. */
export const translator: Studio = (backend) => {
  const translations = new Translations(backend, new Glossary())
  backend.aiSamples.push(() => addSampleTranslations(backend, translations))
  const routes = newRoutes()
  routes.route('/', translatorRoutes(translations))
  routes.route('/', glossaryRoutes(backend, translations.glossary))
  return {
    routes,
    tools: [
      aiTool({
        slug: 'natural_translator',
        name: 'ترجمهٔ فارسی و انگلیسی',
        description: 'متن و فایل را روان ترجمه می‌کند و اصطلاح‌های شما را به یاد می‌سپارد.',
        summary: 'ترجمهٔ روان متن و فایل',
        icon: 'translate',
        resultKind: 'translation',
        place: 'translator',
        guestRuns: 10,
        price: 'هر 500 حرف 1 اعتبار، ترجمهٔ دقیق‌تر 2 اعتبار',
        definition: translatorDefinition,
        input: translatorInput,
        start: (input, context) => translations.planFor(input, context),
      }),
    ],
  }
}
