/*
 * Lists the user's stored photos, each with what was made of it, as the history of an image tool.
 * A tap on any thumbnail hands that image to `choose`, and `takeImage` on the tool's state goes on
 * with it. Deleting runs in a fixed order: the question and the call, then the cached files, then
 * word to the other pages, and last the entry in this list.
 */
import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { copyText, useCopyText } from '#core/theme/copy-text.ts'
import { chooseFromHistory } from '#features/ai/hub/texts/choose-from-history.ts'
import { deleteKept } from '#features/ai/hub/texts/delete-kept.ts'
import { HistoryList } from '#features/ai/hub/texts/HistoryList.tsx'
import { IconButton } from '#ui/buttons/IconButton.tsx'
import { relativeTimeText } from '#ui/format/dates.ts'
import { DeleteIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { usePagedList } from '#ui/lists/use-paged-list.ts'
import { Text } from '#ui/text/Text.tsx'
import { AiImagePreview } from './AiImagePreview.tsx'
import { type AiImage, sizeText } from './ai-image.ts'
import { forgetImageFiles } from './ai-image-repository.ts'
import { deletedImageProvider } from './deleted-images.ts'
import type { ImageToolState } from './image-tool-state.ts'
import styles from './MyImagesList.module.css'

/** Lets the user go on with a photo of before, or with what was made of one. */
export const openMyImages = (state: ImageToolState) =>
  chooseFromHistory<AiImage>(state, {
    title: copyText('عکس‌های من'),
    build: (choose) => <MyImagesList state={state} onChoose={choose} />,
    open: (image) => state.takeImage(image),
  })

interface MyImagesListProps {
  state: ImageToolState
  onChoose: (image: AiImage) => void
}

function MyImagesList({ state, onChoose }: MyImagesListProps) {
  const copyText = useCopyText()
  // The repository answers with all photos at once, so there is never a further page to ask for.
  const list = usePagedList(async (page) => ({ items: await state.repository.listImages(), hasMore: false, page }))
  const remove = async (image: AiImage) => {
    // The entry goes only when the deletion is confirmed by `true`; otherwise the photo still
    // exists and has to stay in the list.
    if (await deleteImage(state, image)) list.remove(image)
  }
  return (
    <HistoryList list={list} emptyText={copyText('هنوز عکسی ندارید.')} moreLabel={copyText('قدیمی‌ترها')}>
      {(image) => <MyImageEntry key={image.id} image={image} onChoose={onChoose} onDelete={() => void remove(image)} />}
    </HistoryList>
  )
}

/** With all that was made of it. True once it is gone. */
async function deleteImage(state: ImageToolState, image: AiImage): Promise<boolean> {
  // This runs outside a component, where hooks can't be used, so it takes the imported `copyText`;
  // the components get theirs from `useCopyText`.
  const isDeleted = await deleteKept(state.actions, {
    question: {
      title: copyText('حذف این عکس؟'),
      message: copyText('عکس و همهٔ نتیجه‌هایی که از آن ساخته شده پاک می‌شود.'),
    },
    // Handed over as a function, so that nothing is deleted merely by building the question.
    call: () => state.repository.deleteImage(image.id),
  })
  if (!isDeleted) return false
  // Comes only after a successful deletion, since a photo that is kept still needs its files. The
  // `image` object supplies the ids of the derived pictures, whose files go too.
  forgetImageFiles(state.container, image)
  // One id is enough for the listeners: `belongsTo` also finds pictures made of the photo, by
  // their `parentId` or `rootId`.
  state.container.read(deletedImageProvider.notifier).tell(image.id)
  return true
}

interface MyImageEntryProps {
  image: AiImage
  onChoose: (image: AiImage) => void
  onDelete: () => void
}

function MyImageEntry({ image, onChoose, onDelete }: MyImageEntryProps) {
  const copyText = useCopyText()
  const { id, derived, createdAt } = image
  // A missing date or an empty `derived` leaves a falsy entry, which `filter(Boolean)` drops
  // before joining. A photo with 3 results and no date therefore shows just the count, without a
  // stray comma.
  const details = [
    createdAt && relativeTimeText(createdAt),
    derived.length > 0 && copyText('{n} نتیجه', { n: derived.length }),
  ]
  // Serves the photo at 72 pixels and the pictures made of it at 56, so a result can be chosen
  // just as the original can. The key matters only for the mapped ones.
  const thumbnail = (shown: AiImage, size: number) => (
    <button
      key={shown.id}
      type="button"
      className={styles.thumbnail}
      style={{ inlineSize: size }}
      title={shown.typeLabel}
      aria-label={`${shown.typeLabel} ${sizeText(shown)}`}
      onClick={() => onChoose(shown)}
      data-testid={`history-open-${shown.id}`}
    >
      <AiImagePreview image={shown} fit="cover" />
    </button>
  )
  return (
    <Column gap={8} padding={{ x: 16, y: 8 }} data-testid={`history-${id}`}>
      <Row gap={12}>
        {thumbnail(image, 72)}
        <Column grow>
          <Text type="heading-6">{wrapLtrRuns(copyText('{d} پیکسل', { d: sizeText(image) }))}</Text>
          <Text type="body-3" color="text-muted">
            {wrapLtrRuns(details.filter(Boolean).join('، '))}
          </Text>
        </Column>
        <IconButton
          icon={DeleteIcon}
          size={20}
          color="text-muted"
          label={copyText('حذف')}
          onPress={onDelete}
          data-testid={`history-delete-${id}`}
        />
      </Row>
      {derived.length > 0 && (
        <Row wrap gap={8}>
          {derived.map((made) => thumbnail(made, 56))}
        </Row>
      )}
    </Column>
  )
}
