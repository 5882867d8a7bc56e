declare global {
  var preLoadMgr: PreLoadMgr | undefined
  interface Singletons {
    PreLoadMgr: PreLoadMgr
  }
}

/** The first singleton that is created. Deployments can add loading steps here that must come before all others. */
export class PreLoadMgr {
  constructor() {
    _G("preLoadMgr", this)
  }

  clear(): void {
    _G("preLoadMgr", undefined)
  }
}

ISInclude.PreLoadMgr = PreLoadMgr
