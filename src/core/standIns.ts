import type { Node } from "../engine/Node"
import "./globals"

/**
 * Services that start-up and the frame loop ask for and that are still to come, each doing nothing. Whoever builds one
 * takes its lines out here, above and below.
 */
declare global {
  var audioMgr: {
    init(): void
    playMusic(name: string): void
    replayMusic(): void
    playSound(id: number): void
    setMusicVolume(volume: number): void
    setSoundVolume(volume: number): void
  }
  var labelUpdate: { update(): void }
  var battleMain: { isLoadFinish: boolean; start(): void; update(dt: number): void }
  /** Makes the pools of models, mounts, effects and their like. */
  var poolInit: () => void

  interface Singletons {
    GameSetting: { InitSetting(): void; Get(key: number): number | boolean }
    MessageView: {
      update(dt: number): void
      showFlyTip(text: string): void
      showBoxTip(box: BoxTip, layer?: Node): void
    }
    LowModeView: object
    GameClubModel?: { InitWXGameClubInfo(list: unknown): void }
    PayDataCache?: { CurrencyCode: string; GetCurrencyCode(): void }
    RoleDataCache?: { GetRoleName(): string }
  }
}

interface BoxTip {
  tip: string
  /** Gets "type_yes", "type_cancel" or "type_close". */
  func?: (answer: string) => void
  btnCnt?: 1 | 2
  ensure?: string
  cancel?: string
  notMaskClick?: boolean
}

const nothing = () => {}

_G("audioMgr", {
  init: nothing,
  playMusic: nothing,
  replayMusic: nothing,
  playSound: nothing,
  setMusicVolume: nothing,
  setSoundVolume: nothing,
})
_G("labelUpdate", { update: nothing })
_G("battleMain", { isLoadFinish: true, start: nothing, update: nothing })
_G("poolInit", nothing)

ISInclude.GameSetting = class {
  InitSetting = nothing
  Get = () => true
}
ISInclude.MessageView = class {
  update = nothing
  showFlyTip = nothing
  showBoxTip = nothing
}
ISInclude.LowModeView = class {}
