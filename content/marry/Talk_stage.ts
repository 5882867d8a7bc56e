/*
 * Builds what the matchmaker says at each point of the dialogue and which answers stand below it.
 * `stage` turns the short arguments into a row, adds the closing option and decides from the type
 * whether the row carries the texts for couples. The answers are ids from `Talk_option`, whose
 * jump options lead back to stages 4, 5, 6, 12, 13 and 16 of this table.
 */
import { TalkStageType } from "../../src/config/contract/marriage"
import { type Both, both } from "../both"

/** Text ids for couples of different genders, and of the same gender. */
const coupleTexts = [204707, 204708]
/** The option that closes the dialogue. */
const LATER = 9

/**
 * `LATER` is added behind the given options, so callers leave it out, or it would appear twice:
 * stage 4 passes `[11, 14]` and gets `[11, 14, 9]`. Stages of type `Talk` have no marks in their
 * text and get an empty `differnece`. The other types have `##1` and `##2` in their texts and get
 * both text ids.
 */
const stage = (id: number, type: TalkStageType, size: number, talk: Both, options: number[]) => ({
  id,
  type,
  size,
  options: [...options, LATER],
  talk: both(talk),
  differnece: type === TalkStageType.Talk ? [] : coupleTexts,
})

/**
 * Some stages share a type and text and differ in where they lead. Stages 5 and 12 both offer the
 * garden wedding with option 12, but 5 goes on to stage 6 with option 15, and 12 goes on to stage
 * 13 with option 22. Stages 4 to 6 form a circle that includes the quiet wedding. Couples who
 * celebrate again enter at stage 12 through option 21 and move between 12 and 13, so they are not
 * offered the quiet one. A change to a shared text has to be made in both rows.
 */
export default [
  stage(
    1,
    TalkStageType.Talk,
    3,
    [
      "I can see it from here: your heart has a free corner. Is there a friend who likes your flowers?",
      "Ich seh es von hier: In deinem Herzen ist eine Ecke frei. Gibt es jemanden, der deine Blumen mag?",
    ],
    [2, 1, 30, 32],
  ),
  stage(
    2,
    TalkStageType.Talk,
    3,
    [
      "Two cups, one pot of tea. I have a nose for these things. Keep the flowers coming, and ask when the time is right.",
      "Zwei Tassen, eine Kanne Tee. Dafür hab ich eine Nase. Bring weiter Blumen, und frag, wenn es so weit ist.",
    ],
    [3, 1, 30, 5],
  ),
  stage(
    3,
    TalkStageType.Talk,
    3,
    [
      "Engaged! I need a handkerchief. Now: a quiet yes, or a feast with all your friends?",
      "Verlobt! Ich brauche ein Taschentuch. Also: ein stilles Ja oder ein Fest mit allen Freunden?",
    ],
    [6, 1, 30, 7],
  ),
  stage(
    4,
    TalkStageType.Quiet,
    1,
    ["For ##1, one candle and one yes: ##2", "Für ##1, eine Kerze und ein Ja: ##2"],
    [11, 14],
  ),
  stage(
    5,
    TalkStageType.Garden,
    1,
    ["A feast for ##1 under blossoms: ##2", "Ein Fest für ##1 unter Blüten: ##2"],
    [12, 15],
  ),
  stage(
    6,
    TalkStageType.Lanterns,
    1,
    ["A feast for ##1 among a thousand lanterns: ##2", "Ein Fest für ##1 zwischen tausend Laternen: ##2"],
    [13, 8],
  ),
  stage(
    8,
    TalkStageType.ChooseTime,
    2,
    [
      "##1 for ##2! When shall the bells ring (server time)?",
      "##1 für ##2! Wann sollen die Glocken läuten (Serverzeit)?",
    ],
    [16],
  ),
  stage(
    10,
    TalkStageType.Booked,
    2,
    [
      "It is settled. The bells ring for ##1 at ##2 (server time).",
      "Es steht fest. Die Glocken läuten für ##1: ##2 (Serverzeit).",
    ],
    [17, 31, 19],
  ),
  stage(
    11,
    TalkStageType.Talk,
    3,
    [
      "My favourite couple! Still folding each other's napkins, I hope?",
      "Mein liebstes Paar! Faltet ihr einander immer noch die Servietten?",
    ],
    [21, 32, 1, 30, 23],
  ),
  stage(
    12,
    TalkStageType.Garden,
    1,
    ["A feast for ##1 under blossoms: ##2", "Ein Fest für ##1 unter Blüten: ##2"],
    [12, 22],
  ),
  stage(
    13,
    TalkStageType.Lanterns,
    1,
    ["A feast for ##1 among a thousand lanterns: ##2", "Ein Fest für ##1 zwischen tausend Laternen: ##2"],
    [13, 10],
  ),
  stage(
    14,
    TalkStageType.Talk,
    3,
    [
      "Three feasts, and I still find confetti in my shoes. There is nothing left that I could teach you two.",
      "Drei Feste, und ich finde immer noch Konfetti in den Schuhen. Euch beiden kann ich nichts mehr beibringen.",
    ],
    [1, 30, 32, 23],
  ),
  stage(
    15,
    TalkStageType.Talk,
    1,
    [
      "You want to part? I give every couple a day to sleep on it.",
      "Ihr wollt euch trennen? Jedes Paar darf bei mir eine Nacht darüber schlafen.",
    ],
    [29],
  ),
  stage(
    16,
    TalkStageType.Talk,
    2,
    ["Oh dear. Ask kindly, and it costs nothing but courage.", "O je. Wer im Guten fragt, zahlt nur mit Mut."],
    [24, 25, 29],
  ),
  stage(
    17,
    TalkStageType.ChooseTime,
    2,
    [
      "##1 for ##2, once more! When shall the bells ring (server time)?",
      "##1 für ##2, noch einmal! Wann sollen die Glocken läuten (Serverzeit)?",
    ],
    [16],
  ),
  stage(
    18,
    TalkStageType.Booked,
    2,
    [
      "It is settled. The bells ring for ##1 at ##2 (server time).",
      "Es steht fest. Die Glocken läuten für ##1: ##2 (Serverzeit).",
    ],
    [17, 31, 19],
  ),
  stage(
    25,
    TalkStageType.Talk,
    1,
    ["What are you still doing here? They have begun to play!", "Was machst du noch hier? Die Musik spielt schon!"],
    [20, 31],
  ),
]
