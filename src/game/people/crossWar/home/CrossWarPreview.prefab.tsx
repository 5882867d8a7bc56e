/*
 * Lays out the announcement of a war: a scene with two pairs of fighters around crossed swords, a
 * slogan, four server banners and the button that leads to the war.
 */
import { Button, Label, Node, Popup, Sheet, Skeleton, Sprite, Well } from "../../../../ui/kit"
import { Banner } from "./Banner"

/** Skeletons with their positions. Those in front come last. */
const fighters = [
  ["scholar", -218, -78],
  ["witch_f", 218, -78],
  ["knight", -102, -130],
  ["captain", 102, -130],
] as const

/**
 * Fighters with a negative x keep their direction and the others are mirrored by a scaleX of -1,
 * so the two sides are turned opposite ways. The banners lack the war part, so showBanners writes
 * the server's name on them instead of a score.
 */
export default (
  <Popup mask width={690} title="War of the realms">
    <Node width={632} height={360}>
      <Sheet width={632} height={360} />
      <Sprite width={600} height={320} y={4} picture="ui/atlas/cross_warmap/sakura" />
      <Sprite size={200} y={62} picture="kit/rays-200/gold" opacity={0.5} />
      <Sprite size={104} y={62} picture="kit/token-104/danger/crossed-swords" />
      {fighters.map(([name, x, y]) => (
        <Skeleton
          skeleton={`figure/person/${name}`}
          defaultAnimation="idle"
          width={10}
          height={10}
          x={x}
          y={y}
          scaleX={x < 0 ? 1 : -1}
        />
      ))}
    </Node>
    <Label text="Four realms, one holy fold" size="name" lines={2} width={600} />
    <Well name="servers" width={650} height={224} row gap={8} pad={[12, 8]}>
      {["server1", "server2", "server3", "server4"].map(name => (
        <Banner name={name} />
      ))}
    </Well>
    <Button name="btnGo" text="To the field" icon="crossed-swords" width={340} />
  </Popup>
)
