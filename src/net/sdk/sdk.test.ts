/*
 * Tests the SDK layer against a simulated device, with the app's side replaced by `shell.native`
 * for outgoing messages and `shell.emit` for replies. Messages are collected in `sent`, while
 * events, tips, volume changes and restarts share the list `emitted`, so one comparison checks
 * both content and order. `beforeEach` renews the device, the login data and the stubs. State on
 * `NativeToJs` and `mainGame` that it does not cover is put back by the tests that change it.
 */
import { beforeEach, describe, expect, it, vi } from "vitest"
import { event } from "../../base/event"
import { GlobalDefine } from "../../base/GlobalDefine"
import { GameState } from "../../core/MainGame"
import { setUp } from "../../core/setUp"
import type { HttpRequest } from "../../engine/platform"
import { shell } from "../../engine/shell"
import { LoginDataCache } from "../login/LoginDataCache"
import { NetManager } from "../NetManager"
import { TestServer } from "../TestServer"
import { SdkControl } from "./SdkControl"
import { TranslateMgr, TranslateShowState, TranslateState } from "./TranslateMgr"

for (const name of ["info", "error", "warn"] as const) vi.spyOn(console, name).mockImplementation(() => {})
setUp({ NetManager })

const sent: [message: string, content: unknown][] = []
const emitted: unknown[][] = []
let server: TestServer
let control: SdkControl
let requests: HttpRequest[] = []
let filtered = ""

/** Returns the messages sent to the app since the last call, by name. */
const takeSent = () => Object.fromEntries(sent.splice(0))

// Parses messages that are JSON objects so that tests can compare fields. The `arg` inside a
// `callFunByName` message stays a text and needs a second parse.
shell.native = (message, text) => {
  const isRecord = text.startsWith("{")
  sent.push([message, isRecord ? JSON.parse(text) : text])
}
// Subscribed once for the whole run. Inside `beforeEach`, every test would add listeners and
// record each event several times.
for (const name of ["AD_WATCH_FINISH", "UpdateTranslateResult", "BAIDUSPEECHTOTEXT_BACK", "WELFARE_BIND_CALLBACK"])
  normalEvent.on(event<unknown[]>(name), (...values) => emitted.push([name, ...values]))

function useDevice(os: "web" | "android" | "ios"): void {
  server = new TestServer({
    os,
    // Drops the action, so nothing that waits for a timer of this device runs during a test.
    setTimer: () => 0,
    http(request, done) {
      requests.push(request)
      // Answers before `get` returns, which lets a test check the result directly after
      // `checkStr`. Without a prepared answer the request fails with status 500.
      done(filtered ? { status: 200, text: filtered } : { status: 500, text: "" })
      return { abort() {} }
    },
    restart: () => emitted.push(["restart"]),
  })
}

beforeEach(() => {
  requests = []
  useDevice("web")
  // Empties the arrays in place, after the new device is created, so that each test starts with
  // empty lists.
  sent.length = emitted.length = 0
  // Copies fresh values into the existing singleton instead of replacing it, because other objects
  // keep a reference to it, as `SdkControl` does.
  Object.assign(IS(LoginDataCache), new LoginDataCache(), { loginServer: { id: "7", name: "A", game_server: "a" } })
  Object.assign(globalThis, {
    GetLanguage: String,
    // Every singleton except the message view reports its settings as on, so restored volumes are
    // 1.
    ISN: (name: string) =>
      name === "MessageView" ? { showFlyTip: (text: string) => emitted.push(["tip", text]) } : { Get: () => true },
    GameLoadingView: { instance: { isPublic: "public", AppVerion: "" } },
    loginControl: {
      checkSdkLoginCenterServer: () => emitted.push(["centre"]),
      getLoginArea: () => "mix_us2",
      apmlog() {},
    },
    audioMgr: {
      setSoundVolume: (volume: number) => emitted.push(["sound", volume]),
      setMusicVolume: (volume: number) => emitted.push(["music", volume]),
    },
  })
  GlobalDefine.ENABLE_SDK = 1
  mainGame.state = GameState.WaitLogin
  // A new instance per test starts with cleared voice flags and without a mute left from the test
  // before.
  control = new SdkControl()
})

describe("the native app", () => {
  const login = JSON.stringify({ errorMsg: "", uid: "u1", name: "Anna", ext: '{"suid":"u1"}' })

  it("logs in at the login centre once login and platform information have arrived", () => {
    control.initSdk()
    shell.emit("SdkLoginBack", login)
    // The login alone must not contact the centre; the platform information is still missing.
    expect(emitted).toEqual([])
    shell.emit(
      "getPlatformInfoBack",
      '{"zephgid":"21002","zephpid":"9","DeviceType":"p","DeviceName":"q","DeviceId":3}',
    )
    expect(emitted).toEqual([["centre"]])
    const known = { uid: "u1", uname: "Anna", sdkExt: '{"suid":"u1"}', plat: "9", device_name: "p:q", device_id: "3" }
    expect(IS(LoginDataCache)).toMatchObject(known)
    // `takeSent` keeps only the last message of each name, so this sees the final `callFunByName`
    // and none before it.
    expect(takeSent()).toMatchObject({ callFunByName: { funcName: "loadVideoAD", arg: "video-2" } })
    expect([NativeToJs.GetBagTag(), NativeToJs.GetBagAreaId()]).toEqual([2, "82"])
  })

  it("restarts on iOS after a switch of accounts", () => {
    useDevice("ios")
    NativeToJs.SwitchUser()
    shell.emit("SdkLoginBack", login)
    expect(emitted).toEqual([["restart"]])
    // `NativeToJs` outlives the test, and a flag left on would affect the logins of later tests.
    NativeToJs.is_switch_user = false
  })

  it("restarts if another account logs in during the game, and ignores other replies", () => {
    control.initSdk()
    // Sends a login reply followed by platform information, then returns the resulting events and
    // removes them, so each expectation sees only its own step.
    const answer = (reply: object) => {
      shell.emit("SdkLoginBack", JSON.stringify(reply))
      shell.emit("getPlatformInfoBack", "{}")
      return emitted.splice(0)
    }
    expect(answer({ uid: "u1" })).toEqual([["centre"]])
    // The login centre can replace the cached uid. The next reply from "u1" must still count as
    // the same account, so it cannot be compared with this value.
    IS(LoginDataCache).uid = "the centre's"
    mainGame.state = GameState.Runing
    expect(answer({ uid: "u1" })).toEqual([])
    expect(answer({ errorMsg: "cancelled", errMsg: "1" })).toEqual([])
    expect(answer({ uid: "u2" })).toEqual([["restart"]])
    // While reconnecting, the same account is sent to the centre again, unlike in the running
    // game, where its reply has no effect.
    mainGame.state = GameState.Reconnecting
    expect(answer({ uid: "u1" })).toEqual([["centre"]])
    mainGame.enterGame = true
    // The elements are evaluated in order: first the known account logs in at the centre, then the
    // other one causes a restart.
    expect([answer({ uid: "u1" }), answer({ uid: "u2" })]).toEqual([[["centre"]], [["restart"]]])
    mainGame.enterGame = false
  })

  it.each([
    ["PlayVideoBack", "1", ["AD_WATCH_FINISH", 1]],
    ["PlayVideoBack", "", ["AD_WATCH_FINISH", 0]],
    ["BindAccountBack", '{"code":0}', ["WELFARE_BIND_CALLBACK", "0"]],
  ])("passes on %s %s", (name, text, wanted) => {
    shell.emit(name, text)
    expect(emitted).toEqual([wanted])
  })

  it("sends the publisher's statistics only if there is a publisher", () => {
    GlobalDefine.ENABLE_SDK = 0
    control.logEnterGame("u", "1", "Fox", "2", "3", "A")
    // Compares the complete list of names, so an additional message would fail the test too.
    expect(Object.keys(takeSent())).toEqual(["logRoleLoginLog", "hwLogEventApi"])
  })
})

describe("texts of players", () => {
  // The last row prepares no answer, so the request fails with status 500 and the typed text is
  // accepted.
  it.each<[answer: string, shown: string, ok: boolean]>([
    ["TRUE", "a&b", true],
    ["FALSE", "", false],
    ["a***", "a***", true],
    ["", "a&b", true],
  ])("are checked: %j", (answer, shown, ok) => {
    filtered = answer
    const done = vi.fn()
    control.checkStr("a&b", done)
    expect(done).toHaveBeenCalledExactlyOnceWith(shown, ok)
    expect(requests).toHaveLength(1)
    // Reading the parameter back from the address shows that "&" was encoded; unencoded, `c` would
    // be only "a".
    expect(new URL(requests[0]!.url).searchParams.get("c")).toBe("a&b")
  })

  it("are translated once, and requested again after ten seconds without a reply", () => {
    const translations = IS(TranslateMgr)
    const ask = () => translations.SetTranslateText("Chat", "5_1", "hallo")
    ask()
    // After 3 seconds the first request is still pending and the repeated call sends nothing. The
    // next step brings the wait to 11 seconds, above the limit of 10, so a second request goes
    // out.
    server.time += 3000
    ask()
    expect(sent).toHaveLength(1)
    server.time += 8000
    ask()
    expect(sent).toHaveLength(2)
    expect(sent[1]).toEqual(["translate", { key: "Chat_5_1", content: "hallo", target: "en" }])

    shell.emit("SdkTranslateBack", '{"key":"Chat_5_1","code":"1","result":"hello"}')
    // The first reply removed the pending entry, so this failure finds no translation and the
    // state stays `Success`.
    shell.emit("SdkTranslateBack", '{"key":"Chat_5_1","code":0}')
    expect(translations.GetTranslateState("Chat", "5_1")).toBe(TranslateState.Success)
    translations.ChangeShowState("Chat", "5_1", TranslateShowState.ShowOriText)
    ask()
    // The three events are the reply, the change to the original text and the last `ask`, which
    // shows the stored translation without a new request.
    expect(emitted).toHaveLength(3)
    expect(sent).toHaveLength(2)
  })
})

describe("voice", () => {
  it("rejects codes that would be paths", () => {
    // Covers a parent folder, both kinds of slash, a control character and a missing code. None
    // may send a message or leave `is_download` set.
    for (const code of ["../../x", "a/b", "a\\b", "a\nb", ""]) control.downloadVoice(0, code)
    expect([sent, control.is_download]).toEqual([[], false])
    control.downloadVoice(0, "v1")
    expect(JSON.parse((takeSent().callFunByName as { arg: string }).arg)).toMatchObject({ savePath: "v1.wav" })
  })

  it("plays only the last requested message", () => {
    control.downloadVoice(0, "v1")
    takeSent()
    // The code "old" is not the requested "v1", so the download ends without a playback.
    control.OnZephServerReturnEventstring('{"tag":1,"code":0,"param":"p","vcode":"old"}')
    expect(sent).toEqual([])
    // Uses the array form with numbers as texts, while the event before it was an object with real
    // numbers.
    control.OnZephServerReturnEventstring('["1","0","path","v1"]')
    expect(takeSent()).toMatchObject({ callFunByName: { funcName: "startPlayVoice" } })
    control.OnZephServerReturnEventstring('{"tag":3,"code":2}')
    expect([control.is_play, control.is_record]).toEqual([true, false])
  })

  it.each([0, 3, -2])("restores the volume after a recording that ended with code %i", code => {
    // Recording mutes the game only on Android. The control made in `beforeEach` still works,
    // since the system is read when the recording starts.
    useDevice("android")
    control.startRecordVoice()
    // The message that was playing ends.
    control.OnZephServerReturnEventstring('{"tag":3,"code":3}')
    control.OnZephServerReturnEventstring('{"tag":2,"code":2}')
    control.OnZephServerReturnEventstring(`{"tag":2,"code":${code}}`)
    // One mute and one restore are expected. A restore at the end of the playback would add two
    // more entries between them.
    expect(emitted).toEqual([
      ["sound", 0],
      ["music", 0],
      ["sound", 1],
      ["music", 1],
    ])
    expect(control.is_record).toBe(false)
  })
})
