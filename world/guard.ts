import { printLogException } from "../src/base/log"
import type { Feature } from "./Feature"

/** Runs a hook of a feature. An error is logged with the feature's name and doesn't stop the other features. */
export function guard<T>({ name }: Feature, hook: () => T): T | undefined {
  try {
    return hook()
  } catch (error) {
    printLogException(error, `world: ${name}`)
    return undefined
  }
}
