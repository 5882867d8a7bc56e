/** The clock by which work inside a frame is measured, in milliseconds. Tests hold it still. */
export const workClock = { now: (): number => performance.now() }
