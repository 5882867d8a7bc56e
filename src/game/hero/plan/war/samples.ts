export { prepare } from "../samples"

export const samples = {
  GvGPlanView: () => {
    // The plan can be changed until `endTime`.
    ISN("GvGDataCache").endTime = Date.now() / 1000 + 3600
    return []
  },
}
