import { Label, Node, Skeleton, Sprite } from "../../../../../ui/kit"

export const path = "ui/module/guild/scene/Box"

/** A treasure box. `txtNum` shows how many members have opened it, and how many can. */
export default (
  <Node width={140} height={150}>
    <Node name="btnInfo" width={140} height={140} y={40} press={4}>
      <Sprite width={120} height={34} y={-44} picture="kit/plain-16/ink" opacity={0.18} />
      <Skeleton name="chest" skeleton="effect/screen/baoxiang" defaultAnimation="idle" y={-40} />
    </Node>
    <Sprite name="info" width={84} height={34} y={102} picture="kit/plain-16/ink" opacity={0.8}>
      <Label name="txtNum" size="small" bold color="white" width={76} />
    </Sprite>
  </Node>
)
