/*
 * Lays out the window that lists the waiting groups for an offer: a white sheet with rewards,
 * price and one line of text on top, and a well with a scrolling list that takes the remaining
 * height. The text for an empty list is a separate label outside the well.
 */
import { Button, Label, List, RewardRow, Sheet, Well, Window } from "../../../ui/kit"
import { Price } from "../../shared/blocks"
import { GroupHeads } from "./groupParts"

/**
 * Whatever fills the list finds the parts of a row by name, so btnJoin and the names inside
 * GroupHeads have to stay as they are.
 */
const row = (
  <Sheet name="waiting" height={132} pad={0}>
    <GroupHeads left={20} top={14} />
    <Button name="btnJoin" text="Join" small look="gold" width={160} right={20} top={28} />
  </Sheet>
)

/**
 * The reward row's width follows from its slots: 4 × 88 plus 3 gaps of 8 makes 376.
 */
export default (
  <Window title="Who waits?" look="violet" height={940}>
    <Sheet name="offer" look="white" width={632} height={170}>
      <RewardRow count={4} size={88} gap={8} width={376} justify="start" left={20} top={16} />
      <Price name="price" width={150} right={24} top={40} />
      <Label name="txtTogether" size="small" color="warm" align="left" left={20} width={560} bottom={18} />
    </Sheet>
    <Well grow>
      <List name="scroll" row={row} gap={8} />
    </Well>
    <Label name="nothing" text="Nobody waits now. Open a group!" color="soft" width={500} y={-100} top={600} />
  </Window>
)
