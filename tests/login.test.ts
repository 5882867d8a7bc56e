/*
 * Takes clients through login, logout, lost connections and refusals by the server, each time in a
 * fresh world. The tests work from both ends: they tap in the client, and they cut or close the
 * player's session on the server. The world's `levers` make the server silent, unreachable or
 * refusing, and must be set before the step that they should affect. Waiting for `isRunning` to
 * turn false and then true again shows that the client noticed the loss and came back.
 */
import { afterEach, describe, expect, it } from "vitest"
import { Goods } from "../build/generated/goods"
import { ItemIdDefine } from "../src/config/contract/goods"
import { enterAs, isRunning, loginAs } from "./harness/enter"
import { Play } from "./harness/Play"
import { isShown, tap, view, yes } from "./harness/screen"
import type { TestClient } from "./harness/TestClient"

let play: Play
// Each test has to assign `play` as its first step, since this hook stops it without a check.
afterEach(() => play.stop())

const question = "UIRoot/ReconnectView/MessageView/boxTips"

/** Starts a client with a publisher's app, where the player needs no login by name. */
function joinThroughPublisher(): TestClient {
  const client = play.join()
  // Set right after joining, before any simulated time passes, so that the starting client already
  // reads this version.
  client.realm.shared["base/deployment"].deployment.appVersion = "9.1.0"
  return client
}

/**
 * Finds the session of a logged-in account. Connections without a player are skipped, and the
 * result is undefined once the player has logged out.
 */
const sessionOf = (name: string) => [...play.world.sessions].find(({ player }) => player?.saved.uid === name)

describe("a player", () => {
  it("logs in by name and gets the same hero each time", async () => {
    play = await Play.start()
    const client = await enterAs(play, "anna")
    const [role] = play.world.store.rolesOf("anna")
    expect(sessionOf("anna")?.player?.id).toBe(role!.role_id)
    client.close()
    await enterAs(play, "anna")
    // Logging in again must find the saved hero and not add a second one.
    expect(play.world.store.rolesOf("anna")).toHaveLength(1)
  })

  it("exits the game with the back key if no window is open", async () => {
    play = await Play.start()
    const client = play.join()
    const enter = "UIRoot/NormalView/LoginView/btnEnter"
    await play.until("the login", () => isShown(client, enter))
    // The key goes through the client's input, as on a device. With only the login open, it ends
    // the game and leaves the login in place.
    client.realm.shared["engine/input"].input.keyDown("GoBack")
    await play.run(0.1)
    expect([client.hasExited, isShown(client, enter)]).toEqual([true, true])
  })

  it("gets a hero with the account's name, or a generated name if that isn't valid", async () => {
    play = await Play.start()
    const client = await enterAs(play, "max_87")
    // A generated name is a capitalised word, a space and three digits, such as "Robin 042". The
    // account itself keeps its name, by which the hero is found here.
    expect(play.world.store.rolesOf("max_87")[0]?.name).toMatch(/^[A-Z][a-z]+ \d{3}$/)
    client.close()
    await enterAs(play, "Jean-Luc d'Or")
    expect(play.world.store.rolesOf("Jean-Luc d'Or")[0]?.name).toBe("Jean-Luc d'Or")
  })

  it("has a hero on each server, and other players there", async () => {
    play = await Play.start()
    // Server 2 comes twice: the second visit must reuse the hero made by the first, which gives
    // two heroes from three logins.
    for (const server of [1, 2, 2]) {
      const client = await enterAs(play, "anna", server)
      const { saved } = sessionOf("anna")!.player!
      expect([saved.server_id, play.world.people.near(sessionOf("anna")!.player!, 20).length]).toEqual([server, 20])
      client.close()
      // Without this wait, the next round could still find the old session under the same name.
      await play.until("the logout", () => !sessionOf("anna"))
    }
    expect(play.world.store.rolesOf("anna")).toHaveLength(2)
  })

  it("gets the last played hero, also with a space after the name, unless a server was chosen", async () => {
    play = await Play.start()
    // Each entry holds the name typed, the server passed and the server expected. Server 1 in the
    // second entry doesn't count as a choice, so the hero last played on server 2 returns. Server
    // 3 does count and gets a new hero.
    for (const [name, server, wanted] of [["anna", 2, 2] as const, ["anna ", 1, 2] as const, ["anna", 3, 3] as const]) {
      const client = await enterAs(play, name, server)
      expect(play.heroOf("anna").saved.server_id).toBe(wanted)
      client.close()
      await play.until("the logout", () => !sessionOf("anna"))
    }
    // One hero on server 2 and one on server 3; the name with the space added none.
    expect(play.world.store.roles).toHaveLength(2)
  })

  it("has one hero if the reply to the first login is lost", async () => {
    play = await Play.start()
    // The server still handles the login, but its reply doesn't arrive, so the client can't know
    // that its hero exists.
    play.world.levers.silent = true
    const client = await loginAs(play, "anna")
    await play.until("the hero", () => sessionOf("anna"))
    // The cut makes the client try again, now with replies. The hero from the first attempt must
    // be taken up, not created twice.
    sessionOf("anna")!.cut()
    play.world.levers.silent = false
    await play.until("the running game", () => isRunning(client))
    expect(play.world.store.roles).toHaveLength(1)
  })

  it("logs out, plays on another realm under another name, and comes back", async () => {
    play = await Play.start()
    const client = await enterAs(play, "anna")
    const { id } = play.heroOf("anna")
    const login = view("LoginView")
    const messages = () => client.realm.ISN("MessageView")
    // The question carries a box to tick for not being asked again that day. The choice is stored
    // under the key "spend".
    const buy = () => messages().showBoxTip({ tip: "Spend diamonds?", todayTog: "spend" })
    buy()
    // Anna ticks the box and confirms. Ben must still be asked later, while Anna, on her return,
    // must not.
    tap(client, "UIRoot/TopView/MessageView/boxTips/dialog/todayTog")
    tap(client, yes)

    client.realm.uiMgr.openView("PlayerInfoView")
    const logOut = `${view("PlayerInfoView")}/pages/player/account/btnSwitch`
    await play.until("the profile", () => isShown(client, logOut))
    await play.run(0.5)
    tap(client, logOut)
    await play.until("the login", () => isShown(client, login))
    // The same client logs in again, so anything it kept from Anna's session would show up in
    // Ben's.
    await enterAs(play, "ben", 2, client)
    buy()
    // Each hero is asked.
    expect([play.heroOf("ben").saved.server_id, messages().isBoxOpen]).toEqual([2, true])
    // The open question has to go before the next window is used.
    messages().closeBoxTip("type_close")

    const { uiMgr } = client.realm
    uiMgr.openView("PlayerServerView")
    await play.until("the realms", () => uiMgr.getOpenView("PlayerServerView"))
    const home = { server: 1, name: "", state: 1, role: undefined, isHero: false }
    // Changes to the other realm through the window's own method, which asks for confirmation
    // before it returns to the login.
    uiMgr.getOpenView("PlayerServerView")!.switchTo(home)
    await play.run(0.5)
    tap(client, yes)
    await play.until("the login", () => isShown(client, login))
    await enterAs(play, "anna", 1, client)
    buy()
    expect([play.heroOf("anna").id, messages().isBoxOpen]).toEqual([id, false])
  })

  it("continues after a lost connection, with the current goods", async () => {
    play = await Play.start()
    const client = await enterAs(play, "anna")
    // Taken before the cut, because the session can no longer be found by name afterwards.
    const { saved } = sessionOf("anna")!.player!
    sessionOf("anna")!.cut()
    await play.until("the loss", () => !isRunning(client))
    // Changed while the client is offline, so no update could reach it. The new amounts have to
    // come with the reconnect.
    Object.assign(saved.goods, { [ItemIdDefine.Diamond]: 77, [ItemIdDefine.Experience]: 20_500, [Goods.Scroll]: 5 })
    await play.until("the game again", () => isRunning(client), 5)
    // The hero's unlocked functions are restored as well.
    await play.until("rewards for it", () => client.realm.ISN("RoleDataCache").GetRolePreviewRed(), 2)
    const bag = client.realm.ISN("BagModel")
    await play.until("its goods", () => bag.getGoodsCountByGoodsGtid(1012) === 5, 2)
    expect(bag.getGoodsCountByGoodsGtid(2)).toBe(77)
    expect(sessionOf("anna")).toBeDefined()

    // The server now refuses to resume the session, so the client has to get back in through a
    // complete login.
    play.world.levers.reconnectCode = 26
    sessionOf("anna")!.close(1001)
    await play.until("the loss", () => !isRunning(client))
    await play.until("the game again, by a new login", () => isRunning(client), 5)
  })

  it("can retry when all reconnects have failed", async () => {
    play = await Play.start()
    const client = await enterAs(play, "anna")
    play.world.levers.refuseSockets = true
    sessionOf("anna")!.cut()
    // The client first makes its own attempts and asks only when they have failed, hence the limit
    // of 60 seconds.
    await play.until("the question", () => isShown(client, question), 60)
    // The server must be reachable before the tap, or the retry would fail like the attempts
    // before it.
    play.world.levers.refuseSockets = false
    tap(client, `${question}/dialog/buttons/btnEnsure`)
    await play.until("the game again", () => isRunning(client), 10)
  })

  it("reconnects behind the power-saving screen, and is asked only after unlocking it", async () => {
    play = await Play.start()
    const client = await enterAs(play, "anna")
    const { levers } = play.world
    const low = client.realm.ISN("LowModeView")
    low.show()
    // Cuts the connection and keeps the server unreachable for two minutes. The power-saving
    // screen must stay up all that time, with no question over it.
    const loseServer = async () => {
      levers.refuseSockets = true
      sessionOf("anna")!.cut()
      await play.run(120, 1)
      expect([low.isShow, isShown(client, question)]).toEqual([true, false])
    }
    await loseServer()
    levers.refuseSockets = false
    // Nobody touches the screen here: the client keeps trying behind it and gets back in by
    // itself.
    await play.until("the game again", () => isRunning(client), 65, 1)
    await loseServer()
    levers.refuseSockets = false
    // The publisher's login connects by itself.
    client.realm.loginControl.connectGameServer()
    await play.run(70, 1)
    expect(isRunning(client)).toBe(true)
    await loseServer()
    const { input } = client.realm.shared["engine/input"]
    // A swipe from left to right unlocks the screen. The question held back until now has to
    // follow within 2 seconds.
    input.touchStart(0, -330, -330)
    input.touchMove(0, 330, -330)
    input.touchEnd(0, 330, -330)
    await play.until("the question", () => isShown(client, question), 2)
  })

  it("can restart when the server refuses both the reconnect and a new login", async () => {
    play = await Play.start()
    const client = await enterAs(play, "anna")
    // Both ways back are closed: the session can't be resumed, and the new login is refused as
    // well.
    Object.assign(play.world.levers, { reconnectCode: 26, loginCode: 25 })
    sessionOf("anna")!.cut()
    const notice = "UIRoot/GameLoadingView/MessageBox"
    await play.until("the notice", () => isShown(client, notice))
    await play.run(1)
    // Needed before the restart, or the refusals would still apply to the restarted client.
    play.world.levers.reset()
    tap(client, `${notice}/btnRestart`)
    await play.until("the login", () => isShown(client, "UIRoot/NormalView/LoginView"))
  })

  it("sees a notice if the server doesn't reply to the login", async () => {
    play = await Play.start()
    // Set before the login, so not even the first reply arrives. The client must give up by itself
    // within 40 seconds.
    play.world.levers.silent = true
    const client = await loginAs(play, "anna")
    await play.until("the notice", () => isShown(client, "UIRoot/GameLoadingView/MessageBox"), 40)
  })

  it("sees the intro video once, if there is one", async () => {
    play = await Play.start()
    const intro = "UIRoot/GuideView/VideoView"
    const join = async () => {
      const client = await loginAs(play, "anna")
      // Set after the login has been sent but before the game runs, which is early enough for the
      // video to be shown.
      client.realm.shared["base/deployment"].deployment.introVideo = "intro.mp4"
      await play.until("the running game", () => isRunning(client))
      await play.run(1)
      return client
    }
    const client = await join()
    expect(isShown(client, intro)).toBe(true)
    tap(client, `${intro}/btnSkip`)
    // `newRole` drops to 0 when the first fight begins. Closing the client earlier would leave a
    // hero who still counts as new, and the video could play again.
    await play.until("the fight", () => !client.realm.loginControl.data.newRole)
    client.close()
    expect(isShown(await join(), intro)).toBe(false)
  })

  it("plays without the intro video if it loads too slowly", async () => {
    play = await Play.start()
    const client = await loginAs(play, "anna")
    client.realm.shared["base/deployment"].deployment.introVideo = "intro.mp4"
    const { platform } = client.realm.shared["engine/platform"]
    const { http } = platform
    // Passes each request on, but holds back answers for the shared video bundle by 15 simulated
    // seconds. The original function is kept in `http`, since the wrapper would otherwise call
    // itself.
    platform.http = (request, done) =>
      http(request, answer => {
        if (request.url.includes("shared-video")) play.time.setTimer(() => done(answer), 15_000)
        else done(answer)
      })
    await play.until("the running game", () => isRunning(client), 20)
    // By now the late answer has arrived, too. It must not start the video in a game that is
    // already running.
    await play.run(15)
    expect(isShown(client, "UIRoot/GuideView/VideoView")).toBe(false)
    expect(client.realm.loginControl.data.newRole).toBe(0)
  })

  it("sees that the hero was locked during a lost connection", async () => {
    play = await Play.start()
    const client = await enterAs(play, "anna")
    play.world.levers.reconnectCode = 8
    sessionOf("anna")!.cut()
    await play.until("the notice", () => isShown(client, question), 5)
    // The server may close the connection, too. The client makes no further attempt.
    for (const session of play.world.sessions) session.close(1000)
    await play.run(10)
    // After ten seconds no session exists, so the client has stopped reconnecting and waits for
    // the player.
    expect(play.world.sessions.size).toBe(0)
    tap(client, `${question}/dialog/buttons/btnEnsure`)
    await play.until("the login", () => isShown(client, view("LoginView")))
  })

  // Each row holds the end of the title, whether the first device sleeps, and the server's code
  // for its reconnect.
  it.each([
    ["", false, 0],
    [" while this device sleeps", true, 0],
    // The client then logs in again, with the ticket that it has.
    [" while this device sleeps, also if its session can't be resumed", true, 26],
  ])("is logged out when the same account logs in elsewhere%s", async (_, isAsleep, reconnectCode) => {
    play = await Play.start()
    const first = await enterAs(play, "anna")
    if (isAsleep) {
      // A sleeping device loses its connection and gets no more time. Taking the client out of the
      // list, where it is the only one, stops the harness from running it.
      sessionOf("anna")!.cut()
      play.clients.pop()
    }
    const second = await enterAs(play, "anna")
    // Set while the first client is still asleep, so that it meets this code as soon as it wakes.
    play.world.levers.reconnectCode = reconnectCode
    if (isAsleep) play.clients.push(first)
    await play.until("the notice", () => isShown(first, question), 10)
    // Ten more seconds show that the two clients don't push each other out in turn: the second one
    // keeps the game.
    await play.run(10)
    expect([isRunning(first), isRunning(second)]).toEqual([false, true])
    tap(first, `${question}/dialog/buttons/btnEnsure`)
    await play.until("the login", () => isShown(first, view("LoginView")))
  })

  it("comes back to the login after a logout at the publisher", async () => {
    play = await Play.start()
    const client = joinThroughPublisher()
    await play.until("the running game", () => isRunning(client))
    client.realm.GlobalDefine.PLAT_TAG = "qph5"
    ;[...play.world.sessions][0]!.player!.send("login.logout_s2c", { code: 2 })
    await play.until("the notice", () => isShown(client, question))
    await play.run(0.5)
    tap(client, `${question}/dialog/buttons/btnEnsure`)
    // After the restart the client has the default settings again, with a login by name.
    await play.until("the login", () => isShown(client, "UIRoot/NormalView/LoginView"))
  })

  it("needs no name with a publisher's login", async () => {
    play = await Play.start()
    const client = joinThroughPublisher()
    // The login control exists only after the client has loaded; its shop data can't be reached
    // before that.
    await play.until("the shop", () => client.realm.loginControl)
    const shop = client.realm.ISN("PayDataCache")
    // Overwritten, so that the "USD" read at the end must come from a request made during this
    // login.
    shop.CurrencyCode = ""
    await play.until("the running game", () => isRunning(client))
    // The request needs a bundle that is loaded after the publisher's reply.
    expect([play.world.sessions.size, shop.CurrencyCode]).toEqual([1, "USD"])
  })
})
