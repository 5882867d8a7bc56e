/** Text colours: green for success and affordable prices, red for failure and prices that are too high. */
export const [GOOD, BAD] = [0x4a9d3e, 0xa31515]
