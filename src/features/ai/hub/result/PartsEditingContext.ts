import { createContext } from 'react'

/** Whether the parts of the result around show what can be done to each. */
export const PartsEditingContext = createContext(false)
