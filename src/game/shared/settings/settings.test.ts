/*
 * Checks where `GameSetting` keeps a setting and when a change takes effect. Fakes for the server
 * call and the audio manager record what they receive, and a listener records the keys of changed
 * settings. Each test gets a new `GameSetting` and empty records, but `storage` is shared, so
 * entries written by one test are still there in the next.
 */
import { beforeEach, expect, test } from "vitest"
import { setUp } from "../../../core/setUp"
import { nodePlatform, textStorage } from "../../../engine/node/nodePlatform"
import { setPlatform } from "../../../engine/platform"
import { RoleEventDefine } from "../../hero/role/RoleDefine"
import { GameSetting } from "./GameSetting"
import { GameSettingKey } from "./GameSettingKeyDefine"

let settings: GameSetting
let sent: unknown[] = []
let changedKeys: number[] = []
let volumes: number[] = []
const storage = textStorage()

setPlatform({ ...nodePlatform(), storage })
setUp()
// The fakes and the listener look up their arrays when they are called, so they fill the new ones
// from `beforeEach`.
_G("roleControl", { send_3_14: (...setting: number[]) => sent.push(setting) } as unknown as typeof roleControl)
_G("audioMgr", { setSoundVolume: (value: number) => volumes.push(value) } as unknown as typeof audioMgr)
normalEvent.on(RoleEventDefine.ROLE_SETTING_VALUE, key => changedKeys.push(key))

beforeEach(() => {
  settings = new GameSetting()
  sent = []
  changedKeys = []
  volumes = []
})

test("returns the default for missing and empty entries", () => {
  // An empty entry has to count as missing. Converted to a number it would give 0 instead of the
  // default 1.
  storage.set("__SET_29", "")
  const { BOX_UP, FINISH_GUIDE, AUTO_VOICE_TIME, MOUNT_AUTO_GET, QiXiLoginTime } = GameSettingKey
  const keys = [BOX_UP, FINISH_GUIDE, AUTO_VOICE_TIME, MOUNT_AUTO_GET, QiXiLoginTime]
  expect(keys.map(key => settings.Get(key))).toEqual([true, 0, 0, 1, 1])
  // No default exists for 4711, so there is no type to read the value as.
  expect(settings.Get(4711)).toBeUndefined()
})

test("stores local settings on the device as text", () => {
  settings.set(GameSettingKey.MUSIC_ON, false)
  expect([storage.get("__SET_1"), settings.Get(GameSettingKey.MUSIC_ON), changedKeys]).toEqual(["0", false, [1]])
  // A new instance has an empty cache, so this value can only come from the device's storage.
  expect(new GameSetting().Get(GameSettingKey.MUSIC_ON)).toBe(false)
})

test("changes server settings only when the server confirms them", () => {
  settings.set(GameSettingKey.FINISH_GUIDE, 1)
  settings.set(GameSettingKey.BOX_UP, false)
  // Booleans go to the server as numbers, so `false` arrives as 0.
  expect(sent).toEqual([
    [10006, 1],
    [10001, 0],
  ])
  // Sending alone changes nothing: the value is still the default, and no event has been emitted.
  // Both follow with `UpdateSettingValue`.
  expect([settings.Get(GameSettingKey.FINISH_GUIDE), changedKeys]).toEqual([0, []])
  settings.UpdateSettingValue(10006, 1)
  expect([settings.Get(GameSettingKey.FINISH_GUIDE), changedKeys]).toEqual([1, [10006]])
})

test("restores the sound after power saving, unless it was off", () => {
  for (const on of [true, false]) {
    settings.set(GameSettingKey.SOUND_ON, on)
    settings.setLowMode(true)
    settings.setLowMode(false)
  }
  // With the sound on, the two calls of `setLowMode` give 0 and 1; with it off, 0 and 0. `set`
  // itself adds no volume.
  expect(volumes).toEqual([0, 1, 0, 0])
})
