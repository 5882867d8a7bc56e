import { GameState } from "../../src/core/MainGame"
import type { EditBox } from "../../src/engine/components/EditBox"
import { GameSettingKey } from "../../src/game/shared/settings/GameSettingKeyDefine"
import type { Play } from "./Play"
import { isShown, part, tap, textOf, view } from "./screen"
import type { TestClient } from "./TestClient"

const loginView = view("LoginView")

export function isRunning({ realm }: TestClient): boolean {
  // `mainGame` is undefined while the boot screen is running.
  return realm.mainGame?.state === GameState.Runing
}

/** Starts a client and takes it through the login view into the running game, on the first server or another one. */
export async function enterAs(play: Play, name: string, server = 1, client = play.join()): Promise<TestClient> {
  await loginAs(play, name, server, client)
  await play.until("the running game", () => isRunning(client))
  return client
}

/** Disables the power-saving screen, which opens after a time without taps. */
export function keepAwake({ realm }: TestClient): void {
  realm.ISN("GameSetting").set(GameSettingKey.LOW_ENERGY, false)
}

/** Starts a client and logs it in, without waiting for the game. */
export async function loginAs(play: Play, name: string, server = 1, client = play.join()): Promise<TestClient> {
  await play.until("a server", () => textOf(client, `${loginView}/btnServerList/txtServerList`))
  if (server > 1) {
    const row = `${view("ServerListView")}/scrollServerList/view/content/${server - 1}`
    tap(client, `${loginView}/btnServerList`)
    await play.until("the other servers", () => isShown(client, row))
    await play.run(0.5)
    tap(client, row)
    await play.run(0.5)
  }
  part<EditBox>(client, `${loginView}/ebAccount`, "maxLength")!.text = name
  tap(client, `${loginView}/btnEnter`)
  return client
}
