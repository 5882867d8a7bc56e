import { constants, createContext } from "node:vm"

/** The global scope of one client, with the same names as in the client's own code. */
export type Realm = typeof globalThis & {
  /** The modules of the boot script, by their path in `src`. */
  shared: {
    "engine/platform": typeof import("../../src/engine/platform")
    "engine/scene": typeof import("../../src/engine/scene")
    "engine/input": typeof import("../../src/engine/input")
    "engine/frame": typeof import("../../src/engine/frame")
    "base/deployment": typeof import("../../src/base/deployment")
  }
  boot(): void
}

/**
 * Creates a global scope with the functions that every device has. Byte arrays have the same classes as outside, so
 * that `instanceof` works for data that is passed in or out.
 */
export function realmOf(more: object): Realm {
  const realm = createContext(constants.DONT_CONTEXTIFY) as Realm
  Object.assign(realm, {
    ArrayBuffer,
    Uint8Array,
    Int32Array,
    Uint16Array,
    Float32Array,
    DataView,
    TextDecoder,
    btoa,
    atob,
    TextEncoder,
    URL,
    URLSearchParams,
    queueMicrotask,
    ...more,
  })
  realm.Math.random = dice()
  return realm
}

/** Returns a function that replaces `Math.random` and gives the same sequence in every run. */
export function dice(seed = 39): () => number {
  let state = seed
  return () => {
    state = (state * 48_271) % 2_147_483_647
    return state / 2_147_483_647
  }
}
