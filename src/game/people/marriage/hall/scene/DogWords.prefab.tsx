import { Label, Node, Sprite } from "../../../../../ui/kit"

export const path = "ui/module/marry/scene/DogWords"

/** The dog's speech bubble. It is in the layer of the names, so that they can't cover it. */
export default (
  <Node width={160} height={160}>
    <Node name="nodeChat" width={360} height={124} y={136} active={false}>
      <Sprite name="nodeTxt" width={360} height={124} picture="kit/bubble/white">
        <Label name="txtChat" lines={3} width={330} y={6} />
      </Sprite>
    </Node>
  </Node>
)
