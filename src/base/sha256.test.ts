/*
 * Compares sha256 with Node.js around the block limits.
 */
import { createHash, randomBytes } from "node:crypto"
import { expect, it } from "vitest"
import { sha256 } from "./sha256"

it("returns the same as Node.js", () => {
  for (const length of [0, 1, 55, 56, 63, 64, 65, 119, 120, 1000, 100_003]) {
    // Gives the view a nonzero byteOffset, which sha256 must respect.
    const bytes = randomBytes(length + 3).subarray(3)
    expect(sha256(bytes), `${length} bytes`).toBe(createHash("sha256").update(bytes).digest("hex"))
  }
})
