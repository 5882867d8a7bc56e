/** The player's settings and one-time flags. The server stores those above 10000, the device the others. */
export enum GameSettingKey {
  MUSIC_ON = 1,
  SOUND_ON = 2,
  /** Opens the power-saving screen after some minutes without a touch. */
  LOW_ENERGY = 3,
  /** Speech bubbles of units that are hit. */
  BATTLE_TASK = 4,
  BATTLE_SHAKE = 5,
  /** Voice messages newer than this time, in seconds, play automatically. 0: none. */
  AUTO_VOICE_TIME = 6,
  AUTO_WORLD_VOICE = 11,
  AUTO_PRIVATE_VOICE = 12,
  AUTO_GUILD_VOICE = 13,
  QiXiLoginTime = 21,
  IS_SETTING_CARD = 22,
  /** The last seen red dot value of each type of game club. */
  GAMECLUMB_RED_1 = 23,
  GAMECLUMB_RED_2 = 24,
  GAMECLUMB_RED_3 = 25,
  GAMECLUMB_RED_4 = 26,
  GAMECLUMB_RED_5 = 27,
  GAMECLUMB_RED_6 = 28,
  MOUNT_AUTO_GET = 29,
  VIP_GET = 30,
  FACEBOOK_SHARE = 31,
  /** Variety of the Chinese voices. 0: as on the device, 1: "HK", 2: "CN". */
  LANGUAGE_SELECT = 32,
  AUTO_SKILL = 1001,
  IS_SET_DOUYIN_GUIDE = 1002,

  BOX_UP = 10001,
  PICK_LIMIT = 10002,
  INVITED_LIMIT = 10003,
  IS_GET_DOUYIN_GUIDE_AWARD = 10004,
  /** 1 once the first purchase has been logged. */
  FIRST_PURCHASE = 10005,
  /** 1 once the end of the tutorial has been logged. */
  FINISH_GUIDE = 10006,
}

/** Default values. The type of the default is the type of the setting. */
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
