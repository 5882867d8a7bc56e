import { printLogErr } from "../../../base/log"
import { StorageUtil } from "../../../core/util/StorageUtil"
import { RoleEventDefine } from "../../hero/role/RoleDefine"
import { defaultSettings, GameSettingKey } from "./GameSettingKeyDefine"

declare global {
  interface Singletons {
    GameSetting: GameSetting
  }
}

type Value = boolean | number

const LAST_LOCAL = 10000

/** The one place of the player's settings, wherever they are kept. */
export class GameSetting {
  /** The server's settings have arrived. */
  isInit = false
  /** What the server sent, by key. */
  readonly settingList = new Map<number, number | string>()
  /** The device's, as far as somebody asked. */
  readonly storageCache = new Map<number, Value>()

  /** A flag or a number, as the setting is; nothing for an unknown one. */
  Get(key: GameSettingKey): Value
  Get(key: number): Value | undefined
  Get(key: number): Value | undefined {
    const first = firstOf(key)
    if (first === undefined) return undefined
    if (this.isServerSetting(key)) {
      const value = this.settingList.get(key)
      return value === undefined ? first : read(first, value)
    }
    let value = this.storageCache.get(key)
    if (value === undefined) {
      const stored = StorageUtil.get(storageKey(key), false)
      value = stored ? read(first, stored) : first
      this.storageCache.set(key, value)
    }
    return value
  }

  /** One that the server keeps changes only when the server confirms it. */
  set(key: GameSettingKey, value: Value): void {
    const first = firstOf(key)
    if (first === undefined) return
    const number = this.ConvertToServerValue(key, value)
    if (this.isServerSetting(key)) {
      roleControl.send_3_14(key, number)
      return
    }
    StorageUtil.set(storageKey(key), number)
    this.storageCache.set(key, read(first, number))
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

  isServerSetting(key: number): boolean {
    return key > LAST_LOCAL
  }

  ConvertToServerValue(key: number, value: Value): number {
    return typeof firstOf(key) === "boolean" ? Number(!!value) : Number(value)
  }

  /** Lets the first music already play as loud as the player wants it, and the voices be the chosen ones. */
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

function firstOf(key: number): Value | undefined {
  return defaultSettings[key as GameSettingKey]
}

function read(first: Value, stored: number | string): Value {
  return typeof first === "boolean" ? Number(stored) !== 0 : Number(stored)
}

function storageKey(key: number): string {
  return `__SET_${key}`
}
