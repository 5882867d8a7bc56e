import { simulatedPublisher } from "./simulated"

/** Result codes of the publisher's SDK. */
export const ZephCode = { SUCC: 0, FAIL: 1, CANCEL: 2 } as const

type PublisherCallback = (code: number, message: string, data: Record<string, unknown>) => void

/** The publisher's SDK. All of its functions are called by name. */
export interface PublisherSdk {
  invoke(name: string, params?: object, callback?: PublisherCallback): void
}

declare global {
  /** A real SDK is set before the game's script runs. */
  var ZephSDK: PublisherSdk
}

globalThis.ZephSDK ??= simulatedPublisher
