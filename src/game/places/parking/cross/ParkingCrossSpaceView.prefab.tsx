import { Button, Empty, List, Node, Row } from "../../../../ui/kit"
import { PAGE, ParkRow } from "../find/parts"

export default (
  <Node {...PAGE}>
    <List name="scroll" row={<ParkRow />} width={PAGE.width} height={PAGE.height - 96} top={0} />
    <Empty text="No yard between the realms is open" glyph="barn" />
    <Row name="buttons" width={560} height={80} bottom={0} gap={24}>
      <Button name="btnRank" text="Ranks" look="sky" width={240} />
      <Button name="btnReward" text="Rewards" look="gold" width={240} />
    </Row>
  </Node>
)
