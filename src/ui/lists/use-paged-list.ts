import { useEffect, useRef } from 'react'
import type { ChangeScope } from '#core/api/event-bus.ts'
import { useContainer, useNotifier } from '#core/state/react.ts'
import { type FetchPage, PagedListController } from './paged-list-controller.ts'

interface PagedListOptions {
  /** A text made of the filters that the loader uses: when it changes, the list starts again from page 1. */
  readonly question?: string
  /** Starts again, too, when one of these has changed elsewhere. */
  readonly reloadOn?: readonly ChangeScope[]
}

/** A page's own paged list, to be shown by a `PagedListView`. */
export function usePagedList<Item>(
  fetchPage: FetchPage<Item>,
  { question = '', reloadOn }: PagedListOptions = {},
): PagedListController<Item> {
  const container = useContainer()
  const [, list] = useNotifier(() => new PagedListController(fetchPage, container, reloadOn))
  const asked = useRef(question)
  useEffect(() => {
    list.loadWith(fetchPage)
    if (asked.current === question) return
    asked.current = question
    list.refresh()
  })
  return list
}
