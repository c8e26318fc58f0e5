import { createContext } from 'react'

/** True where a view is drawn from made-up data to show that the real one is loading. */
export const BonesContext = createContext(false)
