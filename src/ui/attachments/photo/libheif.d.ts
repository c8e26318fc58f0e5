/** The package describes only what lies below this. */
declare module 'libheif-js/libheif-wasm/libheif-bundle.mjs' {
  interface HeifPhoto {
    get_width(): number
    get_height(): number
    display(pixels: ImageData, done: (shown: ImageData | null) => void): void
  }
  export default function openDecoder(): {
    HeifDecoder: new () => { decode(file: ArrayBuffer): HeifPhoto[] }
  }
}
