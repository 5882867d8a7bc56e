/*
 * Lays out the window that sells rewards without videos: a picture with a state line, two fixed
 * benefits, and one place shared by the buy button and the mark for owners. `PrivilegeADView`
 * finds its nodes by paths such as `show/txtState` and `buttons/btnBuy`, so a renamed or moved
 * node has to be changed there too. Price, slip and state have no text here because the view
 * writes them.
 */
import { Button, Column, type Element, Icon, InUse, Label, Node, Row, Sprite, Window } from "../../../ui/kit"
import { Sticker } from "../payment/public/parts"

/**
 * The row needs no name, because the view never looks these lines up.
 */
const Benefit = ({ text }: { text: string }): Element => (
  <Row width={423} height={40} gap={12}>
    <Icon glyph="tick" size={36} color="go" />
    <Label text={text} align="left" />
  </Row>
)

export default (
  <Window title="No more videos" width={620} gap={24}>
    <Node name="show" width={560} height={270}>
      <Sprite width={560} height={270} picture="kit/sheet-40/sky" />
      <Sprite name="imgSign" size={160} y={32} picture="ui/atlas/recharge_gift/czhl_img_mianguagngaoka" />
      <Sticker name="slip" right={16} top={16} />
      <Label name="txtState" bold on="blue" width={500} bottom={28} />
    </Node>
    <Column gap={8}>
      <Benefit text="Every video counts as watched" />
      <Benefit text="At once, and for good" />
    </Column>
    <Node name="buttons" width={560} height={80}>
      <Button name="btnBuy" look="gold" width={300} />
      <InUse text="Yours for good" width={280} />
    </Node>
  </Window>
)
