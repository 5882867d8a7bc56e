/** While the player was away, or with the game open. */
export enum IdleType {
  Offline = 0,
  Online = 1,
}

/** On `normalEvent`, with the `IdleType` of which another amount waits. */
export const IdleEventDefine = { IDLE_REWARD_UPDATE: "IDLE_REWARD_UPDATE" } as const

/** The film that brings so many seconds of rest at once. */
export const REST_FILM = 4
