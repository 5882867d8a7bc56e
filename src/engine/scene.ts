import { Node } from "./Node"

/** What hangs below it is in the scene. */
export const sceneRoot = Node.root("Scene")

/** A node of the scene by its names from the top, as "UIRoot/NormalView". */
export function findInScene(path: string): Node | null {
  return sceneRoot.find(path)
}
