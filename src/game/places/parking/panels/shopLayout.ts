/** Sizes of the car park's shop, for its prefab and its view. */
export const [GROUP_WIDTH, CARD_WIDTH, CARD_HEIGHT] = [616, 288, 300] as const
