import { type Element, Icon, Label, Node, Popup, Row, ScrollText, Well } from "../../../ui/kit"
import { SkillSlot } from "../blocks"

/** Height of a line of the description. */
const LINE = 33

interface SideProps {
  name: string
  lines: number
  children: Element
}

/** One of the two skill levels that are compared. */
const Side = ({ name, lines, children }: SideProps) => (
  <Well name={name} width={268} height={224 + lines * LINE} pad={[16, 12]} gap={8} justify="start">
    {children}
    <SkillSlot name="skill" size={92} />
    <Label name="txtName" bold width={236} />
    <ScrollText text="txtDesc" size={24} plain align="center" width={236} height={lines * LINE} />
  </Well>
)

/**
 * The prefab of a `MilestoneView`: a look's skill now and at the next milestone, with that milestone's stars. `lines`:
 * the number of lines for the skill's description.
 */
export function MilestoneWindow({ lines = 2 }: { lines?: number }): Element {
  return (
    <Popup title="What it becomes" width={640} mask>
      <Row width={600} height={234 + lines * LINE} gap={12}>
        <Side name="now" lines={lines}>
          <Label text="Now" size="small" color="soft" width={236} height={36} />
        </Side>
        <Icon glyph="right" size={36} color="go" />
        <Side name="then" lines={lines}>
          <Node name="stars" width={236} height={36}>
            <Row name="star1" width={236} height={36} gap={4}>
              {[1, 2, 3, 4, 5].map(() => (
                <Icon glyph="star" size={32} color="gold" />
              ))}
            </Row>
            <Row name="star2" width={236} height={36} gap={4}>
              {[1, 2, 3, 4, 5].map(() => (
                <Icon glyph="star" size={32} color="coral" />
              ))}
            </Row>
          </Node>
        </Side>
      </Row>
    </Popup>
  )
}
