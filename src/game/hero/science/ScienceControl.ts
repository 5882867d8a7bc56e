declare global {
  interface Singletons {
    ScienceControl: ScienceControl
  }
}

/** Requests research and receives its state, which the server sends after each login without a request. */
export class ScienceControl {
  constructor() {
    netManager.addEventListener("science.science_info_s2c", ({ science_info }) => {
      for (const tree of science_info) ISN("ScienceDataCache").initScienceTreeByType(tree)
    })
    netManager.addEventListener("science.science_update_s2c", ({ update_list }) => {
      for (const tree of update_list) ISN("ScienceDataCache").updateScienceTreeByType(tree)
    })
    netManager.addEventListener("science.science_finish_s2c", ({ science_id }) =>
      ISN("ScienceModel").onFinished(science_id),
    )
  }

  reqScienceInfo(): void {
    netManager.send("science.science_info_c2s", {})
  }

  /** `science_lv` is the level to research: the current one plus 1. */
  reqScienceResearch(science_id: number, science_lv: number): void {
    netManager.send("science.science_research_c2s", { science_id, science_lv })
  }
}
