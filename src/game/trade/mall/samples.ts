/**
 * Supplies arguments for opening `MallTipsView`; the row is looked up when called.
 */
export const samples = { MallTipsView: () => [configMall.getDataByKey(1003), 5] }
