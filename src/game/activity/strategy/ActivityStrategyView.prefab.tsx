/*
 * Places the character's model and five buttons on the event's land. The button names are the keys
 * of `entries` in `ActivityStrategyView`, so both have to change together; the model node is
 * looked up by name too.
 */
import { Node } from "../../../ui/kit"
import { EventLand, Thing } from "../common/parts"
import { skin } from "./skin"

export default (
  <EventLand title="Hero for a Week" coins={1} {...skin}>
    <Node name="model" width={10} height={10} x={0} y={60} />
    <Thing name="btnRole" text="Your hero" picture="figure_blue" x={0} y={-60} size={110} sign="gold" />
    <Thing name="btnDungeon" text="Plans" picture="map_blue" x={-230} y={-170} size={170} />
    <Thing name="btnMilestone" text="Milestones" picture="podium_blue" x={230} y={-170} size={170} />
    <Thing name="btnSupply" text="Parcel" picture="parcel_blue" x={-200} y={-480} size={140} />
    <Thing name="btnGift" text="Gifts" picture="gift_blue" x={200} y={-480} size={140} />
  </EventLand>
)
