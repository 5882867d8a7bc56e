import { Button, HelpButton, Label, List, Node, ResourceStrip, RewardRow, Sheet, Well } from "../../../ui/kit"
import { Price } from "../../shared/blocks"
import { EventWindow } from "../common/parts"
import { GroupHeads } from "./groupParts"
import { crime } from "./skin"

const row = (
  <Sheet name="offer" height={236} pad={0}>
    <Label name="txtName" bold align="left" left={20} width={570} top={14} height={30} />
    <RewardRow count={4} size={76} gap={8} width={336} justify="start" left={20} top={56} />
    <GroupHeads left={404} top={52} />
    <Label name="txtTogether" size="small" color="warm" align="left" left={20} width={330} bottom={32} />
    <Node name="btnBuy" width={200} height={72} right={16} bottom={26} press={5}>
      <Sheet width={200} height={72} look="gold" radius={24} />
      <Price name="price" width={150} y={4} />
    </Node>
    <Button name="btnQuit" text="Leave" look="quiet" small width={150} left={20} bottom={14} />
    <Button name="btnShare" text="Tell everybody" look="sky" small width={200} left={186} bottom={14} />
  </Sheet>
)

export default (
  <EventWindow title="Buy together" thing="stall_orange" height={1100} {...crime}>
    <ResourceStrip width={632} />
    <Well grow>
      <List name="scroll" row={row} gap={8} />
    </Well>
    <HelpButton left={12} top={-84} />
  </EventWindow>
)
