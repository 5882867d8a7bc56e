import type { Player } from "../../../../world/Player"

export const samples = {
  SurveyView: [],
  SurveyInfoView: () => [ISN("SurveyDataCache").surveyList[0]],
}

/** Raises the hero to the level at which questionnaires are offered. */
export function prepare(player: Player): void {
  player.saved.level = 12
}
