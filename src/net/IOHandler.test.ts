/*
 * Tests how `IOHandler` cuts a byte stream into packets and numbers the ones it builds. Packets
 * from `serverPacket` are joined, cut into frames and fed to `onDataRead`; `client` puts what
 * comes out into `received`, which is compared with the wanted ids and texts. `received` and the
 * console mock are shared by the tests, so both are emptied before each one.
 */
import { beforeEach, expect, it, vi } from "vitest"
import { IOHandler } from "./IOHandler"
import { serverPacket } from "./TestServer"

const text = (value: string) => new TextEncoder().encode(value)
const long = "abc".repeat(40)
const received: [number, string][] = []
const client = {
  reciveMsg(id: number, body: Uint8Array) {
    if (id === 258) throw new Error("listener")
    received.push([id, new TextDecoder().decode(body)])
  },
}
const log = vi.spyOn(console, "error").mockImplementation(() => {})

beforeEach(() => {
  received.length = 0
  log.mockClear()
})

const stream = Buffer.concat([
  serverPacket(255, text("one")),
  serverPacket(256, text(long), true),
  serverPacket(3, text("")),
])
/**
 * Copies the bytes, because `IOHandler` unscrambles a body in place and `stream` is used again for
 * the next cut. The copy's buffer also holds nothing but this frame.
 */
const frameOf = (bytes: Uint8Array) => Uint8Array.from(bytes).buffer

it("delivers packets once and in order, wherever the stream is split", () => {
  const wanted = [
    [255, "one"],
    [256, long],
    [3, ""],
  ]
  for (let first = 0; first <= stream.length; first++) {
    for (let second = first; second <= stream.length; second += 5) {
      const reader = new IOHandler(client)
      for (const part of [stream.subarray(0, first), stream.subarray(first, second), stream.subarray(second)])
        reader.onDataRead(frameOf(part))
      expect(received.splice(0), `cut at ${first} and ${second}`).toEqual(wanted)
    }
  }
  const reader = new IOHandler(client)
  for (const byte of stream) reader.onDataRead(Uint8Array.of(byte).buffer)
  expect(received).toEqual(wanted)
})

it("skips only the packet that fails", () => {
  const broken = serverPacket(7, text(long), true)
  // Byte 7 is the first of the body, after four length bytes, two id bytes and the flag. The
  // length stays valid, so the next packet is still found.
  broken[7]! ^= 0xff
  const frame = Buffer.concat([
    serverPacket(1, text("a")),
    broken,
    serverPacket(258, text("b")),
    serverPacket(2, text("c")),
  ])
  new IOHandler(client).onDataRead(frameOf(frame))
  expect(received).toEqual([
    [1, "a"],
    [2, "c"],
  ])
  expect(log).toHaveBeenCalledTimes(2)
})

it.each([0, 2, -1, 0x7fffffff])("throws for a packet length of %i", length => {
  const frame = new DataView(new ArrayBuffer(12))
  frame.setInt32(0, length)
  expect(() => new IOHandler(client).onDataRead(frame.buffer)).toThrow(RangeError)
  const reader = new IOHandler(client)
  reader.onDataRead(frame.buffer.slice(0, 3))
  expect(() => reader.onDataRead(frame.buffer.slice(3))).toThrow(RangeError)
})

it("returns false if a frame only adds to an incomplete packet", () => {
  const reader = new IOHandler(client)
  // The first packet has 10 bytes: 7 before the body and 3 of text. Bytes 0 to 4 start it, byte 5
  // only adds to it, and bytes 6 to 10 complete it and start the second packet.
  const parts = [0, 5, 6, 11].map((start, i, all) => frameOf(stream.subarray(start, all[i + 1])))
  expect(parts.map(part => reader.onDataRead(part))).toEqual([true, false, true, true])
})

it("numbers packets from 2 to 65535, then from 1", () => {
  const writer = new IOHandler(client)
  const numberOf = () => new DataView(writer.genPacket(300, new Uint8Array(0)).buffer).getUint16(4)
  expect(new DataView(new IOHandler(client).genPacket(300, new Uint8Array(0)).buffer).getInt32(0)).toBe(4)
  expect([numberOf(), numberOf()]).toEqual([2, 3])
  // Uses up the numbers 4 to 65534, so the next packet gets the last one that fits into 16 bits.
  for (let i = 4; i < 65535; i++) writer.genPacket(1, new Uint8Array(0))
  expect([numberOf(), numberOf(), numberOf()]).toEqual([65535, 1, 2])
})
