import { deployment } from "./deployment"

/** The build's switches. A few are set at start-up or by the developer console; nothing else writes them. */
export const GlobalDefine = {
  /** Deployment: 0 developer, 2 release, 3 preview. Chooses server lists and login areas. */
  SERVER_LIST_TYPE: 2,
  /** 1: the publisher logs the player in; 0: the login view with an account box. */
  ENABLE_SDK: 1,
  /** A publisher that wants some things otherwise: "qph5" or "riradidu2". */
  PLAT_TAG: "none",
  VERSION: "9.0.2",
  /** The number of the running release's build, from its manifest. A hot update brings another. */
  SMALLVERSION: 0,
  /** The app's version and `SMALLVERSION`, joined by a point. */
  FULL_VERSION: "",
  /** 1: tables come in one pack; 2: a JSON file a table. */
  CONFIG_READ_MODE: 1,
  /** False refuses every ad. */
  ADVERTISE_OPEN: true,

  /** False where the game is a guest of another app, and leaves sharing and friends to that one. */
  IS_APP: false,
  /** The window is so wide that nothing at its top is in the device's way. */
  IPAD: false,
  /** The screen has a notch that bars at its edges stay clear of. */
  IS_IPHONE_X: false,
  /** False where fights only verify a result: no time limits, more details in the record. */
  CLIENT_TYPE: true,

  /** The CDN's host; "none" never switches to the other one. */
  get REMOTE_PATH(): string {
    return deployment.cdnHost
  },
  get REMOTE_BAK_PATH(): string {
    return deployment.cdnBackupHost
  },
  /** The CDN has failed: for the rest of the run its files come from the backup host. */
  USE_BACKCDN: false,

  // For developers

  /** 0 logs every message sent and received. */
  PRINT_LEVEL: 2,
  /** 1 warns of an object that is given back to its pool twice. */
  CHECK_POOL: 0,
  /** Fights that are verified write down all that happens. */
  BATTLE_LOG: false,
  /** Fights count what they write down. */
  BATTLE_COUNT: false,
  /** Each new unit writes its attributes to the log. */
  DUMP_OBJECT: false,
  /** The guild's boss is fought here instead of following the server. */
  BOSS_CLIENT_MODEL: false,
  // Deployments may set these for tools of their own.
  LOAD_REMOTE_CONFIG: false,
  MAIN_PAGE: "none",
}
