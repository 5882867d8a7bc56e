import { event } from "../base/event"

/**
 * Singletons of features that are still to be built, as far as others ask for them: any of them may be missing. Whoever
 * builds one declares it beside its class and takes its lines out here. Only `eventsToCome` is there when the game runs.
 */
declare global {
  /** Views that buttons, tabs and tables lead to before anybody has built them, with what they are opened with. */
  interface ViewsToCome {}

  interface Singletons {}
}

type None<T extends never> = T
/** A mistake here names a view that is built by now: take its line out above. */
export type BuiltByNow = None<keyof Views & keyof ViewsToCome>

/** What features to come will tell on `normalEvent`. Their builder declares these beside the others of the feature. */
export const eventsToCome = {
  /** What has become of the group buys that chat cards offer. */
  OnHalloweenGroupChatInfo: event("OnHalloweenGroupChatInfo"),
  WELFARE_VIP_UPDATE: event<[count: number]>("WELFARE_VIP_UPDATE"),
}
