/** What start-up and the frame loop ask of services that are still to come. Whoever builds one takes its line out here. */
declare global {
  var audioMgr: { init(): void; playMusic(name: string): void; replayMusic(): void }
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

export {}
