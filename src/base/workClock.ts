/** Measures the processing time within a frame, in milliseconds. Tests replace `now`. */
export const workClock = { now: (): number => performance.now() }
