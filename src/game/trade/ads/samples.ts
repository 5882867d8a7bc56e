/**
 * Opens the prompt for ad 8 with a callback that does nothing.
 */
export const samples = { AdvertiseView: () => [8, () => {}] }
