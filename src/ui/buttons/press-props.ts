/** Of a button that can be busy: truly disabled meanwhile, it would lose the keyboard's focus. */
export const pressProps = (onPress: (() => void) | undefined, isBusy: boolean) => ({
  disabled: !onPress,
  'aria-disabled': isBusy,
  'aria-busy': isBusy,
  onClick: isBusy ? undefined : onPress,
})
