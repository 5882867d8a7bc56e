import { EventLand, Thing } from "../common/parts"
import { blossom } from "./skin"

export default (
  <EventLand title="Blossom Festival" {...blossom}>
    <Thing name="btnStore" text="Store" picture="teahouse" x={-248} y={8} size={212} />
    <Thing name="btnTurn" text="Wishing wheel" picture="wishes" x={64} y={34} size={300} sign="pink" />
    <Thing name="btnPass" text="Pass" picture="bridge" x={214} y={-138} size={270} />
    <Thing name="btnRank" text="Guests" picture="raft" x={-216} y={-218} size={180} />
    <Thing name="btnGame" text="Light puzzle" picture="puzzle" x={-230} y={-470} size={222} />
    <Thing name="btnGift" text="Gifts" picture="gift_pink" x={-40} y={-488} size={136} />
    <Thing name="btnFind" text="Hidden" picture="fan" x={110} y={-464} size={184} />
    <Thing name="btnTask" text="Tasks" picture="tablet" x={276} y={-478} size={150} />
  </EventLand>
)
