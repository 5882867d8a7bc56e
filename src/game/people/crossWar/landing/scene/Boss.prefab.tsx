import { Bar, Label, Node, Sprite } from "../../../../../ui/kit"

export const path = "ui/module/crosswar/select-scene/Boss"

/** A holy object and the area around it in which players can't land. */
export default (
  <Node width={376} height={376}>
    <Sprite size={376} picture="kit/plain-188/gold" opacity={0.4} />
    <Sprite size={120} y={24} picture="kit/token-120/gold/crystal-shrine" />
    <Bar name="pbHp" width={150} height={22} look="danger" y={-62} />
    <Label name="txtHp" size="small" bold color="white" outline="ink" width={150} y={-92} />
  </Node>
)
