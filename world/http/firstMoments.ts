import type { World } from "../World"
import type { Moments, Post, Remark } from "./moments"

const HOUR = 3600
/** Places by language: most of the cast lives where English is read, some where German is. */
const places = [2, 2, 3, 2, 5]

const news = "Welcome to the moments! Show what you fold, whom you meet and where the road led you."
const posts = [
  "Found a pond behind the third hill. The fish are made of the same paper as I am.",
  "Level up! My hat still doesn't fit, though.",
  "Does anybody know how to get ink out of a cloak?",
  "Today my fox learned to sit. Tomorrow: stand.",
  "Sunset at the old mill. No filter, just a good pair of scissors.",
  "Seventeen boxes, seventeen belts. I'm well dressed from the waist to the waist.",
  "To whoever left a carrot at my door: thank you. My mount says so, too.",
  "The boss at the bridge hits hard. I know because I am flat now.",
  "New wings! They tickle.",
  "I have named my sword. It is called 'the other one'.",
  "Three hours in the mine and all I found was a nicer mine.",
  "Guild dinner tonight. Bring your own table.",
  "My pet won a duel. I watched with my eyes shut.",
  "Rain all day. I stayed in and ironed myself.",
  "Is it still a treasure map if I drew it?",
  "Met a ghost. Very polite. Wanted directions.",
  "If you see a hat rolling down the road: it's mine, and it's faster than me.",
  "Planted ten pumpkins. Eleven came up. I'm not asking.",
  "Who else folds paper boats when the queue is long?",
  "The lucky wheel and I are no longer on speaking terms.",
  "Good morning to everybody but the rooster in the village.",
  "I tried the new pants. They are trousers of a different sort.",
  "My neighbour's lamp shines right into my dreams. Nice dreams, though.",
  "Finally beat the arena's gatekeeper. He says he let me win. He did.",
]
const remarks = [
  "Ha! Same here.",
  "Pictures, please!",
  "That made my day.",
  "I was there. It's true.",
  "Where is that?",
  "Congratulations!",
  "My mount likes this.",
  "You should write a book.",
]
const TALKED_OF = 21

/** What the cast had written before the first player came: one post after which everybody had to say something. */
export function firstMoments(world: World): Moments {
  const { cast } = world.people
  const time = world.seconds()
  const someone = (seed: number) => cast[(seed * 7 + 3) % cast.length]!.id
  const likes = (count: number, seed: number) => [
    ...new Set(Array.from({ length: count }, (_, i) => someone(seed + i))),
  ]
  const written = posts.map(
    (moment, i): Post => ({
      id: i + 2,
      role_id: someone(i * 3),
      area1: places[i % places.length]!,
      time: time - (posts.length - i) * HOUR,
      moment,
      photo: i % 4 ? "" : `photos/${i}.png`,
      likes: likes((i * 5) % 17, i),
    }),
  )
  const said = written.flatMap(({ id, time }, i) =>
    Array.from({ length: i === posts.length - 3 ? TALKED_OF : i % 5 }, (_, k): Omit<Remark, "id"> => {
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
  const first = written.length + 2
  const follows = Object.fromEntries(
    cast.slice(0, 40).map(({ id }, i) => [id, likes(4, i).filter(other => other !== id)]),
  )
  return {
    next: first + said.length,
    posts: [
      { id: 1, role_id: 0, area1: 0, time: time - 60 * HOUR, moment: news, photo: "", likes: likes(30, 1) },
      ...written,
    ],
    remarks: said.map((remark, i) => ({ id: first + i, ...remark })),
    follows,
    blocks: {},
    cards: {},
  }
}

/** Something that fits any post. */
export function remarkFor(post: number): string {
  return remarks[post % remarks.length]!
}
