import type { Messages } from "../../../build/generated/messages"
import { type FieldDescriptors, MessageType } from "./MessageType"

type MessageName = keyof Messages
export type RequestName = Extract<MessageName, `${string}_c2s`>
export type ReplyName = Extract<MessageName, `${string}_s2c`>

/** A message to the server. With `json`, it is sent as JSON inside of `json_proto_c2s`, as some features require. */
export interface Request<K extends RequestName = RequestName> {
  readonly name: K
  readonly body: Messages[K]
  readonly json: boolean
}

/** The content of "config/proto", which tools/protocol.ts generates. */
export interface ProtocolDescriptor {
  /** Ids by the reply's name. Requests have the same id as their replies. */
  ids: Record<string, number>
  /** The messages and records of each package. */
  nested: Record<string, { nested: Record<string, { fields: FieldDescriptors }> }>
}

/** Encodes and decodes the messages between client and game server, and maps their names to ids. */
export class Protocol {
  /** Ids by request name: 257 for "login.role_login_c2s". */
  readonly MSG_TO_ID_MAP: Partial<Record<string, number>> = {}
  /** Reply names by id: "login.role_login_s2c" for 257. */
  readonly ID_TO_MSG_DICT: Partial<Record<number, ReplyName>> = {}
  readonly #packages: ProtocolDescriptor["nested"]
  readonly #types = new Map<string, MessageType>()

  constructor({ ids, nested }: ProtocolDescriptor) {
    this.#packages = nested
    for (const [name, id] of Object.entries(ids)) {
      this.MSG_TO_ID_MAP[name.replace(/s2c$/, "c2s")] = id
      // Uses the existing string: looking up listeners by a concatenated one is much slower.
      this.ID_TO_MSG_DICT[id] = name as ReplyName
    }
  }

  encode<K extends MessageName>(name: K, message: Messages[K]): Uint8Array {
    return this.#type(name).encode(message)
  }

  /**
   * Returns a plain object with all fields. Fields that weren't sent are 0 or empty, and so are the fields of nested
   * records. Exceptions: missing `optional` fields stay undefined, and if a message consists of one record, it is null.
   */
  decode<K extends MessageName>(name: K, body: Uint8Array): Messages[K] {
    return this.#type(name).decode(body) as Messages[K]
  }

  /** Parses a message from JSON and adds missing fields. Unknown fields stay unchanged. */
  read<K extends MessageName>(name: K, text: string): Messages[K] {
    const record = text ? JSON.parse(text) : {}
    this.#type(name).complete(record)
    return record
  }

  /** Whether a message consists of one record that wasn't sent. */
  isBlank<K extends MessageName>(name: K, message: Messages[K]): boolean {
    const { subject } = this.#type(name)
    return subject !== undefined && !message[subject as keyof Messages[K]]
  }

  /** Types are prepared when they are first used: a player needs only a few hundred. */
  #type(name: string): MessageType {
    let type = this.#types.get(name)
    if (!type) {
      const [space = "", ownName = ""] = name.split(".")
      const { fields } = this.#packages[space]!.nested[ownName]!
      // Names without a package are from the same one.
      type = new MessageType(fields, record => this.#type(record.includes(".") ? record : `${space}.${record}`))
      this.#types.set(name, type)
    }
    return type
  }
}
