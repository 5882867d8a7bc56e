import { GvGDataCache } from "./GvGDataCache"
import { GvGEventDefine, type GvGState } from "./GvGDefine"

declare global {
  interface Singletons {
    GvGControl: GvGControl
  }
}

/** Speaks with the server about the war between guilds. */
export class GvGControl {
  readonly #data = IS(GvGDataCache)

  constructor() {
    netManager.addEventListener("gvg.gvg_info_s2c", this.#onInfo, this)
  }

  clear(): void {}

  reqGvGInfo(): void {
    netManager.send("gvg.gvg_info_c2s", {})
  }

  reqLog(role_id: number, log: string): void {
    netManager.send("role.client_log_c2s", { role_id, log })
  }

  #onInfo(state: GvGState): void {
    this.#data.take(state)
    normalEvent.emit(GvGEventDefine.GVG_INFO_UPDATE)
  }
}
