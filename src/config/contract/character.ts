/** Attributes of a character that the server sends. Keys below 1000 are currencies, with their goods ids. */
export enum PlayerAttr {
  ROLE_ATTR_GOLD = 1,
  ROLE_ATTR_DIAMOND = 2,
  ROLE_RELIC_FRAG = 7,
  ROLE_NUTRIENTS = 9,
  ROLE_BUILDING_POINT = 10,
  ROLE_SKIN_CLIP = 11,
  ROLE_HONOR_SCORE = 12,
  /** Regenerates over time. */
  ROLE_SEED_GET = 101,
  ROLE_SEED_BUY = 102,
  ROLE_SEED_RARE = 103,
  ROLE_FERTILIZER_BUY = 111,
  /** Regenerates over time. */
  ROLE_FERTILIZER_GET = 112,
  /** For other players' fields. */
  ROLE_FERTILIZER_HELP = 113,
  ROLE_PARKING_COIN = 201,
  ROLE_CHANGE_POINT = 202,
  ROLE_CHANGE_GUILD = 203,
  /** Cash vouchers, in hundredths. */
  ROLE_FAKE_RECHARE = 999,

  ROLE_ATTR_LVL = 1001,
  ROLE_ATTR_EXP = 1002,
  ROLE_ATTR_ID = 1003,
  ROLE_ATTR_NAME = 1004,
  ROLE_ATTR_VIP = 1005,
  ROLE_ATTR_SERVER = 1006,
  ROLE_ATTR_CUR_POWER = 1007,
  ROLE_ATTR_CUR_JOB = 1008,
  ROLE_ATTR_JOB_TIMES = 1009,
  /** The job whose appearance the character has. */
  ROLE_ATTR_STYLE = 1010,
  ROLE_ATTR_RENAME = 1011,
  /** `Gender`, or 0 if it isn't chosen yet. */
  ROLE_ATTR_GENDER = 1012,
  ROLE_ATTR_SKIN = 1013,
  ROLE_ATTR_HEAD_ID = 1014,
  ROLE_ATTR_HEAD_FRAME_ID = 1015,
  ROLE_ATTR_HEAD_URL = 1016,
  ROLE_ATTR_GUILD_ID = 1017,
  ROLE_ATTR_GUILD_NAME = 1018,
  /** Combat power by kind; kind 0 is the total. */
  ROLE_ATTR_POWER_INFO = 1019,
  /** Only sent for other players. */
  ROLE_ATTR_POWER_SHOW = 1020,
  ROLE_ATTR_MBTI = 1021,
  /** The name that a captor has given the player. Only sent for other players. */
  ROLE_ATTR_SLAVE_NAME = 1022,
  ROLE_ATTR_FLAG = 1023,
}

/** Attributes of units: keys of the table `Attribute`. */
export enum RoleAttr {
  ATT = 1001,
  HP = 1002,
  ATT_SPEED = 1003,
  CRIT_RATE = 1004,
  CRIT_DAM = 1005,
  CRIT_DEF = 1006,
  HIT = 1007,
  MISS = 1008,
  SPEED = 1009,
  DETECTION_RANGE = 1010,
  ATT_RANGE = 1011,
  HP_RECOVERY = 1012,
  POWER_RECOVERY = 1013,
  ATT_HPSTEAL = 1014,
  SKILL_HPSTEAL = 1015,
  DOUBLE_HIT = 1016,
  COUNTER = 1017,
  ATT_RESIST = 1018,
  SKILL_RESIST = 1019,
  PARTNER_RESIST = 1020,
  RESIST = 1021,
  SUSPEND = 1022,
  VERTIGO = 1023,
  DEF = 1024,
  SUSPEND_DEF = 1025,
  VERTIGO_DEF = 1026,
  ATT_HPSTEAL_DEF = 1027,
  SKILL_HPSTEAL_DEF = 1028,
  TARGET_NUM = 1029,
}

export enum RolePreviewState {
  NotFinish = 0,
  /** The condition is met and the reward can be claimed. */
  Reward = 1,
  Finish = 2,
}

/** Features whose red dots the server counts. */
export enum RoleRedPointSystemEnum {
  System_Farm = 10400,
  Qixi_Record = 10600,
  System_Parking = 16000,
  System_Slave = 17000,
  System_Favor = 20000,
  System_Guild = 101200,
}

/** Kinds of skins. */
export enum SkinType {
  Job = 0,
  Hair = 1,
  Dress = 2,
}

/** The lists of a character's attributes, in requests and replies: `type`. */
export enum AttributeList {
  /** For fights. */
  Battle = 0,
  /** Only for display. */
  Shown = 1,
}

/** What an `AttrObject` strengthens. */
export enum BonusTarget {
  Pet = 1,
  Skill = 2,
}

/** The `module` of battle attributes in the table `Attribute`. */
export const BATTLE_MODULE = 1
/** The `type` of percentage bonuses in the table `Attribute`. */
export const SHARE_TYPE = 3
/** The id of an attribute's total is the attribute's id minus this number. */
export const TOTALS_BELOW = 1000

/** The number of job transfers before the awakening. */
export const LAST_TRANSFER = 5
/** The number of job transfers after the awakened job was taken. */
export const AWAKENED = 6

/** Lower role ids belong to characters of the game, not to players. */
export const FIRST_PLAYER = 100_000

/** The id of the head frame and of the chat bubble that all players have. */
export const DEFAULT_COSMETIC = 1
