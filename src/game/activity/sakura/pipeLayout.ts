/** The width and height of a cell. */
export const CELL = 96

/** The pictures of sources and lamps, by `Fitting`. */
export const fittingPictures = ["", "fhj_ui_dc02", "fhj_ui_dc01", "fhj_ui_dp03", "fhj_ui_dp01", "fhj_ui_dp02"]
/** The pictures of pipes by `type` of `Connect_pipe_grid`, with their positions in the cell. */
export const pipePictures: readonly (readonly [name: string, x: number, y: number])[] = [
  ["", 0, 0],
  ["sdhd_ui_lianjiehui", 25, 0],
  ["sdhd_ui_lianjiehui02", 0, 0],
  ["sdhd_ui_lianjiehui03", 15.4, 15.4],
  ["sdhd_ui_lianjiehui04", 0, -15.4],
]

/** The effects of lit sources and lamps, by `Fitting`, with their positions in the cell. */
export const glows: readonly (readonly [effect: string, animation: string, x: number, y: number])[] = [
  ["", "", 0, 0],
  ["Qx_tx_dianchi", "lan_1", -0.77, 0.77],
  ["Qx_tx_dianchi", "hong_1", -0.77, 0.77],
  ["Qx_tx_yhj_deng", "lan1", -1.32, -50],
  ["Qx_tx_yhj_deng", "hong1", -1.32, -50],
  ["Qx_tx_yhj_deng", "huang1", -1.32, -50],
]
