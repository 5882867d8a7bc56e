import protobuf from "protobufjs/light"
import type { Messages } from "../../../build/generated/messages"

// Decodes 64-bit fields as numbers. The library reads this setting only once, before the first type.
Object.assign(protobuf.util, { Long: null })
protobuf.configure()

// Replaces invalid characters in texts, instead of rejecting the whole message.
Object.assign(protobuf.Reader.prototype, {
  stringVerify(this: protobuf.Reader) {
    return this.string()
  },
})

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
  nested: protobuf.INamespace["nested"]
}

/** Encodes and decodes the messages between client and game server, and maps their names to ids. */
export class Protocol {
  /** Ids by request name: 257 for "login.role_login_c2s". */
  readonly MSG_TO_ID_MAP: Partial<Record<string, number>> = {}
  /** Reply names by id: "login.role_login_s2c" for 257. */
  readonly ID_TO_MSG_DICT: Partial<Record<number, ReplyName>> = {}
  readonly #root: protobuf.Root
  readonly #types = new Map<string, protobuf.Type>()

  constructor({ ids, nested }: ProtocolDescriptor) {
    this.#root = protobuf.Root.fromJSON({ nested })
    for (const [name, id] of Object.entries(ids)) {
      this.MSG_TO_ID_MAP[name.replace(/s2c$/, "c2s")] = id
      // Uses the existing string: looking up listeners by a concatenated one is much slower.
      this.ID_TO_MSG_DICT[id] = name as ReplyName
    }
  }

  encode<K extends MessageName>(name: K, message: Messages[K]): Uint8Array {
    return this.#type(name).encode(message).finish()
  }

  /**
   * Returns a plain object with all fields. Fields that weren't sent are 0 or empty, and so are the fields of nested
   * records. Exceptions: missing `optional` fields stay undefined, and if a message consists of one record, it is null.
   */
  decode<K extends MessageName>(name: K, body: Uint8Array): Messages[K] {
    const type = this.#type(name)
    return type.toObject(type.decode(body), { defaults: true }) as Messages[K]
  }

  /** Parses a message from JSON and adds missing fields. Unknown fields stay unchanged. */
  read<K extends MessageName>(name: K, text: string): Messages[K] {
    const record = text ? JSON.parse(text) : {}
    if (this.#root.lookup(name)) complete(this.#type(name), record)
    return record
  }

  /** Whether a message consists of one record that wasn't sent. */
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

/** Returns the field of a message that consists of one record. */
function subjectOf({ fieldsArray: [first, second] }: protobuf.Type): protobuf.Field | undefined {
  return first && !second && !first.repeated && !first.partOf && isRecord(first) ? first : undefined
}

/** Types whose fields have their defaults. */
const prepared = new WeakSet<protobuf.Type>()

/** Sets the value for records that weren't sent. Without this the library returns null. */
function setDefault(field: protobuf.Field): void {
  if (!isRecord(field)) return
  const type = field.resolvedType as protobuf.Type
  if (!prepared.has(type)) {
    prepared.add(type)
    type.fieldsArray.forEach(setDefault)
  }
  if (!field.repeated && !field.partOf) field.typeDefault = complete(type, {})
}

/** Adds missing fields. */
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
