import { zlibSync } from "fflate"
import { scramble } from "../base/wire/scramble"
import { type Platform, type SocketEvents, setPlatform } from "../engine/platform"

/** For tests: the other end of every line the client opens, and the clock both live by. */
export class TestServer {
  time = 1000
  /** How far the device's clock was set. */
  clock = 0
  /** Like a browser that doesn't take an address. */
  refuses = false
  /** Lines in the order they were opened. */
  readonly lines: TestLine[] = []

  constructor(more: Partial<Platform> = {}) {
    const platform: Partial<Platform> = {
      now: () => this.time,
      date: () => this.time + this.clock,
      timeZoneOffset: () => 0,
      openSocket: (url, events) => {
        if (this.refuses) throw new SyntaxError(`"${url}" is no address for a line`)
        const line = new TestLine(url, events)
        this.lines.push(line)
        return line
      },
      ...more,
    }
    setPlatform(platform as Platform)
  }

  get line(): TestLine {
    return this.lines.at(-1)!
  }
}

export class TestLine {
  readonly received: Uint8Array[] = []
  isClosed = false

  constructor(
    readonly url: string,
    readonly events: SocketEvents,
  ) {}

  send(frame: ArrayBuffer): void {
    this.received.push(new Uint8Array(frame))
  }

  close(): void {
    this.isClosed = true
  }

  /** Id and plain body of the packets received since the last call; the opening byte is no packet. */
  takePackets(): { number: number; id: number; body: Uint8Array }[] {
    const frames = this.received.splice(0).filter(frame => frame.length > 1)
    return frames.map(frame => {
      const view = new DataView(frame.buffer)
      const id = view.getUint16(6)
      const body = frame.subarray(8)
      scramble(id, body)
      return { number: view.getUint16(4), id, body }
    })
  }

  push(...packets: Uint8Array[]): void {
    this.events.onFrame(Uint8Array.from(packets.flatMap(packet => [...packet])).buffer)
  }
}

/** A packet as the game server writes it. */
export function serverPacket(id: number, body: Uint8Array, compressed = false): Uint8Array {
  const content = compressed ? zlibSync(body) : Uint8Array.from(body)
  scramble(id, content)
  const packet = new Uint8Array(7 + content.length)
  const view = new DataView(packet.buffer)
  view.setInt32(0, 3 + content.length)
  view.setUint16(4, id)
  view.setUint8(6, compressed ? 1 : 0)
  packet.set(content, 7)
  return packet
}
