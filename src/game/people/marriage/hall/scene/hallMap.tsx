/*
 * Builds the hall that both map scenes share; they differ only in the `lanterns` flag. The scenery
 * comes first, then empty named nodes such as `unit` and `unitHub`, the petal effect and two
 * navigation nodes.
 */
import { type Element, Landscape, Node, Skeleton, Sprite } from "../../../../../ui/kit"

/**
 * Used for both the root node and the landscape, so that the picture and the map keep the same
 * size.
 */
const map = { width: 1440, height: 1640 }

/** Positions of the lanterns, which only the larger wedding has. */
const lamps = [
  [-330, -30],
  [330, -30],
  [-380, -240],
  [380, -240],
  [-440, -480],
  [440, -480],
]

/** The map of the wedding hall. */
export function HallMap({ lanterns }: { lanterns?: boolean }): Element {
  // Without the flag, `lanterns && …` yields `undefined` instead of a list, so no lamp is added.
  return (
    <Node {...map}>
      <Landscape name="map_jiehun" {...map} picture="scenery/sakura/hall" />
      {lanterns && lamps.map(([x, y]) => <Sprite width={96} height={190} x={x} y={y} picture="scenery/sakura/lamp" />)}
      <Node name="nodeLine" width={10} height={10}>
        <Sprite name="t1" width={96} height={48} picture="kit/ring-24/coral" />
        <Sprite name="t2" width={22} height={14} picture="kit/dot-22/coral" />
      </Node>
      <Node name="unit" width={10} height={10} />
      <Node name="unitHub" width={10} height={10} />
      <Skeleton skeleton="effect/screen/Qx_tx_huaban" defaultAnimation="idle" />
      <Node name="polyNav2D1" width={10} height={10} components={[{ type: "PolyNav2D" }]} />
      <Node name="polyNav2D2" width={10} height={10} components={[{ type: "PolyNav2D" }]} />
    </Node>
  )
}
