import { useEffect, useRef } from 'react'
import { useContainer, useNotifier } from '#core/state/react.ts'
import { type FetchPage, type ListOptions, PagedListController } from './paged-list-controller.ts'

interface PagedListOptions<Item> extends ListOptions<Item> {
  /** A text made of the filters that the loader uses: when it changes, the list starts again from page 1. */
  readonly question?: string
}

/** A page's own paged list, to be shown by a `PagedListView`. */
export function usePagedList<Item>(
  fetchPage: FetchPage<Item>,
  { question = '', ...options }: PagedListOptions<Item> = {},
): PagedListController<Item> {
  const container = useContainer()
  const [, list] = useNotifier(() => new PagedListController(fetchPage, container, options))
  const asked = useRef(question)
  useEffect(() => {
    list.loadWith(fetchPage)
    if (asked.current === question) return
    asked.current = question
    list.refresh()
  })
  return list
}
