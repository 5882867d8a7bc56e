/*
 * Lays out the defeat window: four hints above each other, and a masked picture of the boss in the
 * space that hidden hints leave. The view class fills the hints and resizes the picture by these
 * node names.
 */
import { Button, Column, Label, Node, Sheet, Slip, Sprite, Window } from "../../../ui/kit"

/**
 * The slot picture counts down as the place goes up: place 1 gets `q5`, place 4 gets `q2`.
 */
const Hint = ({ place }: { place: number }) => (
  <Sheet name={`hint${place}`} row width={616} height={124} pad={[8, 12]} gap={12}>
    <Node name="sign" width={88} height={88}>
      <Sprite size={88} picture={`kit/slot-88/q${6 - place}`} />
      <Sprite name="imgIcon" size={56} y={4} />
    </Node>
    <Column gap={4}>
      <Label name="txtName" bold align="left" y={12} />
      <Label name="txtDesc" size="small" color="soft" align="left" wrap y={12} />
    </Column>
    <Column name="way" width={124} height={108} gap={4} justify="center" live>
      <Slip name="recommend" text="Tip" width={76} active={false} />
      <Button name="btnGo" text="Go" look="sky" small width={120} />
    </Column>
  </Sheet>
)

/**
 * The hints are 4 * 124 + 3 * 12 = 532 high and stand at the lower end. The height of `land` fits
 * two hints: 532 - 2 * 136 = 260. For other counts the view changes it and keeps the upper edge.
 */
export default (
  <Window title="Stronger next time" width={664} gap={12}>
    <Label name="txtTip" text="The road won't run away. This helps:" color="soft" width={600} height={52} />
    <Column name="hints" width={616} height={4 * 124 + 3 * 12} gap={12} justify="end" live>
      {[1, 2, 3, 4].map(place => (
        <Hint place={place} />
      ))}
    </Column>
    <Sprite
      name="land"
      width={616}
      height={260}
      bottom={296}
      picture="kit/plain-24/inset"
      components={[{ type: "Mask", shape: "picture" }]}
    >
      <Sprite name="sky" width={810} height={1200} y={110} />
      <Node name="model" width={10} height={10} y={-80} />
    </Sprite>
  </Window>
)
