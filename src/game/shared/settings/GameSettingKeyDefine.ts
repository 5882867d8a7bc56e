/** The player's settings and one-time marks. Those above 10000 the server keeps with the role, the others the device. */
export enum GameSettingKey {
  MUSIC_ON = 1,
  SOUND_ON = 2,
  /** Changes to the power-saving screen after a while without a touch. */
  LOW_ENERGY = 3,
  /** What units say when they are hit. */
  BATTLE_TASK = 4,
  BATTLE_SHAKE = 5,
  /** Voice messages newer than this second play by themselves; 0: none do. */
  AUTO_VOICE_TIME = 6,
  AUTO_WORLD_VOICE = 11,
  AUTO_PRIVATE_VOICE = 12,
  AUTO_GUILD_VOICE = 13,
  QiXiLoginTime = 21,
  IS_SETTING_CARD = 22,
  /** The red value last seen of each kind of club. */
  GAMECLUMB_RED_1 = 23,
  GAMECLUMB_RED_2 = 24,
  GAMECLUMB_RED_3 = 25,
  GAMECLUMB_RED_4 = 26,
  GAMECLUMB_RED_5 = 27,
  GAMECLUMB_RED_6 = 28,
  MOUNT_AUTO_GET = 29,
  VIP_GET = 30,
  FACEBOOK_SHARE = 31,
  /** Which voices of one language: 0 the device's, 1 "HK", 2 "CN". */
  LANGUAGE_SELECT = 32,
  AUTO_SKILL = 1001,
  IS_SET_DOUYIN_GUIDE = 1002,

  BOX_UP = 10001,
  PICK_LIMIT = 10002,
  INVITED_LIMIT = 10003,
  IS_GET_DOUYIN_GUIDE_AWARD = 10004,
  /** The first purchase has been reported. */
  FIRST_PURCHASE = 10005,
  /** The end of the tutorial has been reported. */
  FINISH_GUIDE = 10006,
}

/** What a setting is until somebody sets it. Whether that is a flag or a number tells what the setting is. */
export const defaultSettings: Readonly<Record<GameSettingKey, boolean | number>> = {
  [GameSettingKey.MUSIC_ON]: true,
  [GameSettingKey.SOUND_ON]: true,
  [GameSettingKey.LOW_ENERGY]: true,
  [GameSettingKey.BATTLE_TASK]: true,
  [GameSettingKey.BATTLE_SHAKE]: true,
  [GameSettingKey.AUTO_VOICE_TIME]: 0,
  [GameSettingKey.AUTO_WORLD_VOICE]: false,
  [GameSettingKey.AUTO_PRIVATE_VOICE]: false,
  [GameSettingKey.AUTO_GUILD_VOICE]: false,
  [GameSettingKey.QiXiLoginTime]: 1,
  [GameSettingKey.IS_SETTING_CARD]: 0,
  [GameSettingKey.GAMECLUMB_RED_1]: 0,
  [GameSettingKey.GAMECLUMB_RED_2]: 0,
  [GameSettingKey.GAMECLUMB_RED_3]: 0,
  [GameSettingKey.GAMECLUMB_RED_4]: 0,
  [GameSettingKey.GAMECLUMB_RED_5]: 0,
  [GameSettingKey.GAMECLUMB_RED_6]: 0,
  [GameSettingKey.MOUNT_AUTO_GET]: 1,
  [GameSettingKey.VIP_GET]: 0,
  [GameSettingKey.FACEBOOK_SHARE]: 0,
  [GameSettingKey.LANGUAGE_SELECT]: 0,
  [GameSettingKey.AUTO_SKILL]: true,
  [GameSettingKey.IS_SET_DOUYIN_GUIDE]: true,
  [GameSettingKey.BOX_UP]: true,
  [GameSettingKey.PICK_LIMIT]: true,
  [GameSettingKey.INVITED_LIMIT]: true,
  [GameSettingKey.IS_GET_DOUYIN_GUIDE_AWARD]: 0,
  [GameSettingKey.FIRST_PURCHASE]: 0,
  [GameSettingKey.FINISH_GUIDE]: 0,
}
