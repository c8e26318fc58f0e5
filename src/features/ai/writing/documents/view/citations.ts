import { createContext, useContext, useEffect, useRef, useState } from 'react'
import { copyText } from '#core/theme/copy-text.ts'
import { reveal } from '#ui/effects/reveal.ts'
import { showToast } from '#ui/overlays/toast.ts'
import type { CitationSource } from '../records/written-document.ts'

interface Citations {
  readonly sources: readonly CitationSource[]
  readonly jumpToSource: (number: number) => void
}

const CitationsContext = createContext<Citations>({ sources: [], jumpToSource() {} })

export const CitationsProvider = CitationsContext.Provider

/** For the marks in a text: what they stand for. */
export const useCitations = () => useContext(CitationsContext)

const highlightTime = 2000

/** Leads from a citation to its source's card, which stands out for a moment. The cards lie in the element of `view`. */
export function useSourceJump() {
  const view = useRef<HTMLDivElement>(null)
  /** A fresh object for each jump: one to the same source begins anew. */
  const [target, setTarget] = useState<{ number: number }>()
  useEffect(() => {
    if (!target) return
    const timer = setTimeout(() => setTarget(undefined), highlightTime)
    return () => clearTimeout(timer)
  }, [target])

  const jumpToSource = (number: number) => {
    const card = view.current?.querySelector(`[data-source="${number}"]`)
    if (!card) return showToast(copyText('منبع {n} در این نوشته نیست.', { n: number }), 'warning')
    setTarget({ number })
    reveal(card, 'start')
  }
  return { view, highlighted: target?.number, jumpToSource }
}
