/*
 * Lays out the guild's grounds: the landscape, the markers of a line, one button for each entry of
 * the places table, and empty nodes to be filled later. Position and size of a building come from
 * the table alone. The entry btnGvG also gets the nodes portal and state, whose names WarGate
 * looks up.
 */
import { Label, Landscape, Node, Sheet, Skeleton, Sprite } from "../../../../../ui/kit"
import { places } from "../places"

/**
 * The pictures beside the map touch its edges at 1440 / 2 + 720 / 2 = 1080, so a new width also
 * moves them.
 */
const map = { width: 1440, height: 1640 }
/** Distance from the base of a house to the lower edge of its sign. */
const SIGN = 44

export default (
  <Node {...map}>
    <Node name="beside" width={2880} height={1640} active={false}>
      <Sprite width={720} height={1640} x={1080} picture="scenery/village/grounds/0" />
      <Sprite width={720} height={1640} x={-1080} picture="scenery/village/grounds/1" />
    </Node>
    <Landscape name="map_jiazu" {...map} picture="scenery/village/grounds" />
    <Node name="nodeLine" width={10} height={10}>
      <Sprite name="t1" width={96} height={48} picture="kit/ring-24/coral" />
      <Sprite name="t2" width={22} height={14} picture="kit/dot-22/coral" />
    </Node>
    <Node name="nodeClickBtn" width={10} height={10}>
      {places.map(({ node, house, text, x, y, size }) => {
        // The button covers both the house and its sign.
        const height = 190 * size + SIGN
        // Height of the button's centre above the base of the house. For size 0.9 the button is
        // 171 + 44 = 215 high and this is 107.5 - 44 = 63.5. Children subtract it to be placed
        // from the base again.
        const middle = height / 2 - SIGN
        return (
          <Node name={node} width={230 * size} height={height} x={x} y={y + middle} press={4}>
            <Skeleton
              name="house"
              skeleton={`effect/screen/village_${house}`}
              defaultAnimation="idle"
              y={-middle}
              scale={size}
            />
            <Sheet name="sign" width={176} height={48} y={24 - SIGN - middle} look="paper" radius={18} pad={0}>
              <Label text={text} size="name" width={160} y={3} />
            </Sheet>
            {node === "btnGvG" && <Node name="portal" width={10} height={10} />}
            {/* In the opening of the gate. */}
            {node === "btnGvG" && (
              <Node name="state" width={120} height={72} y={58 - middle}>
                <Label name="txtState" on="violet" lines={2} width={120} />
                <Sprite name="speState" size={64} picture="kit/token-64/gold/laurel-crown" active={false} />
              </Node>
            )}
          </Node>
        )
      })}
    </Node>
    <Node name="unit" width={10} height={10} />
    <Node name="unitHub" width={10} height={10} />
    <Node name="polyNav2D" width={10} height={10} components={[{ type: "PolyNav2D" }]} />
  </Node>
)
