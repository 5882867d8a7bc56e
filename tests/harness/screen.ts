import type { Point } from "../../src/base/V2"
import type { Label } from "../../src/engine/components/Label"
import type { Node } from "../../src/engine/Node"
import type { TestClient } from "./TestClient"

/** The dialog for questions, above all views. */
export const question = "UIRoot/TopView/MessageView/boxTips/dialog"
export const yes = `${question}/buttons/btnEnsure`
export const no = `${question}/buttons/btnCancel`

/** Returns the path of a view in the scene. */
export function view(name: string): string {
  return `UIRoot/NormalView/${name}`
}

/** Returns the node at a path, also if it is hidden. */
export function nodeAt(client: TestClient, path: string): Node | null {
  client.lastPath = path
  return client.realm.shared["engine/scene"].findInScene(path)
}

/** Whether a node exists and is active. */
export function isShown(client: TestClient, path: string): boolean {
  return !!nodeAt(client, path)?.activeInHierarchy
}

/** Returns the component of a node that has a value with this name. */
export function part<T>(client: TestClient, path: string, value: string): T | undefined {
  return nodeAt(client, path)?.components.find(({ values }) => value in values) as T | undefined
}

/** Returns the text of a label. */
export function textOf(client: TestClient, path: string): string | undefined {
  return part<Label>(client, path, "text")?.text
}

/** Taps a node in its middle. Throws an error if another node covers it. */
export function tap(client: TestClient, target: string | Node): void {
  client.realm.shared["engine/input"].tap(target)
}

/** Taps the screen at the middle of a node. If another node covers it, that node gets the tap. */
export function tapOn(client: TestClient, path: string): void {
  const { input } = client.realm.shared["engine/input"]
  const node = nodeAt(client, path)!
  const { x, y } = node.toWorld({ x: (0.5 - node.anchorX) * node.width, y: (0.5 - node.anchorY) * node.height })
  input.touchStart(0, x, y)
  input.touchEnd(0, x, y)
}

/** Drags a node to a point of the stage. */
export function drag(client: TestClient, path: string, to: Readonly<Point>): void {
  const { input } = client.realm.shared["engine/input"]
  const { x, y } = nodeAt(client, path)!.toWorld({ x: 0, y: 0 })
  input.touchStart(0, x, y)
  input.touchMove(0, to.x, to.y)
  input.touchEnd(0, to.x, to.y)
}
