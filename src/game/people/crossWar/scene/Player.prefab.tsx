import { Bar, Head, Node, Sprite } from "../../../../ui/kit"

export const path = "ui/module/crosswar/scene/Player"

/** A player's piece on the war's map: the paper below the picture tells the side. */
export default (
  <Node width={120} height={140}>
    <Sprite width={110} height={30} y={-52} picture="kit/plain-14/ink" opacity={0.22} />
    <Node name="sides" width={116} height={116} y={4}>
      <Sprite name="own" size={116} picture="kit/token-116/gold" active={false} />
      <Sprite name="ally" size={116} picture="kit/token-116/go" active={false} />
      <Sprite name="enemy" size={116} picture="kit/token-116/danger" active={false} />
    </Node>
    <Head size={96} y={8} />
    <Bar name="pbHp" width={104} height={16} look="go" y={-62} />
  </Node>
)
