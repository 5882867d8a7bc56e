import protobuf from "protobufjs/minimal"

// Reads 64-bit fields as numbers.
Object.assign(protobuf.util, { Long: null })
protobuf.configure()

type Reader = protobuf.Reader
type Writer = protobuf.Writer
type Message = Record<string, unknown>

/** Fields by name, as protobufjs describes them in JSON. */
export type FieldDescriptors = Record<
  string,
  { id: number; type: string; rule?: string; options?: { proto3_optional?: boolean } }
>

interface ValueType {
  readonly wireType: number
  /** Returns the value of a field that wasn't sent. */
  create(): unknown
  /** Reads a value. If a record is sent in several parts, `previous` contains the earlier ones. */
  read(reader: Reader, previous?: unknown): unknown
  write(writer: Writer, value: unknown): void
}

interface Field {
  readonly name: string
  readonly type: ValueType
}

/** The wire type of values that begin with their length: texts, records, and lists of numbers. */
const DELIMITED = 2

/** The types of fields that aren't records. */
export const scalarTypes: Readonly<Record<string, ValueType>> = {
  int32: { wireType: 0, create: () => 0, read: r => r.int32(), write: (w, value: number) => w.int32(value) },
  int64: { wireType: 0, create: () => 0, read: r => r.int64(), write: (w, value: number) => w.int64(value) },
  bool: { wireType: 0, create: () => false, read: r => r.bool(), write: (w, value: boolean) => w.bool(value) },
  double: { wireType: 1, create: () => 0, read: r => r.double(), write: (w, value: number) => w.double(value) },
  string: { wireType: DELIMITED, create: () => "", read: r => r.string(), write: (w, text: string) => w.string(text) },
}

/** Encodes and decodes messages or records of one type. */
export class MessageType implements ValueType {
  readonly wireType = DELIMITED
  /** The name of the only field, if it is a record. It is null until it is sent. */
  readonly subject?: string
  /** Fields by id. */
  readonly #fields = new Map<number, Field>()
  /** Values of fields that weren't sent. Lists and records are missing here, because each message needs its own. */
  readonly #defaults: Message = {}
  readonly #lists: string[] = []
  readonly #records: Field[] = []

  constructor(descriptors: FieldDescriptors, findRecord: (name: string) => MessageType) {
    for (const [name, { id, type: typeName, rule, options }] of Object.entries(descriptors)) {
      const type = scalarTypes[typeName] ?? findRecord(typeName)
      const field = { name, type }
      this.#fields.set(id, field)
      if (options?.proto3_optional) continue
      if (rule === "repeated") this.#lists.push(name)
      else if (type instanceof MessageType) this.#records.push(field)
      else this.#defaults[name] = type.create()
    }
    if (this.#fields.size === 1 && this.#records.length) {
      this.subject = this.#records.pop()!.name
      this.#defaults[this.subject] = null
    }
  }

  encode(message: Message): Uint8Array {
    const writer = protobuf.Writer.create()
    this.#writeFields(writer, message)
    return writer.finish()
  }

  decode(body: Uint8Array): Message {
    return this.#readFields(protobuf.Reader.create(body), this.create())
  }

  /** Returns a message of which no field was sent. */
  create(): Message {
    const message = { ...this.#defaults }
    for (const name of this.#lists) message[name] = []
    for (const { name, type } of this.#records) message[name] = type.create()
    return message
  }

  /** Adds missing fields, also to nested records. */
  complete(message: Message): void {
    for (const { name, type } of this.#fields.values()) {
      const value = message[name] ?? []
      if (type instanceof MessageType)
        for (const record of Array.isArray(value) ? value : [value]) type.complete(record)
    }
    for (const [name, value] of Object.entries(this.create())) message[name] ??= value
  }

  read(reader: Reader, previous?: Message | null): Message {
    return readDelimited(reader, () => this.#readFields(reader, previous ?? this.create()))
  }

  write(writer: Writer, message: Message): void {
    writer.fork()
    this.#writeFields(writer, message)
    writer.ldelim()
  }

  #readFields(reader: Reader, message: Message): Message {
    while (reader.pos < reader.len) {
      const tag = reader.tag()
      const id = tag >>> 3
      const wireType = tag & 7
      const field = this.#fields.get(id)
      const value = field && message[field.name]
      if (field?.type.wireType === wireType) {
        if (Array.isArray(value)) value.push(field.type.read(reader))
        else message[field.name] = field.type.read(reader, value)
      } else if (field && Array.isArray(value) && wireType === DELIMITED)
        readDelimited(reader, () => {
          while (reader.pos < reader.len) value.push(field.type.read(reader))
        })
      else reader.skipType(wireType, 0, id)
    }
    return message
  }

  #writeFields(writer: Writer, message: Message): void {
    for (const [id, { name, type }] of this.#fields) {
      const value = message[name] ?? null
      if (value === null || value === this.#defaults[name]) continue
      const tag = (id << 3) | type.wireType
      if (!Array.isArray(value)) type.write(writer.uint32(tag), value)
      else if (type.wireType === DELIMITED) for (const each of value) type.write(writer.uint32(tag), each)
      else if (value.length) {
        writer.uint32((id << 3) | DELIMITED).fork()
        for (const each of value) type.write(writer, each)
        writer.ldelim()
      }
    }
  }
}

/** Reads a length, and limits the reader to it while `read` runs. */
function readDelimited<T>(reader: Reader, read: () => T): T {
  const { len } = reader
  const end = reader.size() + reader.pos
  if (end > len) throw new RangeError(`value ends at ${end} of ${len}`)
  reader.len = end
  const value = read()
  reader.len = len
  return value
}
