/** Idle rewards for the time offline or online. */
export enum IdleType {
  Offline = 0,
  Online = 1,
}
