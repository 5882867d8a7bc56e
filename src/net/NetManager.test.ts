/*
 * Runs `NetManager` against a `TestServer`, with the protocol compiled from the proto files used
 * on both sides. Typically a test opens a session with `connect`, queues server messages with
 * `push`, runs frames with `net.update`, and then checks the packets that left, the listeners or
 * `calls`. Time is moved by hand: `server.time`, in milliseconds, drives heartbeats and
 * reconnects, while the argument of `update`, in seconds, drives the silence limit. What is sent
 * in one frame leaves with the next, so many checks need an extra update.
 */
import { beforeEach, expect, it, vi } from "vitest"
import type { Messages } from "../../build/generated/messages"
import { compileProtocol, readProtoFiles } from "../../tools/protocol"
import { event } from "../base/event"
import { GlobalDefine } from "../base/GlobalDefine"
import { Protocol } from "../base/wire/Protocol"
import { workClock } from "../base/workClock"
import { GameState } from "../core/MainGame"
import { setUp } from "../core/setUp"
import { viewRequests } from "../core/viewRequests"
import { LoginDataCache } from "./login/LoginDataCache"
import { NetManager } from "./NetManager"
import { serverPacket, TestServer } from "./TestServer"

const { descriptor } = compileProtocol(readProtoFiles())
const protocol = new Protocol(descriptor)
/**
 * Login steps and reconnect events in the order in which they happen. Tests compare the whole
 * list, so an unexpected step fails them too.
 */
const calls: string[] = []
const log = vi.spyOn(console, "info").mockImplementation(() => {})
const warn = vi.spyOn(console, "warn").mockImplementation(() => {})
vi.spyOn(console, "error").mockImplementation(() => {})

setUp()
workClock.now = () => 0
const login = { loginGameServer: "login", reconnectServer: "reconnect", reconnectLogin: "relogin" }
/**
 * Turns each method name into a function that only records its label:
 * `loginControl.loginGameServer()` adds "login" to `calls`, and no login takes place.
 */
const recorder = Object.fromEntries(Object.entries(login).map(([name, call]) => [name, () => calls.push(call)]))
Object.assign(globalThis, { loginControl: recorder })
for (const name of ["RECONNECT_START", "RECONNECT_NET_CLOSE"]) normalEvent.on(event(name), () => calls.push(name))

let server: TestServer
let net: NetManager

beforeEach(() => {
  server = new TestServer()
  net = new NetManager()
  net.setProtoJson(descriptor)
  // `NetManager` reads its counters from this same object. Counts left by an earlier test would
  // change whether a lost connection leads to a reconnect or a new login.
  Object.assign(IS(LoginDataCache), { reconnectCount: 0, reconnectLoginCount: 0 })
  GlobalDefine.PRINT_LEVEL = 2
  log.mockClear()
})

/**
 * Opens a session in the given state, then clears `calls` and the sent packets so that a test sees
 * only what follows. The state must be set before the update, which handles the opening. In a
 * running game that update also queues a first heartbeat, which is still unsent and pending on
 * return; hence the filters for id 260 below.
 */
function connect(state: GameState): void {
  mainGame.state = state
  net.connectServer({ host: "ws://game/", gateway: true, gameKey: "1" })
  server.connection.events.onOpen()
  net.update(0)
  calls.length = 0
  server.connection.takePackets()
}

/**
 * Sends a message from the server. A reply shares the id of its request, so the id is looked up
 * under the request's name. Heartbeat replies are handled at once, the other messages pushed here
 * wait for the next `net.update`.
 */
function push<K extends keyof Messages>(name: K, message: Messages[K]): void {
  server.connection.push(
    serverPacket(protocol.MSG_TO_ID_MAP[name.replace(/_s2c$/, "_c2s")]!, protocol.encode(name, message)),
  )
}

it("sends and receives messages by name", () => {
  warn.mockClear()
  net.send("mail.mail_claim_c2s", { mail_id: 1, type: 0 })
  expect(warn).toHaveBeenCalledWith("网络未连接，协议发送失败：mail.mail_claim_c2s")

  connect(GameState.Logining)
  net.send("mail.mail_claim_c2s", { mail_id: 77, type: 0 })
  net.send("mail.mail_claim_c2s", { mail_id: 5, type: 1 }, true)
  // @ts-expect-error: the compiler knows every field
  net.send("mail.mail_claim_c2s", { mail: 1 })
  const control = { seen: [] as number[][] }
  const listen = function (this: typeof control, { claim_list }: Messages["mail.mail_claim_s2c"]) {
    this.seen.push(claim_list)
  }
  net.addEventListener("mail.mail_claim_s2c", listen, control)
  push("mail.mail_claim_s2c", { claim_list: [5, 6], goods_list: [] })
  // Id 5380 stands for the claim, so the wrapped JSON reaches the claim's listener. An empty `msg`
  // still arrives as a message with an empty list, and the one with id 771 adds nothing to `seen`.
  push("json_proto.json_proto_s2c", { proto_id: 5380, msg: '{"claim_list":[7]}' })
  push("json_proto.json_proto_s2c", { proto_id: 5380, msg: "" })
  push("json_proto.json_proto_s2c", { proto_id: 771, msg: "{}" })
  net.update(0)
  expect(control.seen).toEqual([[5, 6], [7], []])

  const [plain, wrapped] = server.connection.takePackets()
  expect(protocol.decode("mail.mail_claim_c2s", plain!.body)).toEqual({ mail_id: 77, type: 0 })
  expect(wrapped!.id).toBe(14337)
  const { proto_id, msg } = protocol.decode("json_proto.json_proto_c2s", wrapped!.body)
  expect([proto_id, JSON.parse(msg)]).toEqual([5380, { mail_id: 5, type: 1 }])

  net.removeEventListener("mail.mail_claim_s2c", listen, control)
  push("mail.mail_claim_s2c", { claim_list: [], goods_list: [] })
  net.update(0)
  expect(control.seen).toHaveLength(3)
})

it("traces messages without their secrets", () => {
  connect(GameState.Runing)
  // Only level 0 writes the trace; `beforeEach` has set 2.
  GlobalDefine.PRINT_LEVEL = 0
  const machine = {
    device: "",
    device_id: "",
    device_name: "",
    game_version: "",
    os: "",
    os_version: "",
    nm: "",
    screen: "",
    ip: "",
  }
  const role = { uid: "anna", server_id: 1, role_id: 2, time: 3, machine_info: machine }
  // Both secret fields hold the same word, so a leak of either one is noticed. `uid` shows that
  // ordinary fields are still printed.
  net.send("login.role_reconnect_c2s", { ...role, ticket: "sesame", p_key: "sesame" })
  const text = log.mock.calls.flat().join("\n")
  expect(text).toContain("发送协议：login.role_reconnect_c2s[")
  expect(text).toContain("anna")
  expect(text).not.toContain("sesame")
})

it("sends a heartbeat every five seconds while the game runs, however much the player does", () => {
  connect(GameState.Logining)
  let heartbeats = 0
  const runFor = (ms: number) => {
    for (let t = 0; t < ms; t += 100) {
      server.time += 100
      // The time makes each claim a different one. An equal claim would be held back while the
      // first is pending.
      net.send("mail.mail_claim_c2s", { mail_id: server.time, type: 0 })
      net.update(0.1)
      heartbeats += server.connection.takePackets().filter(({ id }) => id === 260).length
    }
    return heartbeats
  }
  expect(runFor(6000)).toBe(0)
  mainGame.state = GameState.EnterLoading
  // The first heartbeat is queued 100 ms into this run and the second at 5100 ms. The next is due
  // at 10100 ms, which falls into the following run. The count adds up over all runs.
  expect(runFor(10000)).toBe(2)
  net.reconnectSucc()
  expect(runFor(200)).toBe(3)
})

it("gives up a silent connection after 20 seconds of frames if the server has answered a heartbeat on it", () => {
  connect(GameState.Runing)
  // These 30 seconds don't count, because no heartbeat has been answered yet.
  net.update(30)
  push("login.heart_beat_s2c", { svr_time: 0 })
  net.update(20)
  push("mail.mail_claim_s2c", { claim_list: [], goods_list: [] })
  // The app was in the background.
  server.time += 60_000
  net.update(1)
  // The message above set the silence back to 0, so these two frames bring it to 1 and then 20.
  // Only more than 20 ends the connection, which the next frame reaches with 21.
  net.update(19)
  expect(calls).toEqual([])
  net.update(1)
  expect(calls).toEqual(["RECONNECT_START"])
  server.time += 3001
  net.update(0)
  server.connection.events.onOpen()
  // The new connection hasn't answered a heartbeat, so its silence isn't measured.
  net.update(30)
  expect(calls).toEqual(["RECONNECT_START", "reconnect"])
})

it("makes seven reconnects, three seconds apart, and then starts a new login", () => {
  connect(GameState.Runing)
  server.connection.events.onClose(1006, "", false)
  net.update(0)
  expect(calls.splice(0)).toEqual(["RECONNECT_START"])
  for (let attempt = 1; attempt <= 7; attempt++) {
    // The delay must be exceeded: at 3000 ms nothing happens, at 3001 ms the attempt begins.
    server.time += 3000
    net.update(0)
    expect(server.connections).toHaveLength(attempt)
    server.time += 1
    net.update(0)
    expect(server.connections).toHaveLength(attempt + 1)
    server.connection.events.onError()
    net.update(0)
  }
  // The lost connection already counted as 1. The failures of attempts 1 to 6 therefore schedule
  // attempts 2 to 7, and the seventh failure finds the count at 7 and goes to the login.
  expect(calls).toEqual([...Array(6).fill("RECONNECT_START"), "relogin"])
  server.time += 9000
  net.update(0)
  expect(server.connections).toHaveLength(8)
})

// With three earlier login reconnects another login is tried, with four the player is asked. The
// last two rows expect no call because `NetManager` ignores the network in these states.
it.each<[string, GameState, number, Partial<LoginDataCache>, string[]]>([
  ["a failure before the game", GameState.Logining, 1006, { reconnectLoginCount: 3 }, ["relogin"]],
  ["a failure after the last attempt", GameState.Logining, 1006, { reconnectLoginCount: 4 }, ["RECONNECT_NET_CLOSE"]],
  ["a server that rejects the data", GameState.Runing, 1009, {}, ["RECONNECT_NET_CLOSE"]],
  ["a failure after a logout", GameState.Disconnect, 1006, {}, []],
  ["a failure during the request to the login centre", GameState.LoginCentering, 1006, {}, []],
])("handles %s", (_, state, closeCode, counts, wanted) => {
  connect(state)
  Object.assign(IS(LoginDataCache), counts)
  server.connection.events.onClose(closeCode, "", false)
  net.update(0)
  expect(calls).toEqual(wanted)
})

const page = (page: number) => ({ request: [{ type: 1, server: 1, page }] })

/**
 * Closes the connection, waits out the delay and opens the next one. The game is left in
 * `Reconnecting`, where requests to be repeated are still held back.
 */
function loseConnection(): void {
  server.connection.events.onClose(1006, "", false)
  net.update(0)
  server.time += 3001
  net.update(0)
  server.connection.events.onOpen()
  net.update(0)
}

/** Loses the connection and resumes the session. Returns the requests that the client repeats. */
function reconnect() {
  loseConnection()
  server.connection.takePackets()
  // Only a running game repeats requests. The first update queues them and the second sends them.
  mainGame.state = GameState.Runing
  net.update(0)
  net.update(0)
  return server.connection.takePackets().filter(({ id }) => id !== 260)
}

it("repeats the requests that open screens sent when they opened, starting with the first page", () => {
  connect(GameState.Runing)
  const screens = [{}, {}]
  const open = () => {
    net.send("rank.rank_data_list_c2s", page(1))
    net.send("mail.mail_read_c2s", { mail_id: 1 })
  }
  for (const screen of screens) viewRequests.record(screen, open)
  net.update(0)
  for (const _ of screens) push("rank.rank_data_list_s2c", { rank_data_list: [] })
  // Sent outside `record`, so it doesn't belong to what the screens sent on opening and isn't
  // repeated.
  net.send("rank.rank_data_list_c2s", page(2))
  net.update(0)
  // Both screens opened with the same page, yet it is asked for once, and `mail_read` isn't
  // repeated.
  expect(reconnect().map(({ body }) => protocol.decode("rank.rank_data_list_c2s", body))).toEqual([page(1)])
  push("rank.rank_data_list_s2c", { rank_data_list: [] })
  net.update(0)
  for (const screen of screens) viewRequests.remove(screen)
  expect(reconnect()).toEqual([])
})

it("repeats unanswered questions after a reconnect, but no claims", () => {
  connect(GameState.Runing)
  net.send("goods.goods_info_c2s", {})
  net.send("rank.rank_data_list_c2s", page(1))
  net.send("rank.rank_data_list_c2s", page(2))
  net.send("rank.rank_data_list_c2s", page(3))
  net.send("mail.mail_claim_c2s", { mail_id: 1, type: 0 })
  net.update(0)
  // One reply settles only the oldest of the three page requests, so page 1 is done and pages 2
  // and 3 remain open.
  push("rank.rank_data_list_s2c", { rank_data_list: [] })
  net.update(0)
  loseConnection()
  expect(server.connection.takePackets()).toEqual([])
  mainGame.state = GameState.Runing
  // This page has been requested again already.
  net.send("rank.rank_data_list_c2s", page(3))
  net.update(0)
  net.update(0)
  const asked = server.connection.takePackets().filter(({ id }) => id !== 260)
  // Page 3 comes first because it was sent by hand; the others follow in their old order, without
  // a second page 3.
  const [third, goods, second] = asked
  expect(asked).toHaveLength(3)
  expect(protocol.ID_TO_MSG_DICT[goods!.id]).toBe("goods.goods_info_s2c")
  const pages = [third!, second!].map(({ body }) => protocol.decode("rank.rank_data_list_c2s", body))
  expect(pages).toEqual([page(3), page(2)])
})

/** Claims a mail. Returns whether the request was sent. */
function claim(mail_id: number): boolean {
  net.send("mail.mail_claim_c2s", { mail_id, type: 0 })
  // Queued replies are delivered here, after the send above. A reply that is meant to free a claim
  // needs an update before `claim` is called.
  net.update(0)
  return server.connection.takePackets().some(({ id }) => protocol.ID_TO_MSG_DICT[id] === "mail.mail_claim_s2c")
}

/** Waits for the next heartbeat and answers it. */
function answerHeartbeat(): void {
  server.time += 5000
  // The first update queues the heartbeat, the second one sends it.
  net.update(0)
  net.update(0)
  for (const { id } of server.connection.takePackets()) if (id === 260) push("login.heart_beat_s2c", { svr_time: 0 })
}

it("sends a claim only once while it is pending: until its reply, or the reply to a later heartbeat", () => {
  connect(GameState.Runing)
  expect([claim(1), claim(1), claim(2)]).toEqual([true, false, true])
  // Answers the heartbeat from `connect`, which was sent before the claims and so proves nothing
  // about them.
  push("login.heart_beat_s2c", { svr_time: 0 })
  expect(claim(2)).toBe(false)
  push("mail.mail_claim_s2c", { claim_list: [1], goods_list: [] })
  net.update(0)
  expect([claim(1), claim(1)]).toEqual([true, false])
  answerHeartbeat()
  expect([claim(1), claim(1)]).toEqual([true, false])
})

const text = { channel: 1, target_id: 0, content_type: 0, content: "Hello", links: [], args: [] }
const say = () => net.send("chat.chat_message_c2s", text)
const sendResult = () => net.send("solo.solo_result_c2s", { vid: 1, winner: 2 })
const refuse = () => {
  push("error.error_info_s2c", { code: 4, msg: "" })
  net.update(0)
}

it.each([
  ["an action", () => net.send("equip.equip_choose_tab_c2s", { tab: 2 })],
  ["a question", () => net.send("rank.rank_data_list_c2s", page(1))],
  ["a result", sendResult],
  ["an upgrade", () => net.send("pet.pet_levup_c2s", { pet_id: 1 })],
  ["a text", say],
])("takes a refusal for the answer to the oldest request, not to the claim after it: %s", (_, send) => {
  connect(GameState.Runing)
  // Leaves no heartbeat pending; otherwise the first refusal would be taken for its answer.
  answerHeartbeat()
  send()
  expect(claim(1)).toBe(true)
  refuse()
  expect(claim(1)).toBe(false)
  refuse()
  expect(claim(1)).toBe(true)
})

it("keeps a claim pending when the server sends messages for other reasons", () => {
  connect(GameState.Runing)
  expect(claim(1)).toBe(true)
  // The first heartbeat is still pending, and the server answers in order.
  refuse()
  expect(claim(1)).toBe(false)
  net.send("equip.equip_box_info_c2s", {})
  // This answers a request newer than the claim, but must not settle the claim.
  push("equip.equip_box_info_s2c", { lv: 1, exp: 0, etime: 0 })
  net.update(0)
  expect(claim(1)).toBe(false)
})

it("doesn't take the reply to a refused claim for the reply to the next one", () => {
  connect(GameState.Runing)
  answerHeartbeat()
  expect([claim(1), claim(2)]).toEqual([true, true])
  // Both messages belong to claim 1, so it can be sent again while claim 2 stays pending.
  push("error.error_info_s2c", { code: 4, msg: "" })
  push("mail.mail_claim_s2c", { claim_list: [], goods_list: [] })
  net.update(0)
  expect([claim(2), claim(1)]).toEqual([false, true])
})

it("repeats a result after a reconnect until a later heartbeat was answered, but no text", () => {
  connect(GameState.Runing)
  say()
  sendResult()
  expect(reconnect().map(({ id }) => protocol.ID_TO_MSG_DICT[id])).toEqual(["solo.solo_result_s2c"])
  // The server refuses it, but the refusal is taken for the answer to an earlier request.
  answerHeartbeat()
  expect(reconnect()).toEqual([])
})

it("sends a choice again if another one came between", () => {
  connect(GameState.Runing)
  // The second 1 repeats the latest choice and is dropped. The last 1 must go out, or the server
  // would be left with tab 2.
  for (const tab of [1, 1, 2, 1]) net.send("equip.equip_choose_tab_c2s", { tab })
  net.update(0)
  const sent = server.connection.takePackets().filter(({ id }) => id !== 260)
  expect(sent.map(({ body }) => protocol.decode("equip.equip_choose_tab_c2s", body).tab)).toEqual([1, 2, 1])
})

it("starts a login on a new connection, or resumes the session", () => {
  for (const [state, wanted] of [
    [GameState.Logining, "login"],
    [GameState.Reconnecting, "reconnect"],
  ] as const) {
    net.disconnect()
    connect(GameState.WaitLogin)
    net.disconnect()
    mainGame.state = state
    // Opens the connection without `connect`, which would empty `calls` after the login step.
    net.connectServer({ host: "ws://game/", gateway: true, gameKey: "1" })
    server.connection.events.onOpen()
    net.update(0)
    expect(calls).toEqual([wanted])
  }
})
