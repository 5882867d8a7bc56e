/*
 * Lets the player turn automatic voice playback on or off for each of three channels. The state
 * lives in `GameSetting` alone: a tap writes it there, and `#show` reads it back for all rows.
 */
import { Texts } from "../../../../../build/generated/texts"
import { Channel } from "../../../../config/contract/chat"
import { Label } from "../../../../engine/components/Label"
import { BaseView } from "../../../../ui/view/BaseView"
import { GameSettingKey } from "../../../shared/settings/GameSettingKeyDefine"
import { ChannelName, ChatEventDefine } from "../ChatDefine"

/**
 * The index is the number of the row in the prefab, so another entry needs another `Switch` there.
 */
const switches = [
  { key: GameSettingKey.AUTO_WORLD_VOICE, channel: Channel.World },
  { key: GameSettingKey.AUTO_PRIVATE_VOICE, channel: Channel.Private },
  { key: GameSettingKey.AUTO_GUILD_VOICE, channel: Channel.Guild },
]

/** Selects the channels whose voice messages play automatically. */
export class ChatSettingView extends BaseView {
  override onInit(): void {
    for (const [i, { key }] of switches.entries())
      this.onClick(`list/item${i}`, () => {
        const settings = ISN("GameSetting")
        // A setting without a value counts as off, so its first tap stores 1.
        settings.set(key, settings.Get(key) ? 0 : 1)
        this.#show()
        // Sent after the setting is stored, so that listeners read the new value.
        normalEvent.emit(ChatEventDefine.UpdateAutoPlay)
      })
  }

  override onAfterOpen(): void {
    this.need("title", Label).text = GetLanguage(Texts.AutoPlayVoices)
    this.#show()
  }

  #show(): void {
    for (const [i, { key, channel }] of switches.entries()) {
      this.need(`list/item${i}/box/gou`).active = !!ISN("GameSetting").Get(key)
      this.need(`list/item${i}/Label`, Label).text = GetLanguage(ChannelName[channel])
    }
  }
}
