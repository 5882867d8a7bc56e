import { type Element, Icon, Label, Node, Popup, Row, ScrollText, Well } from "../../../ui/kit"
import { SkillSlot } from "../blocks"

/** One of the two skill levels that are compared. */
const Side = ({ name, children }: { name: string; children: Element }) => (
  <Well name={name} width={268} height={290} pad={[16, 12]} gap={8} justify="start">
    {children}
    <SkillSlot name="skill" size={92} />
    <Label name="txtName" bold width={236} />
    <ScrollText text="txtDesc" size={24} plain align="center" width={236} height={66} />
  </Well>
)

/** The prefab of a `MilestoneView`: a look's skill now and at the next milestone, with that milestone's stars. */
export function MilestoneWindow(): Element {
  return (
    <Popup title="What it becomes" width={640} mask>
      <Row width={600} height={300} gap={12}>
        <Side name="now">
          <Label text="Now" size="small" color="soft" width={236} height={36} />
        </Side>
        <Icon glyph="right" size={36} color="go" />
        <Side name="then">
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
