import { constants, createContext } from "node:vm"

/** The global scope of one client. What its classes published is found by the same names as in the client's own code. */
export type Realm = typeof globalThis & {
  /** The modules of the first script, by their path below src. */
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
 * An empty realm with what every device offers. Byte arrays are the outside's own, so that blocks of bytes may pass in
 * and out and still be what they are.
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

/** Chance that falls the same way in every run. */
export function dice(seed = 39): () => number {
  let state = seed
  return () => {
    state = (state * 48_271) % 2_147_483_647
    return state / 2_147_483_647
  }
}
