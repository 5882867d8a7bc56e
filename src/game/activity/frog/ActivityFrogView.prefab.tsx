import { Node, Skeleton } from "../../../ui/kit"
import { EventLand, Thing } from "../common/parts"
import { pond } from "./skin"

export default (
  <EventLand title="Frog Festival" {...pond}>
    <Node width={10} height={10} x={0} y={-232}>
      <Skeleton skeleton="figure/beast/beast_frog" width={10} height={10} scale={1.5} />
    </Node>
    <Thing name="btnWheel" text="Lily pads" picture="wheel_go" x={0} y={130} size={240} sign="go" />
    <Thing name="btnStore" text="Reed stall" picture="stall_go" x={-248} y={0} size={188} />
    <Thing name="btnGame" text="Pond" picture="hammer-drop" x={248} y={0} size={150} />
    <Thing name="btnEggs" text="Golden eggs" picture="eggs" x={-240} y={-240} size={176} sign="gold" />
    <Thing name="btnRank" text="Friends" picture="podium_go" x={240} y={-240} />
    <Thing name="btnPass" text="Pass" picture="pass_go" x={-290} y={-480} size={140} />
    <Thing name="btnTask" text="Tasks" picture="tasks_go" x={-146} y={-480} size={140} />
    <Thing name="btnFind" text="Hidden" picture="find_teal" x={0} y={-480} size={140} />
    <Thing name="btnPacks" text="Flies" picture="gift_teal" x={146} y={-480} size={140} />
    <Thing name="btnSpoons" text="Spoons" picture="gift_gold" x={290} y={-480} size={140} />
  </EventLand>
)
