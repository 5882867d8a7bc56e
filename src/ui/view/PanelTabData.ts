import type { Point } from "../../base/V2"
import { RedPointType } from "../red/RedPointType"
import type { ViewName } from "./enterViews"
import { OpenFunction } from "./OpenFunction"
import { PanelTabType as Tab } from "./PanelTabType"

/** A tab: the view it shows, its title, and how its button looks. */
export interface PanelTab {
  v: ViewName
  /** A `Language` id. */
  name: number
  imgNormal?: string
  imgMask?: string
  redScale?: number
  redPos?: Point
  redType?: RedPointType
  redPointPath?: string
  openFuncId?: OpenFunction
}

const at = (x: number, y: number, redPointPath?: string): Partial<PanelTab> => ({
  redPos: { x, y },
  redType: RedPointType.Dot,
  ...(redPointPath && { redPointPath }),
})
const bottom = (icon: string, openFuncId: OpenFunction): Partial<PanelTab> => ({
  imgNormal: `zjm_ICON_${icon}`,
  imgMask: `zjm_ICON_${icon}mb`,
  redScale: 1.3,
  openFuncId,
  // Wholly on the screen beside the last tab, too.
  ...at(38, 30),
})
const ofRole = (tab: Tab) => at(50, 20, `MainView/tab-1/tab-${tab}`)
const tab = (v: ViewName, name: number, ...more: Partial<PanelTab>[]): PanelTab => Object.assign({ v, name }, ...more)

export const PanelTabData: Partial<Record<Tab, PanelTab>> = {
  [Tab.Main_Role]: tab("RoleView", 200628, bottom("juese", OpenFunction.FUNC_HERO)),
  [Tab.Main_Partner]: tab("PetMainView", 200629, bottom("tongban", OpenFunction.FUNC_PET)),
  [Tab.Main_Dungeon]: tab("DungeonMainView", 200630, bottom("fuben", OpenFunction.FUNC_CHAPTER), {
    redType: RedPointType.NumDot,
  }),
  [Tab.Main_Mystery]: tab("MysteryMainView", 200631, bottom("mijing", OpenFunction.FUNC_HOME)),
  [Tab.Main_Shop]: tab("ShopMainView", 200632, bottom("shangdian", OpenFunction.FUNC_MALL)),
  [Tab.Main_Guild]: tab("GuildMainView", 200633, bottom("jiazu", OpenFunction.FUNC_GUILD)),

  [Tab.Role_Job]: tab("RoleJobView", 200634, ofRole(Tab.Role_Job)),
  [Tab.Role_Skill]: tab("SkillMainView", 200636, ofRole(Tab.Role_Skill), { openFuncId: OpenFunction.FUNC_SKILL }),
  [Tab.Role_Awake]: tab("RoleAwakeView", 200635, ofRole(Tab.Role_Awake)),
  [Tab.Role_Talent]: tab("RoleView", 200637),
  [Tab.Role_Feature]: tab("RoleView", 200638),

  [Tab.Fate_Main]: tab("FateMainView", 899000029, at(50, 20)),
  [Tab.Fate_Break]: tab("FateBreakView", 899000030, at(50, 20)),
  [Tab.Fate_Merge]: tab("FateMergeView", 899000031, at(50, 20), { openFuncId: OpenFunction.FUNC_FATE_FUSION }),
  [Tab.Fate_Get]: tab("FateGetView", 899000032, at(50, 20)),

  [Tab.Shop_Draw]: tab("DrawMainView", 899000008, { imgNormal: "ck_icon_rukou01", openFuncId: OpenFunction.FUNC_DRAW }),
  [Tab.Shop_Gift]: tab("PayGiftView", 899000010, { imgNormal: "ck_icon_rukou03" }, at(50, 20)),
  [Tab.Shop_Limit]: tab("PayLimitView", 899000012, { imgNormal: "ck_icon_rukou05" }, at(50, 20)),
  [Tab.Shop_Gem]: tab("PayGemView", 899000011, { imgNormal: "ck_icon_rukou04" }),
  [Tab.Shop_Cash]: tab("PayCashTabSubView", 899000009, { imgNormal: "ck_icon_rukou02" }, at(50, 20)),

  [Tab.Friend_List]: tab("FriendListView", 200640, { redPos: { x: 50, y: 20 } }),
  [Tab.Friend_Recommend]: tab("FriendRecommendView", 999100378),
  [Tab.Friend_Request]: tab("FriendRequestView", 200642, at(50, 20)),
  [Tab.Friend_WXFriend]: tab("FriendWXFriendView", 200643),
  [Tab.Friend_Black]: tab("FriendBlackView", 200644),

  [Tab.Plant_DetailLog]: tab("PlantDetailLogView", 200648, at(70, 30)),
  [Tab.Plant_BattleLog]: tab("PlantBattleLogView", 200649, at(70, 30)),

  [Tab.Horse_Upgrade]: tab("HorseUpgradeView", 200650, at(65, 28, "horse_upgrade_active")),
  [Tab.Horse_Skin]: tab("HorseSkinView", 200651, at(65, 28, "horse_skin_unlock_active")),
  [Tab.Horse_Enable]: tab("HorseEnableView", 200652, at(65, 28, "horse_enable_active")),
  [Tab.Horse_Rebuild]: tab("HorseRebuildView", 201510, at(65, 28, "horse_rebuild_active")),

  [Tab.Artifact_Upgrade]: tab("ArtifactUpgradeView", 200653, at(65, 28, "artifact_upgrade_active")),
  [Tab.Artifact_Skin]: tab("ArtifactSkinView", 200654, at(65, 28, "artifact_skin_unlock_active")),
  [Tab.Artifact_Refined]: tab("ArtifactRefinedView", 201514, at(65, 28, "artifact_refined_active")),

  [Tab.Cross_War_Overview]: tab("CrossWarOverView", 200659, at(50, 50)),
  [Tab.Cross_War_Rank]: tab("CrossWarRankView", 200660, at(50, 50)),
  [Tab.Cross_War_Task]: tab("CrossWarTaskView", 200661, at(50, 50)),
  [Tab.Cross_War_Shop]: tab("CrossWarShopView", 200662, at(50, 50)),

  [Tab.ROLE_PLAN]: tab("PlanDetailView", 201060),
  [Tab.EQUIP_SWITCH]: tab("EquipSwitchView", 201059),
  [Tab.PLAN_PRESET]: tab("PlanPresetView", 300181),

  [Tab.Parking_DetailLog]: tab("ParkingDetailLogView", 200648, at(70, 30)),
  [Tab.Parking_BattleLog]: tab("ParkingBattleLogView", 200649, at(70, 30)),
  [Tab.Parking_FriendSpace]: tab("ParkingFriendSpaceView", 201120, at(70, 30)),
  [Tab.Parking_SearchSpace]: tab("ParkingSearchSpaceView", 201121, at(70, 30)),
  [Tab.Parking_PublicSpace]: tab("ParkingPublicSpaceView", 201122, at(70, 30)),

  [Tab.Welfare_Bind]: tab("WelfareBindView", 300064, at(70, 30)),
  [Tab.Welfare_Share]: tab("WelfareShareView", 300065, at(70, 30)),
  [Tab.Welfare_VIP]: tab("WelfareVIPView", 300066, at(70, 30)),
  [Tab.Welfare_Jump]: tab("WelfareJumpView", 13510981, at(70, 30)),

  [Tab.Slave_Search]: tab("SlaveSearchView", 201767),
  [Tab.Slave_Friend]: tab("SlaveFriendView", 201768),
  [Tab.Slave_Ranking]: tab("SlaveRankingView", 201769),

  [Tab.Wing_Upgrade]: tab("WingUpgradeView", 201813, at(65, 28)),
  [Tab.Wing_Talent]: tab("WingTalentView", 201814, at(65, 28)),
  [Tab.Wing_Skin]: tab("WingSkinView", 201815, at(65, 28)),
}
