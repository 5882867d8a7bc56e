/*
 * Drives a `LoginControl` through area choice, login centre, gateway and role login, with a
 * scripted platform and a `TestServer` in place of the network. Web requests are answered from
 * `answers` before the call returns, so a test can check the outcome on the next line. Packets
 * arrive only through `push`, and time passes only when a test updates a timer, a coroutine or
 * `server.time`. What the client does is collected in `requested`, `notices` and `events`, which
 * `beforeEach` empties together with the storage and the login data.
 */
import { beforeEach, describe, expect, it, vi } from "vitest"
import type { Messages } from "../../../build/generated/messages"
import { compileProtocol, readProtoFiles } from "../../../tools/protocol"
import { deployment } from "../../base/deployment"
import { event } from "../../base/event"
import { GlobalDefine } from "../../base/GlobalDefine"
import { md5 } from "../../base/md5"
import { Protocol } from "../../base/wire/Protocol"
import { GameState } from "../../core/MainGame"
import { setUp } from "../../core/setUp"
import { laterScripts } from "../../engine/laterScripts"
import { NetManager } from "../NetManager"
import { SdkControl } from "../sdk/SdkControl"
import { serverPacket, TestServer } from "../TestServer"
import { areaOf } from "./LoginCentre"
import { LoginControl } from "./LoginControl"
import { LoginDataCache } from "./LoginDataCache"

const { descriptor } = compileProtocol(readProtoFiles())
const protocol = new Protocol(descriptor)
/**
 * Device storage. It outlives a `LoginControl`, so a second one created in the same test finds
 * what the first one stored, as in a new run of the game.
 */
const stored = new Map<string, string>()
const notices: string[] = []
/**
 * Game events, error reports and switches to the backup in one list, so that their order can be
 * checked too.
 */
const events: string[] = []
/** Replies of the web services, by a part of the URL. A number is an HTTP status. */
let answers: Record<string, object | string | number> = {}
let requested: string[] = []
let server: TestServer
let control: LoginControl

for (const name of ["info", "error", "warn"] as const) vi.spyOn(console, name).mockImplementation(() => {})
setUp()
// The client opens no connection until this is true. One gateway test sets it to false and must
// set it back, because it isn't reset between tests.
laterScripts.hasRun = true
new SdkControl()
const boot = {
  isPublic: "public",
  AppVerion: "",
  show() {},
  showExitGameNotice: (text: string) => notices.push(text),
  showServerCloseTip: (text: string) => notices.push(`closed: ${text}`),
}
Object.assign(globalThis, {
  GameLoadingView: { instance: boot },
  // The text keeps its id and two placeholders, so a notice shows which text was chosen and
  // whether it was filled in: "#201008:6 44" had two arguments, "#200416:%s %s" none.
  GetLanguage: (id: number) => `#${id}:%s %s`,
  configErrorInfo: { getDataByKey: (id: number) => (id === 735 ? { info: "elsewhere" } : null) },
  configGlobalzone: { getDataByKey: (id: string) => (id === "SA" ? { zone: "mix_us" } : null) },
  resourceMgr: { SetResBundleUseBgp: () => events.push("backup") },
  uiMgr: { close() {}, openView: (...args: unknown[]) => notices.push(args.join()) },
})
Object.assign(ISInclude, {
  MessageView: class {
    showFlyTip = (text: string) => notices.push(`tip ${text}`)
  },
})
for (const name of ["LOGIN_CALLBACK", "RECONNECT_NET_LINK", "RECONNECT_NET_CLOSE", "LOGIN_LOGOUT"])
  normalEvent.on(event<[value?: unknown]>(name), value => events.push(value === undefined ? name : `${name} ${value}`))

/**
 * Server 9 is listed for `ip2` and server 10 isn't, so the address shows which rule was applied.
 * The entries of `bgp` differ for the test of repeated attempts.
 */
const gateway = {
  ip: "ws://g/0",
  ip2: "ws://g/old",
  ip2_server_ids: [9],
  bgp: ["ws://g/wss1", "ws://g/plain", "ws://g/wss3"],
}
const file = { list: [{ ip: "http://centre", cp: "http://cp1", cp2: "cp2" }], gateway }
const reply = {
  code: 0,
  time: 5000,
  uid: "u7",
  uname: "Anna",
  token: "t",
  p_key: 3,
  role_id: 44,
  scene_id: 6,
  ip: "1.2.3.4",
}

beforeEach(() => {
  server = new TestServer({
    os: "web",
    osVersion: "1",
    userAgent: "test",
    // Platform timers never fire here. Tests move time on by hand through `normalTimer` and
    // `coroutine`.
    setTimer: () => 0,
    files: { write() {}, exists: () => false, read: () => null, remove() {} },
    timeZoneOffset: () => 0,
    storage: {
      get: key => stored.get(key) ?? null,
      set: (k, v) => void stored.set(k, v),
      remove: k => void stored.delete(k),
    },
    http: ({ url, body }, done) => {
      // Error reports go to `events` as "report" and their code. They stay out of `requested`,
      // whose length and positions the tests check, and they get no reply.
      if (url.includes("/api/apm/")) {
        events.push(`report ${/&code=(\d+)/.exec(body ?? "")?.[1]}`)
        return { abort() {} }
      }
      requested.push(url)
      // The first matching key wins, so "serv_list.txt" must stay before "server_list": the CDN
      // path contains "server_lists" and would match both. A URL without a match gets status 404.
      const answer = Object.entries(answers).find(([part]) => url.includes(part))?.[1] ?? 404
      const text = typeof answer === "object" ? JSON.stringify(answer) : String(answer)
      done(typeof answer === "number" ? { status: answer, text: "" } : { status: 200, text })
      return { abort() {} }
    },
  })
  // Some tests turn on `ENABLE_SDK` or fall back to the backup CDN, so these global settings are
  // put back before each test.
  Object.assign(GlobalDefine, { ENABLE_SDK: 0, SERVER_LIST_TYPE: 2, USE_BACKCDN: false, FULL_VERSION: "9.0.2.160" })
  new NetManager().setProtoJson(descriptor)
  stored.clear()
  notices.length = events.length = 0
  requested = []
  answers = {
    "serv_list.txt": file,
    server_list: {
      server_list: [
        { id: "10", name: "B", game_server: "b" },
        { id: "9", name: "A", game_server: "a" },
      ],
    },
    login_auth: reply,
  }
  // The fields are overwritten in the existing instance, so code that already holds the shared
  // cache sees the reset as well.
  Object.assign(IS(LoginDataCache), new LoginDataCache())
  mainGame.state = GameState.WaitLogin
  mainGame.enterGame = false
  control = new LoginControl()
})

/**
 * Delivers a server message to the client. The id is looked up under the name of the matching
 * request, so "login.logout_s2c" uses the entry of "login.logout_c2s".
 */
function push<K extends keyof Messages>(name: K, message: Messages[K]): void {
  const packet = serverPacket(protocol.MSG_TO_ID_MAP[name.replace(/s2c$/, "c2s")]!, protocol.encode(name, message))
  server.connection.push(packet)
}

/**
 * Opens the connection and gives `netManager` two updates to act on it, with no time passing. What
 * it sends depends on `mainGame.state`, so set that first.
 */
function connect(): void {
  control.connectGameServer()
  server.connection.events.onOpen()
  netManager.update(0)
  netManager.update(0)
}

const accepted = { code: 0, role_id: 44, role_name: "Fox", server_id: 6, server_name: "A", info: null }
const times = { time_zone: 8, open_time: 1000, serv_time: 90000 }

// Language can outweigh the offset: at -60 "pt" belongs to the Americas and "de" to Europe, and
// "it" stays in Europe even at 240. For "en" the offset decides, with the limit at 90 minutes.
it.each([
  ["pt", -60, "mix_us"],
  ["it", 240, "mix_us2"],
  ["en", 90, "mix_us"],
  ["en", 89, "mix_us2"],
  ["de", -60, "mix_us2"],
] as const)("places language %s with a time zone offset of %i minutes in %s", (language, offset, area) => {
  expect(areaOf(language, offset)).toBe(area)
})

describe("the login centre", () => {
  it("determines the area once and stores it", () => {
    control.CheckLoginArea()
    // With no stored area, nothing may be requested until `UpdateLoginArea` delivers the location.
    expect(requested).toEqual([])
    control.UpdateLoginArea('{"itp":{"continent":{"code":"SA"}}}')
    // A reply without a location must neither replace the area found before nor load the server
    // file a second time.
    control.UpdateLoginArea("false")
    expect([control.getLoginArea(), stored.get("choosePlatName")]).toEqual(["mix_us", "mix_us"])
    expect(requested).toHaveLength(1)
    expect(requested[0]).toMatch(/\/\/localhost:8080\/cdnconfig_\d+\/mix_us_slogin1001_server_lists\/serv_list.txt$/)
    // This control finds the area in `stored`, so it requests the file at once, without a call of
    // `UpdateLoginArea`.
    new LoginControl().CheckLoginArea()
    expect(requested).toHaveLength(2)
  })

  it("logs an account in with signed requests", () => {
    control.requestServerListUrl(() => {}, true)
    const data = IS(LoginDataCache)
    // The reply lists 10 before 9. The order is numeric, since sorting the ids as text would leave
    // "10" in front.
    expect(data.serverList.map(({ id }) => id)).toEqual(["9", "10"])
    expect(data.loginServer?.name).toBe("A")
    const answered = vi.fn()
    // "&" and "#" would cut the name short in a URL if they weren't escaped. The ticket is still
    // computed from the name as typed.
    control.loginCenterServer("a&b#c", answered)
    expect(answered).toHaveBeenCalledWith(true, 0, expect.anything())
    const [, list, login] = requested.map(url => new URL(url))
    const field = (name: string) => list!.searchParams.get(name)
    expect([...list!.searchParams.keys()]).toEqual(["time", "uid", "plat", "ticket"])
    // The ticket covers the time sent in the same request, so the expected hash is built from the
    // URL's own value.
    expect(field("ticket")).toBe(md5(`2002${field("time")}${deployment.signingKey}`))
    expect(login!.searchParams.get("name")).toBe("a&b#c")
    expect(login!.searchParams.get("ticket")).toBe(md5(`a&b#ca&b#c${deployment.signingKey}`))
    expect(data).toMatchObject({ uid: "u7", loginTicket: "t", pKey: "3", roleId: 44, loginSceneId: 6, ip: "1.2.3.4" })
    expect([mainGame.state, stored.get("lastServerId"), stored.get("lastAcc")]).toEqual([
      GameState.Logining,
      "9",
      "a&b#c",
    ])
  })

  it("makes two attempts on the CDN and two on its backup, and then shows a notice", () => {
    // An error page with status 200 must count as a failure, just like a missing file.
    answers = { "serv_list.txt": "<html>Welcome to the hotel</html>" }
    control.requestServer()
    expect(requested.map(url => new URL(url).hostname)).toEqual(["localhost", "localhost", "127.0.0.1", "127.0.0.1"])
    expect(events).toEqual(["backup", "backup"])
    expect(notices).toEqual(["#200416:%s %s"])
    // While a game is running, the same failure shows only a passing tip instead of the notice.
    mainGame.enterGame = true
    control.requestServer()
    mainGame.enterGame = false
    expect(notices.slice(1)).toEqual(["tip #200416:%s %s"])
  })

  it("tries the alternative addresses", () => {
    // The number makes each server list request fail with HTTP status 500. The file still loads,
    // because it matches its own key first.
    answers.server_list = 500
    control.requestServerListUrl(() => {}, true)
    // The first request is the CDN file. The set drops repeats but keeps the order of first use,
    // and "cp2" must be reachable although the file gives it without a scheme.
    const hosts = [...new Set(requested.slice(1).map(url => new URL(url).hostname))]
    expect(hosts).toEqual(["centre", "cp1", "cp2"])
    expect(requested.at(-1)).toContain("http://centre/")
    expect(events).toEqual(["report 9991", "report 9991", "report 5007"])
  })

  // Codes 5 and 15 open the maintenance view, and the times are passed only if the reply has them.
  // Code 8 has a fixed text that replaces the server's message, while the unknown code 77 shows
  // that message. A bare number is an HTTP failure.
  it.each<[object | number, string[]]>([
    [{ code: 5, msg: "back soon" }, ["MaintainNoticeView,0,back soon"]],
    [{ code: 15, msg: "work", maintain_time: 1, end_time: 2 }, ["MaintainNoticeView,1,work,1,2"]],
    [{ code: 8, msg: "x" }, ["closed: #201403:%s %s"]],
    [{ code: 77, msg: "own words" }, ["closed: own words"]],
    [500, ["closed: #200420:%s %s"]],
  ])("shows the reason for the reply %j", (answer, wanted) => {
    GlobalDefine.ENABLE_SDK = 1
    Object.assign(IS(LoginDataCache), { hasLoginsdk: true, uid: "u", uname: "n", sdkExt: '{"suid":"u"}' })
    answers.login_auth = answer
    control.requestServer()
    expect(notices).toEqual(wanted)
    // The raw query is compared, because `searchParams` would hide the empty parameter before
    // "&ticket".
    expect(new URL(requested.at(-1)!).search).toMatch(/^\?&ticket=/)
  })

  it("uses the server that was chosen in the previous run, once", () => {
    GlobalDefine.ENABLE_SDK = 1
    Object.assign(IS(LoginDataCache), { hasLoginsdk: true, uid: "u", sdkExt: "{}" })
    stored.set("chooseServerId", "10").set("chooseRoleId", "5")
    control.requestServer()
    expect(IS(LoginDataCache)).toMatchObject({ loginServer: { id: "10" }, roleId: 5 })
    // The stored choice is removed once it has been used, so the next run doesn't repeat it.
    expect([...stored.keys()]).toEqual(["lastAcc"])
    // Server 10 isn't in `ip2_server_ids`, so the main address is used. The token is its
    // `game_server`.
    expect(server.connection.url).toBe("ws://g/0?token=b")

    // A running game continues with its role, although another one was played later.
    mainGame.enterGame = true
    Object.assign(answers.login_auth!, { server_list: [{ id: "9", name: "A", game_server: "a" }] })
    control.checkSdkLoginCenterServer()
    expect(IS(LoginDataCache)).toMatchObject({ loginServer: { id: "10" }, roleId: 5 })
  })
})

describe("the gateway", () => {
  // Loads the gateway addresses and selects server 9, which accounts for "token=a" and the use of
  // `ip2` below.
  beforeEach(() => control.requestServerListUrl(() => {}, true))

  // Attempt n looks at entry n - 1 of `bgp`: 1 gives "wss1" and 3 gives "wss3". Attempt 2 finds
  // "plain" and goes to `ip2` instead, as do attempt 0 and attempt 4, which is past the end of the
  // list.
  it.each<[number, string, string[]]>([
    [0, "ws://g/old", []],
    [1, "ws://g/wss1", ["report 5005"]],
    [2, "ws://g/old", ["report 5005"]],
    [3, "ws://g/wss3", ["report 5005"]],
    [4, "ws://g/old", []],
  ])("is reached at attempt %i through %s", (count, address, reports) => {
    IS(LoginDataCache).reconnectLoginCount = count
    control.connectGameServer()
    expect(server.connection.url).toBe(`${address}?token=a`)
    expect(events).toEqual(reports)
  })

  it("is required, but not its alternative addresses", () => {
    const data = IS(LoginDataCache)
    // Without the list of ids, even server 9 is reached through the main address.
    Object.assign(data.gateWayInfo!, { ip2_server_ids: null, bgp: null })
    control.connectGameServer()
    expect(server.connection.url).toBe("ws://g/0?token=a")
    data.gateWayInfo = null
    control.connectGameServer()
    expect(notices).toEqual(["#200417:%s %s"])
  })

  it("isn't used before the scripts and tables that handle messages are loaded", () => {
    server.connections.length = 0
    laterScripts.hasRun = false
    control.connectGameServer()
    for (let i = 0; i < 5; i++) coroutine.update(1)
    expect(server.connections).toHaveLength(0)
    laterScripts.hasRun = true
    // More updates than needed, to show that the waiting call connects once and then stops.
    for (let i = 0; i < 5; i++) coroutine.update(1)
    expect(server.connections).toHaveLength(1)
  })

  it("logs a role in, and shows why the server refuses one", () => {
    // This state makes the client send a role login once connected. `Reconnecting` would make it
    // try to resume the session.
    mainGame.state = GameState.Logining
    connect()
    const [login] = server.connection.takePackets()
    expect(protocol.decode("login.role_login_c2s", login!.body)).toMatchObject({
      uid: "",
      role_id: 0,
      proto_version: 1,
    })
    push("login.role_login_s2c", { ...accepted, ...times, code: 23 })
    expect(notices).toEqual(["#200428:%s %s23"])
    // Here the placeholders are filled with the server id 6 and the role id 44 from the reply.
    push("login.role_login_s2c", { ...accepted, ...times, code: 8 })
    expect(notices[1]).toBe("#201008:6 44")
    push("login.role_login_s2c", { ...accepted, ...times })
    expect(events).toEqual(["LOGIN_CALLBACK 23", "LOGIN_CALLBACK 8", "LOGIN_CALLBACK 0"])
    expect([mainGame.state, IS(LoginDataCache).roleId]).toEqual([GameState.EnterLoading, 44])
  })

  it("makes no further attempt after a refused login, even if the server closes the connection", () => {
    mainGame.state = GameState.Logining
    connect()
    push("login.role_login_s2c", { ...accepted, ...times, code: 23 })
    // The refusal must already have ended the login, or this close would start another attempt.
    server.connection.events.onClose(1000, "", true)
    netManager.update(0)
    expect(server.connections).toHaveLength(1)
  })

  it("resumes the session of a running game, or logs in again", () => {
    mainGame.state = GameState.Reconnecting
    mainGame.enterGame = true
    connect()
    expect(server.connection.takePackets().map(({ id }) => id)).toEqual([258])
    // Code 973 leaves the client waiting, whereas code 26 below gives up the old session and opens
    // a second connection for a full login.
    push("login.role_reconnect_s2c", { code: 973, server_id: 0, role_id: 0 })
    expect(mainGame.state).toBe(GameState.Reconnecting)
    push("login.role_reconnect_s2c", { code: 26, server_id: 0, role_id: 0 })
    expect(mainGame.state).toBe(GameState.Logining)
    expect(server.connections).toHaveLength(2)
    // `server.connection` is now the second connection. As `enterGame` is set, the accepted login
    // returns straight to the running game instead of to loading.
    server.connection.events.onOpen()
    netManager.update(0)
    push("login.role_login_s2c", { ...accepted, ...times })
    expect(mainGame.state).toBe(GameState.Runing)
    expect(events).toContain("RECONNECT_NET_LINK")
  })

  it.each([
    ["that never replies", () => normalTimer.update(31), GameState.Logining],
    [
      "that replies in time",
      () => push("login.role_reconnect_s2c", { code: 0, server_id: 0, role_id: 0 }),
      GameState.Runing,
    ],
  ])("has a timeout for a server %s", (_, answer, state) => {
    mainGame.state = GameState.Reconnecting
    connect()
    answer()
    // Time passes again after the answer: a reply in time must have stopped the timeout, or the
    // state would fall back to `Logining`.
    normalTimer.update(31)
    expect(mainGame.state).toBe(state)
  })

  it("ends the session when the server logs the role out, and shows the reason", () => {
    mainGame.state = GameState.Runing
    connect()
    push("login.logout_s2c", { code: 21 })
    // Code 21 doesn't end the session. Code 2 does, and code 3 then comes too late to emit a
    // second event.
    expect(mainGame.state).toBe(GameState.Runing)
    push("login.logout_s2c", { code: 2 })
    push("login.logout_s2c", { code: 3 })
    expect(mainGame.state).toBe(GameState.Disconnect)
    expect(events).toEqual(["LOGIN_LOGOUT elsewhere"])
  })
})

it("reports the same exception once in five minutes", () => {
  // The calls come at 0, 299, 300 and 300 seconds. Those at 0 and at the first 300 are reported;
  // the others fall within five minutes of a report.
  for (const seconds of [0, 299, 1, 0]) {
    server.time += seconds * 1000
    control.apmlog(6001, "boom")
  }
  // Another text counts as another exception even with the same code, which makes the third
  // report.
  control.apmlog(6001, "other")
  expect(events).toEqual(Array(3).fill("report 6001"))
})
