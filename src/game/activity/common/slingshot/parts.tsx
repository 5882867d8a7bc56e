/*
 * Lays out the node trees for the slingshot field and the bullet choice. The controllers find
 * nodes by name and path, so renaming or moving a named node breaks them.
 */
import { Bar, Label, type Look, Node, Sheet, Skeleton, Sprite, Window } from "../../../../ui/kit"

/** The resting position of the pouch, relative to the centre of the field. */
const SLING = { x: 0, y: -350 }

/** Filled by `ShotField`. */
export function SlingshotField({ y = -20 }: { y?: number }) {
  // `ShotField` takes its walls from the size of `map` and clones `things/unit` for each unit. It
  // adds the pull to the position of `aim` to place `ready`, so both need the same `SLING`. The
  // figure's foot is at -350 - 20 - 64 = -434, and the pouch's rest of 84 above it leads back to
  // -350. The dots run straight up, from 84 to 348, because `ShotField` turns `aim` by the launch
  // angle minus 90.
  return (
    <Node name="map" width={690} height={880} y={y}>
      <Node name="things" width={690} height={880}>
        <Node name="unit" width={100} height={100}>
          <Node name="effect" width={10} height={10} y={-36} />
          <Node name="tx" width={10} height={10} />
          <Bar name="pbNormalHp" look="harm" width={90} height={18} y={62} />
          <Bar name="pbBossHp" look="harm" width={180} height={26} y={104} />
        </Node>
      </Node>
      <Node name="aim" width={20} height={20} {...SLING} active={false}>
        {[1, 2, 3, 4, 5, 6, 7].map(dot => (
          <Sprite size={18 - dot} y={40 + dot * 44} picture="kit/dot-18/white" opacity={1 - dot * 0.1} />
        ))}
      </Node>
      <Node name="cancel" width={100} height={100} x={240} y={-380} active={false}>
        <Sprite name="idle" size={100} picture="kit/token-100/quiet/x" />
        <Sprite name="chosen" size={112} picture="kit/token-112/danger/x" active={false} />
      </Node>
      <Node name="sling" width={300} height={240} x={SLING.x} y={SLING.y - 20}>
        <Skeleton name="figure" skeleton="effect/screen/Qx_tx_dangong" defaultAnimation="idle" y={-64} />
      </Node>
      <Node name="ready" width={10} height={10} {...SLING} />
      <Node name="shot" width={10} height={10} />
    </Node>
  )
}

/** A choice of `count` bullets, filled by `BulletSwitchView`. */
export function BulletWindow({ count, look }: { count: number; look?: Look }) {
  // Names start at `bullet1` to match the bullet ids. With a `count` of 3, a bullet with id 4 has
  // no node, so `BulletSwitchView` leaves it out.
  return (
    <Window title="What shall fly?" look={look}>
      {Array.from({ length: count }, (_, i) => (
        <Sheet name={`bullet${i + 1}`} width={620} height={150} press={4}>
          <Sprite name="imgIcon" size={116} left={16} top={12} />
          <Label name="txtDesc" lines={2} align="left" left={152} right={90} top={12} />
          <Label name="txtDamage" size="small" color="warm" align="left" width={220} left={152} top={96} />
          <Label name="txtCount" size="small" color="soft" align="right" width={150} right={24} top={96} />
          <Node name="imgSelect" width={620} height={150} left={0} top={0}>
            <Sprite width={624} height={154} picture="kit/ring-28/coral" />
            <Sprite size={60} right={16} top={30} picture="kit/token-60/go/tick" />
          </Node>
        </Sheet>
      ))}
    </Window>
  )
}
