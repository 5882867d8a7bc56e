/** A game server as the login centre lists it. */
export interface ServerEntry {
  id: string
  name: string
  /** Tells the gateway which game server to connect to. */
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

/** Gateway addresses of one area. */
export interface GatewayInfo {
  ip: string
  ip2?: string
  /** Ids of the servers that are reached through `ip2`. */
  ip2_server_ids?: (number | string)[] | null
  /** Alternative addresses. Only those that contain "wss" are used. */
  bgp?: string[] | null
}

/** State of the login. Features read the account, the role and the chosen server here. */
export class LoginDataCache {
  centerServer = ""
  bgp1 = ""
  bgp2 = ""
  /** Login centre of the other area, and its two alternative addresses. */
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
  /** Extra data of the publisher's login, as JSON. */
  sdkExt = ""
  plat = "2002"
  zephgid = ""
  zephpidunion = ""
  channelZeph = ""
  /** 1 if the player's IP address is on the login centre's white list. */
  isWhiteIp = 0
  loginTime = 0
  loginTicket = ""
  loginGameId = ""
  /** 0 before the account has a role on this server. */
  roleId = 0
  loginSceneId = 0
  pKey = ""
  hasLoginsdk = false
  ip = ""
  /** 1 while the intro video of a new role is pending, 2 after it has closed, else 0. */
  newRole = 0
  device_id = "0"
  device_name = ""
  /** URL of the moments service. */
  nodeUrl = ""
  /** Reconnects since the connection last worked. */
  reconnectCount = 0
  /** Repeated logins since the last successful one. Also selects the gateway's alternative address. */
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
