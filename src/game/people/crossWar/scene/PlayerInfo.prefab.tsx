import { Label, Node, Sprite } from "../../../../ui/kit"

export const path = "ui/module/crosswar/scene/PlayerInfo"

/** The realm and name over a player's piece, with the sign of what they are in the war. */
export default (
  <Node width={260} height={240}>
    <Label name="txtName" bold color="white" outline="ink" lines={2} width={250} y={98} />
    <Sprite name="imgIcon" size={44} x={-50} y={48} />
  </Node>
)
