/*
 * Turns a table of riddles into the rows of the riddle event. The table keeps the right answer in
 * first place, and the export moves it and works out its new number. Ids, ranks, opening times,
 * answer positions and rewards all follow from a riddle's place in the table, so inserting or
 * moving a riddle changes them for the ones after it.
 */
import { Goods } from "../../build/generated/goods"
import { ActivityType } from "../../src/config/contract/activities"
import { type Both, both } from "../both"

/** For each riddle its text, a hint and four answers. The first answer is the right one. */
const riddles: [Both, Both, ...answers: Both[]][] = [
  [
    [
      "I am round tonight, thin next week, and never any lighter.",
      "Heute bin ich rund, nächste Woche dünn, und doch nie leichter.",
    ],
    ["Look up.", "Schau nach oben."],
    ["The moon", "Der Mond"],
    ["A mooncake", "Ein Mondkuchen"],
    ["A wheel", "Ein Rad"],
    ["Our treasurer", "Der Kassenwart"],
  ],
  [
    ["The more you take from me, the larger I get.", "Je mehr du von mir wegnimmst, desto größer werde ich."],
    ["Miners know me well.", "Bergleute kennen mich gut."],
    ["A hole", "Ein Loch"],
    ["A hero's pride", "Der Stolz eines Helden"],
    ["A debt", "Eine Schuld"],
    ["A cake", "Ein Kuchen"],
  ],
  [
    [
      "I have a spine but no bones, and leaves but no branches.",
      "Ich habe einen Rücken ohne Knochen und Blätter ohne Zweige.",
    ],
    ["Paper people have much respect for me.", "Papierleute haben großen Respekt vor mir."],
    ["A book", "Ein Buch"],
    ["A cactus", "Ein Kaktus"],
    ["A kite", "Ein Drachen"],
    ["A hedgehog", "Ein Igel"],
  ],
  [
    [
      "I eat everything, live as long as I eat, and die when I drink.",
      "Ich fresse alles, lebe, solange ich fresse, und sterbe, wenn ich trinke.",
    ],
    ["Keep me away from your hat.", "Halte mich von deinem Hut fern."],
    ["Fire", "Das Feuer"],
    ["A dragon", "Ein Drache"],
    ["The hare", "Der Hase"],
    ["A goat", "Eine Ziege"],
  ],
  [
    ["It belongs to you, but others use it more than you do.", "Es gehört dir, aber andere benutzen es öfter als du."],
    ["You gave it at the very beginning.", "Ganz am Anfang hast du ihn angegeben."],
    ["Your name", "Dein Name"],
    ["Your sword", "Dein Schwert"],
    ["Your mount", "Dein Reittier"],
    ["Your chair", "Dein Stuhl"],
  ],
  [
    ["I go through towns and over hills and never move.", "Ich gehe durch Städte und über Hügel und bewege mich nie."],
    ["Every hero starts on me.", "Jeder Held fängt auf mir an."],
    ["The road", "Der Weg"],
    ["The wind", "Der Wind"],
    ["A snail", "Eine Schnecke"],
    ["The moon", "Der Mond"],
  ],
]

/** A riddle opens every other day. The position of the right answer varies. */
export default riddles.map(([subject, hint, ...answers], i) => {
  // Rotates the answers to the left by the riddle's index, and the remainder wraps the index round
  // to the start. For the second riddle, i is 1: answers A, B, C, D become B, C, D, A, and
  // `right_answer` is 4. The six riddles get the positions 1, 4, 3, 2, 1, 4. `indexOf` compares
  // the arrays themselves and not their texts, so `turned` must hold the same objects as
  // `answers`; copies would give -1, and thus a `right_answer` of 0.
  const turned = answers.map((_, place) => answers[(place + i) % answers.length]!)
  return {
    id: 3501 + i,
    type: ActivityType.AutumnRiddles,
    group_id: 1,
    rank_num: i + 1,
    subject: both(subject),
    subject_detail: both(hint),
    answer: turned.map((answer, place) => [place + 1, both(answer)]),
    right_answer: turned.indexOf(answers[0]!) + 1,
    open_time: 1 + 2 * i,
    join_reward: [
      [Goods.Mooncake, 10],
      [Goods.LuckySprig, 2],
    ],
    right_reward: [i % 2 ? [Goods.Diamond, 100] : [Goods.LanternTicket, 2]],
  }
})
