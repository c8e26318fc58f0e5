/*
 * Draws a small badge for each person who has a replacement: their own crop, an icon, and the
 * picture that takes their place. The second picture is looked up in the project through photoOf,
 * faceOf and pictureOf on each render, so the badges follow the project and hold no state of their
 * own.
 */
import { ContinueIcon, Icon } from '#ui/icons.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { hasReplacement } from '../../video-project.ts'
import type { SwapProjectProps } from '../swap-props.ts'
import { isFaceSwap } from '../swap-tool.ts'
import { RoundPicture } from './RoundPicture.tsx'
import { faceOf, photoOf, pictureOf } from './replacement-picture.ts'

type ReplacementPairsProps = Pick<SwapProjectProps, 'tool' | 'project'> & { size?: number }

/** Who becomes whom, at a glance. */
export function ReplacementPairs({ tool, project, size = 32 }: ReplacementPairsProps) {
  const replaced = project.people.filter(hasReplacement)
  if (replaced.length === 0) return null
  return (
    <Row wrap gap={8} justify="center" data-testid="swap-pairs">
      {replaced.map((person) => {
        const photo = photoOf(project, person)
        // A face swap shows the face's crop, other swaps the whole photo. If the project has no
        // such photo this stays undefined, which RoundPicture accepts.
        const picture = photo && pictureOf(photo, faceOf(photo, person), { isWhole: !isFaceSwap(tool) })
        return (
          <Row key={person.id} gap={size / 8} padding={size / 8} style={pairStyle}>
            <RoundPicture picture={person.crop} size={size} />
            <Icon icon={ContinueIcon} size={size / 2} color="text-secondary" />
            <RoundPicture picture={picture} size={size} ring="accent" />
          </Row>
        )
      })}
    </Row>
  )
}

/** Holds the two together, where there are more of them. */
const pairStyle = { borderRadius: 999, background: 'var(--color-subtle-overlay)' }
