/** A fixed gap of `size`, or all the room that is left. */
export function Spacer({ size }: { size?: number }) {
  return (
    <div aria-hidden style={size === undefined ? { flex: 1 } : { flex: 'none', inlineSize: size, blockSize: size }} />
  )
}
