import { phone } from './phone.ts'

/** Browsers go back by themselves. The phone asks at each press, and shows what lay beneath once nothing is left to close. */
export function followBackKey(goBack: () => boolean): () => void {
  const presses = phone?.App.addListener('backButton', () => goBack() || void phone?.App.minimizeApp())
  return () => presses?.remove()
}
