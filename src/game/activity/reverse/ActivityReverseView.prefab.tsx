/*
 * Lays out the event's main screen: animated beasts as scenery, and between them the things that
 * the player taps. The names of the things equal the keys of `entries` in the hub rules, which
 * give each its red dot and the view it opens, so both must be renamed together.
 */
import { Node, Skeleton } from "../../../ui/kit"
import { EventLand, Thing } from "../common/parts"
import { wild } from "./parts"

/**
 * `kind` completes the path of the skeleton. The node stays 10 by 10 for each beast, and `scale`
 * sets how large the figure is.
 */
const Beast = ({ kind, x, y, scale }: { kind: string; x: number; y: number; scale: number }) => (
  <Node width={10} height={10} x={x} y={y}>
    <Skeleton skeleton={`figure/beast/${kind}`} defaultAnimation="idle" width={10} height={10} scale={scale} />
  </Node>
)

export default (
  <EventLand title="War of the Beasts" coins={1} {...wild}>
    <Beast kind="ember_dragon" x={150} y={44} scale={1.7} />
    <Thing name="btnDungeon" text="To the raid" picture="castle_violet" x={-130} y={170} size={240} sign="gold" />
    <Beast kind="golem" x={-190} y={-300} scale={1.5} />
    <Beast kind="wolf" x={10} y={-285} scale={1.7} />
    <Beast kind="imp" x={210} y={-390} scale={1.2} />
    <Thing name="btnMonster" text="Your pack" picture="kennel_violet" x={0} y={-390} size={110} sign="night" />
    <Thing name="btnReward" text="Stars" picture="star" x={250} y={-70} size={170} sign="night" />
    <Thing name="btnSupply" text="Supplies" picture="bones_violet" x={-250} y={-520} size={130} sign="night" />
    <Thing name="btnGift" text="Gifts" picture="gift_violet" x={250} y={-520} size={130} sign="night" />
  </EventLand>
)
