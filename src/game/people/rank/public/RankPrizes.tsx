/*
 * Builds a rewards window with a row of tabs, a list of prize lines that takes the remaining
 * height, and a sheet below it for the player's own place and prizes.
 */
import { type Element, Label, List, Medal, Node, Row, Sheet, Well, Window } from "../../../../ui/kit"
import { PrizeLine, PrizeSlots } from "./prizeBlocks"
import { RankTabs } from "./RankTabs"

/** The rewards of several rank lists, which a `RankPrizesView` fills. */
export function RankPrizes({ tabs, height = 1080 }: { tabs: number; height?: number }): Element {
  // `RankPrizesView` reaches these nodes by paths such as `root/own/mark/txtPlace`, so names and
  // nesting must stay in step with it.
  return (
    <Window title="Rewards" container="root" width={684} height={height}>
      <Node name="choice" width={652} height={84}>
        <RankTabs count={tabs} width={640} left={6} />
      </Node>
      <Well grow width={652}>
        <List name="ScrollView" row={<PrizeLine />} />
      </Well>
      <Sheet name="own" look="sky" width={652} row pad={[12, 16]} gap={12}>
        <Node name="mark" width={110} height={72} x={28}>
          <Medal size={60} />
          <Label name="txtPlace" size="name" width={110} />
        </Node>
        <Row height={80}>
          <PrizeSlots />
        </Row>
      </Sheet>
    </Window>
  )
}
