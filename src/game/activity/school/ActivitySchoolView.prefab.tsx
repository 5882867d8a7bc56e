/*
 * Lays out the school hub: the building above, the wheel in the middle and the other buttons
 * around it. The names of the buttons equal the keys of `entries` in the hub's rows, so a rename
 * has to touch both.
 */
import { Sprite } from "../../../ui/kit"
import { EventLand, Thing } from "../common/parts"
import { term } from "./skin"

/**
 * The four smaller buttons form mirrored pairs, at x 248 and 180 on either side of the middle.
 */
export default (
  <EventLand title="Back to School" {...term}>
    <Sprite picture="ui/atlas/festival/school_coral" size={420} y={190} />
    <Thing name="btnTurn" text="Wheel of memories" picture="wheel_teal" x={0} y={-158} size={230} sign="gold" />
    <Thing name="btnTask" text="Homework" picture="board_coral" x={-248} y={-50} width={192} />
    <Thing name="btnStore" text="School shop" picture="stall_teal" x={248} y={-50} />
    <Thing name="btnPass" text="Report book" picture="reader_teal" x={-180} y={-420} size={184} />
    <Thing name="btnGift" text="School bags" picture="satchel_coral" x={180} y={-420} size={184} />
  </EventLand>
)
