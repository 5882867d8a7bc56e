/**
 * Measures how long the client takes to receive a stream of messages, compared with only decompressing and decoding the
 * same messages.
 */

import { unzlibSync, zlibSync } from "fflate"
import type { Messages } from "../../build/generated/messages"
import { Protocol, type ReplyName } from "../../src/base/wire/Protocol"
import { workClock } from "../../src/base/workClock"
import { setUp } from "../../src/core/setUp"
import { NetManager } from "../../src/net/NetManager"
import { serverPacket, TestServer } from "../../src/net/TestServer"
import { compileProtocol, readProtoFiles } from "../protocol"
import type { Figure } from "./Figure"

const PACKETS_A_FRAME = 5
const COMPRESS_ABOVE = 512

/**
 * Turns one recording into two forms: packets that pass through NetManager, and bare bodies for
 * the baseline. Both compress exactly the bodies above COMPRESS_ABOVE, so the ratio of the two
 * times shows what the client adds to decompressing and decoding.
 */
export function benchNet(): Figure[] {
  const { descriptor } = compileProtocol(readProtoFiles())
  const protocol = new Protocol(descriptor)
  const recording = record(protocol)
  const packets = recording.map(({ id, body }) => serverPacket(id, body, body.length > COMPRESS_ABOVE))
  const bodies = recording.map(({ name, body }) => {
    const packed = body.length > COMPRESS_ABOVE
    return { name, packed, body: packed ? zlibSync(body) : Uint8Array.from(body) }
  })

  setUp()
  // Makes time spans measured with workClock zero. The benchmark's own timing isn't affected, as
  // timeOf reads performance.now().
  workClock.now = () => 0
  const server = new TestServer()
  const net = new NetManager()
  net.setProtoJson(descriptor)
  let handled = 0
  // The Set gives one listener to each name, although names recur (the kill reward 300 times), so
  // that handled can be compared with the number of messages.
  for (const name of new Set(recording.map(({ name }) => name))) net.addEventListener(name, () => handled++)
  net.connectServer({ host: "", gateway: true, gameKey: "" })
  server.connection.events.onOpen()

  // The client modifies frames while reading, so each round needs new ones. A frame contains several messages.
  const makeFrames = () => {
    const frames: ArrayBuffer[] = []
    // Buffer.concat may return a part of a larger shared pool. The copy into a new Uint8Array
    // gives the frame an ArrayBuffer of exactly its own size, without foreign bytes around the
    // packets.
    for (let i = 0; i < packets.length; i += PACKETS_A_FRAME)
      frames.push(new Uint8Array(Buffer.concat(packets.slice(i, i + PACKETS_A_FRAME))).buffer)
    return frames
  }
  // Delivers all frames before a single update, and both count towards the time, including the
  // listeners that run meanwhile.
  const receive = (frames: ArrayBuffer[]) => {
    for (const frame of frames) server.connection.events.onFrame(frame)
    net.update(0)
  }
  const decode = () => {
    for (const { name, packed, body } of bodies) protocol.decode(name, packed ? unzlibSync(body) : body)
  }
  const rounds = 600
  const received: number[] = []
  const decoded: number[] = []
  for (let i = 0; i < rounds; i++) {
    // Stays outside timeOf, so that copying the packets doesn't count as receiving.
    const frames = makeFrames()
    received.push(timeOf(() => receive(frames)))
    decoded.push(timeOf(decode))
  }
  // Guards against a fast result that comes from skipped messages: 600 rounds of 510 messages must
  // give 306,000 calls.
  if (handled !== rounds * recording.length) throw new Error(`only ${handled} messages were handled`)
  // The fastest round is least disturbed by other processes.
  const receivedMs = Math.min(...received)
  const decodedMs = Math.min(...decoded)
  return [
    { name: "messages of a login and five minutes received", value: receivedMs, unit: "ms" },
    {
      name: "… compared with only decompressing and decoding",
      value: receivedMs / decodedMs,
      unit: "times",
      limit: 1.3,
    },
  ]
}

/** Creates the messages of a login with long lists, and of five minutes in the game. */
function record(protocol: Protocol) {
  const messages: { name: ReplyName; id: number; body: Uint8Array }[] = []
  // A reply has the id of its request, so "goods.goods_info_s2c" is looked up as
  // "goods.goods_info_c2s". A name without such a counterpart would get an undefined id.
  const add = <K extends ReplyName>(name: K, message: Messages[K]) =>
    messages.push({
      name,
      id: protocol.MSG_TO_ID_MAP[name.replace(/_s2c$/, "_c2s")]!,
      body: protocol.encode(name, message),
    })
  // The ids exceed 32 bits, as 7e9 is more than 2^32. Values vary with i: equip(5) has config_id
  // 10005, and its attribute 1001 is 6001.
  const equip = (i: number) => ({
    equip_id: 7e9 + i,
    config_id: 10000 + (i % 300),
    equip_lv: i % 90,
    location: i % 11,
    tab: 1,
    base_attr: [1001, 1002, 1003, 1024].map(k => ({ k, v: 1000 * i + k })),
    rand_attr: [{ k: 1004, v: 150 + i }],
  })
  const reward = (i: number) => ({ gtid: 1001 + (i % 7), num: 1 + (i % 40), type: 1 })
  // Keys are consecutive and values grow by 997: pairs(3, 1001) gives 1001 to 1003 with 0, 997 and
  // 1994.
  const pairs = (count: number, first = 1) => Array.from({ length: count }, (_, i) => ({ k: first + i, v: 997 * i }))
  add("goods.goods_info_s2c", {
    goods_list: Array.from({ length: 300 }, (_, i) => ({ goods_id: 9e9 + i, goods_gtid: 1000 + i, num: i * i })),
  })
  add("equip.equip_info_s2c", { equip_list: Array.from({ length: 60 }, (_, i) => equip(i)) })
  add("task.task_all_s2c", {
    task_list: Array.from({ length: 150 }, (_, i) => ({ type: 1 + (i % 3), task_id: i, state: 1, count: 7 * i })),
  })
  add("role.role_total_sp_info_s2c", {
    type: 0,
    list: pairs(60, 1001),
    attr_obj: [{ type: 1, id: 0, attr_list: pairs(20) }],
  })
  add("role.role_setting_info_s2c", { list: pairs(40, 10001) })
  // Adds 300 + 100 + 60 + 30 + 15 = 505 messages to the five of the login. The resulting 510 fill
  // 102 frames of five packets.
  for (let second = 0; second < 300; second++) {
    add("main_chapter.main_chapter_kill_reward_s2c", { reward_list: [reward(second)] })
    if (second % 3 === 0) add("role.role_resource_change_s2c", { change_info: [reward(second), reward(second + 1)] })
    if (second % 5 === 0) add("equip.equip_change_s2c", { type: 2, change_list: [equip(second)], sub_type: 1 })
    if (second % 10 === 0) add("role.role_total_sp_update_s2c", { list: pairs(30, 1001), attr_obj: [] })
    if (second % 20 === 0)
      add("task.task_update_s2c", { task_list: [{ type: 1, task_id: second, state: 1, count: second }] })
  }
  return messages
}

/**
 * Works for synchronous functions only, since a returned promise wouldn't be awaited.
 */
function timeOf(work: () => void): number {
  const start = performance.now()
  work()
  return performance.now() - start
}
