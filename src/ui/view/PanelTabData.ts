/*
 * Builds the lookup table from a tab type to the view it opens, its title and the look of its
 * button. Small helpers return partial records for common cases, such as a red dot at a given
 * position, and `tab` merges them into one entry while the module loads. `ItemTabBtn.setData`
 * fetches an entry by type and keeps a reference to it, so buttons of the same type share one
 * object and a change to it would reach all of them. Optional fields that an entry omits get their
 * defaults in `ItemTabBtn`.
 */
import { Texts } from "../../../build/generated/texts"
import type { Point } from "../../base/V2"
import { OpenFunction } from "../../config/contract/functions"
import { RedPointType } from "../red/RedPointType"
import type { ViewName } from "./enterViews"
import { PanelTabType as Tab } from "./PanelTabType"

/** A tab: the view that it opens, its title, and the appearance of its button. */
export interface PanelTab {
  /**
   * Doesn't identify a tab: `Main_Role`, `Role_Talent` and `Role_Feature` all name "RoleView".
   */
  v: ViewName
  /** A `Language` id. */
  name: Texts
  /**
   * Can be set without `imgMask`, as the shop tabs do.
   */
  imgNormal?: string
  imgMask?: string
  /**
   * Goes to `addRedPoint` unchanged, so an omitted scale arrives there as undefined.
   */
  redScale?: number
  /**
   * `ItemTabBtn` treats x as a minimum and raises it to half the button's width less 9. With x =
   * 50, a button 100 wide keeps 50, but one 140 wide gets 61. If omitted, the position is half the
   * width and half the height.
   */
  redPos?: Point
  /**
   * `ItemTabBtn` falls back to `NumDot`, but `at` sets `Dot`. This is why `Friend_List`, which
   * gives a bare `redPos`, differs from its neighbours.
   */
  redType?: RedPointType
  /**
   * If omitted, the path is built from the name of the view that holds the strip and the tab type.
   */
  redPointPath?: string
  /**
   * A click does nothing while the view reports this function as not open. Without an id the check
   * is skipped.
   */
  openFuncId?: OpenFunction
}

/**
 * The path is spread in only when given. A key holding undefined would still be copied by
 * `Object.assign` and erase a path set by an earlier part.
 */
const at = (x: number, y: number, redPointPath?: string): Partial<PanelTab> => ({
  redPos: { x, y },
  redType: RedPointType.Dot,
  ...(redPointPath && { redPointPath }),
})
/**
 * Both picture names come from one stem: "juese" gives "zjm_ICON_juese" and "zjm_ICON_juesemb".
 */
const bottom = (icon: string, openFuncId: OpenFunction): Partial<PanelTab> => ({
  imgNormal: `zjm_ICON_${icon}`,
  imgMask: `zjm_ICON_${icon}mb`,
  redScale: 1.3,
  openFuncId,
  ...at(50, 30),
})
/**
 * Fixes the path under "MainView/tab-1", whichever view holds the strip. The tab's enum value is
 * part of the path, so renumbering the enum changes it.
 */
const ofRole = (tab: Tab) => at(50, 20, `MainView/tab-1/tab-${tab}`)
/**
 * Later parts win. For `Main_Dungeon`, `bottom` sets `Dot` and the last part replaces it with
 * `NumDot`; in the opposite order the tab would get `Dot`.
 */
const tab = (v: ViewName, name: Texts, ...more: Partial<PanelTab>[]): PanelTab => Object.assign({ v, name }, ...more)

/**
 * Partial, so a lookup can give undefined. A type needs an entry before `setData` is called with
 * it, because the title is read from the entry straight away.
 */
export const PanelTabData: Partial<Record<Tab, PanelTab>> = {
  [Tab.Main_Role]: tab("RoleView", Texts.MainRoleTab, bottom("juese", OpenFunction.FUNC_HERO)),
  [Tab.Main_Partner]: tab("PetMainView", Texts.MainPartnerTab, bottom("tongban", OpenFunction.FUNC_PET)),
  [Tab.Main_Dungeon]: tab("DungeonMainView", Texts.MainDungeonTab, bottom("fuben", OpenFunction.FUNC_CHAPTER), {
    redType: RedPointType.NumDot,
  }),
  [Tab.Main_Mystery]: tab("MysteryMainView", Texts.MainMysteryTab, bottom("mijing", OpenFunction.FUNC_HOME)),
  [Tab.Main_Shop]: tab("ShopMainView", Texts.MainShopTab, bottom("shangdian", OpenFunction.FUNC_MALL)),
  [Tab.Main_Guild]: tab("GuildMainView", Texts.MainGuildTab, bottom("jiazu", OpenFunction.FUNC_GUILD)),

  [Tab.Role_Job]: tab("RoleJobView", Texts.RoleJobTab, ofRole(Tab.Role_Job)),
  [Tab.Role_Skill]: tab("SkillMainView", Texts.RoleSkillTab, ofRole(Tab.Role_Skill), {
    openFuncId: OpenFunction.FUNC_SKILL,
  }),
  [Tab.Role_Awake]: tab("RoleAwakeView", Texts.RoleAwakeTab, ofRole(Tab.Role_Awake)),
  [Tab.Role_Talent]: tab("RoleView", Texts.RoleTalentTab),
  [Tab.Role_Feature]: tab("RoleView", Texts.RoleFeatureTab),

  [Tab.Fate_Main]: tab("FateMainView", Texts.FateMainTab, at(50, 20)),
  [Tab.Fate_Break]: tab("FateBreakView", Texts.FateBreakTab, at(50, 20)),
  [Tab.Fate_Merge]: tab("FateMergeView", Texts.FateMergeTab, at(50, 20), { openFuncId: OpenFunction.FUNC_FATE_FUSION }),
  [Tab.Fate_Get]: tab("FateGetView", Texts.FateGetTab, at(50, 20)),

  [Tab.Shop_Draw]: tab("DrawMainView", Texts.ShopDrawTab, {
    imgNormal: "ck_icon_rukou01",
    openFuncId: OpenFunction.FUNC_DRAW,
  }),
  [Tab.Shop_Gift]: tab("PayGiftView", Texts.ShopGiftTab, { imgNormal: "ck_icon_rukou03" }, at(50, 20)),
  [Tab.Shop_Limit]: tab("PayLimitView", Texts.ShopLimitTab, { imgNormal: "ck_icon_rukou05" }, at(50, 20)),
  [Tab.Shop_Gem]: tab("PayGemView", Texts.ShopGemTab, { imgNormal: "ck_icon_rukou04" }),
  [Tab.Shop_Cash]: tab("PayCashTabSubView", Texts.ShopCashTab, { imgNormal: "ck_icon_rukou02" }, at(50, 20)),

  [Tab.Friend_List]: tab("FriendListView", Texts.FriendListTab, { redPos: { x: 50, y: 20 } }),
  [Tab.Friend_Recommend]: tab("FriendRecommendView", Texts.FriendRecommendTab),
  [Tab.Friend_Request]: tab("FriendRequestView", Texts.FriendRequestTab, at(50, 20)),
  [Tab.Friend_WXFriend]: tab("FriendWXFriendView", Texts.FriendWXFriendTab),
  [Tab.Friend_Black]: tab("FriendBlackView", Texts.FriendBlackTab),

  [Tab.Plant_DetailLog]: tab("PlantDetailLogView", Texts.DetailLogTab, at(140, 26)),
  [Tab.Plant_BattleLog]: tab("PlantBattleLogView", Texts.BattleLogTab, at(140, 26)),

  [Tab.Horse_Upgrade]: tab("HorseUpgradeView", Texts.HorseUpgradeTab, at(65, 28, "horse_upgrade_active")),
  [Tab.Horse_Skin]: tab("HorseSkinView", Texts.HorseSkinTab, at(65, 28, "horse_skin_unlock_active")),
  [Tab.Horse_Enable]: tab("HorseEnableView", Texts.HorseEnableTab, at(65, 28, "horse_enable_active")),
  [Tab.Horse_Rebuild]: tab("HorseRebuildView", Texts.HorseRebuildTab, at(65, 28, "horse_rebuild_active")),

  [Tab.Artifact_Upgrade]: tab("ArtifactUpgradeView", Texts.ArtifactUpgradeTab, at(65, 28, "artifact_upgrade_active")),
  [Tab.Artifact_Skin]: tab("ArtifactSkinView", Texts.ArtifactSkinTab, at(65, 28, "artifact_skin_unlock_active")),
  [Tab.Artifact_Refined]: tab("ArtifactRefinedView", Texts.ArtifactRefinedTab, at(65, 28, "artifact_refined_active")),

  [Tab.Cross_War_Overview]: tab("CrossWarOverView", Texts.CrossWarOverviewTab, at(50, 28)),
  [Tab.Cross_War_Rank]: tab("CrossWarRankView", Texts.CrossWarRankTab, at(50, 28)),
  [Tab.Cross_War_Task]: tab("CrossWarTaskView", Texts.Tasks, at(50, 28)),
  [Tab.Cross_War_Shop]: tab("CrossWarShopView", Texts.CrossWarShopTab, at(50, 28)),

  [Tab.ROLE_PLAN]: tab("PlanDetailView", Texts.RolePlanTab),
  [Tab.EQUIP_SWITCH]: tab("EquipSwitchView", Texts.Equipment),
  [Tab.PLAN_PRESET]: tab("PlanPresetView", Texts.PlanPresetTab),

  [Tab.Parking_DetailLog]: tab("ParkingDetailLogView", Texts.DetailLogTab, at(140, 26)),
  [Tab.Parking_BattleLog]: tab("ParkingBattleLogView", Texts.BattleLogTab, at(140, 26)),
  [Tab.Parking_FriendSpace]: tab("ParkingFriendSpaceView", Texts.ParkingFriendSpaceTab, at(70, 30)),
  [Tab.Parking_SearchSpace]: tab("ParkingSearchSpaceView", Texts.ParkingSearchSpaceTab, at(70, 30)),
  [Tab.Parking_PublicSpace]: tab("ParkingPublicSpaceView", Texts.Public, at(70, 30)),

  [Tab.Welfare_Bind]: tab("WelfareBindView", Texts.WelfareBindTab, at(70, 30)),
  [Tab.Welfare_Share]: tab("WelfareShareView", Texts.WelfareShareTab, at(70, 30)),
  [Tab.Welfare_VIP]: tab("WelfareVIPView", Texts.WelfareVIPTab, at(70, 30)),
  [Tab.Welfare_Jump]: tab("WelfareJumpView", Texts.WelfareJumpTab, at(70, 30)),

  [Tab.Slave_Search]: tab("SlaveSearchView", Texts.SlaveSearchTab),
  [Tab.Slave_Friend]: tab("SlaveFriendView", Texts.SlaveFriendTab),
  [Tab.Slave_Ranking]: tab("SlaveRankingView", Texts.SlaveRankingTab),

  [Tab.Wing_Upgrade]: tab("WingUpgradeView", Texts.WingUpgradeTab, at(65, 28)),
  [Tab.Wing_Talent]: tab("WingTalentView", Texts.WingTalentTab, at(65, 28)),
  [Tab.Wing_Skin]: tab("WingSkinView", Texts.WingSkinTab, at(65, 28)),
}
