import { useDeferredValue } from 'react'

/**
 * Whether something that loaded is there to be drawn. React draws it in slices while its skeleton still shows: a whole
 * page of it at once would hold the screen.
 */
export function useArrived(isThere: boolean): boolean {
  return useDeferredValue(isThere) && isThere
}
