import { ByteArray } from "../base/ByteArray"
import { printLogException } from "../base/log"
import { inflate, MessageTooLong } from "../base/wire/inflate"
import { scramble } from "../base/wire/scramble"
import { HEAD_SIZE } from "../config/contract/packets"

type Bytes = Uint8Array<ArrayBuffer>

interface PacketReceiver {
  reciveMsg(id: number, body: Bytes): void
}

const LENGTH_SIZE = 4
/** Largest accepted packet length, in bytes. A larger value means that the stream is corrupt. */
const MAX_LENGTH = 1 << 24
const COMPRESSED = 1

/** Splits the byte stream of one connection into packets, and builds the packets to send. */
export class IOHandler {
  #lastSequenceNumber = 1
  /** Start of an incomplete packet. */
  #buffer: ByteArray | null = null

  constructor(private readonly client: PacketReceiver) {}

  /**
   * Delivers all packets that the frame completes. Returns false if the frame only added bytes to an incomplete packet:
   * a packet that never ends must not keep the connection alive. Throws if the stream is corrupt.
   */
  onDataRead(frame: ArrayBuffer): boolean {
    const bytes = new Uint8Array(frame)
    const partial = this.#buffer
    let start = this.#completePartial(bytes)
    while (start < bytes.length) {
      const end = start + sizeAt(bytes, start)
      if (end > bytes.length) {
        this.#buffer = new ByteArray(bytes.slice(start))
        this.#buffer.position = this.#buffer.length
        break
      }
      this.#dispatch(bytes, start, end)
      start = end
    }
    return !partial || this.#buffer !== partial
  }

  /** Builds the packet of a message. Scrambles the given body in place. */
  genPacket(id: number, body: Uint8Array): ByteArray {
    this.#lastSequenceNumber = this.#lastSequenceNumber === 0xffff ? 1 : this.#lastSequenceNumber + 1
    scramble(id, body)
    const packet = new ByteArray(new Uint8Array(LENGTH_SIZE + 4 + body.length))
    packet.writeInt(4 + body.length)
    packet.writeShort(this.#lastSequenceNumber)
    packet.writeShort(id)
    packet.writeBytes(body)
    return packet
  }

  /** Adds bytes to the incomplete packet of earlier frames. Returns how many bytes were used. */
  #completePartial(bytes: Bytes): number {
    let start = 0
    while (this.#buffer && start < bytes.length) {
      const held = this.#buffer
      const size = sizeAt(held.bytes, 0)
      const wanted = (size === Number.POSITIVE_INFINITY ? LENGTH_SIZE : size) - held.length
      const taken = Math.min(wanted, bytes.length - start)
      held.writeBytes(bytes, start, taken)
      start += taken
      if (held.length < sizeAt(held.bytes, 0)) continue
      this.#buffer = null
      this.#dispatch(held.bytes, 0, held.length)
    }
    return start
  }

  /** Logs and skips a packet that fails. Throws if its unpacked body would be too large. */
  #dispatch(bytes: Bytes, start: number, end: number): void {
    try {
      const id = (bytes[start + 4]! << 8) | bytes[start + 5]!
      const flag = bytes[start + 6]
      const body = bytes.subarray(start + LENGTH_SIZE + HEAD_SIZE, end)
      scramble(id, body)
      this.client.reciveMsg(id, flag === COMPRESSED ? inflate(body) : body)
    } catch (error) {
      if (error instanceof MessageTooLong) throw error
      printLogException(error)
    }
  }
}

/** Returns the packet's size in bytes with its length field, or infinity while that field is incomplete. */
function sizeAt(bytes: Uint8Array, start: number): number {
  if (bytes.length - start < LENGTH_SIZE) return Number.POSITIVE_INFINITY
  const length = (bytes[start]! << 24) | (bytes[start + 1]! << 16) | (bytes[start + 2]! << 8) | bytes[start + 3]!
  if (length < HEAD_SIZE || length > MAX_LENGTH) throw new RangeError(`invalid packet length: ${length}`)
  return LENGTH_SIZE + length
}
