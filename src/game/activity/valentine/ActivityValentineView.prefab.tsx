/*
 * Lays out the main screen: one large picture in the middle, a plate with a number below it, and
 * eight smaller buttons around them. The node names tie this layout to the view class, which takes
 * its buttons from here by name and writes the number to the path `value/txtValue`. Renaming a
 * node, or moving the label out of its plate, breaks those lookups.
 */
import { Label, plainOf, Sprite } from "../../../ui/kit"
import { EventLand, Thing } from "../common/parts"
import { garden } from "./skin"

export default (
  <EventLand title="Garden for Two" {...garden}>
    <Thing name="btnPass" text="Our pass" picture="bench_danger" x={0} y={190} size={330} sign="danger" />
    <Sprite name="value" width={250} height={44} y={-32} picture={plainOf("ink", 22)} opacity={0.7}>
      <Label name="txtValue" bold color="white" width={230} />
    </Sprite>
    <Thing name="btnRank1" text="Most adored" picture="podium_pink" x={-236} y={80} size={132} />
    <Thing name="btnRank2" text="Most generous" picture="podium_violet" x={224} y={80} size={132} />
    <Thing name="btnTask" text="Tasks" picture="tasks_danger" x={-244} y={-170} />
    <Thing name="btnGift" text="Choose a gift" picture="gift_danger" x={0} y={-170} />
    <Thing name="btnPay" text="Flower cart" picture="flower_stall_pink" x={240} y={-170} />
    <Thing name="btnInvite" text="Find somebody" picture="find_pink" x={-224} y={-450} />
    <Thing name="btnFlower" text="Flowers" picture="bouquet_danger" x={0} y={-450} />
    <Thing name="btnSelect" text="Letters" picture="letter_danger" x={244} y={-450} />
  </EventLand>
)
