/*
 * A chest skeleton playing its idle animation, scaled to 0.42 inside a node of 60 by 60.
 */
import { Node, Skeleton } from "../../../../ui/kit"

export const path = "ui/module/common/FlyLamp"

export default (
  <Node width={60} height={60}>
    <Skeleton name="chest" skeleton="effect/screen/chest" defaultAnimation="idle" y={-16} scale={0.42} />
  </Node>
)
