/**
 * What receiving costs beyond what has to be done anyway: a recorded stream of mixed messages goes through socket client
 * and message layer, and beside it the same bodies are only inflated and decoded. `npx tsx tools/bench/net.ts`
 */

import { unzlibSync, zlibSync } from "fflate"
import type { Messages } from "../../build/generated/messages"
import { Protocol, type ReplyName } from "../../src/base/wire/Protocol"
import { workClock } from "../../src/base/workClock"
import { setUp } from "../../src/core/setUp"
import { NetManager } from "../../src/net/NetManager"
import { serverPacket, TestServer } from "../../src/net/TestServer"
import { compileProtocol, readProtoFiles } from "../protocol"

const LIMIT = 1.3
const FRAME_SIZE = 1400
const COMPRESS_ABOVE = 512

export function benchNet(): { receivedMs: number; decodedMs: number; ratio: number } {
  const { descriptor } = compileProtocol(readProtoFiles())
  const protocol = new Protocol(descriptor)
  const recording = record(protocol)
  const stream = Buffer.concat(recording.map(({ id, body }) => serverPacket(id, body, body.length > COMPRESS_ABOVE)))
  const bodies = recording.map(({ name, body }) => {
    const packed = body.length > COMPRESS_ABOVE
    return { name, packed, body: packed ? zlibSync(body) : Uint8Array.from(body) }
  })

  setUp()
  workClock.now = () => 0
  const server = new TestServer()
  const net = new NetManager()
  net.setProtoJson(descriptor)
  let heard = 0
  for (const name of new Set(recording.map(({ name }) => name))) net.addEventListener(name, () => heard++)
  net.connectServer({ host: "", gateway: true, gameKey: "" })
  server.line.events.onOpen()

  // Frames are read in place, so each round needs its own.
  const cut = () => {
    const frames: ArrayBuffer[] = []
    const { buffer } = new Uint8Array(stream)
    for (let i = 0; i < buffer.byteLength; i += FRAME_SIZE) frames.push(buffer.slice(i, i + FRAME_SIZE))
    return frames
  }
  const receive = (frames: ArrayBuffer[]) => {
    for (const frame of frames) server.line.events.onFrame(frame)
    net.update(0)
  }
  const decode = () => {
    for (const { name, packed, body } of bodies) protocol.decode(name, packed ? unzlibSync(body) : body)
  }
  const rounds = 60
  const received: number[] = []
  const decoded: number[] = []
  for (let i = 0; i < rounds; i++) {
    const frames = cut()
    received.push(timeOf(() => receive(frames)))
    decoded.push(timeOf(decode))
  }
  if (heard !== rounds * recording.length) throw new Error(`${heard} messages heard`)
  const receivedMs = median(received)
  const decodedMs = median(decoded)
  return { receivedMs, decodedMs, ratio: receivedMs / decodedMs }
}

/** A minute of play: mostly small pushes, now and then a list, and the whole bag once. */
function record(protocol: Protocol) {
  const messages: { name: ReplyName; id: number; body: Uint8Array }[] = []
  const add = <K extends ReplyName>(name: K, message: Messages[K]) =>
    messages.push({
      name,
      id: protocol.MSG_TO_ID_MAP[name.replace(/_s2c$/, "_c2s")]!,
      body: protocol.encode(name, message),
    })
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
  add("goods.goods_info_s2c", {
    goods_list: Array.from({ length: 300 }, (_, i) => ({ goods_id: 9e9 + i, goods_gtid: 1000 + i, num: i * i })),
  })
  add("equip.equip_info_s2c", { equip_list: Array.from({ length: 60 }, (_, i) => equip(i)) })
  for (let i = 0; i < 600; i++) {
    add("main_chapter.main_chapter_kill_reward_s2c", { reward_list: [reward(i)] })
    if (i % 3 === 0) add("role.role_resource_change_s2c", { change_info: [reward(i), reward(i + 1)] })
    if (i % 5 === 0) add("equip.equip_change_s2c", { type: 2, change_list: [equip(i)], sub_type: 1 })
    if (i % 10 === 0)
      add("role.role_total_sp_update_s2c", {
        list: Array.from({ length: 30 }, (_, k) => ({ k, v: k * i })),
        attr_obj: [],
      })
    if (i % 20 === 0) add("task.task_update_s2c", { task_list: [{ type: 1, task_id: i, state: 1, count: i }] })
  }
  return messages
}

function timeOf(work: () => void): number {
  const start = performance.now()
  work()
  return performance.now() - start
}

function median(values: number[]): number {
  return values.sort((a, b) => a - b)[values.length >> 1]!
}

if (process.argv[1]?.endsWith("bench/net.ts")) {
  const { receivedMs, decodedMs, ratio } = benchNet()
  console.log(
    `received in ${receivedMs.toFixed(2)} ms, decoded in ${decodedMs.toFixed(2)} ms: ${ratio.toFixed(2)} (at most ${LIMIT})`,
  )
  if (ratio > LIMIT) process.exitCode = 1
}
