import type { VideoAsset } from '../../video-asset.ts'
import {
  chosenFace,
  type DetectedFace,
  type ReplacementFace,
  type VideoPerson,
  type VideoProject,
} from '../../video-project.ts'

/** The photo that a person has been given. */
export const photoOf = (
  { replacementFaces }: Pick<VideoProject, 'replacementFaces'>,
  { replacement }: Pick<VideoPerson, 'replacement'>,
): ReplacementFace | undefined => replacementFaces.find(({ picture }) => picture.id === replacement)

/** Photos that others were given, or nobody yet, and that show clearly who is meant. */
export const otherPhotos = (
  { replacementFaces }: Pick<VideoProject, 'replacementFaces'>,
  { replacement }: Pick<VideoPerson, 'replacement'>,
): ReplacementFace[] => replacementFaces.filter((photo) => photo.picture.id !== replacement && chosenFace(photo))

/** The face in it that takes this person's place: two people may get different ones of the same photo. */
export const faceOf = (
  photo: Pick<ReplacementFace, 'faces'>,
  { replacementFace }: Pick<VideoPerson, 'replacementFace'>,
): DetectedFace | undefined => photo.faces.find(({ index }) => index === replacementFace) ?? chosenFace(photo)

/** What stands for a photo: the face that counts, or all of it where the whole person does. */
export const pictureOf = (
  photo: ReplacementFace,
  face: DetectedFace | undefined,
  { isWhole }: { isWhole: boolean },
): VideoAsset => (isWhole ? photo.picture : (face?.crop ?? photo.picture))
