import { useEffect, useRef } from 'react'
import { useNavigator, usePage } from '#core/navigation/react.tsx'

/** After a reload what is open on the page is to be found again. */
export function useOwnLocation(path: string, id: string | undefined, locationOf: (id?: string) => string) {
  const navigator = useNavigator()
  const page = usePage()
  const named = useRef(id)
  useEffect(() => {
    if (named.current === id) return
    named.current = id
    // The same screen may stand at a tool's general address.
    if (page.path === path) navigator.rename(page.id, locationOf(id))
  }, [id, path, locationOf, page.path, page.id, navigator])
}
