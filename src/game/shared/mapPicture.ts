/** The land of a map, as screens show it. */
export function mapPicture(mapId: number): string {
  return `scenery/${configMap.getDataByKey(mapId)?.path.split("/").at(-1)}/page`
}
