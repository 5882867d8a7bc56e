/** Round constants: the first 32 fractional bits of the cube roots of the first 64 primes. */
const K = new Int32Array(64)
/** The initial hash: the first 32 fractional bits of the square roots of the first 8 primes. */
const INITIAL = new Int32Array(8)

const fraction = (root: number) => ((root - Math.floor(root)) * 2 ** 32) | 0
for (let n = 2, count = 0; count < 64; n++) {
  let isPrime = true
  for (let i = 2; i * i <= n; i++) if (n % i === 0) isPrime = false
  if (!isPrime) continue
  if (count < 8) INITIAL[count] = fraction(Math.sqrt(n))
  K[count++] = fraction(Math.cbrt(n))
}

/** Returns the SHA-256 checksum in hexadecimal. Unlike `crypto.subtle`, it is synchronous and available everywhere. */
export function sha256(bytes: Uint8Array): string {
  const length = Math.ceil((bytes.length + 9) / 64) * 64
  const tail = new Uint8Array(length - (bytes.length & ~63))
  tail.set(bytes.subarray(bytes.length & ~63))
  tail[bytes.length & 63] = 0x80
  const end = new DataView(tail.buffer, tail.length - 8)
  end.setUint32(0, Math.floor(bytes.length / 2 ** 29))
  end.setUint32(4, (bytes.length * 8) >>> 0)

  const hash = INITIAL.slice()
  const words = new Int32Array(64)
  const whole = new DataView(bytes.buffer, bytes.byteOffset, bytes.length & ~63)
  for (let at = 0; at < whole.byteLength; at += 64) digest(whole, at, hash, words)
  for (let at = 0, last = new DataView(tail.buffer); at < tail.length; at += 64) digest(last, at, hash, words)
  return Array.from(hash, word => (word >>> 0).toString(16).padStart(8, "0")).join("")
}

// Several megabytes are checked before the game starts. Signed integers in local variables make this twice as fast.
function digest(data: DataView, at: number, hash: Int32Array, words: Int32Array): void {
  for (let i = 0; i < 16; i++) words[i] = data.getInt32(at + i * 4)
  for (let i = 16; i < 64; i++) {
    const x = words[i - 15]!
    const y = words[i - 2]!
    const s0 = ((x >>> 7) | (x << 25)) ^ ((x >>> 18) | (x << 14)) ^ (x >>> 3)
    const s1 = ((y >>> 17) | (y << 15)) ^ ((y >>> 19) | (y << 13)) ^ (y >>> 10)
    words[i] = (words[i - 16]! + s0 + words[i - 7]! + s1) | 0
  }
  let a = hash[0]!
  let b = hash[1]!
  let c = hash[2]!
  let d = hash[3]!
  let e = hash[4]!
  let f = hash[5]!
  let g = hash[6]!
  let h = hash[7]!
  for (let i = 0; i < 64; i++) {
    const s1 = ((e >>> 6) | (e << 26)) ^ ((e >>> 11) | (e << 21)) ^ ((e >>> 25) | (e << 7))
    const t1 = (h + s1 + ((e & f) ^ (~e & g)) + K[i]! + words[i]!) | 0
    const s0 = ((a >>> 2) | (a << 30)) ^ ((a >>> 13) | (a << 19)) ^ ((a >>> 22) | (a << 10))
    const t2 = (s0 + ((a & b) ^ (a & c) ^ (b & c))) | 0
    h = g
    g = f
    f = e
    e = (d + t1) | 0
    d = c
    c = b
    b = a
    a = (t1 + t2) | 0
  }
  hash[0]! += a
  hash[1]! += b
  hash[2]! += c
  hash[3]! += d
  hash[4]! += e
  hash[5]! += f
  hash[6]! += g
  hash[7]! += h
}
