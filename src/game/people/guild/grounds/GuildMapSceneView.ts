/*
 * Joins the grounds' map with the layout over it and passes the view's life cycle on to both. The
 * map, banner, badge, chat line and joystick are created once at initialisation. Each opening
 * refreshes them and opens the map, each update drives the map, and closing stops the map and the
 * banner but keeps them for the next opening. Destroying the view frees the map.
 */
import { Channel } from "../../../../config/contract/chat"
import { Label } from "../../../../engine/components/Label"
import { BaseSubView } from "../../../../ui/view/BaseSubView"
import { Joystick } from "../../../../ui/widgets/Joystick"
import { ChatLine } from "../../chat/public/ChatLine"
import { GuildEventDefine } from "../GuildDefine"
import { GuildPinItem } from "../public/GuildPinItem"
import { GuildMapScene } from "./GuildMapScene"
import { GuildTreasurePanel } from "./GuildTreasurePanel"

const BADGE = "Infobg/btnInfo-001"

/** The guild's grounds, and over them the guild's badge, the chat line, the joystick and the treasure hunt's banner. */
export class GuildMapSceneView extends BaseSubView {
  override fullScreen = true
  mapScene: GuildMapScene | undefined
  treasurePanel!: GuildTreasurePanel
  #flag!: GuildPinItem
  #chat!: ChatLine

  override onInit(): void {
    this.mapScene = new GuildMapScene(this)
    this.treasurePanel = new GuildTreasurePanel(this, this.need("nodeTreasure"))
    this.#flag = new GuildPinItem(this, this.need(`${BADGE}/pin/GuildPinItem`))
    this.#chat = new ChatLine(this, this.need("btnChatRoot"), { channel: Channel.Guild })
    // The joystick's offsets go straight to the map, which moves the player's own figure.
    new Joystick(this, this.need("nodeHandle"), offset => this.mapScene?.moveOwner(offset))
  }

  override registerUpdateHandler(): void {
    this.#chat.listen()
    this.addEvent(GuildEventDefine.GUILD_BOX_SHOW, () => this.treasurePanel.showBoxBanner())
    this.addEvent(GuildEventDefine.GUILD_INFO_UPDATE, this.#showBadge)
  }

  override onAfterOpen(): void {
    this.playMusic("bgm_jiazu")
    // Filled in here as well as on GUILD_INFO_UPDATE, because the event reports only later
    // changes.
    this.#showBadge()
    this.#chat.update()
    this.treasurePanel.open()
    this.mapScene!.open()
  }

  override onUpdate(dt: number): void {
    this.mapScene!.onUpdate(dt)
  }

  override onBeforeClose(): void {
    // The player may no longer be in a guild when the view closes, and then nothing is sent.
    if (ISN("RoleDataCache").HasGuild()) ISN("GuildControl").send_29_25()
    this.mapScene!.close()
    this.treasurePanel.close()
  }

  /** `mapScene` is undefined if the grounds were never shown. */
  override onDestroy(): void {
    this.mapScene?.destroy()
  }

  /**
   * Reads the guild afresh from the cache at each call, so it serves both the opening and the
   * event.
   */
  #showBadge(): void {
    const { name, level, guild_flag } = ISN("GuildDataCache").GetGuildInfo()
    this.need(`${BADGE}/nameTxt`, Label).text = name
    this.need(`${BADGE}/levTxt`, Label).text = `LV.${level}`
    this.#flag.SetItem(guild_flag)
  }
}
