import { deployment } from "./deployment"

/** Settings of the build. Some of them are set at start-up or in the developer console. */
export const GlobalDefine = {
  /** The deployment: 0 is for developers, 2 release, 3 preview. Selects server lists and login areas. */
  SERVER_LIST_TYPE: 2,
  /** 1: players log in through the publisher. 0: the login view has an account box. */
  ENABLE_SDK: 1,
  /** The platform of the release, if it needs special handling: "qph5" or "riradidu2". */
  PLAT_TAG: "none",
  VERSION: "9.0.2",
  /** The build number of the running release, from its manifest. Hot updates change it. */
  SMALLVERSION: 0,
  /** `VERSION`, a dot and `SMALLVERSION`. */
  FULL_VERSION: "",
  /** 1: tables are in packed files. 2: each table is a JSON file. */
  CONFIG_READ_MODE: 1,
  /** Whether ads are available. */
  ADVERTISE_OPEN: true,

  /** False on platforms for mini-games, which have their own functions for sharing and friends. */
  IS_APP: false,
  /** Whether the window is wide, as on tablets. Bars at the top then need no space for a notch. */
  IPAD: false,
  /** Whether the screen has a notch. */
  IS_IPHONE_X: false,
  /** False in programs that only verify fights. Fights then have default time limits and record more details. */
  CLIENT_TYPE: true,

  /** The CDN's host. "none" disables the backup host. */
  get REMOTE_PATH(): string {
    return deployment.cdnHost
  },
  get REMOTE_BAK_PATH(): string {
    return deployment.cdnBackupHost
  },
  /** Whether the CDN has failed. All files then come from the backup host until the game restarts. */
  USE_BACKCDN: false,

  // For developers

  /** 0 logs all messages to and from the server. */
  PRINT_LEVEL: 2,
  /** 1 logs a warning when an object is freed twice. */
  CHECK_POOL: 0,
  /** Whether fights that are verified write a detailed log. */
  BATTLE_LOG: false,
  /** Whether fights count their log entries. */
  BATTLE_COUNT: false,
  /** Whether the attributes of new units are logged. */
  DUMP_OBJECT: false,
  /** Whether the client simulates the guild boss fight, instead of following the server. */
  BOSS_CLIENT_MODEL: false,
  // Nothing here reads these. Tools of a deployment may use them.
  LOAD_REMOTE_CONFIG: false,
  MAIN_PAGE: "none",
}
