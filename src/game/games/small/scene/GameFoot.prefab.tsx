import { Label, Node, Sprite } from "../../../../ui/kit"

export const path = "ui/module/games/GameFoot"

/** A disc under a character, with its strength. */
export default (
  <Node width={120} height={70}>
    <Sprite name="disc" width={120} height={70} y={-14} picture="games/scene/foot1" />
    <Label name="txtStrength" size="name" color="white" outline="ink" width={60} y={-32} />
  </Node>
)
