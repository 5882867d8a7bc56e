import type { Player } from "../../../../world/Player"

export const samples = {
  SurveyView: [],
  SurveyInfoView: () => [ISN("SurveyDataCache").surveyList[0]],
}

/** A hero who has seen enough to be asked. */
export function prepare(player: Player): void {
  player.saved.level = 12
}
