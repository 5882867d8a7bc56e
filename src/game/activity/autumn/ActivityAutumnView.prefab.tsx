import { EventLand, Thing } from "../common/parts"
import { moon } from "./skin"

export default (
  <EventLand title="Moon Festival" {...moon}>
    <Thing name="btnWheel" text="Wheel" picture="wheel" x={0} y={140} size={240} sign="gold" />
    <Thing name="btnStore" text="Store" picture="stall" x={-240} y={60} sign="night" />
    <Thing name="btnShot" text="Slingshot" picture="slingshot" x={240} y={-130} sign="night" />
    <Thing name="btnRank" text="Guests" picture="podium" x={240} y={60} sign="night" />
    <Thing name="btnPass" text="Pass" picture="pass" x={-240} y={-420} sign="night" />
    <Thing name="btnTask" text="Tasks" picture="tasks" x={0} y={-420} sign="night" />
    <Thing name="btnPacks" text="Gifts" picture="gift" x={240} y={-420} sign="night" />
  </EventLand>
)
