/** The folder of the chat's prefabs. */
export const FOLDER = "ui/module/Chat"

/** The size of each card in a row of the list, by the name of its prefab. */
export const cardSlots = {
  pvpShare: { width: 456, height: 176 },
  farmHelpShare: { width: 416, height: 112 },
  makeTeamShare: { width: 416, height: 112 },
  messageShare: { width: 600, height: 48 },
  guildBossNoticeShare: { width: 600, height: 112 },
  guildQuestionTip: { width: 600, height: 80 },
  guildQuestionRank: { width: 600, height: 264 },
  answerEndShare: { width: 600, height: 48 },
  guildHelpShare: { width: 456, height: 144 },
  newsShareItem: { width: 600, height: 118 },
  redBagShare: { width: 340, height: 150 },
  redBagTipMessageShare: { width: 600, height: 48 },
  SkillTabShare: { width: 424, height: 148 },
  PetTabShare: { width: 424, height: 148 },
  crossWarReportShare: { width: 456, height: 264 },
  ActivityAutumCardShare: { width: 488, height: 152 },
  parkingCallShare: { width: 416, height: 112 },
  ActivityHallowmasShare: { width: 456, height: 176 },
  artifactGemInfoShare: { width: 400, height: 270 },
  ActivityTangMoleShare: { width: 416, height: 128 },
  SlaveShare: { width: 416, height: 112 },
  DateApply: { width: 416, height: 176 },
  MarryApply: { width: 416, height: 176 },
  WeddingInvite: { width: 416, height: 216 },
  DivoreApply: { width: 416, height: 176 },
} as const

/**
 * The names are derived from the keys of the table, so a new card needs only an entry there, and a
 * misspelled name is a type error. Case counts: SlaveShare is a name, slaveShare is not. A key
 * must match the file name of its prefab, because a card builds its address from the folder and
 * that name, as in ui/module/Chat/pvpShare.
 */
export type CardName = keyof typeof cardSlots
