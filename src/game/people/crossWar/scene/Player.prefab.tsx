import { Bar, Node, Portrait, Sprite } from "../../../../ui/kit"

export const path = "ui/module/crosswar/scene/Player"

/** A player's piece on the war's map: the paper below the picture tells the side. Taps go to the map. */
export default (
  <Node width={120} height={140}>
    <Sprite width={110} height={30} y={-52} picture="kit/plain-14/ink" opacity={0.22} />
    <Node name="sides" width={116} height={116} y={4}>
      <Sprite name="own" size={116} picture="kit/token-116/gold" active={false} />
      <Sprite name="ally" size={116} picture="kit/token-116/go" active={false} />
      <Sprite name="enemy" size={116} picture="kit/token-116/danger" active={false} />
    </Node>
    <Node name="head" width={96} height={96} y={8}>
      <Node name="mask" width={84} height={84}>
        <Portrait size={84} />
      </Node>
      <Sprite size={96} picture="kit/hoop-96/white" />
      <Sprite name="imgHeadFrame" size={108} active={false} />
    </Node>
    <Bar name="pbHp" width={104} height={16} look="go" y={-62} />
  </Node>
)
