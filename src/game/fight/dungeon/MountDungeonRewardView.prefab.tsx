/*
 * Lays out a window with a picture on top, the goods in the middle and one button below.
 * MountDungeonRewardView finds the list and the button by the names "scroll" and "btnOk".
 */
import { Button, GoodsList, Label, Node, Sprite, Well, Window } from "../../../ui/kit"

export default (
  <Window title="Out of the paddock" width={624} gap={16}>
    <Node width={560} height={150}>
      <Sprite size={190} picture="kit/rays-190/gold" opacity={0.5} />
      <Sprite size={120} picture="kit/token-120/gold/horse-head" />
    </Node>
    <Label text="They came along without a fight." color="soft" width={540} />
    <Well width={592} height={136}>
      <GoodsList name="scroll" size={104} gap={12} />
    </Well>
    <Button name="btnOk" text="Take it" width={260} />
  </Window>
)
