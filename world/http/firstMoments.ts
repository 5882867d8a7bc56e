/*
 * Builds the starting data of the moments service from fixed texts and the world's bots. Variety
 * comes from arithmetic on list positions, without random numbers, so the same bots give the same
 * authors, likes and comments, while the times follow the clock. The official news gets id 1, the
 * posts the ids after it, and the comments those after the posts, since they share one counter.
 * Posts and comments are built oldest first, the order on which the service relies when it
 * reverses them.
 */
import type { Both } from "../../content/both"
import { HOUR } from "../../src/base/seconds"
import type { World } from "../World"
import type { Moments, Post, Remark } from "./moments"

/** Regions of the bots. Most are regions where English is spoken, some where German is. */
const places = [2, 2, 3, 2, 5]

const news: Both = [
  "Welcome to the moments! Show what you fold, whom you meet and where the road led you.",
  "Willkommen bei den Momenten! Zeigt, was ihr faltet, wen ihr trefft und wohin der Weg euch geführt hat.",
]
/**
 * Oldest first. The position of a text decides its id, author, region, age, photo and likes, so
 * inserting one changes those of other texts.
 */
const posts: readonly Both[] = [
  [
    "Found a pond behind the third hill. The fish are made of the same paper as I am.",
    "Hinter dem dritten Hügel liegt ein Teich. Die Fische sind aus demselben Papier wie ich.",
  ],
  ["Level up! My hat still doesn't fit, though.", "Eine Stufe höher! Nur mein Hut passt immer noch nicht."],
  ["Does anybody know how to get ink out of a cloak?", "Weiß jemand, wie man Tinte aus einem Umhang bekommt?"],
  ["Today my fox learned to sit. Tomorrow: stand.", "Heute hat mein Fuchs Sitz gelernt. Morgen: Steh."],
  [
    "Sunset at the old mill. No filter, just a good pair of scissors.",
    "Sonnenuntergang an der alten Mühle. Kein Filter, nur eine gute Schere.",
  ],
  [
    "Seventeen boxes, seventeen belts. I'm well dressed from the waist to the waist.",
    "Siebzehn Kisten, siebzehn Gürtel. Von der Taille bis zur Taille bin ich gut angezogen.",
  ],
  [
    "To whoever left a carrot at my door: thank you. My mount says so, too.",
    "An alle, die mir eine Möhre vor die Tür gelegt haben: Danke. Auch von meinem Reittier.",
  ],
  [
    "The boss at the bridge hits hard. I know because I am flat now.",
    "Der Boss an der Brücke schlägt hart zu. Ich weiß es, denn jetzt bin ich platt.",
  ],
  ["New wings! They tickle.", "Neue Flügel! Sie kitzeln."],
  [
    "I have named my sword. It is called 'the other one'.",
    "Mein Schwert hat jetzt einen Namen. Es heißt „das andere“.",
  ],
  [
    "Three hours in the mine and all I found was a nicer mine.",
    "Drei Stunden in der Mine, und alles, was ich fand, war eine schönere Mine.",
  ],
  ["Guild dinner tonight. Bring your own table.", "Heute Abend isst die Gilde zusammen. Bringt euren Tisch mit."],
  [
    "My pet won a duel. I watched with my eyes shut.",
    "Mein Begleiter hat ein Duell gewonnen. Ich habe mit geschlossenen Augen zugesehen.",
  ],
  [
    "Rain all day. I stayed in and ironed myself.",
    "Den ganzen Tag Regen. Ich bin drinnen geblieben und habe mich gebügelt.",
  ],
  ["Is it still a treasure map if I drew it?", "Ist es noch eine Schatzkarte, wenn ich sie selbst gezeichnet habe?"],
  [
    "Met a ghost. Very polite. Wanted directions.",
    "Einen Geist getroffen. Sehr höflich. Er wollte nach dem Weg fragen.",
  ],
  [
    "If you see a hat rolling down the road: it's mine, and it's faster than me.",
    "Falls ihr einen Hut die Straße hinabrollen seht: Es ist meiner, und er ist schneller als ich.",
  ],
  [
    "Planted ten pumpkins. Eleven came up. I'm not asking.",
    "Zehn Kürbisse gepflanzt. Elf sind gekommen. Ich frage lieber nicht.",
  ],
  ["Who else folds paper boats when the queue is long?", "Wer faltet noch Papierboote, wenn die Schlange lang ist?"],
  ["The lucky wheel and I are no longer on speaking terms.", "Das Glücksrad und ich reden nicht mehr miteinander."],
  ["Good morning to everybody but the rooster in the village.", "Guten Morgen an alle außer dem Hahn im Dorf."],
  [
    "I tried the new trousers. They have three legs. I am getting used to it.",
    "Ich habe die neue Hose anprobiert. Sie hat drei Beine. Ich gewöhne mich daran.",
  ],
  [
    "My neighbour's lamp shines right into my dreams. Nice dreams, though.",
    "Die Lampe meines Nachbarn scheint mir mitten in die Träume. Schöne Träume sind es trotzdem.",
  ],
  [
    "Finally beat the arena's gatekeeper. He says he let me win. He did.",
    "Endlich den Torwächter der Arena besiegt. Er sagt, er habe mich gewinnen lassen. Das stimmt.",
  ],
]
const remarks: readonly Both[] = [
  ["Ha! Same here.", "Ha! Bei mir auch."],
  ["Pictures, please!", "Bitte mit Bild!"],
  ["That made my day.", "Das hat mir den Tag gerettet."],
  ["I was there. It's true.", "Ich war dabei. Es stimmt."],
  ["Where is that?", "Wo ist das?"],
  ["Congratulations!", "Glückwunsch!"],
  ["My mount likes this.", "Meinem Reittier gefällt das."],
  ["You should write a book.", "Schreib doch ein Buch."],
]
const MANY_REMARKS = 21

/** Creates the posts and comments of bots for a new world. One post has more comments than fit on a page. */
export function firstMoments(world: World): Moments {
  const { bots } = world.people
  const now = world.seconds()
  // Neighbouring seeds pick bots seven places apart: 0 gives index 3, and 1 gives index 10, if
  // there are enough bots. At least one bot must exist.
  const someone = (seed: number) => bots[(seed * 7 + 3) % bots.length]!.id
  // Seeds can wrap around to the same bot, and the set then drops the repetition. The result can
  // thus have fewer than `count` ids, but no bot likes a thing twice.
  const likes = (count: number, seed: number) => [
    ...new Set(Array.from({ length: count }, (_, i) => someone(seed + i))),
  ]
  // With 24 posts, the first is 24 hours old and has id 2, and the last is one hour old and has id
  // 25. Every fourth one has a photo.
  const written = posts.map(
    (moment, i): Post => ({
      id: i + 2,
      role_id: someone(i * 3),
      area1: places[i % places.length]!,
      time: now - (posts.length - i) * HOUR,
      moment,
      photo: i % 4 ? "" : `photos/${i}.png`,
      likes: likes((i * 5) % 17, i),
    }),
  )
  // The third newest post gets the many comments, the others 0 to 4. The last of the 21 comes 20.5
  // minutes after its post, before the next post is written, so the whole list stays in order of
  // time.
  const said = written.flatMap(({ id, time }, i) =>
    Array.from({ length: i === posts.length - 3 ? MANY_REMARKS : i % 5 }, (_, k): Omit<Remark, "id"> => {
      // Steps of 3 through 8 texts meet each text once before one repeats.
      const discuss = remarks[(i + k * 3) % remarks.length]!
      return {
        moment_id: id,
        role_id: someone(i + k * 11 + 1),
        discuss,
        time: time + k * 60 + 30,
        likes: likes(k % 3, k),
      }
    }),
  )
  // For 24 posts this is 26, the first id after theirs.
  const first = written.length + 2
  // The filter removes a bot from its own list, which can therefore be shorter.
  const follows = Object.fromEntries(
    bots.slice(0, 40).map(({ id }, i) => [id, likes(4, i).filter(other => other !== id)]),
  )
  // With 66 comments, ids up to 91 are taken and `next` is 92. New entries count up before use, so
  // they start at 93.
  return {
    next: first + said.length,
    posts: [
      { id: 1, role_id: 0, area1: 0, time: now - 60 * HOUR, moment: news, photo: "", likes: likes(30, 1) },
      ...written,
    ],
    remarks: said.map((remark, i) => ({ id: first + i, ...remark })),
    follows,
    blocks: {},
    cards: {},
  }
}

/** Returns a comment that fits any post. */
export function remarkFor(post: number): Both {
  return remarks[post % remarks.length]!
}
