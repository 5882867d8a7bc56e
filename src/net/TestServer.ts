import { zlibSync } from "fflate"
import { scramble } from "../base/wire/scramble"
import { type Platform, type SocketEvents, setPlatform } from "../engine/platform"

/** The server for tests of the network. It records all connections of the client and controls the clock. */
export class TestServer {
  time = 1000
  /** Offset of the device's clock, in milliseconds. */
  clock = 0
  /** Whether opening a connection throws, as browsers do for invalid URLs. */
  refuses = false
  /** All connections, in the order of their opening. */
  readonly connections: TestConnection[] = []

  constructor(more: Partial<Platform> = {}) {
    const platform: Partial<Platform> = {
      now: () => this.time,
      date: () => this.time + this.clock,
      timeZoneOffset: () => 0,
      openSocket: (url, events) => {
        if (this.refuses) throw new SyntaxError(`"${url}" is not a valid URL`)
        const connection = new TestConnection(url, events)
        this.connections.push(connection)
        return connection
      },
      ...more,
    }
    setPlatform(platform as Platform)
  }

  get connection(): TestConnection {
    return this.connections.at(-1)!
  }
}

export class TestConnection {
  readonly received: Uint8Array[] = []
  isClosed = false

  get readyState(): number {
    return this.isClosed ? 3 : 1
  }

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

  /** Returns the packets received since the last call, with unscrambled bodies. Skips the opening byte. */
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

/** Builds a packet like the game server's. */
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
