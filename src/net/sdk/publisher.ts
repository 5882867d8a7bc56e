import { simulatedPublisher } from "./simulated"

/** How the publisher's services answer. */
export const ZephCode = { SUCC: 0, FAIL: 1, CANCEL: 2 } as const

type PublisherAnswer = (code: number, message: string, data: Record<string, unknown>) => void

/** The publisher's own library: one door, through which everything is called by its name. */
export interface PublisherSdk {
  invoke(name: string, params?: object, answer?: PublisherAnswer): void
}

declare global {
  /** A real one is set before the game's script runs. */
  var ZephSDK: PublisherSdk
}

globalThis.ZephSDK ??= simulatedPublisher
