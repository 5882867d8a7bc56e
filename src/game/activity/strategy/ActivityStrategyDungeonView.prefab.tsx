/*
 * Lays out the window with the list of chapters. Each row contains both of its forms, the plan and
 * the note that more will come, and the view shows one of them.
 */
import { Button, Label, List, Node, plainOf, RewardRow, Sheet, Sprite, Well, Window } from "../../../ui/kit"
import { skin } from "./skin"

/**
 * The row is 8 taller than its sheet, which leaves a gap between rows. The lock is 218 wide from
 * the right edge and so covers the button, which reaches from 36 to 186.
 */
const row = (
  <Node name="itemPlan" width={616} height={156}>
    <Sheet name="plan" width={616} height={148} pad={0}>
      <Label name="txtName" size="name" align="left" left={20} width={380} top={12} />
      <RewardRow count={4} size={80} justify="start" left={20} top={52} />
      <Button name="btnGo" text="Go" look="gold" badge width={150} right={36} top={58} />
      <Sprite name="imgDone" size={72} right={75} top={36} picture="kit/token-72/go/tick" />
      <Node name="lock" press={0} width={218} right={0} top={0} bottom={0}>
        <Sprite size={44} right={20} top={92} picture="kit/token-44/night/padlock" />
        <Label name="txtLock" size="small" lines={2} width={212} right={6} top={4} />
      </Node>
    </Sheet>
    <Sprite name="more" width={520} height={64} picture={plainOf("ink", 32)} opacity={0.7}>
      <Label name="txtMore" color="white" width={490} />
    </Sprite>
  </Node>
)

export default (
  <Window title="Plans" look={skin.look} height={1156}>
    <Well grow>
      <List name="scroll" row={row} />
    </Well>
  </Window>
)
