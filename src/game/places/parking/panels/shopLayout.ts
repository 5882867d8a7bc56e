// Sizes of the car park's shop, for its prefab and its view.
export const GROUP_WIDTH = 616
export const CARD_WIDTH = 288
export const CARD_HEIGHT = 300
