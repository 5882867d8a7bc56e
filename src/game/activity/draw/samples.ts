export { prepare } from "../autumn/samples"

export const samples = { HorseCarnivalGiftView: [38] }
