/*
 * The thief window with a single button, whose click handler starts the fight.
 */
import { Button } from "../../../../ui/kit"
import { ThiefWindow } from "./parts"

export default (
  <ThiefWindow title="A friend needs you">
    <Button name="btnGreen" text="Go and help" icon="crossed-swords" look="danger" width={320} />
  </ThiefWindow>
)
