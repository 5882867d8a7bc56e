import { printLogErr } from "../../../base/log"
import { LAST_LOCAL_SETTING } from "../../../config/contract/clientData"
import { StorageUtil } from "../../../core/util/StorageUtil"
import { RoleEventDefine } from "../../hero/role/RoleDefine"
import { defaultSettings, GameSettingKey } from "./GameSettingKeyDefine"

declare global {
  interface Singletons {
    GameSetting: GameSetting
  }
}

type Value = boolean | number

/** The player's settings and one-time flags, stored on the device or on the server. */
export class GameSetting {
  /** The server's settings have arrived. */
  isInit = false
  /** Settings from the server, by key. */
  readonly settingList = new Map<number, number | string>()
  /** Settings of the device, cached on first use. */
  readonly storageCache = new Map<number, Value>()

  /** Returns a boolean or a number, like the setting's default. Undefined for unknown keys. */
  Get(key: GameSettingKey): Value
  Get(key: number): Value | undefined
  Get(key: number): Value | undefined {
    const initial = defaultOf(key)
    if (initial === undefined) return undefined
    if (this.isServerSetting(key)) {
      const value = this.settingList.get(key)
      return value === undefined ? initial : read(initial, value)
    }
    let value = this.storageCache.get(key)
    if (value === undefined) {
      const stored = StorageUtil.get(storageKey(key), false)
      value = stored ? read(initial, stored) : initial
      this.storageCache.set(key, value)
    }
    return value
  }

  /** Changes a setting. Settings on the server change only when the server confirms it. */
  set(key: GameSettingKey, value: Value): void {
    const initial = defaultOf(key)
    if (initial === undefined) return
    const number = this.ConvertToServerValue(key, value)
    if (this.isServerSetting(key)) {
      roleControl.send_3_14(key, number)
      return
    }
    StorageUtil.set(storageKey(key), number)
    this.storageCache.set(key, read(initial, number))
    normalEvent.emit(RoleEventDefine.ROLE_SETTING_VALUE, key)
  }

  UpdateSettingList(list: readonly { k: number; v: number }[] = []): void {
    for (const { k, v } of list) this.settingList.set(k, v)
    this.isInit = true
  }

  UpdateSettingValue(type: number, value: number): void {
    this.settingList.set(type, value)
    normalEvent.emit(RoleEventDefine.ROLE_SETTING_VALUE, type)
  }

  isServerSetting(key: GameSettingKey): boolean {
    return key > LAST_LOCAL_SETTING
  }

  ConvertToServerValue(key: GameSettingKey, value: Value): number {
    return typeof defaultOf(key) === "boolean" ? Number(!!value) : Number(value)
  }

  /** Applies the stored volumes and voice variety at start-up, before the first music plays. */
  InitSetting(): void {
    const music = Number(this.Get(GameSettingKey.MUSIC_ON))
    const sound = Number(this.Get(GameSettingKey.SOUND_ON))
    audioMgr.setMusicVolume(music)
    audioMgr.setSoundVolume(sound)
    const voice = this.Get(GameSettingKey.LANGUAGE_SELECT)
    if (voice) NativeToJs.UseLanguage = voice === 1 ? "HK" : "CN"
    printLogErr(`musicValue: ${music}  soundValue: ${sound}`)
  }

  /** Silences the sound effects while the power-saving screen shows. */
  setLowMode(on: boolean): void {
    audioMgr.setSoundVolume(on ? 0 : Number(this.Get(GameSettingKey.SOUND_ON)))
  }
}

function defaultOf(key: GameSettingKey): Value | undefined {
  return defaultSettings[key as GameSettingKey]
}

function read(initial: Value, stored: number | string): Value {
  return typeof initial === "boolean" ? Number(stored) !== 0 : Number(stored)
}

function storageKey(key: GameSettingKey): string {
  return `__SET_${key}`
}
