/*
 * Runs the profile window: it creates the four pages, switches between them and passes game events
 * on to the visible one. SetIndex is the way from page to page; it hides the old page, switches
 * tabs and nodes, and shows the new one. The number of the current page is kept in the tab row
 * alone. Changed settings gather in settingValues until saveSettings writes them.
 */
import { PlayerAttr } from "../../../../config/contract/character"
import { LoginEventDefine } from "../../../../net/login/LoginEventDefine"
import { BaseView } from "../../../../ui/view/BaseView"
import { need } from "../../../../ui/view/need"
import { TabRow } from "../../../../ui/widgets/TabRow"
import { ArtifactEvent } from "../../../hero/artifact/ArtifactDefine"
import { EquipEventDefine } from "../../../hero/equip/EquipDefine"
import { HorseEvent } from "../../../hero/mount/HorseDefine"
import { RoleEventDefine } from "../../../hero/role/RoleDefine"
import { GameSettingKey } from "../../../shared/settings/GameSettingKeyDefine"
import { ownHead, showHead } from "../../../shared/widgets/heads"
import { TitleEventDefine } from "../../cosmetics/TitleEventDefine"
import { CustomeHeadDefine } from "../../photos/CustomeHeadDefine"
import { PlayerPanel } from "./PlayerPanel"
import { SettingPanel } from "./SettingPanel"
import { SkinPanel } from "./SkinPanel"
import { SwitchPanel } from "./SwitchPanel"

/** A page of the player's profile. */
export interface InfoPage {
  /** The name of its node in `pages`. */
  readonly name: string
  /**
   * Fills the page. It also runs for updates while the page is open, without hide in between, so
   * it must bear being repeated.
   */
  show(): void
  /** Runs when another page opens or the window closes. */
  hide?(): void
}

/**
 * Values are positions in #pages, counted from 1.
 */
enum Tab {
  Profile = 1,
  Settings = 2,
  Dress = 3,
}
const NOTIFICATIONS_TYPE = 2
/** This page has no tab. A button on the settings page opens it. */
const NOTIFICATIONS = 4

/** The player's profile, dresses and settings. */
export class PlayerInfoView extends BaseView {
  #tabs!: TabRow
  /** Changed settings. They are saved when the window closes. */
  readonly settingValues = new Map<number, boolean>()
  dresses!: SkinPanel
  /**
   * The order must follow Tab, with the notifications page fourth, because a page is found at its
   * number minus 1.
   */
  #pages!: readonly InfoPage[]

  override onInit(): void {
    this.dresses = new SkinPanel(this)
    this.#pages = [
      new PlayerPanel(this),
      new SettingPanel(this),
      this.dresses,
      new SwitchPanel(this, "notify", NOTIFICATIONS_TYPE),
    ]
    this.#tabs = new TabRow(this, "tabs/tab", [Tab.Profile, Tab.Settings, Tab.Dress], tab => this.SetIndex(tab))
    // Starts with no page, so that the first SetIndex isn't taken for a repeat.
    this.#tabs.choose(0)
    this.addRedPoint("skin_red", this.#tabs.node(Tab.Dress), { x: 60, y: 15 })
  }

  override registerUpdateHandler(): void {
    for (const event of [
      RoleEventDefine.ROLE_INFO_UPDATE,
      RoleEventDefine.ROLE_RENAME,
      RoleEventDefine.ROLE_REGENDER,
      RoleEventDefine.ROLE_SKIN_CHANGE,
      RoleEventDefine.ROLE_SKIN_LIST,
      RoleEventDefine.ROLE_SKIN_LEVEL_UP,
      EquipEventDefine.EQUIP_FIGURE_UPDATE,
      ArtifactEvent.TYPE_ARTIFACT_CHANGE,
      HorseEvent.TYPE_HORSE_CHANGE,
      TitleEventDefine.Frame_INFO_UPDATE,
      TitleEventDefine.Bubble_INFO_UPDATE,
      CustomeHeadDefine.UpdateHeadRed,
    ])
      this.addEvent(event, this.#refresh)
    // Title changes redraw the profile page but not the dresses.
    this.addEvent(TitleEventDefine.Title_INFO_UPDATE, () => {
      if (this.curIndex === Tab.Profile) this.#page?.show()
    })
    this.addEvent(LoginEventDefine.UPLOADIMGBACK, url => {
      // An upload without a URL changes nothing.
      if (!url) return
      roleControl.send_3_22({ kv: [], ks: [{ k: PlayerAttr.ROLE_ATTR_HEAD_URL, s: url }] })
      // The new picture is shown at once, by putting its URL over the one in the player's own
      // data.
      showHead(this, this.need("pages/player/who/head"), { ...ownHead(), url })
    })
  }

  override onAfterOpen(): void {
    roleControl.send_3_16()
    ISN("TitleControl").send_42_1()
    this.SetIndex(Tab.Profile)
  }

  override onBeforeClose(): void {
    this.#page?.hide?.()
    // Without this reset, opening the window again would find the profile page already current,
    // and SetIndex would return before showing it.
    this.#selectPage(0)
    this.saveSettings()
  }

  /** The visible page, from 1; 0 for none. */
  get curIndex(): number {
    return this.#tabs.current
  }

  SetIndex(index: number): void {
    if (index === this.curIndex) return
    this.#page?.hide?.()
    this.#selectPage(index)
    this.#page?.show()
  }

  showNotifications(): void {
    this.SetIndex(NOTIFICATIONS)
  }

  /**
   * Music and sound follow the switch at once, with volume 1 for on and 0 for off. The stored
   * setting changes later, in saveSettings.
   */
  OnSettingChange(id: number, on: boolean): void {
    this.settingValues.set(id, on)
    if (id === GameSettingKey.MUSIC_ON) audioMgr.setMusicVolume(Number(on))
    else if (id === GameSettingKey.SOUND_ON) audioMgr.setSoundVolume(Number(on))
  }

  /** Saves changed settings. Call it before opening a window that may restart the game. */
  saveSettings(): void {
    for (const [id, on] of this.settingValues) ISN("GameSetting").set(id, on)
    this.settingValues.clear()
  }

  get #page(): InfoPage | undefined {
    // With number 0 this reads index -1 and gives undefined, which is why callers use "?.".
    return this.#pages[this.curIndex - 1]
  }

  #selectPage(index: number): void {
    this.#tabs.choose(index)
    // Number 4 has no tab to light up, so the settings tab is marked by hand. This must come after
    // the tab row has made its own choice.
    if (index === NOTIFICATIONS) {
      const settings = this.#tabs.node(Tab.Settings)
      need(settings, "normal").active = false
      need(settings, "selected").active = true
    }
    for (const [i, { name }] of this.#pages.entries()) this.need(`pages/${name}`).active = i + 1 === index
  }

  /** Updates the profile and dresses. Pages with switches don't change. */
  #refresh(): void {
    if (this.curIndex === Tab.Profile || this.curIndex === Tab.Dress) this.#page?.show()
  }
}
