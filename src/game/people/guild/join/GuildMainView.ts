/*
 * Switches the guild tab between two sub views, depending on whether the player has a guild.
 * `#page` remembers the one on show, so role events may call `#show` repeatedly and only a change
 * of membership swaps the pages.
 */
import { PlayerAttr } from "../../../../config/contract/character"
import { BaseSubView } from "../../../../ui/view/BaseSubView"
import { RoleEventDefine } from "../../../hero/role/RoleDefine"
import { GuildEventDefine } from "../GuildDefine"

type Page = "GuildMapSceneView" | "GuildMainApplyView"

/** The guild tab of the main screen: the grounds of the player's guild, or a list of guilds to join. */
export class GuildMainView extends BaseSubView {
  override fullScreen = true
  #page: Page | undefined

  override onInit(): void {
    this.addSubView("GuildMapSceneView")
    this.addSubView("GuildMainApplyView")
  }

  override registerUpdateHandler(): void {
    this.addEvent(GuildEventDefine.GUILD_SCENE_LOAD_FINISH, () => {
      this.need("load1").active = false
    })
    this.addEvent(RoleEventDefine.ROLE_INFO_INIT, this.#show)
    this.addEvent(RoleEventDefine.ROLE_INFO_UPDATE, changed => {
      // Tests for the key and not its value, so a guild id that became 0 counts as a change too.
      if (PlayerAttr.ROLE_ATTR_GUILD_ID in changed) this.#show()
    })
  }

  override onAfterOpen(): void {
    this.#show()
  }

  override onBeforeClose(): void {
    // Forgetting the page makes the next opening activate it again, even if it is the same one.
    this.#page = undefined
  }

  /** Ends the music of the grounds before they close. */
  tryReplyBattleMusic(): void {
    audioMgr.endMusic(this.subViews.get("GuildMapSceneView")!)
  }

  #show(): void {
    const hasGuild = ISN("RoleDataCache").HasGuild()
    const page = hasGuild ? "GuildMapSceneView" : "GuildMainApplyView"
    if (page === this.#page) return
    if (this.#page) this.subViews.get(this.#page)!.setActive(false)
    this.#page = page
    this.need("load").active = !hasGuild
    // This cover goes up before the page is activated. In the other order, a scene that finished
    // loading at once would end up covered.
    this.need("load1").active = hasGuild
    this.subViews.get(page)!.setActive(true)
  }
}
