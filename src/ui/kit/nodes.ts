import type { ComponentNames } from "../../engine/Component"
import type { ComponentValues, PrefabComponent } from "../../engine/Prefab"
import { type Box, childrenOf, type Size, sizeOf, wrap } from "./build"
import type { Children } from "./jsx-runtime"
import { placeFreely } from "./layout"

/**
 * Props of a tag for a single component. The tag creates a node with this component; its props are the component's
 * values. Most screens only need the finished blocks.
 */
type Tag<K extends keyof ComponentNames> = Omit<ComponentValues<ComponentNames[K]>, keyof Size> &
  Size & { children?: Children }

function tag<K extends keyof ComponentNames>(type: K, usual: Size = {}) {
  return ({ width, height, children, ...values }: Tag<K>): Box => {
    const size = sizeOf({ width, height }, usual)
    const node = wrap({ ...size, nodes: placeFreely(childrenOf(children), size) })
    node.components = [{ type, ...values } as PrefabComponent]
    return { ...size, nodes: [node] }
  }
}

const SpriteTag = tag("Sprite", { width: 100, height: 100 })

/** A picture. `size` sets both width and height; `solid` blocks touches for everything behind it. */
export function Sprite({ size, solid, ...props }: Tag<"Sprite"> & { size?: number; solid?: boolean }): Box {
  const box = SpriteTag({ width: size, height: size, ...props })
  if (solid) box.nodes[0]!.components!.push({ type: "BlockInput" })
  return box
}
export const Mask = tag("Mask")
export const BlockInput = tag("BlockInput")
export const ToggleGroup = tag("ToggleGroup")
const SkeletonTag = tag("SpineSkeleton", { width: 100, height: 100 })

/** A character or an effect, with its origin in the centre of the box. It plays in real time, not at battle speed. */
export const Skeleton = (props: Tag<"SpineSkeleton">): Box => SkeletonTag({ animationType: 0, ...props })
