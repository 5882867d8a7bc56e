/**
 * Supplies sample input per view: none for the console, and three made-up log entries that are
 * pushed to the shared list before the exception view opens.
 */
export const samples = {
  GMView: [],
  LogtListView: () => {
    printLogListInfo.push(
      "net \n Error: The connection was closed (1006)",
      "assets \n Error: 404 for atlas/festival.json, 2 attempts left",
      "fight \n RangeError: The skill 40121 has no level 31",
    )
    return []
  },
}
