/*
 * Lays out the festival's hub: a crowned frog, ten buttons and the dragonflies. The button names
 * are the keys under which `ActivityFrogView` declares what each button opens. The dragonflies
 * come from the list that the view also animates, and are named by their index there, so that the
 * view can find them again.
 */
import { Node, Skeleton, Sprite } from "../../../ui/kit"
import { EventLand, Thing } from "../common/parts"
import { dragonflies } from "./frogLayout"
import { pond } from "./skin"

/**
 * The bottom row holds five buttons of size 136 at steps of 140, from x -280 to 280, so a sixth
 * needs a new spacing.
 */
export default (
  <EventLand title="Frog Festival" rules {...pond}>
    <Node width={10} height={10} x={0} y={-286}>
      <Skeleton skeleton="figure/beast/beast_frog" width={10} height={10} scale={1.7} />
      <Sprite size={90} x={16} y={132} picture="ui/atlas/festival/frog_crown" />
    </Node>
    <Thing name="btnWheel" text="Lily pads" picture="wheel_go" x={0} y={96} size={250} sign="go" />
    <Thing name="btnStore" text="Reed stall" picture="stall_go" x={-248} y={18} size={176} />
    <Thing name="btnGame" text="Pond guard" picture="frog_game" x={248} y={18} size={176} />
    <Thing name="btnEggs" text="Golden eggs" picture="eggs" x={-246} y={-216} size={170} sign="gold" />
    <Thing name="btnRank" text="Ranking" picture="podium_go" x={246} y={-216} size={164} />
    <Thing name="btnPass" text="Pass" picture="pass_go" x={-280} y={-490} size={136} />
    <Thing name="btnTask" text="Tasks" picture="tasks_go" x={-140} y={-490} size={136} />
    <Thing name="btnFind" text="Hidden" picture="find_teal" x={0} y={-490} size={136} />
    <Thing name="btnPacks" text="Flies" picture="fat_fly" x={140} y={-490} size={136} />
    <Thing name="btnSpoons" text="Spoons" picture="silver_spoon" x={280} y={-490} size={136} />
    {dragonflies.map(({ x, y, size }, i) => (
      <Sprite name={`dragonfly${i}`} size={size} x={x} y={y} picture="ui/atlas/festival/dragonfly" />
    ))}
  </EventLand>
)
