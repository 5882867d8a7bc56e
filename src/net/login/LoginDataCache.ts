/** A game server as the login centre lists it. */
export interface ServerEntry {
  id: string
  name: string
  /** Chooses the game server behind the gateway. */
  game_server: string
  state?: number
}

export interface RoleEntry {
  server_id: number | string
  role_id: number
  serv_name?: string
  level?: number
  last_login_time?: number
}

/** Addresses of one area's way into its game servers. */
export interface GatewayInfo {
  ip: string
  ip2?: string
  /** Servers that are reached through `ip2`. */
  ip2_server_ids?: (number | string)[] | null
  /** Alternates; usable are those over "wss". */
  bgp?: string[] | null
}

/** Everything the way into the game finds out, for those further along it and for the features. */
export class LoginDataCache {
  centerServer = ""
  bgp1 = ""
  bgp2 = ""
  /** The login centre of the other area, with its two alternates. */
  centerServer2 = ""
  bgp2_1 = ""
  bgp2_2 = ""
  serverList: ServerEntry[] = []
  serverList2: ServerEntry[] = []
  roleList: RoleEntry[] = []
  roleList2: RoleEntry[] = []
  gateWayInfo: GatewayInfo | null = null
  loginServer: ServerEntry | null = null
  uid = ""
  uname = ""
  /** What the publisher's login adds, as JSON. */
  sdkExt = ""
  plat = "2002"
  zephgid = ""
  zephpidunion = ""
  channelZeph = ""
  /** 1 for players whose address the centre knows as the makers' own. */
  isWhiteIp = 0
  loginTime = 0
  loginTicket = ""
  loginGameId = ""
  /** 0 until there is one. */
  roleId = 0
  loginSceneId = 0
  pKey = ""
  hasLoginsdk = false
  ip = ""
  /** 1 while a new role's intro waits, 2 once it has been seen. */
  newRole = 0
  device_id = "0"
  device_name = ""
  /** Where the moments service stands. */
  nodeUrl = ""
  /** Times the line was opened again since it last worked. */
  reconnectCount = 0
  /** Times the whole login was tried again; also chooses the gateway's alternate. */
  reconnectLoginCount = 0

  getCenterServer(): string {
    return this.centerServer
  }

  getBgp1(): string {
    return this.bgp1
  }

  getBgp2(): string {
    return this.bgp2
  }

  setLoginUidAndTicket(
    uid: string,
    plat: string,
    uname = "",
    isWhiteIp = 0,
    time = 0,
    ticket = "",
    gameId = "0",
    roleId = 0,
    sceneId = 0,
  ): void {
    this.uid = uid
    this.plat = plat
    this.uname = uname
    this.isWhiteIp = isWhiteIp
    this.loginTime = time
    this.loginTicket = ticket
    this.loginGameId = gameId
    this.roleId = roleId
    this.loginSceneId = sceneId
  }
}
