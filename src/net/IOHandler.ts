import { ByteArray } from "../base/ByteArray"
import { printLogException } from "../base/log"
import { inflate, TooLong } from "../base/wire/inflate"
import { scramble } from "../base/wire/scramble"

type Bytes = Uint8Array<ArrayBuffer>

interface PacketReceiver {
  reciveMsg(id: number, body: Bytes): void
}

const LENGTH_SIZE = 4
/** Message id and compression flag: every packet of the server has them. */
const HEAD_SIZE = 3
/** No message is anywhere near it; a longer packet is a stream out of step. */
const LONGEST = 1 << 24
const COMPRESSED = 1

/** Cuts one connection's stream into packets, and makes packets of what is sent. */
export class IOHandler {
  /** The last sequence number handed out. */
  #sendMsgID = 1
  /** The start of a packet whose rest is still to come. */
  #buffer: ByteArray | null = null

  constructor(private readonly client: PacketReceiver) {}

  /**
   * Delivers every packet that the frame completes before it returns. Answers false when the frame only added to a packet
   * begun earlier: one that never ends is no better than silence. Throws when the stream makes no sense.
   */
  onDataRead(frame: ArrayBuffer): boolean {
    const bytes = new Uint8Array(frame)
    const begun = this.#buffer
    let start = this.#completeBegun(bytes)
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
    return !begun || this.#buffer !== begun
  }

  /** The packet that carries a message. The given body is left scrambled. */
  genPacket(id: number, body: Uint8Array): ByteArray {
    this.#sendMsgID = this.#sendMsgID === 0xffff ? 1 : this.#sendMsgID + 1
    scramble(id, body)
    const packet = new ByteArray(new Uint8Array(LENGTH_SIZE + 4 + body.length))
    packet.writeInt(4 + body.length)
    packet.writeShort(this.#sendMsgID)
    packet.writeShort(id)
    packet.writeBytes(body)
    return packet
  }

  /** Gives the packet begun in earlier frames what it needs, and answers how many bytes that took. */
  #completeBegun(bytes: Bytes): number {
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

  /** A packet that fails is lost; the next one is read as if nothing had happened. Nobody sends one beyond all measure by mistake. */
  #dispatch(bytes: Bytes, start: number, end: number): void {
    try {
      const id = (bytes[start + 4]! << 8) | bytes[start + 5]!
      const flag = bytes[start + 6]
      const body = bytes.subarray(start + LENGTH_SIZE + HEAD_SIZE, end)
      scramble(id, body)
      this.client.reciveMsg(id, flag === COMPRESSED ? inflate(body) : body)
    } catch (error) {
      if (error instanceof TooLong) throw error
      printLogException(error)
    }
  }
}

/** Bytes of the packet that begins there, its length field included; endless while that field is not complete. */
function sizeAt(bytes: Uint8Array, start: number): number {
  if (bytes.length - start < LENGTH_SIZE) return Number.POSITIVE_INFINITY
  const length = (bytes[start]! << 24) | (bytes[start + 1]! << 16) | (bytes[start + 2]! << 8) | bytes[start + 3]!
  if (length < HEAD_SIZE || length > LONGEST) throw new RangeError(`a packet of ${length} bytes`)
  return LENGTH_SIZE + length
}
