export { prepare } from "../samples"

export const samples = { MarryClosetView: [] }
