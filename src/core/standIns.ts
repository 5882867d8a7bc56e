import "./globals"

/**
 * Services that start-up and the frame loop ask for and that are still to come, each doing nothing. Whoever builds one
 * takes its lines out here, above and below.
 */
declare global {
  /** Where the player stands on the road. */
  var chapterDataCache: {
    chapterType: number
    curChapterId: number
    getChapterConfig(id: number): { level: number; chapter: number; section: number } | undefined
  }
  var battleMain: { isLoadFinish: boolean; start(): void; update(dt: number): void }

  interface Singletons {
    GameClubModel?: { InitWXGameClubInfo(list: unknown): void }
    MainViewModel: {
      TryJumpToMainViewPanel(tab: number, subTab?: number, extra?: readonly unknown[]): boolean
    }
    ArtifactControl?: { previewBattle(artifactId: number): void }
    ArtifactDataCache?: {
      artifact_id: number
      getSkinLevelByID(artifactId: number): number
      getStoneInfoByID(id: number): { quality: number; suit: number; pos: number } | undefined
    }
    HorseDataCache?: { getSkinLevelByID(mountId: number): number }
    EquipModel?: {
      getShowEquipCfgIdByLocation(location: number): number
      onGetTicketByOpenBox(rewards: readonly unknown[]): void
    }
    PayDataCache?: { CurrencyCode: string; GetCurrencyCode(): void }
    RoleDataCache: StandInRole
  }
}

/** Nothing is known of the player yet. */
class StandInRole {
  guideId = 0
  readonly roleInfo: Record<number, number | string> = {}
  GetRoleAttr = (id: number): number | string | undefined => this.roleInfo[id]
  GetRoleName = () => ""
  GetRoleId = () => 0
  GetTypeUsedSkin = (_type: number): number | undefined => undefined
  CheckFuncOpen = (_id: number, _showTip?: boolean) => true
  getClientDataByNum = (_system: number, _key: string) => 0
}

const nothing = () => {}

_G("battleMain", { isLoadFinish: true, start: nothing, update: nothing })
_G("chapterDataCache", { chapterType: 1, curChapterId: 0, getChapterConfig: () => undefined })
ISInclude.RoleDataCache = StandInRole
ISInclude.MainViewModel = class {
  TryJumpToMainViewPanel = () => false
}
