declare global {
  interface Singletons {
    TitleControl: TitleControl
  }
}

/** Sends requests about titles and handles the replies. */
export class TitleControl {
  constructor() {
    const titles = ISN("TitleDataCache")
    netManager.addEventListener("title.title_info_s2c", titles.setTitleInfo, titles)
    netManager.addEventListener("title.title_wear_s2c", ({ current_title }) => titles.setCurTitleId(current_title))
    netManager.addEventListener("title.title_red_point_s2c", ({ cfg_id }) => titles.updateRedState(cfg_id))
  }

  send_42_1(): void {
    netManager.send("title.title_info_c2s", {})
  }

  /** Wears a title. 0 takes it off. */
  send_42_2(cfg_id: number): void {
    netManager.send("title.title_wear_c2s", { cfg_id })
  }

  /** Marks a new title as seen. */
  send_42_3(cfg_id: number): void {
    netManager.send("title.title_red_point_c2s", { cfg_id })
  }
}
