/*
 * Builds a made-up catalog through the same `fromJson` as the real one, so it has the complete
 * shape that the views expect.
 */
import { AiModelCatalog } from './ai-model-catalog.ts'

/**
 * One model per name; the index keeps the values distinct, from `model:placeholder_0` to
 * `model:placeholder_5`.
 */
const names = ['Luna', 'Fable', 'Nova', 'Orbit', 'Sol', 'Air']

/** Drawn as bare bones while the real models load. */
export const placeholderModelCatalog = AiModelCatalog.fromJson({
  categories: [
    { key: 'all', name: 'همه' },
    { key: 'writing', name: 'نوشتن' },
    { key: 'coding', name: 'کدنویسی' },
  ],
  models: names.map((name, index) => ({
    value: `model:placeholder_${index}`,
    name,
    vendor: { name: 'مدل نمونه' },
    role: 'پاسخ‌های سریع روزمره',
    speed: { label: 'سریع' },
    quality: { label: 'خوب' },
    estimate: { available: true, label: 'حدود 1 تا 3 اعتبار' },
    badges: [{ label: 'سریع' }],
  })),
})
