/** Masked cells are stored XOR this number. This hinders editing tables by hand; it is not a secret. */
export const CONFIG_KEY = 0x35a1c7e9
