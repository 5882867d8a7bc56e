import { EventLand, Thing } from "../common/parts"
import { toys } from "./skin"

export default (
  <EventLand title="Children's Day" {...toys}>
    <Thing name="btnWheel" text="Toy wheel" picture="wheel_sky" x={0} y={140} size={240} sign="pink" />
    <Thing name="btnStore" text="Toy shop" picture="stall_blue" x={-230} y={-130} />
    <Thing name="btnRank" text="Best at play" picture="podium_pink" x={230} y={-130} />
    <Thing name="btnPass" text="Pass" picture="pass_blue" x={-240} y={-440} />
    <Thing name="btnTask" text="Tasks" picture="tasks_blue" x={0} y={-440} />
    <Thing name="btnPacks" text="Gifts" picture="gift_pink" x={240} y={-440} />
  </EventLand>
)
