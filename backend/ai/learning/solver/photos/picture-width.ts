/** How many pixels wide a PNG, JPEG or WebP picture is; nothing for other files. */
export function pictureWidth(content: Uint8Array): number | undefined {
  // The content may be a slice of a larger buffer; without its offset the view would start at
  // other data.
  const view = new DataView(content.buffer, content.byteOffset, content.byteLength)
  try {
    if (view.getUint32(0) === 0x89504e47) return view.getUint32(16)
    if (view.getUint32(0) === 0x52494646) return webpWidth(view)
    return view.getUint16(0) === 0xffd8 ? jpegWidth(view) : undefined
  } catch (fault) {
    // A file that ends before its width was reached has none to tell; other faults are passed on.
    if (fault instanceof RangeError) return undefined
    throw fault
  }
}

function jpegWidth(view: DataView): number | undefined {
  // A segment's length counts itself but not the two marker bytes: one at 2 with length 16 leads
  // to 20.
  for (let place = 2; view.getUint8(place) === 0xff; place += 2 + view.getUint16(place + 2)) {
    const marker = view.getUint8(place + 1)
    const isFrame = marker >= 0xc0 && marker <= 0xcf && ![0xc4, 0xc8, 0xcc].includes(marker)
    if (isFrame) return view.getUint16(place + 7)
  }
  return undefined
}

function webpWidth(view: DataView): number {
  const kind = view.getUint8(15)
  if (kind === 0x58) return 1 + view.getUint16(24, true) + view.getUint8(26) * 65_536 // "VP8X"
  if (kind === 0x4c) return 1 + (view.getUint16(21, true) & 0x3fff) // "VP8L"
  return view.getUint16(26, true) & 0x3fff
}
