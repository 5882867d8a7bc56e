/*
 * Keeps the content at the start of a store that may be larger, with a `DataView` over the same
 * memory for numbers. Reads claim their bytes through `#move` and writes through `#grow`. Both
 * advance the one shared position, so content that was just written can only be read after setting
 * `position` back. The store, the view and the length belong together and are replaced together
 * when the content is compressed or uncompressed, which also rewinds to 0.
 */
import { unzlibSync, zlibSync } from "fflate"

const utf8 = new TextDecoder()
const toUtf8 = new TextEncoder()

/**
 * A growing byte buffer with one position for reading and writing. Numbers are big-endian. Strings are UTF-8 after a
 * 32-bit length. Messages, packed tables, navigation meshes and world maps use this format.
 */
export class ByteArray {
  position = 0
  #store: Uint8Array<ArrayBuffer>
  #view: DataView
  #length: number

  constructor(bytes?: ArrayBuffer | Uint8Array<ArrayBuffer>) {
    // Given bytes are used without a copy, so writes change the caller's memory until the buffer
    // outgrows it. The 32 bytes of a new buffer are spare room, so its length is 0.
    this.#store = bytes instanceof Uint8Array ? bytes : bytes ? new Uint8Array(bytes) : new Uint8Array(32)
    this.#view = viewOf(this.#store)
    this.#length = bytes ? this.#store.length : 0
  }

  get length(): number {
    return this.#length
  }

  /** A view of the content. Changing it changes the buffer. */
  get bytes(): Uint8Array<ArrayBuffer> {
    return this.#store.subarray(0, this.#length)
  }

  /** The content as an `ArrayBuffer` of the same length. */
  get buffer(): ArrayBuffer {
    const { buffer, byteOffset } = this.#store
    // The result shares memory with this object only if the content fills the whole buffer. After
    // a single `writeInt`, the store has 32 bytes and the caller gets a copy of 4.
    const whole = byteOffset === 0 && buffer.byteLength === this.#length
    return whole ? buffer : buffer.slice(byteOffset, byteOffset + this.#length)
  }

  get bytesLeft(): number {
    return this.#length - this.position
  }

  /** Returns 0 if fewer than four bytes are left. */
  readInt(): number {
    // The position stays where it is in that case. The other readers throw a `RangeError` instead.
    return this.bytesLeft < 4 ? 0 : this.#view.getInt32(this.#move(4))
  }

  readShort(): number {
    return this.#view.getInt16(this.#move(2))
  }

  readByte(): number {
    return this.#view.getInt8(this.#move(1))
  }

  readFloat(): number {
    return this.#view.getFloat32(this.#move(4))
  }

  readString(): string {
    const length = this.readInt()
    const start = this.#move(length)
    return utf8.decode(this.#store.subarray(start, start + length))
  }

  readBytes(count: number): Uint8Array<ArrayBuffer> {
    const start = this.#move(count)
    // Copies the bytes, so later writes to this buffer don't change the result.
    return this.#store.slice(start, start + count)
  }

  writeInt(value: number): void {
    // `#grow` must run before `#view` is read, because it may replace the view. In a single
    // expression, the value would go to the old store.
    const start = this.#grow(4)
    this.#view.setInt32(start, value)
  }

  writeShort(value: number): void {
    const start = this.#grow(2)
    this.#view.setInt16(start, value)
  }

  writeByte(value: number): void {
    const start = this.#grow(1)
    this.#view.setInt8(start, value)
  }

  writeFloat(value: number): void {
    const start = this.#grow(4)
    this.#view.setFloat32(start, value)
  }

  writeString(text: string): void {
    const bytes = toUtf8.encode(text)
    // The length counts bytes, not characters: "ü" counts as 2.
    this.writeInt(bytes.length)
    this.writeBytes(bytes)
  }

  writeBytes(source: Uint8Array, offset = 0, count = source.length - offset): void {
    const start = this.#grow(count)
    this.#store.set(source.subarray(offset, offset + count), start)
  }

  compress(): void {
    this.#replace(zlibSync(this.bytes, { level: 9 }))
  }

  uncompress(): void {
    this.#replace(unzlibSync(this.bytes))
  }

  #replace(bytes: Uint8Array<ArrayBuffer>): void {
    this.#store = bytes
    this.#view = viewOf(bytes)
    this.#length = bytes.length
    this.position = 0
  }

  #move(count: number): number {
    const start = this.position
    // Checks before moving, so a failed read leaves the position unchanged. A negative count can
    // come from the length of a damaged string.
    if (count < 0 || start + count > this.#length)
      throw new RangeError(`${count} bytes requested, ${this.bytesLeft} left`)
    this.position = start + count
    return start
  }

  #grow(count: number): number {
    const start = this.position
    const end = start + count
    if (end > this.#store.length) {
      // Doubling keeps copies rare. From 32 bytes, an end of 33 gives 64, and an end of 100 gives
      // 100.
      const larger = new Uint8Array(Math.max(end, this.#store.length * 2))
      larger.set(this.bytes)
      this.#store = larger
      this.#view = viewOf(larger)
    }
    // Overwriting earlier content keeps the length: 4 bytes written at position 4 of 20 leave it
    // at 20.
    this.#length = Math.max(this.#length, end)
    this.position = end
    return start
  }
}

function viewOf(bytes: Uint8Array<ArrayBuffer>): DataView {
  return new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength)
}
