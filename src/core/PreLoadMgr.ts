declare global {
  var preLoadMgr: PreLoadMgr | undefined
  interface Singletons {
    PreLoadMgr: PreLoadMgr
  }
}

/** The first singleton of all: deployments that load something ahead of everything else hang it here. */
export class PreLoadMgr {
  constructor() {
    _G("preLoadMgr", this)
  }

  clear(): void {
    _G("preLoadMgr", undefined)
  }
}

ISInclude.PreLoadMgr = PreLoadMgr
