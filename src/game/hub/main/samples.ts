export const samples = {
  /** Always there. */
  MainView: () => {},
  MainSheetView: ["right"],
}
