import { event } from "../../../base/event"
/** While the player was away, or with the game open. */
export enum IdleType {
  Offline = 0,
  Online = 1,
}

/** On `normalEvent`, with the `IdleType` of which another amount waits. */
export const IdleEventDefine = { IDLE_REWARD_UPDATE: event<[type: IdleType]>("IDLE_REWARD_UPDATE") }

/** The film that brings so many seconds of rest at once. */
export const REST_FILM = 4
