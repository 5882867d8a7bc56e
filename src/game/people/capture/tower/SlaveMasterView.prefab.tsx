/*
 * Lays out another player's tower on the shared `TowerBoard`. The catch button and the `own` row
 * take the same place at the bottom, and the view shows at most one of them.
 */
import { Button, Row } from "../../../../ui/kit"
import { TowerBoard } from "./TowerBoard"

export default (
  <TowerBoard title="Hero and prisoners">
    <Button name="btnCapture" text="Catch" icon="crossed-swords" look="danger" width={320} bottom={28} />
    <Row name="own" width={640} height={84} bottom={24} gap={24}>
      <Button name="btnHelp" text="Call for help" look="sky" width={280} />
      <Button name="btnEscape" text="Break out" icon="crossed-swords" look="danger" width={280} />
    </Row>
  </TowerBoard>
)
