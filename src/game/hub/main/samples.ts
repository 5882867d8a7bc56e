export const samples = {
  /** Always there. */
  MainView: () => {},
}
