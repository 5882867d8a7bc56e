import type { Point } from "../../src/base/V2"
import type { Label } from "../../src/engine/components/Label"
import type { Node } from "../../src/engine/Node"
import type { TestClient } from "./TestClient"

/** Asks the player something, over everything else. */
export const question = "UIRoot/TopView/MessageView/boxTips/dialog"
export const yes = `${question}/buttons/btnEnsure`
export const no = `${question}/buttons/btnCancel`

/** Where a view stands in the scene. */
export function view(name: string): string {
  return `UIRoot/NormalView/${name}`
}

/** A node of a client by its path from the top of the scene, shown or not. */
export function nodeAt(client: TestClient, path: string): Node | null {
  client.sought = path
  return client.realm.shared["engine/scene"].findInScene(path)
}

/** Whether a node is there and shown. */
export function isShown(client: TestClient, path: string): boolean {
  return !!nodeAt(client, path)?.activeInHierarchy
}

/** A component of a node, found by one of its values. */
export function part<T>(client: TestClient, path: string, value: string): T | undefined {
  return nodeAt(client, path)?.components.find(({ values }) => value in values) as T | undefined
}

/** What a label says. */
export function textOf(client: TestClient, path: string): string | undefined {
  return part<Label>(client, path, "text")?.text
}

/** Taps a node as a finger would: what lies over it is hit instead. */
export function tap(client: TestClient, target: string | Node): void {
  client.realm.shared["engine/input"].tap(target)
}

/** Taps the same place once more, as an impatient finger does: such taps are meant for what the first one found there. */
export function tapOn(client: TestClient, path: string): void {
  const { input } = client.realm.shared["engine/input"]
  const node = nodeAt(client, path)!
  const { x, y } = node.toWorld({ x: (0.5 - node.anchorX) * node.width, y: (0.5 - node.anchorY) * node.height })
  input.touchStart(0, x, y)
  input.touchEnd(0, x, y)
}

/** Drags a node of a screen to a point of the stage. */
export function drag(client: TestClient, path: string, to: Readonly<Point>): void {
  const { input } = client.realm.shared["engine/input"]
  const { x, y } = nodeAt(client, path)!.toWorld({ x: 0, y: 0 })
  input.touchStart(0, x, y)
  input.touchMove(0, to.x, to.y)
  input.touchEnd(0, to.x, to.y)
}
