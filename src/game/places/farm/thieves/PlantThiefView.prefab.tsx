/*
 * The thief window with two rows of buttons. `fights` shows at most one of its buttons, the first
 * for the owner and the second for a helper, while `calls` is for the owner alone.
 * `PlantThiefView` switches them by these names.
 */
import { Button, Row } from "../../../../ui/kit"
import { ThiefWindow } from "./parts"

export default (
  <ThiefWindow title="Stop, thief!">
    <Row name="fights" live width={560} height={76} gap={16}>
      <Button name="btnFight" text="Drive them off" icon="crossed-swords" look="danger" width={272} />
      <Button name="btnHelpFight" text="Help" icon="crossed-swords" look="danger" width={272} />
    </Row>
    <Row name="calls" width={560} height={76} gap={16}>
      <Button name="btnCallFriend" text="Ask friends" look="violet" width={250} />
      <Button name="btnCallGuild" text="Ask the guild" look="sky" width={250} />
    </Row>
  </ThiefWindow>
)
