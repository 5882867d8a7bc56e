/** Returns the path of a map's background picture. */
export function mapPicture(mapId: number): string {
  return `scenery/${configMap.getDataByKey(mapId)?.path.split("/").at(-1)}/page`
}
