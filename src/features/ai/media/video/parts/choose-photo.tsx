import { copyText } from '#core/theme/copy-text.ts'
import type { ToolWork } from '#features/ai/hub/actions/tool-actions.ts'
import { pickers } from '#platform/pickers.ts'
import { readablePhoto } from '#ui/attachments/photo/readable-photo.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { CameraIcon, ImageIcon, RetryIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { showAppBottomSheet } from '#ui/overlays/app-bottom-sheet.ts'
import type { VideoJob } from '../job/video-job.ts'
import type { VideoToolConfig } from '../video-tool-config.ts'

interface ChoosePhotoOptions {
  readonly title: string
  /** Begins the buttons' test ids, which end in "gallery" and "camera". */
  readonly name: string
  readonly maxImageMb: VideoToolConfig['maxImageMb']
}

/** Has the user choose a photo, or take one. Gives nothing where there is none that can be sent, and says why. */
export async function choosePhoto(
  job: VideoJob,
  { title, name, maxImageMb }: ChoosePhotoOptions,
): Promise<File | undefined> {
  const { unsentPhoto } = job.uploads
  const source = await askSource(title, name, unsentPhoto !== undefined)
  if (!source || !job.isOpen) return undefined
  job.clearNotices()
  if (source === 'again') return unsentPhoto
  const maxBytes = maxImageMb * 1024 * 1024
  let photo: File | undefined
  try {
    const [picked] = await (source === 'camera' ? pickers.camera() : pickers.gallery({ limit: 1 }))
    const busyLabel = copyText('در حال آماده کردن عکس…')
    const read = ({ signal }: ToolWork) => readablePhoto(picked!, maxBytes, signal)
    photo = picked && (await job.actions.perform('photo', read, { busyLabel }))
  } catch {
    const text = source === 'camera' ? 'دسترسی به دوربین ممکن نشد.' : 'انتخاب عکس ممکن نشد.'
    if (job.isOpen) job.actions.refuse(copyText(text), 'picker')
  }
  if (!photo || !job.isOpen) return undefined
  if (maxBytes > 0 && photo.size > maxBytes) {
    job.actions.refuse(copyText('حجم عکس حداکثر {n} مگابایت است.', { n: maxImageMb }), 'too_large')
    return undefined
  }
  return photo
}

const askSource = (title: string, name: string, hasUnsent: boolean) =>
  showAppBottomSheet<'gallery' | 'camera' | 'again'>({
    title,
    build: (close) => (
      <Column gap={8}>
        {hasUnsent && (
          <AppButton
            variant="secondary"
            icon={RetryIcon}
            label={copyText('عکس قبلی که فرستاده نشد')}
            onPress={() => close('again')}
            data-testid={`${name}-again`}
          />
        )}
        <AppButton
          icon={ImageIcon}
          label={copyText('گالری')}
          onPress={() => close('gallery')}
          data-testid={`${name}-gallery`}
        />
        <AppButton
          variant="secondary"
          icon={CameraIcon}
          label={copyText('دوربین')}
          onPress={() => close('camera')}
          data-testid={`${name}-camera`}
        />
      </Column>
    ),
  })
