/*
 * Draws one person of the clip next to their replacement, with the ways to choose, change or drop
 * it. Presses go to `state.people`, and the result comes back through the project and the
 * notifiers, so the card itself keeps no copy of the choice. Tools that swap only the face add a
 * choice among several faces, a warning on a weak one, and photos to use again. After an upload
 * the card of the person concerned scrolls itself back into view.
 */
import { useEffect, useRef } from 'react'
import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { ToneLine } from '#features/ai/hub/result/ToneLine.tsx'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { Pressable } from '#ui/buttons/Pressable.tsx'
import { reveal } from '#ui/effects/reveal.ts'
import { ContinueIcon, Icon, WarningIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { EqualColumns } from '#ui/layout/EqualColumns.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { GlowCard } from '#ui/surfaces/GlowCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { clipTimeText } from '../../trim/clip-time.ts'
import { chosenFace, hasReplacement, isWeak, needsFaceChoice, type VideoPerson } from '../../video-project.ts'
import type { SwapProjectProps } from '../swap-props.ts'
import { isFaceSwap } from '../swap-tool.ts'
import { FaceRow } from './FaceRow.tsx'
import { weakFaceText } from './people-work.ts'
import styles from './RoundPicture.module.css'
import { RoundPicture } from './RoundPicture.tsx'
import { faceOf, otherPhotos, photoOf, pictureOf } from './replacement-picture.ts'
import { usePhotoRemark } from './use-photo-remark.ts'

type PersonProps = SwapProjectProps & { person: VideoPerson }

/** Somebody in the clip, and who takes their place. */
export function PersonCard(props: PersonProps) {
  // `props` is also kept whole, since the hooks and smaller parts below take the same set.
  const { tool, state, project, person } = props
  const copyText = useCopyText()
  const { action } = useNotifierState(state.actions)
  // Any running action locks the card, also one begun from another person's card.
  const isLocked = action !== undefined
  const place = useRevealAfterUpload(props)
  const { id, label } = person
  const isReplaced = hasReplacement(person)
  // Left undefined without a replacement, so the right-hand circle gets no picture. A photo whose
  // face is still to be chosen is handled apart, by `FaceChoice`.
  const photo = isReplaced ? photoOf(project, person) : undefined
  const face = photo && faceOf(photo, person)
  // Where the tool takes the whole photo, the face choice, the warning on a weak face and the
  // other photos are left out.
  const isWhole = !isFaceSwap(tool)
  // Photos still waiting for a choice of face, by person id. With three people and no replacement
  // yet, only the first card has the main button, and it loses that too while its own photo waits.
  // The first is found by object identity, so `person` has to come from this very project's list.
  const { undecided } = useNotifierState(state.people)
  // Once somebody is replaced, the page's main button is the one that makes the video.
  const isNext = person === project.people[0] && !project.people.some(hasReplacement) && !undecided.has(id)
  // Shared by the round picture and the button below it, so both are locked together.
  const pick = isLocked ? undefined : () => void state.people.addPhoto(person)
  const changeLabel = tool.photo.changeLabel ?? copyText('تغییر عکس')
  const pickLabel = tool.photo.pickLabel ?? copyText('انتخاب عکس جایگزین')
  return (
    <div ref={place}>
      <GlowCard padding={14} glow={isReplaced ? 0.4 : 0} data-testid={`person-${id}`}>
        <Column gap={12}>
          <Row wrap gap={10}>
            <RoundPicture picture={person.crop} size={64} />
            <Icon icon={ContinueIcon} size={20} color={isReplaced ? 'readable-accent' : 'text-muted'} />
            <Pressable
              className={styles.choice}
              label={isReplaced ? changeLabel : pickLabel}
              disabled={isLocked}
              onPress={pick}
              data-testid={`person-${id}-replacement`}
            >
              <RoundPicture
                picture={photo && pictureOf(photo, face, { isWhole })}
                size={64}
                ring={isReplaced ? 'accent' : 'border'}
              />
            </Pressable>
            <Column grow="130px" gap={2}>
              <Text type="heading-6">{label}</Text>
              <Text type="body-3" color="text-muted">
                {wrapLtrRuns(useSighting(props))}
              </Text>
            </Column>
          </Row>
          {!isWhole && <FaceChoice {...props} />}
          <PhotoRemark {...props} />
          {isReplaced ? (
            <EqualColumns columns={() => 2} gap={8}>
              <AppButton variant="secondary" label={changeLabel} onPress={pick} data-testid={`person-${id}-change`} />
              <AppButton
                variant="ghost"
                label={copyText('بدون تغییر')}
                onPress={isLocked ? undefined : () => state.people.keep(person)}
                data-testid={`person-${id}-keep`}
              />
            </EqualColumns>
          ) : (
            <AppButton
              variant={isNext ? 'primary' : 'secondary'}
              label={pickLabel}
              onPress={pick}
              data-testid={`person-${id}-pick`}
            />
          )}
          {!isWhole && face?.isUsable === false && (
            <ToneLine icon={WarningIcon} tone="warning" data-testid={`person-${id}-weak`}>
              {[copyText(weakFaceText), ...face.issues].join(' ')}
            </ToneLine>
          )}
          {!isWhole && <OtherPhotos {...props} />}
        </Column>
      </GlowCard>
    </div>
  )
}

/** When the person is seen, and how well. */
function useSighting({ tool, person }: PersonProps): string {
  // A hook that `PersonCard` calls from within its markup, so that call must not move into a
  // conditional branch.
  const copyText = useCopyText()
  const { firstSeen, lastSeen, qualityLabel } = person
  // Compared with `null` because 0 is a valid time: somebody seen from the first moment has
  // `firstSeen` 0. Both times are needed, or the range is left out.
  const parts = [
    firstSeen !== null &&
      lastSeen !== null &&
      copyText('در ویدئو از {a} تا {b}', { a: clipTimeText(firstSeen), b: clipTimeText(lastSeen) }),
    isFaceSwap(tool) && qualityLabel && copyText('کیفیت چهره: {q}', { q: qualityLabel }),
  ]
  // Drops the parts that came out as `false`, `null` or empty, so no stray comma is left. With
  // neither part the line is empty.
  return parts.filter(Boolean).join('، ')
}

/** While a photo is sent its progress takes the place of all people; then the page goes on where it was. */
function useRevealAfterUpload({ state, person }: PersonProps) {
  // The cards are unmounted during the upload, so who comes last is remembered in `state.people`
  // and not here. The card that is mounted afterwards finds its own id there.
  const place = useRef<HTMLDivElement>(null)
  const { lastPerson } = useNotifierState(state.people)
  const isLast = lastPerson === person.id
  // Runs after the card is in the document, when `place` is filled. The mark is cleared right
  // after the scroll, or the card would jump into view again the next time it is mounted.
  useEffect(() => {
    if (!isLast) return
    reveal(place.current, 'center')
    state.people.forgetLast()
  }, [isLast, state])
  return place
}

/** What the server says of the photo that this person was just given. */
function PhotoRemark({ state, person }: PersonProps) {
  // Each card asks for the same remark, and only the one whose person it names shows it.
  const remark = usePhotoRemark(state)
  if (remark?.person !== person.id) return null
  return (
    <div role="status">
      <ToneLine icon={WarningIcon} tone="warning" data-testid="video-notice">
        {remark.notice}
      </ToneLine>
    </div>
  )
}

/** Which face of the photo that this person was just given. */
function FaceChoice({ state, project, person }: PersonProps) {
  const copyText = useCopyText()
  const { undecided } = useNotifierState(state.people)
  const { action } = useNotifierState(state.actions)
  // The object made here stands in for the person, so that `photoOf` looks up the photo still
  // waiting and not the one already in use. Nobody waiting gives `null`.
  const photo = photoOf(project, { replacement: undecided.get(person.id) ?? null })
  // The row goes away by itself once the photo no longer needs a choice.
  if (!photo || !needsFaceChoice(photo)) return null
  return (
    <Column gap={8} data-testid={`person-${person.id}-faces`}>
      <Text weight={700}>{copyText('در این عکس چند چهره هست؛ کدام؟')}</Text>
      <FaceRow
        disabled={action !== undefined}
        faces={photo.faces.map(({ index, crop, isUsable }) => ({
          name: `face-choice-${index}`,
          picture: crop,
          isWeak: !isUsable,
          // Sends the face's own `index`, not its place in the row, which only the spoken label
          // uses.
          onPress: () => void state.people.chooseFace(person, photo.picture.id, index),
        }))}
      />
    </Column>
  )
}

function OtherPhotos({ state, project, person }: PersonProps) {
  const copyText = useCopyText()
  const { action } = useNotifierState(state.actions)
  // With none, the lead-in word is left out along with the row.
  const others = otherPhotos(project, person)
  if (others.length === 0) return null
  return (
    <div data-testid={`person-${person.id}-others`}>
      <FaceRow
        disabled={action !== undefined}
        faces={others.map((photo) => {
          // Used for both the picture and the press, so the face that is shown is the one that is
          // passed on.
          const face = chosenFace(photo)
          return {
            name: `person-${person.id}-face-${photo.picture.id}`,
            picture: pictureOf(photo, face, { isWhole: false }),
            isWeak: isWeak(photo),
            // `face` stays undefined for a photo without a chosen face; the photo is then passed
            // on alone.
            onPress: () => state.people.reuse(person, { photo: photo.picture.id, face: face?.index }),
          }
        })}
      >
        <Text color="text-secondary">{copyText('یا:')}</Text>
      </FaceRow>
    </div>
  )
}
