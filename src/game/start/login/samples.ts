export const samples = {
  ProtocolView: [],
  ProtocolDescView: [1],
  ServerListView: [],
  LoginView: () => {
    // The view shows the name of the last login.
    globalThis.localStorage?.setItem("lastAcc", "Maple")
    return []
  },
}
