/*
 * Sets a list of floors above two buttons, and hands the window its empty message apart from them.
 * The buttons and their gap take 240 + 24 + 240 = 504 of the row's 560.
 */
import { Button, Empty, List, Row, Window } from "../../../../ui/kit"
import { PAGE, ParkRow } from "../find/parts"

const none = <Empty text="No yard between the realms is open" glyph="barn" />

export default (
  <Window title="Stables of all realms" width={684} beside={none}>
    <List name="scroll" row={<ParkRow />} width={PAGE.width} height={560} />
    <Row name="buttons" width={560} height={80} gap={24}>
      <Button name="btnRank" text="Ranks" look="sky" width={240} />
      <Button name="btnReward" text="Rewards" look="gold" width={240} />
    </Row>
  </Window>
)
