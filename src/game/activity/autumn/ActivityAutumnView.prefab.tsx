import { EventLand, Thing } from "../common/parts"
import { moon } from "./skin"

export default (
  <EventLand title="Moon Festival" {...moon}>
    <Thing name="btnWheel" text="Wheel" picture="wheel" x={0} y={130} size={260} sign="gold" />
    <Thing name="btnStore" text="Store" picture="stall" x={-248} y={-20} size={188} sign="night" />
    <Thing name="btnRank" text="Guests" picture="podium_violet" x={248} y={-20} size={176} sign="night" />
    <Thing name="btnShot" text="Slingshot" picture="slingshot" x={248} y={-236} size={168} sign="night" />
    <Thing name="btnRiddles" text="Riddles" picture="riddles" x={-248} y={-244} size={184} sign="night" />
    <Thing name="btnFind" text="Hidden" picture="find" x={0} y={-250} size={184} sign="night" />
    <Thing name="btnPass" text="Pass" picture="pass" x={-146} y={-480} size={140} sign="night" />
    <Thing name="btnTask" text="Tasks" picture="tasks" x={0} y={-480} size={140} sign="night" />
    <Thing name="btnPacks" text="Tickets" picture="ticket" x={146} y={-480} size={130} sign="night" />
    <Thing name="btnCards" text="Cards" picture="cards" x={-290} y={-480} size={140} sign="night" />
    <Thing name="btnGift" text="Gift" picture="gift_violet" x={290} y={-480} size={140} sign="night" />
    <Thing name="btnInvite" text="Invite" picture="share" x={-264} y={210} size={112} sign="night" />
  </EventLand>
)
