export { prepare } from "../../hero/equip/samples"

/**
 * The 1 fills `card` in the view's `openArgs`, so card 1 is shown.
 */
export const samples = { PrivilegeCardView: [1] }
