/*
 * Lays out the festival's main scene: drifting lamps and petals, and a picture for each part of
 * the event that the player can open. Lamps take their place, size and picture from the pond
 * layout, while petals get no position here. Both are named by index so that code can find them
 * one by one.
 */
import { Node, Sprite } from "../../../ui/kit"
import { EventLand, Thing } from "../common/parts"
import { lamps, PETALS } from "./pondLayout"
import { blossom } from "./skin"

/**
 * Petals alternate between two pictures: even indices are pale. `hero` has no picture and only
 * marks a spot.
 */
export default (
  <EventLand title="Blossom Festival" rules {...blossom}>
    {lamps.map(({ x, y, size, picture }, i) => (
      <Sprite name={`lamp${i}`} size={size} x={x} y={y} picture={`ui/atlas/festival/${picture}`} />
    ))}
    {Array.from({ length: PETALS }, (_, i) => (
      <Sprite name={`petal${i}`} size={36} picture={`ui/atlas/festival/${i % 2 ? "petal" : "petal_pale"}`} />
    ))}
    <Thing name="btnStore" text="Teahouse" picture="teahouse" x={-248} y={8} size={212} />
    <Thing name="btnPass" text="Pass" picture="bridge" x={214} y={-142} size={270} />
    <Thing name="btnTurn" text="Wishing wheel" picture="wishes" x={64} y={34} size={300} sign="pink" />
    <Thing name="btnRank" text="Ranking" picture="raft" x={-222} y={-218} size={180} />
    <Node name="hero" width={10} height={10} x={-122} y={-100} />
    <Thing name="btnGame" text="Light puzzle" picture="puzzle" x={-230} y={-470} size={222}>
      <Sprite name="light" size={60} picture="ui/atlas/festival/light" />
    </Thing>
    <Thing name="btnGift" text="Gifts" picture="gift_pink" x={-34} y={-513} size={136} />
    <Thing name="btnFind" text="Hidden" picture="fan" x={122} y={-489} size={184} />
    <Thing name="btnTask" text="Tasks" picture="tablet" x={276} y={-506} size={150} />
  </EventLand>
)
