import { showAppBottomSheet } from '#ui/overlays/app-bottom-sheet.ts'
import { GuideList } from './GuideList.tsx'

export const showGuide = (title: string, lines: readonly string[]) =>
  showAppBottomSheet({ title, build: () => <GuideList lines={lines} /> })
