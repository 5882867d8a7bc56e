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

/** What is said to the server; as `json` it travels inside the wrapper that some features use. */
export interface Request<K extends RequestName = RequestName> {
  readonly name: K
  readonly body: Messages[K]
  readonly json: boolean
}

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

  /**
   * A plain record with every field: what was not sent is 0 or empty, records too. Only `optional` fields stay away, since
   * that means something, and the one record that a whole message is about is null.
   */
  decode<K extends MessageName>(name: K, body: Uint8Array): Messages[K] {
    const type = this.#type(name)
    return type.toObject(type.decode(body), { defaults: true }) as Messages[K]
  }

  /** Reads a message from JSON. What the descriptor doesn't know stays as it came. */
  read<K extends MessageName>(name: K, text: string): Messages[K] {
    const record = text ? JSON.parse(text) : {}
    if (this.#root.lookup(name)) complete(this.#type(name), record)
    return record
  }

  /** Whether the one record that a message is about was left out, so that it says nothing. */
  isBlank<K extends MessageName>(name: K, message: Messages[K]): boolean {
    const type = this.#types.get(name)
    const subject = type && subjectOf(type)
    return subject !== undefined && !message[subject.name as keyof Messages[K]]
  }

  #type(name: string): protobuf.Type {
    let type = this.#types.get(name)
    if (!type) {
      type = this.#root.lookupType(name)
      type.fieldsArray.forEach(setDefault)
      const subject = subjectOf(type)
      if (subject) subject.typeDefault = null
      this.#types.set(name, type)
    }
    return type
  }
}

function isRecord(field: protobuf.Field): boolean {
  return field.resolve().resolvedType instanceof protobuf.Type
}

function subjectOf({ fieldsArray: [first, second] }: protobuf.Type): protobuf.Field | undefined {
  return first && !second && !first.repeated && !first.partOf && isRecord(first) ? first : undefined
}

/** Records whose fields have their defaults. */
const prepared = new WeakSet<protobuf.Type>()

/** The library reads a record that wasn't sent as its field's default, which is null unless it is set before the first message. */
function setDefault(field: protobuf.Field): void {
  if (!isRecord(field)) return
  const type = field.resolvedType as protobuf.Type
  if (!prepared.has(type)) {
    prepared.add(type)
    type.fieldsArray.forEach(setDefault)
  }
  if (!field.repeated && !field.partOf) field.typeDefault = complete(type, {})
}

function complete(type: protobuf.Type, record: Record<string, unknown>): Record<string, unknown> {
  for (const field of type.fieldsArray) {
    const value = record[field.name] ?? null
    const inner = isRecord(field) ? (field.resolvedType as protobuf.Type) : null
    if (value === null) {
      const { partOf, repeated, typeDefault } = field
      if (!partOf) record[field.name] = repeated ? [] : inner && typeDefault ? complete(inner, {}) : typeDefault
    } else if (inner)
      for (const each of (field.repeated ? value : [value]) as Record<string, unknown>[]) complete(inner, each)
  }
  return record
}
