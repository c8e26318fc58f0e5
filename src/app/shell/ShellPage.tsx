import type { ReactNode } from 'react'
import { connectivityProvider } from '#core/api/providers.ts'
import { useNavigator } from '#core/navigation/react.tsx'
import { useWatch } from '#core/state/react.ts'
import { BottomNavShell } from './BottomNavShell.tsx'

export function ShellPage({ selectedIndex, children }: { selectedIndex: number; children: ReactNode }) {
  const navigator = useNavigator()
  const isOnline = useWatch(connectivityProvider)
  return (
    <BottomNavShell
      selectedIndex={selectedIndex}
      isOnline={isOnline}
      onTouch={(index) => navigator.prepareTab(index)}
      onSelect={(index) => navigator.selectTab(index)}
    >
      {children}
    </BottomNavShell>
  )
}
