import { Bar, Button, GoodsSlot, Icon, Label, List, Node, Sprite, Window } from "../../../ui/kit"
import { OwnCode } from "./OwnCode"

const row = (
  <Node name="itemMilestone" width={112} height={176} press>
    <Sprite name="bg1" width={112} height={170} picture="kit/sheet-20/white" />
    <Sprite name="bg2" width={112} height={170} picture="kit/sheet-20/gold" />
    <Sprite name="imgCanGet" width={118} height={176} picture="kit/ring-22/go" />
    <Label name="txtTitle" size="name" width={96} top={10} />
    <GoodsSlot name="itemGrid" size={76} y={-2} still />
    <Label name="txtDesc" size="small" bold width={100} bottom={18} />
    <Node name="nodeMask" width={112} height={170}>
      <Icon glyph="check-mark" size={72} color="go" />
    </Node>
  </Node>
)

export default (
  <Window title="Bring a friend" height={900}>
    <Node name="root" width={632} height={760}>
      <Label text="Share your code. You get a present for everyone who joins." lines={2} width={580} top={0} />
      <OwnCode copies top={76} />
      <Node name="nodeInvite" width={560} height={48} top={176}>
        <Bar name="pbInvite" width={450} height={28} left={0} />
        <Label name="txtInviteNum" bold color="warm" align="right" width={96} right={0} />
      </Node>
      <List name="taskList" row={row} columns={5} gap={8} width={620} height={388} top={240} />
      <Button name="btnInputCode" text="I was invited" look="sky" width={280} x={150} bottom={8} />
      <Button name="btnCreateCode" text="My code" look="gold" width={280} x={-150} bottom={8} />
    </Node>
  </Window>
)
