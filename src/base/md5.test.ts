/*
 * Compares md5 with the hash from Node.js.
 */
import { createHash } from "node:crypto"
import { expect, it } from "vitest"
import { md5 } from "./md5"

it("returns the same as Node.js for texts of any length", () => {
  for (let length = 0; length < 200; length++) {
    // The fox takes two UTF-16 units, so length 4 is cut to 3.
    const text = "aß漢🦊".repeat(length).slice(0, length - (length % 5 === 4 ? 1 : 0))
    expect(md5(text)).toBe(createHash("md5").update(text).digest("hex"))
  }
})
