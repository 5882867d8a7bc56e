import { Bar, Label, Mask, Node, Plain, RichText, Row, Sheet, Sprite, Well } from "../../../../ui/kit"
import { SkillSlot } from "../../../shared/blocks"

/** The node `holder/imgJob` for a job's picture. `showJobPicture` sets its position. */
const JobPictureHolder = () => (
  <Node name="holder" width={0} height={0}>
    <Sprite name="imgJob" size={200} />
  </Node>
)

interface PortraitProps {
  name?: string
  /** The diameter of the disc behind the picture, and its y position. */
  size: number
  at: number
  /** The offset and the scale that the view gives the picture. */
  by?: readonly [x: number, y: number]
  zoom?: number
}

/** A job's picture in a disc, which cuts off only the figure's lower edge. */
export const JobPortrait = ({ name = "holder", size, at, by: [x, y] = [0, 0], zoom = 1 }: PortraitProps) => {
  const lip = Math.min(size * 0.06 + 1, 12)
  // The disc touches the lower edge of the picture, which is 200 high, and holds feathers and staffs.
  const disc = 236 * zoom
  const middle = y + disc / 2 - 100 * zoom
  const scale = (size - lip - 14) / disc
  return (
    <Mask
      name={name}
      shape="ellipse"
      width={disc}
      height={disc}
      scale={scale}
      anchorX={0.5 - x / disc}
      anchorY={0.5 - middle / disc}
      x={x * (1 - scale)}
      y={at + lip / 2 + middle * (1 - scale)}
    >
      <Sprite name="imgJob" size={200} scale={zoom} />
    </Mask>
  )
}

/** The active skill and the five passive skills of a job. Filled by `JobSkills`. */
export const JobSkillsBlock = ({ width = 640 }: { width?: number }) => (
  <Sheet name="skills" width={width} pad={[16, 16, 24, 16]} gap={16}>
    <Row width={width - 36} height={104} gap={16}>
      <SkillSlot name="active" size={96} />
      <Node name="about" grow height={104}>
        <Label name="txtSkill" size="name" align="left" left={0} right={0} top={0} />
        <RichText name="txtSkillDesc" size="small" lines={3} align="left" left={0} right={0} top={34} />
      </Node>
    </Row>
    <Row width={width - 36} height={86} justify="between" gap={0}>
      {[1, 2, 3, 4, 5].map(slot => (
        <SkillSlot name={`passive${slot}`} size={76}>
          <Sprite name="cover" size={76} picture="kit/token-76/disabled/padlock" opacity={0.86} />
        </SkillSlot>
      ))}
    </Row>
  </Sheet>
)

/** A job with its picture, description and skills, and the hero's experience. Filled by `JobInfoPanel`. */
export const JobInfoBlock = ({ width = 672 }: { width?: number }) => (
  <Node name="info" width={width} height={608}>
    <Sheet row width={width} height={336} pad={16} gap={16} top={0}>
      <Well name="picture" width={274} height={292} look="sky" radius={26}>
        <JobPictureHolder y={64} scale={1.24} />
      </Well>
      <Node name="about" grow height={292}>
        <Label name="txtName" size="title" align="left" left={0} right={0} top={0} />
        <Row left={0} right={0} top={58} height={36} gap={8}>
          <Plain width={140} height={36} look="coral" radius={18} pad={4}>
            <Label name="txtArms" size="small" on="coral" width={124} />
          </Plain>
          <Plain grow height={36} look="violet" radius={18} pad={4}>
            <Label name="txtPos" size="small" on="violet" width={170} />
          </Plain>
        </Row>
        <Label
          name="txtDesc"
          size="small"
          lines={4}
          color="soft"
          align="left"
          left={0}
          right={0}
          top={112}
          height={116}
        />
        <Label name="txtLevel" bold color="warm" align="left" left={0} width={88} bottom={0} />
        <Bar name="exp" height={30} label="txtExp" left={92} right={0} bottom={0} />
      </Node>
    </Sheet>
    <JobSkillsBlock width={width} bottom={0} />
  </Node>
)

/** One of the jobs to choose from. `sel1` and `sel2` mark the selected one. Filled by `showChoice`. */
export const JobChoice = () => (
  <Node width={220} height={280}>
    <Sprite name="sel1" size={206} y={27} picture="kit/token-206/gold" active={false} />
    <Sprite size={188} y={26} picture="kit/token-188/paper" />
    <JobPortrait size={188} at={26} />
    <Sprite name="plate" width={212} height={54} bottom={0} picture="kit/sheet-24/quiet">
      <Sheet name="sel2" width={212} height={54} look="coral" active={false} />
      <Label name="txtName" on="ink" width={192} y={4} />
    </Sprite>
  </Node>
)
