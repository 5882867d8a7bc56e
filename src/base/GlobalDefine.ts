import { deployment } from "./deployment"

/** The build's switches. A few are set at start-up or by the developer console; nothing else writes them. */
export const GlobalDefine = {
  /** Deployment: 0 developer, 2 release, 3 preview. Chooses server lists and login areas. */
  SERVER_LIST_TYPE: 2,
  /** 1: the publisher logs the player in; 0: the login view with an account box. */
  ENABLE_SDK: 1,
  VERSION: "9.0.2",
  FULL_VERSION: "",
  /** The script's build number, which comes with the script. */
  SMALLVERSION: 0,
  /** 0 logs every message sent and received. */
  PRINT_LEVEL: 2,
  /** 1 warns of pooled assets that are freed twice. */
  CHECK_POOL: 0,
  /** 1: tables come in one pack; 2: a JSON file a table. */
  CONFIG_READ_MODE: 1,
  ADVERTISE_OPEN: true,
  IS_IPHONE_X: false,
  BATTLE_LOG: false,
  BOSS_CLIENT_MODEL: false,
  LOAD_REMOTE_CONFIG: false,
  MAIN_PAGE: "none",
  get REMOTE_PATH(): string {
    return deployment.cdnHost
  },
  get REMOTE_BAK_PATH(): string {
    return deployment.cdnBackupHost
  },
  /** False where fights only verify a result: no time limits, more details in the record. */
  CLIENT_TYPE: true,
  IS_APP: false,
  IPAD: false,
  BATTLE_COUNT: false,
  PLAT_TAG: "none",
  USE_BACKCDN: false,
  DUMP_OBJECT: false,
}
