import { createContext, type ReactNode } from 'react'

/** What a part of the application offers below a failure that only it knows the way out of. */
export const WayOnContext = createContext<(error: unknown) => ReactNode>(() => null)
