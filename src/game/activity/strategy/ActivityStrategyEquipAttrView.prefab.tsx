/*
 * Lays out the window for rebuilding a piece: two blocks for the extra attributes, the price and
 * the buttons. The view fills in the texts and hides a block that the piece has no attribute for.
 */
import { Button, Column, Icon, Label, Row, Sheet, Sprite, Window } from "../../../ui/kit"
import { Price } from "../../shared/blocks"
import { skin } from "./skin"

/**
 * The slot number becomes part of the name, and the view builds its paths from it. The arrow is
 * the `up` glyph turned by 180 degrees, pointing from the present attribute to the wanted one.
 */
const extra = (slot: number) => (
  <Sheet name={`extra${slot}`} width={600} height={208} pad={0}>
    <Label name="txtNow" bold color="soft" width={560} top={6} />
    <Label name="txtNowDesc" size="small" color="soft" width={560} top={36} />
    <Sprite size={28} top={64} angle={180} picture="kit/glyph-28/violet/up" />
    <Button name="btnTarget" text="" look="sky" width={440} top={94} small>
      <Icon glyph="down" size={28} right={16} y={4} />
    </Button>
    <Label name="txtDesc" size="small" color="soft" width={560} top={162} />
  </Sheet>
)

/**
 * The container's name is the first part of the view's paths, as in `root/cost`.
 */
export default (
  <Window title="Rebuild" look={skin.look} container="root" live>
    <Label text="Tap what it should become" color="soft" width={560} />
    <Column name="extras" live fits width={600} gap={12}>
      {extra(0)}
      {extra(1)}
    </Column>
    <Price name="cost" width={160} />
    <Row name="buttons" width={600} height={84} gap={24}>
      <Button name="btnCancel" text="Cancel" look="quiet" width={240} />
      <Button name="btnRebuild" text="Rebuild" look="gold" width={260} />
    </Row>
  </Window>
)
