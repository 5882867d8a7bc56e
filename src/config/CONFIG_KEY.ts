/** What masked cells are combined with. It keeps tables from being edited by hand, it keeps no secret. */
export const CONFIG_KEY = 0x35a1c7e9
