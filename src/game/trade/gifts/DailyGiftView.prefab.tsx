/*
 * Lays out the daily window, with the chest and its countdown in a row above the list of packs.
 * The badge starts inactive, and `DailyGiftView` decides at each redraw whether it shows.
 */
import { Badge, Label, Node, Row, Sprite, Well, Window } from "../../../ui/kit"
import { PackList } from "../payment/public/parts"

export default (
  <Window title="Packs of the day" mask="still" height={784}>
    <Row name="chest" width={600} height={128} gap={16}>
      <Node name="btnChest" width={116} height={116} press={5}>
        <Sprite name="imgChest" size={112} />
        <Badge right={0} top={0} active={false} />
      </Node>
      <Label name="txtTime" align="left" lines={2} width={440} />
    </Row>
    <Well grow>
      <PackList width={616} tip="Both packs below in one, and this on top" />
    </Well>
  </Window>
)
