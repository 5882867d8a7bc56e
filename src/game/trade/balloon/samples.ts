/**
 * Opens the window directly, but shows the balloon through the main screen's model.
 */
export const samples = {
  FloatADView: [],
  FloatADIconView: () => ISN("MainViewModel").floatAD(true),
}
