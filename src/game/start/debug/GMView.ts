/*
 * Runs the developer console. `onInit` binds the controls from two tables: number fields write to
 * `battleMain`, and switches read and write their settings through a get and set pair. A typed
 * command goes through `#send`, which handles a few words locally and passes the rest to the
 * server. Most preset buttons merely fill the command box, while four act at once on voice,
 * picture or mini program, and some of these change their own caption to show the state.
 */
import { Texts } from "../../../../build/generated/texts"
import { GlobalDefine } from "../../../base/GlobalDefine"
import { PlatformUtil } from "../../../core/util/PlatformUtil"
import { EditBox } from "../../../engine/components/EditBox"
import { Label } from "../../../engine/components/Label"
import { Toggle } from "../../../engine/components/Toggle"
import { type Node, NodeEvent } from "../../../engine/Node"
import { LoginEventDefine } from "../../../net/login/LoginEventDefine"
import { tip } from "../../../ui/text/tip"
import { BasePopupView } from "../../../ui/view/BasePopupView"
import { need } from "../../../ui/view/need"
import { CommonEventDefine } from "../../shared/CommonDefine"

/** Indexes of the preset buttons that don't just fill in a command. */
enum Preset {
  Record = 7,
  CheckPicture = 8,
  Play = 9,
  MiniProgram = 10,
}

type NumberField = "skillCd" | "effectScale" | "timeScale"

/**
 * Keys are node names below `root/content`, values the fields of `battleMain` that they edit.
 */
const numberFields: Readonly<Record<string, NumberField>> = {
  cd: "skillCd",
  effectSacle: "effectScale",
  battleSpeed: "timeScale",
}

interface Switch {
  get(): boolean
  set(on: boolean): void
}

/**
 * Keys are paths below `root/content` to the toggle nodes. The table can call `flagOf` before its
 * definition because function declarations are hoisted.
 */
const switches: Readonly<Record<string, Switch>> = {
  "battleLog/toggleBattleLog": flagOf(GlobalDefine, "BATTLE_LOG"),
  "protoLog/toggleProtoLog": {
    // Levels 0 and 1 both show as on. Switching writes only 0 or 2, so a level of 1 is lost after
    // the first change.
    get: () => GlobalDefine.PRINT_LEVEL <= 1,
    set: on => {
      GlobalDefine.PRINT_LEVEL = on ? 0 : 2
    },
  },
  "hideUI/toggleHideUI": {
    get: () => !!uiMgr.getView("MainView")?.hideUI,
    set: on => {
      // The main screen may not exist yet. The flag is then skipped, but the event still goes out.
      const main = uiMgr.getView("MainView")
      if (main) main.hideUI = on
      normalEvent.emit(CommonEventDefine.HIDE_MAINVIEW)
    },
  },
  "hideText/toggleHideText": {
    get: () => battleMain.hideText,
    set: on => {
      battleMain.hideText = on
      uiMgr.getOpenView("BattleHubView")?.applyHideText()
    },
  },
  "mapLv/toggleMapLv": {
    get: () => battleMain.mapLv,
    set: on => {
      battleMain.mapLv = on
    },
  },
  "battleBossClient/toggleBossClient": flagOf(GlobalDefine, "BOSS_CLIENT_MODEL"),
  "battleCount/toggleBattleCount": flagOf(GlobalDefine, "BATTLE_COUNT"),
}

/** The developer console: server commands, and switches for fights and logs. The server decides who may open it. */
export class GMView extends BasePopupView {
  override url = "ui/module/common/GMView"
  #isRecording = false
  #isPlaying = false
  #command!: EditBox
  #presets: Node[] = []

  override onInit(): void {
    this.#command = this.need("root/content/ebNum", EditBox)
    this.onClick("root/content/btnSend", () => this.#send(this.#command.text))
    this.onClick("root/content/btnLogList", () => uiMgr.openView("LogtListView"))
    // The position in this copy of the children is the index that `Preset` refers to.
    this.#presets = [...this.need("root/content/scroll/view/content").children]
    for (const [index, node] of this.#presets.entries()) this.onClick(node, () => this.#onPreset(index))
    for (const [path, field] of Object.entries(numberFields)) this.#bindNumber(`root/content/${path}`, field)
    for (const [path, { get, set }] of Object.entries(switches)) {
      const toggle = this.need(`root/content/${path}`, Toggle)
      // The current value is set before the listener is added, so showing it can't trigger `set`.
      toggle.isOn = get()
      this.addComponentCallbackListener(toggle.node, NodeEvent.Toggle, () => set(toggle.isOn))
    }
  }

  override registerUpdateHandler(): void {
    this.addEvent(LoginEventDefine.UPLOADSOUNDText_BACK, () =>
      this.#setPreset(Preset.CheckPicture, ISN("ChatDataCache").GetSound()?.text ?? ""),
    )
  }

  #bindNumber(path: string, field: NumberField): void {
    const input = this.need(`${path}/ebNum`, EditBox)
    input.text = String(battleMain[field])
    this.onClick(`${path}/btnUpdate`, () => {
      // An empty box must stop here, because `Number("")` is 0 and would be stored as a real
      // value.
      if (!input.text) return
      const value = Number(input.text)
      // "1.5" is stored as 1.5, while "abc" gives NaN, shows the tip and leaves the old value in
      // place.
      if (Number.isNaN(value)) tip(Texts.NoNumber)
      else battleMain[field] = value
    })
  }

  #send(text: string): void {
    if (text === "showGM") normalEvent.emit(CommonEventDefine.SET_GM_BTN_ACTIVE, true)
    else if (text === "hideGM") {
      normalEvent.emit(CommonEventDefine.SET_GM_BTN_ACTIVE, false)
      this.close()
    } else if (text.includes("open_guide")) {
      // "open_guide 1" leaves " 1" after the replacement, and `Number` ignores the space and gives
      // 1.
      ISN("GuideModel").openGuide(Number(text.replace("open_guide", "")))
      this.close()
    } else netManager.send("system.system_gm_c2s", { content: text })
  }

  /**
   * Presets outside the enum are not sent at once. They land in the command box, where they can be
   * edited before btnSend sends them.
   */
  #onPreset(index: number): void {
    if (index === Preset.Record) PlatformUtil.GetSoundScope(() => this.#record())
    else if (index === Preset.CheckPicture) this.#checkPicture()
    else if (index === Preset.Play) PlatformUtil.GetSoundScope(() => this.#play())
    else if (index === Preset.MiniProgram) this.#toggleMiniProgram()
    else this.#command.text = need(this.#presets[index]!, "txtText", Label).text
  }

  #record(): void {
    // The flag flips first, so the lines below see the new state: the first press starts a
    // recording and captions the button with the way to stop it.
    this.#isRecording = !this.#isRecording
    this.#setPreset(Preset.Record, GetLanguage(this.#isRecording ? Texts.StopRecording : Texts.RecordVoice))
    if (!this.#isRecording) {
      sdkControl.finishRecordVoice()
      return
    }
    // Both callbacks are registered before the recording starts, so they are in place for its
    // result.
    sdkControl.setCallbackRecordVoice()
    sdkControl.setCallbackPlayVoice()
    sdkControl.startRecordVoice()
  }

  #play(): void {
    const sound = ISN("ChatDataCache").GetSound()
    // Stopping comes first and works even if no sound is stored any more. With nothing playing and
    // no sound, the method returns before the flag and caption change.
    if (this.#isPlaying) sdkControl.stopPlayVoice()
    else if (sound) sdkControl.downloadVoice(sound.voicePath, sound.vcode)
    else return
    this.#isPlaying = !this.#isPlaying
    this.#setPreset(Preset.Play, GetLanguage(this.#isPlaying ? Texts.StopPlaying : Texts.PlayVoice))
  }

  #checkPicture(): void {
    const url = ISN("RoleDataCache").GetHeadUrl()
    if (url) sdkControl.checkImgState(url)
    else tip(Texts.NoHeadPicture)
  }

  #toggleMiniProgram(): void {
    const club = ISN("GameClubModel")
    const isOn = !club.GetxcxOpenTag()
    club.SetxcxOpenTag(isOn)
    // The caption names what the next press does, so it reads "close" while the tag is on.
    this.#setPreset(Preset.MiniProgram, isOn ? "close" : "open")
  }

  #setPreset(index: Preset, text: string): void {
    need(this.#presets[index]!, "txtText", Label).text = text
  }
}

/**
 * Builds a switch straight on a boolean property. It keeps the owner and the key instead of a
 * value, so `get` reflects changes made elsewhere.
 */
function flagOf<K extends string>(owner: Record<K, boolean>, key: K): Switch {
  return {
    get: () => owner[key],
    set: on => {
      owner[key] = on
    },
  }
}
