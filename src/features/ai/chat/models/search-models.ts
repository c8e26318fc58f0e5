import { holdsWords } from '#core/search-text.ts'
import type { AiModel, AiModelCatalog } from './ai-model-catalog.ts'

/** The models of a category, by its place among the categories, whose name or search text holds the query. */
export function searchModels({ models, categories }: AiModelCatalog, query: string, categoryIndex: number): AiModel[] {
  const category = categoryIndex > 0 ? categories[categoryIndex]?.key : undefined
  return models.filter(
    (model) =>
      (category === undefined || model.categories.includes(category)) &&
      holdsWords([model.name, model.searchText], query),
  )
}
