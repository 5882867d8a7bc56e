export const samples = {
  ProtocolView: [],
  ProtocolDescView: [1],
  ServerListView: [],
  LoginView: () => {
    // The view shows the name of the last login in this tab.
    globalThis.sessionStorage?.setItem("lastAcc", "Maple")
    return []
  },
}
