export { prepare } from "../../hero/equip/samples"

/**
 * `RouletteView` gets an empty list, while `prepare` is passed on unchanged.
 */
export const samples = { RouletteView: [] }
