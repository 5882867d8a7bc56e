import { Node, Skeleton } from "../../../../../ui/kit"

export const path = "ui/module/marry/scene/Dog"

/** The dog that leads the ceremony. */
export default (
  <Node width={160} height={160}>
    <Skeleton skeleton="figure/beast/wedding_dog" defaultAnimation="idle" />
  </Node>
)
