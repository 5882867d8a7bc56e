/*
 * Lays out the window for one mail, with a text area that scrolls above a horizontal row of goods.
 * `MailDetailView` looks the nodes up by name paths such as `letter/goods/list`, so names and
 * nesting must match it.
 */
import { Button, Column, GoodsSlot, Label, List, Node, ScrollText, Window } from "../../../ui/kit"

export default (
  <Window title="Letter" height={668}>
    <Column name="letter" live grow gap={8} width={632}>
      <Label name="txtTitle" size="title" width={600} />
      <Label name="txtTime" size="small" color="soft" width={600} />
      <ScrollText text="txtText" size={24} live width={632} height={212} />
      <Node name="goods" width={632} height={112}>
        <List name="list" row={<GoodsSlot size={96} />} horizontal inset={0} />
      </Node>
    </Column>
    <Button name="btnClaim" width={240} />
  </Window>
)
