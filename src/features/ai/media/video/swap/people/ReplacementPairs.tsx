import { ContinueIcon, Icon } from '#ui/icons.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { hasReplacement } from '../../video-project.ts'
import type { SwapProjectProps } from '../swap-props.ts'
import { isFaceSwap } from '../swap-tool.ts'
import { RoundPicture } from './RoundPicture.tsx'
import { faceOf, photoOf, pictureOf } from './replacement-picture.ts'

/** Who becomes whom, at a glance, before it is paid for. */
export function ReplacementPairs({ tool, project }: Pick<SwapProjectProps, 'tool' | 'project'>) {
  const replaced = project.people.filter(hasReplacement)
  if (replaced.length === 0) return null
  return (
    <Row wrap gap={12} justify="center" data-testid="swap-pairs">
      {replaced.map((person) => {
        const photo = photoOf(project, person)
        const picture = photo && pictureOf(photo, faceOf(photo, person), { isWhole: !isFaceSwap(tool) })
        return (
          <Row key={person.id} gap={4}>
            <RoundPicture picture={person.crop} size={32} />
            <Icon icon={ContinueIcon} size={14} color="text-muted" />
            <RoundPicture picture={picture} size={32} ring="accent" />
          </Row>
        )
      })}
    </Row>
  )
}
