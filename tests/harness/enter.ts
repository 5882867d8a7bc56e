import type { EditBox } from "../../src/engine/EditBox"
import type { Label } from "../../src/engine/Label"
import { nodeAt, type Play, tap } from "./Play"
import type { TestClient } from "./TestClient"

const RUNNING = 6
const loginView = "UIRoot/NormalView/LoginView"

/** A component of a node, found by one of its values. */
export function part<T>(client: TestClient, path: string, value: string): T | undefined {
  return nodeAt(client, path)?.components.find(({ values }) => value in values) as T | undefined
}

export function isRunning({ realm }: TestClient): boolean {
  // The boot screen runs before the game's names are there.
  return realm.mainGame?.state === RUNNING
}

/** Starts a client and takes it through the login view into the running game. */
export async function enterAs(play: Play, name: string): Promise<TestClient> {
  const client = await loginAs(play, name)
  await play.until("the running game", () => isRunning(client))
  return client
}

/** Starts a client and logs it in, without waiting for the game. */
export async function loginAs(play: Play, name: string): Promise<TestClient> {
  const client = play.join()
  await play.until("a server", () => part<Label>(client, `${loginView}/btnServerList/txtServerList`, "text")?.text)
  part<EditBox>(client, `${loginView}/ebAccount`, "maxLength")!.text = name
  tap(client, `${loginView}/btnEnter`)
  return client
}
