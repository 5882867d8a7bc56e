import { Icon, Label, Node, Sprite } from "../../../../ui/kit"

export const path = "ui/module/crosswar/scene/PlayerInfo"

/** The name plate of a player on the battle map, with the realm and the icon of the war job. */
export default (
  <Node width={260} height={240}>
    <Label name="txtName" bold color="white" outline="ink" lines={2} width={250} y={106} />
    <Sprite name="imgIcon" size={46} x={-56} y={52} />
    <Icon name="imgArrow" glyph="down" color="gold" y={156} active={false} />
  </Node>
)
