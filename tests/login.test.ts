import { afterEach, describe, expect, it } from "vitest"
import { enterAs, isRunning, loginAs } from "./harness/enter"
import { Play } from "./harness/Play"
import { isShown, tap } from "./harness/screen"
import type { TestClient } from "./harness/TestClient"

let play: Play
afterEach(() => play.stop())

const notice = "UIRoot/TopView/MessageView/boxTips"
const question = "UIRoot/ReconnectView/MessageView/boxTips"

/** Starts a client whose app belongs to a publisher, who knows the player already. */
function joinThroughPublisher(): TestClient {
  const client = play.join()
  client.realm.shared["base/deployment"].deployment.appVersion = "9.1.0"
  return client
}

const lineOf = (name: string) => [...play.world.sessions].find(({ player }) => player?.saved.uid === name)

describe("a player", () => {
  it("logs in by name, and finds the same hero the next time", async () => {
    play = await Play.start()
    const client = await enterAs(play, "anna")
    const [role] = play.world.store.rolesOf("anna")
    expect(lineOf("anna")?.player?.id).toBe(role!.role_id)
    client.close()
    await enterAs(play, "anna")
    expect(play.world.store.rolesOf("anna")).toHaveLength(1)
  })

  it("leaves the game by the back key where there is nothing else to leave", async () => {
    play = await Play.start()
    const client = play.join()
    const enter = "UIRoot/NormalView/LoginView/btnEnter"
    await play.until("the login", () => isShown(client, enter))
    client.realm.shared["engine/input"].input.keyDown("GoBack")
    await play.run(0.1)
    expect([client.hasExited, isShown(client, enter)]).toEqual([true, true])
  })

  it("is called like the account, or hears what can't be a name", async () => {
    play = await Play.start()
    const client = await loginAs(play, "anna@home")
    await play.until("the reason", () => isShown(client, notice))
    expect(play.world.store.rolesOf("anna@home")).toEqual([])
    client.close()
    await enterAs(play, "Jean-Luc d'Or")
    expect(play.world.store.rolesOf("Jean-Luc d'Or")[0]?.name).toBe("Jean-Luc d'Or")
  })

  it("has a hero on each server, and finds company there", async () => {
    play = await Play.start()
    for (const server of [1, 2, 2]) {
      const client = await enterAs(play, "anna", server)
      const { saved } = lineOf("anna")!.player!
      expect([saved.server_id, play.world.people.near(lineOf("anna")!.player!, 20).length]).toEqual([server, 20])
      client.close()
      await play.until("no line", () => !lineOf("anna"))
    }
    expect(play.world.store.rolesOf("anna")).toHaveLength(2)
  })

  it("goes on where a lost line broke off", async () => {
    play = await Play.start()
    const client = await enterAs(play, "anna")
    const { saved } = lineOf("anna")!.player!
    lineOf("anna")!.cut()
    await play.until("the loss", () => !isRunning(client))
    Object.assign(saved.goods, { 2: 77, 3: 20_500, 1012: 5 })
    await play.until("the game again", () => isRunning(client), 5)
    // What the hero can do by now is told all the same.
    await play.until("rewards for it", () => client.realm.ISN("RoleDataCache").GetRolePreviewRed(), 2)
    const bag = client.realm.ISN("BagModel")
    await play.until("its goods", () => bag.getGoodsCountByGoodsGtid(1012) === 5, 2)
    expect(bag.getGoodsCountByGoodsGtid(2)).toBe(77)
    expect(lineOf("anna")).toBeDefined()

    play.world.levers.reconnectCode = 26
    lineOf("anna")!.close(1001)
    await play.until("the loss", () => !isRunning(client))
    await play.until("the game again, by a new login", () => isRunning(client), 5)
  })

  it("is asked once nothing helps any more", async () => {
    play = await Play.start()
    const client = await enterAs(play, "anna")
    play.world.levers.refuseSockets = true
    lineOf("anna")!.cut()
    await play.until("the question", () => isShown(client, question), 60)
    play.world.levers.refuseSockets = false
    tap(client, `${question}/dialog/buttons/btnEnsure`)
    await play.until("the game again", () => isRunning(client), 10)
  })

  it("can start again when the server takes neither the old line's hero nor a new login", async () => {
    play = await Play.start()
    const client = await enterAs(play, "anna")
    Object.assign(play.world.levers, { reconnectCode: 26, loginCode: 25 })
    lineOf("anna")!.cut()
    const notice = "UIRoot/GameLoadingView/MessageBox"
    await play.until("the notice", () => isShown(client, notice))
    await play.run(1)
    play.world.levers.reset()
    tap(client, `${notice}/btnRestart`)
    await play.until("the login", () => isShown(client, "UIRoot/NormalView/LoginView"))
  })

  it("is told when the server takes the login and says nothing", async () => {
    play = await Play.start()
    play.world.levers.silent = true
    const client = await loginAs(play, "anna")
    await play.until("the notice", () => isShown(client, "UIRoot/GameLoadingView/MessageBox"), 40)
  })

  it("sees the intro once, where there is one", async () => {
    play = await Play.start()
    const film = "UIRoot/GuideView/VideoView"
    const join = async () => {
      const client = await loginAs(play, "anna")
      client.realm.shared["base/deployment"].deployment.introVideo = "intro.mp4"
      await play.until("the running game", () => isRunning(client))
      await play.run(1)
      return client
    }
    const client = await join()
    expect(isShown(client, film)).toBe(true)
    tap(client, `${film}/btnSkip`)
    await play.until("the fight", () => !client.realm.loginControl.data.newRole)
    client.close()
    expect(isShown(await join(), film)).toBe(false)
  })

  it("hears that the hero was locked out while the line was down", async () => {
    play = await Play.start()
    const client = await enterAs(play, "anna")
    play.world.levers.reconnectCode = 8
    lineOf("anna")!.cut()
    await play.until("the notice", () => isShown(client, question), 5)
    // The server may close the connection as well. The client makes no other try.
    for (const session of play.world.sessions) session.close(1000)
    await play.run(10)
    expect(play.world.sessions.size).toBe(0)
    tap(client, `${question}/dialog/buttons/btnEnsure`)
    await play.run(0.5)
    expect(client.hasExited).toBe(true)
  })

  it("hears when somebody else takes the hero over", async () => {
    play = await Play.start()
    const first = await enterAs(play, "anna")
    const second = await enterAs(play, "anna")
    await play.until("the notice", () => isShown(first, question), 5)
    await play.run(10)
    expect([isRunning(first), isRunning(second)]).toEqual([false, true])
  })

  it("needs no name where a publisher knows it", async () => {
    play = await Play.start()
    const client = joinThroughPublisher()
    await play.until("the shop", () => client.realm.loginControl)
    const shop = client.realm.ISN("PayDataCache")
    shop.CurrencyCode = ""
    await play.until("the running game", () => isRunning(client))
    // It is asked for by a bundle that comes after the publisher's answer.
    expect([play.world.sessions.size, shop.CurrencyCode]).toEqual([1, "USD"])
  })
})
