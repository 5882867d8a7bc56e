/*
 * Draws the hub of the Halloween event: a pumpkin beast in the scene and, around it, the pictures
 * that lead to the event's screens. Each picture's `name` identifies the button, while `text` is
 * what the player reads. The two can differ widely: `btnGift` shows candles, and `btnGift2` is the
 * one labelled as a gift.
 */
import { Node, Skeleton } from "../../../ui/kit"
import { EventLand, Thing } from "../common/parts"
import { pumpkins } from "./skin"

/**
 * The side pictures stand in pairs about 236 left and right of the centre, so moving one usually
 * means moving its partner. The wheel and the sweets have orange signs, the others night ones.
 */
export default (
  <EventLand title="Night of Pumpkins" {...pumpkins}>
    <Node width={10} height={10} x={-20} y={-290}>
      <Skeleton skeleton="figure/beast/beast_pumpkin" width={10} height={10} scale={1.4} />
    </Node>
    <Thing name="btnTurn" text="Witches' wheel" picture="wheel_violet" x={0} y={130} size={240} sign="orange" />
    <Thing name="btnStore" text="Pumpkin cart" picture="stall_orange" x={-240} y={-46} size={188} sign="night" />
    <Thing name="btnGame" text="Sweets" picture="pumpkin" x={236} y={-40} size={200} width={152} sign="orange" />
    <Thing name="btnRank" text="Ranking" picture="podium_violet" x={-236} y={-270} sign="night" />
    <Thing name="btnGift2" text="Gift" picture="gift_violet" x={236} y={-270} sign="night" />
    <Thing name="btnPvp" text="Front doors" picture="cottage_violet" x={-236} y={250} size={160} sign="night" />
    <Thing name="btnBuy" text="Buy together" picture="stall_violet" x={236} y={250} size={160} sign="night" />
    <Thing name="btnPass" text="Pass" picture="pass_violet" x={-236} y={-480} size={140} sign="night" />
    <Thing name="btnTask" text="Tasks" picture="tasks_orange" x={0} y={-480} size={140} sign="night" />
    <Thing name="btnGift" text="Candles" picture="candles_violet" x={236} y={-480} size={140} sign="night" />
  </EventLand>
)
