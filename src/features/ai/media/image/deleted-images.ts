import { Notifier, notifierProvider } from '#core/state/notifier.ts'

class DeletedImage extends Notifier<string | undefined> {
  constructor() {
    super(undefined)
  }

  tell(id: string) {
    this.state = id
  }
}

/** The photo that was deleted last: all pages that show it, or something made of it, let go of it. */
export const deletedImageProvider = notifierProvider('deletedImage', () => new DeletedImage())
