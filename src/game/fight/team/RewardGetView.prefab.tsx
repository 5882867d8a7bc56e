/*
 * Lays out the victory screen: a dark mask and rays behind a root that holds the title, three
 * member places, the gate's state and the rewards. `RewardGetView` finds the nodes by path, fills
 * them and decides which are visible. The `gate` row and `txtHelped` take nearly the same height
 * on the paper, so at most one of them may be active at a time.
 */
import { Button, GoOn, Icon, Label, Node, Plain, RewardRow, Row, Sheet, Sprite } from "../../../ui/kit"
import { TeamPlace } from "./parts"

/**
 * The places stand at x = -232, 0 and 232. Being 224 wide, they leave gaps of 8. The view looks up
 * `NodeMember0` and so on up to `TEAM_SIZE`, so a larger team needs more places here.
 */
export default (
  <Node width={720} height={1280}>
    {/* Nearly opaque, because the team room below shows the same heroes. */}
    <Plain name="imgMask" width={1600} height={2400} look="ink" radius={2} opacity={0.86} press={0} />
    <Sprite size={960} y={150} picture="kit/rays-960/gold" opacity={0.4} />
    <Node name="root" width={700} height={940} components={[{ type: "Clip", clip: "drop" }]}>
      <Sprite name="title" width={520} height={84} top={0} picture="kit/ribbon/coral">
        <Label name="txtTitle" size="title" on="coral" width={400} y={7} />
      </Sprite>
      <Node name="nodeTeamShow" width={700} height={430} top={96}>
        {[0, 1, 2].map(place => (
          <TeamPlace name={`NodeMember${place}`} x={(place - 1) * 232}>
            <Button name="btnAdd" look="sky" small width={190} bottom={-68} />
          </TeamPlace>
        ))}
      </Node>
      <Sheet name="paper" look="paper" radius={36} width={664} height={264} bottom={60} />
      <Row name="gate" width={560} height={56} bottom={238} gap={12} live>
        <Icon glyph="castle" size={40} color="coral" />
        <Label text="The gate still stands" bold hug width={280} />
        <Label name="txtDefence" size="name" hug width={80} />
        <Label name="txtBonus" size="name" color="good" hug width={100} />
      </Row>
      <Label name="txtHelped" text="Your help was worth something to them." color="soft" width={600} bottom={250} />
      <Node name="Node" width={640} height={130} bottom={90}>
        <RewardRow count={5} size={108} width={640} justify="center" />
      </Node>
      <GoOn bottom={-16} />
    </Node>
  </Node>
)
