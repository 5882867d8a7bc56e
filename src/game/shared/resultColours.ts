/** The green of what went well or can be paid, and the red of what didn't or can't. */
export const [GOOD, BAD] = [0x4a9d3e, 0xcc5144]
