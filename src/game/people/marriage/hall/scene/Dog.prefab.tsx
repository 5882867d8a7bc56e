import { Label, Node, Skeleton, Sprite } from "../../../../../ui/kit"

export const path = "ui/module/marry/scene/Dog"

/** The dog that marries people. */
export default (
  <Node width={160} height={160}>
    <Skeleton skeleton="figure/beast/dog" defaultAnimation="idle" />
    <Node name="nodeChat" width={320} height={110} y={130} active={false}>
      <Sprite name="nodeTxt" width={320} height={110} picture="kit/bubble/white">
        <Label name="txtChat" size="small" lines={3} width={290} y={6} />
      </Sprite>
    </Node>
  </Node>
)
