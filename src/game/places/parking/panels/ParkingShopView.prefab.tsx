/*
 * Lays out the shop as a strip of resources above a scrolling list of groups. Each group contains
 * a single card, which is only a template: `ShopGroup` removes it from `cards` and clones it for
 * the goods. The view code finds nodes by their names, so a renamed node has to be renamed there
 * too.
 */
import { Button, GoodsSlot, Label, List, Node, plainOf, ResourceStrip, Sheet, Sprite } from "../../../../ui/kit"
import { Panel } from "../../../shared/blocks"
import { CARD_HEIGHT, CARD_WIDTH, GROUP_WIDTH } from "./shopLayout"

const card = (
  <Sheet name="card" width={CARD_WIDTH} height={CARD_HEIGHT} pad={8} gap={4}>
    <Label name="txtName" size="small" bold lines={2} height={52} width={CARD_WIDTH - 28} />
    <GoodsSlot name="item" size={96} />
    <Label name="txtNote" size="small" color="soft" lines={2} height={52} width={CARD_WIDTH - 24} />
    <Button name="btnBuy" small look="gold" price width={220} />
    <Sprite name="soldOut" width={132} height={34} right={0} top={64} picture={plainOf("coral", 12)} active={false}>
      <Label text="Sold out" size="small" on="coral" width={120} />
    </Sprite>
  </Sheet>
)

/**
 * The heights are initial values, since `ShopGroup` sets those of the group and its box on each
 * render. The card must stay the first child of `cards`, where the template is taken from.
 */
const group = (
  <Node name="group" width={GROUP_WIDTH} height={480} anchorY={1}>
    <Sprite name="box" width={GROUP_WIDTH} height={440} top={0} anchorY={1} picture={plainOf("inset", 24)} />
    <Label name="txtTitle" size="name" width={GROUP_WIDTH - 40} top={24} />
    <Label name="txtDesc" size="small" color="soft" width={GROUP_WIDTH - 40} top={70} />
    <Node name="cards" width={GROUP_WIDTH} height={CARD_HEIGHT} top={0} anchorY={1}>
      {card}
    </Node>
  </Node>
)

export default (
  <Panel title="Stable shop" height={964}>
    <ResourceStrip width={620} />
    <List name="scroll" row={group} gap={0} width={632} height={740} />
  </Panel>
)
