import { type RefObject, useEffect, useRef } from 'react'
import { useCopyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { Spinner } from '#ui/buttons/Spinner.tsx'
import styles from './PagedListView.module.css'
import type { PagedListController, PagedListState } from './paged-list-controller.ts'

interface ListEndProps<Item> {
  readonly list: PagedListController<Item>
  readonly state: PagedListState<Item>
  readonly scroller: RefObject<HTMLElement | null>
}

/** The foot of a paged list: it asks for the next page shortly before it comes into view. */
export function ListEnd<Item>({ list, state, scroller }: ListEndProps<Item>) {
  const copyText = useCopyText()
  const end = useRef<HTMLDivElement>(null)

  // An observer tells where the foot stands once it is made: so a page too short to scroll is followed by the next.
  useEffect(() => {
    if (state.loading || !state.hasMore || !end.current) return
    const observer = new IntersectionObserver((entries) => entries.at(-1)?.isIntersecting && list.reachEnd(), {
      root: scroller.current,
      rootMargin: '0px 0px 600px',
    })
    observer.observe(end.current)
    return () => observer.disconnect()
  }, [list, state, scroller])

  return (
    <div ref={end} className={styles.end}>
      {state.loading && <Spinner stroke={2} />}
      {state.error !== undefined && (
        <AppButton
          variant="ghost"
          fullWidth={false}
          label={copyText('بارگذاری دوباره')}
          onPress={() => list.loadMore()}
        />
      )}
    </div>
  )
}
