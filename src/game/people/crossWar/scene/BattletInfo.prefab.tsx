import { Node, Sprite } from "../../../../ui/kit"

export const path = "ui/module/crosswar/scene/BattletInfo"

/** The marker of units that are fighting. */
export default (
  <Node width={80} height={180}>
    <Sprite size={72} x={54} y={52} picture="kit/token-72/coral/crossed-swords" />
  </Node>
)
