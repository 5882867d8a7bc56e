/*
 * Lays out the event's main screen as a land with places that lead to the other screens. The names
 * of the places have to match the keys of the hub's entries, since those hold the red dots and the
 * calls that open each screen.
 */
import { EventLand, Thing } from "../common/parts"
import { crime } from "./skin"

export default (
  <EventLand title="The candy robbery" rules {...crime}>
    <Thing name="btnTurn" text="Searchlight" picture="wheel_violet" x={0} y={230} size={220} sign="violet" />
    <Thing name="btnPvp" text="Thieves' den" picture="den_orange" x={-230} y={10} size={150} sign="orange" />
    <Thing name="btnBuy" text="Buy together" picture="stall_orange" x={230} y={10} />
    <Thing name="btnStore" text="Sweet shop" picture="stall_pink" x={-230} y={-230} />
    <Thing name="btnRank" text="Ranking" picture="podium_orange" x={230} y={-230} />
    <Thing name="btnPass" text="Pass" picture="pass_orange" x={-230} y={-480} />
    <Thing name="btnTask" text="On the trail" picture="tasks_orange" x={0} y={-480} />
    <Thing name="btnGift" text="Gifts" picture="gift_orange" x={230} y={-480} />
  </EventLand>
)
