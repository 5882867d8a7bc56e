import "./globals"

/**
 * Services that start-up and the frame loop ask for and that are still to come, each doing nothing. Whoever builds one
 * takes its lines out here, above and below.
 */
declare global {
  var audioMgr: { init(): void; playMusic(name: string): void; replayMusic(): void; playSound(id: number): void }
  var labelUpdate: { update(): void }
  var battleMain: { update(dt: number): void }
  var NativeToJs: { selectLanguage(code: string): void; RequestIpQury(): void }
  var sdkControl: { initSdk(): void }
  /** Makes the pools of models, mounts, effects and their like. */
  var poolInit: () => void

  interface Singletons {
    GameSetting: { InitSetting(): void }
    MessageView: { update(dt: number): void }
    LowModeView: object
  }
}

const nothing = () => {}

_G("audioMgr", { init: nothing, playMusic: nothing, replayMusic: nothing, playSound: nothing })
_G("labelUpdate", { update: nothing })
_G("battleMain", { update: nothing })
_G("NativeToJs", { selectLanguage: nothing, RequestIpQury: nothing })
_G("sdkControl", { initSdk: nothing })
_G("poolInit", nothing)

ISInclude.GameSetting = class {
  InitSetting = nothing
}
ISInclude.MessageView = class {
  update = nothing
}
ISInclude.LowModeView = class {}
