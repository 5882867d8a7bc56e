/*
 * Describes the features that keep several tabs of worn things, of which a plan names one. Skills,
 * pets and relics share the TabPart shape, so a view can name, draw and lead to any of them by tab
 * number alone. Their show methods turn a tab's pos_info into a map from place to id, then draw
 * each place as locked, empty or worn. The statue stands apart, since it works on a whole tab
 * taken from a server message.
 */
import type { Messages } from "../../../build/generated/messages"
import { format } from "../../base/format"
import { ConfigGlobal } from "../../config/ConfigGlobal"
import { Label } from "../../engine/Label"
import type { Node } from "../../engine/Node"
import { Sprite } from "../../engine/Sprite"
import type { BaseView } from "../../ui/view/BaseView"
import { need } from "../../ui/view/need"
import { PanelTabType } from "../../ui/view/PanelTabType"
import { IconAseetType } from "../../ui/widgets/ItemIcon"
import { nameOfTab } from "../growth/LoadoutTabs"
import { SKILL_PLACES } from "../growth/sharedSkills"
import { showSkillSlot } from "../growth/skills"
import { LOCKED_FRAME, placeFrames, RELIC_PLACES } from "../relic/RelicDefine"
import { PlanKey } from "../role/RoleDefine"

/**
 * The parts of a loadIcon call that differ between pictures; without a type, loadIcon is left to
 * its own default.
 */
type Picture = readonly [atlas: string, frame: string, type?: IconAseetType]

/** A feature of whose tabs a plan names one. */
export interface TabPart {
  key: PlanKey
  count: number
  nameOf(tab: number): string
  /** Shows what a tab holds in the slots of `node`. */
  show(view: BaseView, node: Node, tab: number): void
  /** Leads to where the tabs are filled. */
  goTo(): void
}

const toMain = (...tabs: [PanelTabType, PanelTabType?]) => ISN("MainViewModel").TryJumpToMainViewPanel(...tabs)

export const skillTabs: TabPart = {
  key: PlanKey.Skill,
  count: ConfigGlobal.skill_tab_num,
  nameOf: tab => ISN("SkillModel").getTabName(tab),
  goTo: () => toMain(PanelTabType.Main_Role, PanelTabType.Role_Skill),
  show(view, node, tab) {
    const model = ISN("SkillModel")
    // Each pair holds a place and the id worn there. An unknown tab yields an empty map, so its
    // places are drawn as empty or locked.
    const worn = new Map(model.getTabInfo(tab)?.pos_info.map(({ k, v }) => [k, v]))
    for (const place of SKILL_PLACES) {
      const id = worn.get(place)
      // An empty place has no id to look up, and so no level.
      const level = id ? model.getSystemSkillInfoBySkillId(id)?.skill_lv : undefined
      showSkillSlot(
        view,
        need(node, `slot${place}`),
        !model.checkPosUnlock(place) ? "locked" : id ? { id, level } : "empty",
      )
    }
  },
}

const PET_PLACES = [1, 2, 3, 4, 5]
const EMPTY_PET: Picture = ["icon_pet", "zjm_ui_pinzhikuangbai"]

export const petTabs: TabPart = {
  key: PlanKey.Pet,
  count: ConfigGlobal.pet_tab_num,
  // Without the model the tab still gets its general name.
  nameOf: tab => ISN("PetModel")?.getTabName(tab) ?? nameOfTab(tab),
  goTo: () => toMain(PanelTabType.Main_Partner),
  show(view, node, tab) {
    const model = ISN("PetModel")
    const worn = new Map(model?.getTabInfo(tab)?.pos_info.map(({ k, v }) => [k, v]))
    for (const place of PET_PLACES) {
      const slot = need(node, `slot${place}`)
      const pet = configPet.getDataByKey(worn.get(place) ?? 0)
      // Without the model every place counts as locked.
      const isLocked = !model?.checkPosUnlock(place)
      // The lock goes first: a locked place shows no pet even if the tab names one there.
      if (isLocked || !pet) showPlace(view, slot, isLocked ? "locked" : "empty", EMPTY_PET)
      else {
        const frame = configColor.getDataByKey(pet.quality)?.path ?? ""
        showPlace(
          view,
          slot,
          "worn",
          ["icon_pet", frame],
          ["icon_pet", pet.icon],
          model?.getPetInfoByPetId(pet.id)?.level,
        )
      }
    }
  },
}

export const relicTabs: TabPart = {
  key: PlanKey.Relic,
  count: ConfigGlobal.relic_tab_num,
  nameOf: tab => ISN("RelicModel").getTabName(tab),
  goTo: () => uiMgr.openView("RelicMainView"),
  show(view, node, tab) {
    const model = ISN("RelicModel")
    const worn = new Map(model.getTabInfo(tab)?.pos_info.map(({ k, v }) => [k, v]))
    for (const place of RELIC_PLACES) {
      const slot = need(node, `slot${place}`)
      const isLocked = !model.checkRelicTypeUnlock(place)
      const relic = model.getRelicInfoByCfgId(worn.get(place) ?? 0)
      // The row depends on the level too, so the icon follows the relic's growth. If no row is
      // found, the place is drawn as empty.
      const row = relic && configRelic.getDataByKeys("id", relic.cfg_id, "level", relic.lv)
      // Places count from 1 and the frames from 0, so place 1 takes placeFrames[0].
      const frame: Picture = ["relic", isLocked ? LOCKED_FRAME : placeFrames[place - 1]!]
      if (row && !isLocked)
        showPlace(view, slot, "worn", frame, ["icon_relic", row.icon, IconAseetType.ICON_SPRITE], relic.lv)
      else showPlace(view, slot, isLocked ? "locked" : "empty", frame)
      // The sign of the place is loaded in every state, locked and empty ones included.
      const type = configRelic_pos.getDataByKey(place)?.icon ?? ""
      view.loadIcon(need(slot, "imgType", Sprite), "icon_relic", type, undefined, IconAseetType.ICON_SPRITE)
    }
  },
}

/**
 * Taken from the generated message, so that a change of the protocol shows up here as a type
 * error.
 */
type StatueInfo = Messages["home.home_farm_statue_info_s2c"]
type StatueTab = StatueInfo["tab_list"][number]

/** Attributes that the player has; others may still be opened. */
const HELD = 1

/**
 * Not a TabPart: nameOf and show need the tab's own data instead of its number, and show loads no
 * pictures, so it takes no view.
 */
export const statue = {
  key: PlanKey.Statue,
  count: ConfigGlobal.statue_tab_limit.length,
  goTo(): void {
    toMain(PanelTabType.Main_Mystery)
    uiMgr.openView("StatueView")
  },
  nameOf: ({ tab, name }: StatueTab) => nameOfTab(tab, name),
  /** Shows up to five attributes and says how many. */
  show(node: Node, { attr_list }: StatueTab): number {
    let shown = 0
    // An attribute keeps the line of its index: if the second is locked, line2 is hidden and the
    // third stays on line3. Those after the fifth are ignored.
    for (let line = 0; line < 5; line++) {
      const attribute = attr_list[line]
      const row = need(node, `line${line + 1}`)
      row.active = !!attribute && attribute.is_lock <= HELD
      if (!attribute || !row.active) continue
      shown++
      need(row, "txtName", Label).text = configAttribute.getDataByKey(attribute.attr_id)?.desc ?? ""
      // Values are hundredths of a percent: 1250 is shown as "+12.50%".
      need(row, "txtValue", Label).text = `+${(attribute.value * 0.01).toFixed(2)}%`
    }
    need(node, "none").active = !shown
    return shown
  },
}

/** A place of a tab: its frame, what is worn there, and the marks for locked and empty ones. */
export function showPlace(
  view: BaseView,
  slot: Node,
  state: "locked" | "empty" | "worn",
  frame: Picture,
  icon?: Picture,
  level?: number,
): void {
  const paper = need(slot, "imgFrame", Sprite)
  show(view, paper, frame)
  paper.grey = state === "locked"
  const picture = need(slot, "imgIcon", Sprite)
  // Callers pass an icon just for worn places; hiding the sprite otherwise keeps a picture from an
  // earlier tab out of sight.
  picture.node.active = !!icon
  if (icon) show(view, picture, icon)
  need(slot, "imgLock").active = state === "locked"
  need(slot, "imgEmpty").active = state === "empty"
  // A missing level and level 0 both leave the text blank.
  need(slot, "txtLevel", Label).text = level ? format("Lv.%s", level) : ""
}

function show(view: BaseView, sprite: Sprite, [atlas, frame, type]: Picture): void {
  view.loadIcon(sprite, atlas, frame, undefined, type)
}
