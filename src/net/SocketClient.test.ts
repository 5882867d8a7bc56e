/*
 * Drives a real SocketClient against a TestServer, which replaces the platform's sockets and
 * clocks. The tests raise the socket's events by hand, but queued codes and messages reach the
 * recording arrays only in `client.update()`, so most tests call it before they check anything.
 * `beforeEach` gives each test a fresh server, client and arrays, and `connect` brings the client
 * to an open connection.
 */
import { beforeEach, expect, it, vi } from "vitest"
import { workClock } from "../base/workClock"
import { setUp } from "../core/setUp"
import { SocketClient, SocketCode, SocketState } from "./SocketClient"
import { serverPacket, TestServer } from "./TestServer"

const { Connect, Disconnect, Exception, ExceptionOnConnect, ExceptionOnReceive } = SocketCode
const { TimeoutDisconnect, DisconnectByServer, ServerNotResponse } = SocketCode
const address = { host: "ws://game/", gateway: true, gameKey: "1" }
const none = new Uint8Array(0)

let server: TestServer
let client: SocketClient
let codes: SocketCode[]
let ids: number[]

setUp()
// A clock that stands still never uses up the time budget for delivery, so one `update` delivers
// the whole queue. The last test replaces it.
workClock.now = () => 0
for (const name of ["info", "error"] as const) vi.spyOn(console, name).mockImplementation(() => {})

beforeEach(() => {
  // Its constructor installs it as the platform, so it must exist before the client opens a
  // socket.
  server = new TestServer()
  client = new SocketClient()
  codes = []
  ids = []
  client.setOnNetState(code => codes.push(code))
  client.setOnNetMsg(id => {
    ids.push(id)
    if (id === 666) throw new Error("listener")
  })
  client.addMsgQueueIgnore(260)
})

function connect(): void {
  client.connect(address)
  server.connection.events.onOpen()
  client.update()
  // Drops the Connect code that `update` has just delivered, so that tests see only what happens
  // afterwards.
  codes.length = 0
}

it("sends a first byte that distinguishes new from resumed sessions", () => {
  client.connect(address)
  // Refused because an attempt is already running: no second socket is opened.
  client.connect(address)
  expect(server.connections).toHaveLength(1)
  expect(client.state).toBe(SocketState.Connecting)
  server.connection.events.onOpen()
  client.update()
  expect(codes).toEqual([Connect])
  client.disconnect()
  client.reconnect(address)
  server.connection.events.onOpen()
  expect(server.connections.map(connection => [...connection.received[0]!])).toEqual([[0], [1]])
})

it.each<[number, SocketCode | null]>([
  [1000, Disconnect],
  [1005, Disconnect],
  [1001, DisconnectByServer],
  [1010, DisconnectByServer],
  [1013, DisconnectByServer],
  [1006, TimeoutDisconnect],
  [1002, ExceptionOnReceive],
  [1009, ExceptionOnReceive],
  [1014, ExceptionOnReceive],
  [4000, ExceptionOnReceive],
  [999, null],
])("maps close code %i", (closeCode, code) => {
  // Close codes are mapped only while the client is connected. 999 maps to null, so it neither
  // reports anything nor changes the state.
  connect()
  server.connection.events.onClose(closeCode, "", true)
  client.update()
  expect(codes).toEqual(code === null ? [] : [code])
  expect(client.state).toBe(code === null ? SocketState.Connected : SocketState.Disconnected)
})

it("reports a failed attempt once, and ignores events of previous connections", () => {
  client.connect(address)
  server.connection.events.onError()
  // The error has already set the state to Disconnected, so this close event adds no second code.
  server.connection.events.onClose(1006, "", false)
  client.update()
  expect(codes).toEqual([ExceptionOnConnect])

  connect()
  const [old, current] = server.connections
  // Both sockets push message 1, but a single 1 arrives, because handlers of a replaced socket do
  // nothing.
  for (const connection of [old!, current!]) connection.push(serverPacket(1, none))
  old!.events.onError()
  old!.events.onClose(1006, "", false)
  client.update()
  expect([codes, ids, client.state]).toEqual([[], [1], SocketState.Connected])
})

it("reports a URL that the browser rejects as a failed attempt", () => {
  server.refuses = true
  client.connect(address)
  expect(client.state).toBe(SocketState.Disconnected)
  client.update()
  expect(codes).toEqual([ExceptionOnConnect])
  server.refuses = false
  connect()
  expect(client.state).toBe(SocketState.Connected)
})

it.each([
  ["log in after thirty seconds", () => client.connect(address), 30000],
  ["reconnect after ten seconds", () => client.reconnect(address), 10000],
])("gives up an attempt to %s, and reports it once", (_, open, limit) => {
  const wait = (ms: number) => {
    server.time += ms
    client.update()
  }
  open()
  const { connection } = server
  wait(limit)
  // Exactly at the limit the attempt still runs; the comparison is strict, so one more millisecond
  // ends it.
  expect(client.state).toBe(SocketState.Connecting)
  wait(1)
  expect([client.state, connection.isClosed]).toEqual([SocketState.Disconnected, true])
  // Browsers report that the socket was closed before it was open.
  connection.events.onError()
  connection.events.onClose(1006, "", false)
  // `update` delivers codes before it checks the limit, so the failure is reported one frame after
  // the attempt was given up.
  wait(0)
  expect(codes).toEqual([ExceptionOnConnect])
})

it("drops queued codes when the connection fails, and reports it after the messages that were received before", () => {
  // Records how many messages had arrived at each code: `[Exception, 1]` means that message 1 came
  // first.
  client.setOnNetState(code => codes.push(code, ids.length))
  client.connect(address)
  server.connection.events.onOpen()
  server.connection.push(serverPacket(1, none))
  client.sendMessage(5, none)
  server.connection.events.onError()
  client.update()
  expect([codes, ids, server.connection.takePackets()]).toEqual([[Exception, 1], [1], []])
})

it("closes the connection after two minutes without a complete packet", () => {
  connect()
  const step = (ms: number) => {
    server.time += ms
    client.update()
  }
  step(120000)
  // An empty frame restarts the silence, and so does the text frame below. Otherwise the next step
  // would reach 240000 ms and close the connection.
  server.connection.push()
  step(120000)
  server.connection.events.onFrame("5")
  step(120000)
  expect(codes).toEqual([])
  step(1)
  expect(codes).toEqual([ServerNotResponse])

  connect()
  // Sets the device's clock back an hour. Its difference becomes negative, so the time since the
  // start must reveal the silence.
  server.clock = -3_600_000
  step(120001)
  expect(codes).toEqual([ServerNotResponse])

  connect()
  // The length field announces 65536 bytes that never arrive in full. Single bytes don't count as
  // a sign of life: after 12 steps the silence is exactly 120000 ms, and the 13th exceeds it.
  server.connection.push(Uint8Array.of(0, 1, 0, 0))
  for (let i = 0; i < 13; i++) {
    server.connection.push(none, Uint8Array.of(1))
    step(10000)
  }
  expect(codes).toEqual([ServerNotResponse])
})

it.each([
  ["is corrupt", () => Uint8Array.of(0, 0, 0, 1, 9)],
  ["has a message that is too large when unpacked", () => serverPacket(1, new Uint8Array(65 << 20), true)],
])("closes a connection whose stream %s", (_, packet) => {
  connect()
  server.connection.push(packet())
  client.update()
  expect([codes, ids]).toEqual([[Exception], []])
})

it("delivers messages for up to ten milliseconds per frame, urgent ones immediately, and then sends", () => {
  connect()
  let work = 0
  const clock = vi.spyOn(workClock, "now").mockImplementation(() => work)
  client.setOnNetMsg(id => {
    ids.push(id)
    // Each message costs 3 ms. After three queued messages 9 ms are used, so a fourth still
    // starts; at 12 ms the loop stops and leaves 5 for the next frame.
    work += 3
    if (id === 2) throw new Error("listener")
    client.sendMessage(id, none)
  })
  server.connection.push(...[1, 2, 3, 4, 5, 260].map(id => serverPacket(id, none)))
  expect(ids).toEqual([260])
  client.update()
  expect(ids).toEqual([260, 1, 2, 3, 4])
  // There is no packet 2, because its listener threw before sending. The exception doesn't stop 3
  // and 4.
  expect(server.connection.takePackets().map(packet => packet.id)).toEqual([260, 1, 3, 4])
  client.update()
  expect(ids).toEqual([260, 1, 2, 3, 4, 5])
  clock.mockRestore()
})
