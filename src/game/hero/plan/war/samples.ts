export { prepare } from "../samples"

export const samples = {
  GvGPlanView: () => {
    ISN("GvGDataCache").endTime = Date.now() / 1000 + 3600
    return []
  },
}
