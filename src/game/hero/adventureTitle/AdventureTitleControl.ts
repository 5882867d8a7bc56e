declare global {
  interface Singletons {
    AdventureTitleControl: AdventureTitleControl
  }
}

/** Sends requests about the adventure title and receives the replies. */
export class AdventureTitleControl {
  constructor() {
    const onRank = ({ level }: { level: number }) => {
      ISN("AdventureTitleDataCache").level = level
    }
    netManager.addEventListener("adventure_title.adventure_title_info_s2c", onRank)
    netManager.addEventListener("adventure_title.adventure_title_level_up_s2c", onRank)
  }

  send_49_1(): void {
    netManager.send("adventure_title.adventure_title_info_c2s", {})
  }

  /** Requests the next rank. */
  send_49_2(): void {
    netManager.send("adventure_title.adventure_title_level_up_c2s", {})
  }
}
