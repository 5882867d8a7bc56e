/*
 * Lays out the fund window, with the progress on top, then the track heads, the ladder and the
 * button for all rewards. `FundView` fills in the empty title and finds nodes by these names.
 */
import { Bar, Button, Row, Sheet, Sprite, Well, Window } from "../../../ui/kit"
import { LadderList, TrackHeads } from "../../shared/ladder/parts"

export default (
  <Window title="" mask="still" height={1120} gap={8}>
    <Sheet name="progress" width={616} height={96} row pad={[8, 16]}>
      <Sprite name="imgSign" size={64} />
      <Bar height={32} label="txtProgress" width={500} />
    </Sheet>
    <TrackHeads press />
    <Well grow>
      <LadderList />
    </Well>
    <Row height={84} pad={[8, 0, 0, 0]}>
      <Button name="btnAll" text="Claim all" badge />
    </Row>
  </Window>
)
