/*
 * Lays out the rewards of the grades: a sheet for the player's own grade above a scrolling list of
 * grades. The sheet and the list's rows use the same badge and prize slots, so the view can fill
 * both in the same way.
 */
import { Label, List, Node, Row, Sheet, TitleBadge, Well, Window } from "../../../../ui/kit"
import { PrizeSlots } from "../../rank/public/prizeBlocks"

/**
 * The template for a row of the list. `GradeRow` finds the badge under `rank` in it.
 */
const grade = (
  <Sheet name="grade" row height={112} pad={[8, 12]} gap={8}>
    <Node name="rank" width={136} height={80}>
      <TitleBadge width={136} />
    </Node>
    <PrizeSlots />
  </Sheet>
)

export default (
  <Window title="What grades earn" container="content" width={684} height={704}>
    <Sheet name="own" look="sky" width={652} pad={[12, 16]} gap={8}>
      <Label text="When the week is over, your grade brings you:" bold />
      <Row width={620} height={92} gap={8}>
        <Node name="rank" width={136} height={80}>
          <TitleBadge width={136} />
        </Node>
        <PrizeSlots />
      </Row>
    </Sheet>
    <Well grow width={652}>
      <List name="scroll" row={grade} />
    </Well>
  </Window>
)
