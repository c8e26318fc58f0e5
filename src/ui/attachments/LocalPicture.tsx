import { useFileAddress } from '#ui/media/use-file-address.ts'

/** A picture that lies on the phone and is about to be sent. */
export function LocalPicture({ file, className }: { file: File; className?: string }) {
  const address = useFileAddress(file)
  return address && <img src={address} alt={file.name} className={className} draggable={false} />
}
