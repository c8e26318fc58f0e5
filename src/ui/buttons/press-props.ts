import { prepareOpening } from '#core/navigation/opening.ts'

/** Of a button that can be busy: truly disabled meanwhile, it would lose the keyboard's focus. */
export const pressProps = (onPress: (() => void) | undefined, isBusy: boolean) => ({
  disabled: !onPress,
  'aria-disabled': isBusy,
  'aria-busy': isBusy,
  onPointerDown: () => prepareOpening(onPress),
  onClick: isBusy ? undefined : onPress,
})
