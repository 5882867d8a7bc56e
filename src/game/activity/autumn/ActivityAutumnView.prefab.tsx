/*
 * Lays out the festival's hub: the decorations that the view animates and the buttons that lead to
 * the other windows. The places of the lanterns, the hare and the path come from `nightLayout`,
 * which the view also uses, so the layout and the animation agree. The table follows both hares so
 * that it can cover the one that ducks.
 */
import { Bar, Sprite } from "../../../ui/kit"
import { EventLand, Thing } from "../common/parts"
import { hare, lanterns, path } from "./nightLayout"
import { moon } from "./skin"

/**
 * The walking hare stands at the first point of the path until the view starts to move it.
 */
const [start] = path

/**
 * The names of the `Thing` nodes are the keys of `entries` in the view's rules, and `lantern0`
 * onwards are looked up by index. The progress bar sits inside `btnCards`, where the view finds it
 * as `btnCards/collected`.
 */
export default (
  <EventLand title="Moon Festival" {...moon}>
    <Sprite width={1080} height={480} y={400} picture="ui/atlas/festival/moon_string" />
    {lanterns.map(({ x, y, size, isRed }, i) => (
      <Sprite
        name={`lantern${i}`}
        size={160 * size}
        x={x}
        y={y}
        picture={`ui/atlas/festival/${isRed ? "moon_lantern" : "moon_lantern_orange"}`}
      />
    ))}
    <Thing name="btnWheel" text="Wheel" picture="moon_wheel" x={0} y={22} size={300} width={148} sign="gold" />
    <Sprite name="guest" size={150} x={start.x} y={start.y} picture="ui/atlas/festival/moon_guest" />
    <Sprite name="hare" size={190} x={hare.x} y={hare.y} picture="ui/atlas/festival/moon_hare" />
    <Sprite width={1080} height={438} y={-681} picture="ui/atlas/festival/moon_table" />
    <Thing name="btnFind" text="Hidden" picture="find_blue" x={-254} y={-318} size={140} width={152} sign="night" />
    <Thing name="btnShot" text="Slingshot" picture="slingshot" x={254} y={-326} size={124} sign="night" />
    <Thing name="btnRiddles" text="Riddles" picture="riddles" x={254} y={-152} size={148} sign="night" />
    <Thing name="btnStore" text="Shop" picture="stall" x={-254} y={-152} size={148} sign="night" />
    <Thing name="btnInvite" text="Invite" picture="letter_coral" x={262} y={6} size={130} sign="night" />
    <Thing name="btnRank" text="Ranking" picture="podium_violet" x={-262} y={6} size={130} sign="night" />
    <Thing name="btnCards" text="Cards" picture="cards_pink" x={-290} y={-504} size={132} sign="night">
      <Bar name="collected" look="gold" label="txtKinds" width={104} height={28} bottom={-34} />
    </Thing>
    <Thing name="btnPass" text="Pass" picture="pass" x={-152} y={-504} size={132} sign="night" />
    <Thing name="btnPacks" text="Ticket" picture="moon_tickets" x={0} y={-516} size={108} sign="night" />
    <Thing name="btnTask" text="Tasks" picture="tasks" x={152} y={-504} size={132} sign="night" />
    <Thing name="btnGift" text="Gift" picture="gift_violet" x={290} y={-504} size={132} sign="night" />
  </EventLand>
)
