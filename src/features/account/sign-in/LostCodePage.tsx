import { useEffect } from 'react'
import { useNavigator } from '#core/navigation/react.tsx'

/** Stands in for the code page where a reload or a link opens it, with no code sent: back to the number. */
export function LostCodePage() {
  const navigator = useNavigator()
  useEffect(() => {
    navigator.keepPages(({ path }) => path !== '/login/code')
    if (navigator.current.path !== '/login') void navigator.push('/login')
  }, [navigator])
  return null
}
