/*
 * A popup with the thief, a badge for the bonus and a row of rewards. `ThiefGetView` hides the
 * badge when there is no bonus, and puts item slots into the rewards.
 */
import { Label, Node, Plain, Popup, RewardRow, Skeleton, Sprite } from "../../../../ui/kit"

export default (
  <Popup title="Good haul!" width={560} gap={16}>
    <Node name="thief" width={500} height={190}>
      <Sprite size={230} picture="kit/rays-230/gold" opacity={0.5} />
      <Skeleton skeleton="figure/person/thief" defaultAnimation="win" y={-76} scale={1.3} />
      <Plain name="bonus" width={120} height={48} x={176} y={-48} radius={24}>
        <Label name="txtNum" bold color="good" width={104} />
      </Plain>
    </Node>
    <RewardRow count={4} width={480} />
  </Popup>
)
