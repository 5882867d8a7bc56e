export { prepare } from "../autumn/samples"

export const samples = { HorseCarnivalGiftView: [38], SlumberPartyTipsView: [38] }
