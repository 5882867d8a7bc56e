import protobuf from "protobufjs/light"
import type { Messages } from "../../../build/generated/messages"

// 64-bit fields are plain numbers. The library reads this setting once, so it comes before the first type.
Object.assign(protobuf.util, { Long: null })
protobuf.configure()

// A text with a broken letter is read with a mark in its place: the rest of the message is still good.
Object.assign(protobuf.Reader.prototype, {
  stringVerify(this: protobuf.Reader) {
    return this.string()
  },
})

type MessageName = keyof Messages
export type RequestName = Extract<MessageName, `${string}_c2s`>
export type ReplyName = Extract<MessageName, `${string}_s2c`>

/** The content of "config/proto", as tools/protocol.ts writes it. */
export interface ProtocolDescriptor {
  /** By the reply's name; the request has the same id. */
  ids: Record<string, number>
  nested: protobuf.INamespace["nested"]
}

/** The messages between client and game server: which id each has, and how it becomes bytes and back. */
export class Protocol {
  /** 257 for "login.role_login_c2s". */
  readonly MSG_TO_ID_MAP: Partial<Record<string, number>> = {}
  /** "login.role_login_s2c" for 257. */
  readonly ID_TO_MSG_DICT: Partial<Record<number, ReplyName>> = {}
  readonly #root: protobuf.Root
  readonly #types = new Map<string, protobuf.Type>()

  constructor({ ids, nested }: ProtocolDescriptor) {
    this.#root = protobuf.Root.fromJSON({ nested })
    for (const [name, id] of Object.entries(ids)) {
      this.MSG_TO_ID_MAP[name.replace(/s2c$/, "c2s")] = id
      // A key rather than a text put together here: looking up listeners by it is much faster.
      this.ID_TO_MSG_DICT[id] = name as ReplyName
    }
  }

  encode<K extends MessageName>(name: K, message: Messages[K]): Uint8Array {
    return this.#type(name).encode(message).finish()
  }

  /** A plain record with every field: what was not sent is 0, empty, or null for an optional record. */
  decode<K extends MessageName>(name: K, body: Uint8Array): Messages[K] {
    const type = this.#type(name)
    return type.toObject(type.decode(body), { defaults: true }) as Messages[K]
  }

  #type(name: string): protobuf.Type {
    let type = this.#types.get(name)
    if (!type) {
      type = this.#root.lookupType(name)
      this.#types.set(name, type)
    }
    return type
  }
}
