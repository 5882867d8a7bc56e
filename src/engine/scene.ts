import { Node } from "./Node"

/** The root node of the scene. */
export const sceneRoot = Node.root("Scene")

/** Returns a node of the scene by its path, such as "UIRoot/NormalView". */
export function findInScene(path: string): Node | null {
  return sceneRoot.find(path)
}
