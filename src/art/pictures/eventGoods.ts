/*
 * Draws item icons for seasonal events with code of its own, and adds everyday goods that
 * tintedGoods takes as a name and a colour. The keys of the goods table double as picture names:
 * familyOfGoods builds its path pattern from them and moves the origin to the middle of the
 * picture before it calls the matching function. The drawings therefore use coordinates around 0,
 * and within each one later shapes cover earlier ones.
 */
import { at, type Canvas, cut, ellipse, fill, lift, stroke } from "../brush"
import { papers, shade, tint } from "../colours"
import type { Family } from "./Family"
import { familyOfGoods } from "./familyOfGoods"
import { gardenThings, rose } from "./gardenThings"
import { partyThings } from "./partyThings"
import { tintedGoods } from "./tintedGoods"

const leaf = "#5DAA63"
const red = "#E5484D"
const orange = "#FF9A3D"
const { gold, ink } = papers
const bronze = "#C97F1B"

/** Items of the partner festival, Halloween, the pyjama party and the races, each about 90 high around its centre. */
const goods: Readonly<Record<string, (canvas: Canvas) => void>> = {
  garden_rose(canvas) {
    stroke(canvas, "M2 -10Q8 18 -4 46", leaf, 6)
    cut(canvas, "M2 20C14 0 34 2 40 8C34 24 16 28 2 20ZM0 32C-12 14 -30 18 -36 24C-28 38 -12 40 0 32Z", leaf)
    lift(canvas, () => rose(canvas, 0, -18, 27, red))
  },
  rose_bouquet(canvas) {
    // Reuses the garden's bouquet at 0.72 of its size. Its origin goes to y 48, near the lower
    // edge of the icon and not its centre.
    at(canvas, 0, 48, () => gardenThings.bouquet!.paint(canvas, red), 0.72)
  },
  candle_stub(canvas) {
    cut(canvas, "M-40 30H40Q34 46 20 46H-20Q-34 46 -40 30Z", papers.violet)
    cut(canvas, "M-20 -8Q-8 -14 0 -6Q12 -12 20 -6V32H-20Z", "#FFF7E0")
    fill(canvas, "M-20 -8Q-14 -11 -9 -10V12A4 4 0 0 1 -17 12V8Q-20 10 -20 4Z", papers.white)
    stroke(canvas, "M1 -8V-16", ink, 4)
    // Painted after the wick, whose upper end it hides: the flame reaches down to -13 and the wick
    // runs from -8 to -16.
    cut(canvas, "M1 -50C20 -32 18 -14 1 -13C-16 -14 -16 -28 1 -50Z", orange)
    fill(canvas, "M1 -34C10 -26 8 -16 1 -15C-7 -16 -7 -24 1 -34Z", "#FFE08A")
  },
  midnight_sweet(canvas) {
    // The wrapper's ends start at 20 from the centre, inside the sweet's radius of 28, so that the
    // ellipse painted next covers their tips.
    for (const side of [-1, 1]) cut(canvas, `M${side * 20} 0L${side * 46} -22Q${side * 40} 0 ${side * 46} 22Z`, orange)
    lift(canvas, () => ellipse(canvas, 0, 0, 28, 26, orange))
    // The stripe's corners lie on the edge of the sweet: at x -9 the ellipse is 26 * √(1 - 81 /
    // 784) = 24.6 high. They must change along with its radii.
    fill(canvas, "M-9 -24.6Q6 0 -9 24.6Q2 27 10 24Q25 0 10 -24Q2 -27 -9 -24.6Z", "#FFE7B8")
    ellipse(canvas, -14, -11, 6, 5, tint(orange, 0.6))
  },
  pumpkin_seed(canvas) {
    for (const [x, y, turn] of [
      [-17, 10, -24],
      [19, 10, 26],
      [0, -4, 2],
    ] as const)
      at(
        canvas,
        x,
        y,
        () => {
          cut(canvas, "M0 -36C20 -14 24 30 0 32C-24 30 -20 -14 0 -36Z", "#F0C45E")
          stroke(canvas, "M0 -22C11 -6 13 18 0 21C-13 18 -11 -6 0 -22Z", "#C98A2B", 3)
        },
        0.92,
        turn,
      )
  },
  witch_dress(canvas) {
    const felt = "#8464D0"
    // Sleeves come first, so that the dress covers their inner ends.
    for (const side of [-1, 1])
      cut(
        canvas,
        `M${side * 14} -38L${side * 24} -35L${side * 46} -6L${side * 31} 6L${side * 14} -14Z`,
        shade(felt, 0.8),
      )
    cut(canvas, "M-17 -40L-10 -42Q0 -30 10 -42L17 -40L15 -2L39 38Q20 47 0 47Q-20 47 -39 38L-15 -2Z", felt)
    // The hem repeats the lower edge of the dress, so both paths have to change together.
    fill(canvas, "M-34 30Q0 46 34 30L39 38Q20 47 0 47Q-20 47 -39 38Z", orange)
    // The belt follows the waist. The side runs from 17 at y -40 to 15 at y -2, which gives 15.4
    // at y -10.
    fill(canvas, "M-15.4 -10H15.4L15 -2L19 5H-19L-15 -2Z", orange)
    stroke(canvas, "M-6 -8H6V3H-6Z", gold, 4)
  },
  haunted_trunk(canvas) {
    const wood = "#A9683F"
    // The dark mouth lies behind the lid and the chest, and shows only in the gap between them,
    // from y -6 to 10.
    fill(canvas, "M-37 -6H37V16H-37Z", ink)
    cut(canvas, "M-40 10H40V36Q40 43 33 43H-33Q-40 43 -40 36Z", shade(wood, 0.86))
    cut(canvas, "M-42 -6C-42 -52 42 -52 42 -6Z", wood)
    for (const x of [-28, -10, 10, 28]) fill(canvas, `M${x - 8} -7H${x + 8}L${x} 6Z`, papers.white)
    // These teeth stand at -19, 0 and 19, midway between the upper ones, so that the two rows
    // interlock.
    for (const x of [-19, 0, 19]) fill(canvas, `M${x - 8} 11H${x + 8}L${x} 0Z`, papers.white)
    fill(canvas, "M4 9H24V24A10 10 0 0 1 4 24Z", red)
    for (const x of [-16, 16]) {
      ellipse(canvas, x, -23, 9, 9, "#FFE08A")
      // The pupils sit 2 lower than the eyes, which makes the trunk look down.
      ellipse(canvas, x, -21, 4, 5, ink)
    }
    for (const x of [-33, 33]) fill(canvas, `M${x - 4} 14h8v26h-8Z`, gold)
  },
  bedtime_story(canvas) {
    cut(canvas, "M-34 -36Q-34 -45 -25 -45H34V44H-25Q-34 44 -34 35Z", shade(papers.violet, 0.8))
    fill(canvas, "M-24 31H34V40H-24Q-29 36 -24 31Z", "#FFF7E0")
    fill(canvas, "M-25 -45H34V28H-25Q-34 28 -34 36V-36Q-34 -45 -25 -45Z", papers.violet)
    // A crescent: the long way round a circle of 23, then back along a short arc of 21. It opens
    // to the right, where the two stars are.
    fill(canvas, "M8 -32A23 23 0 1 0 22 6A21 21 0 0 1 8 -32Z", gold)
    for (const [x, y] of [
      [20, -28],
      [24, -10],
    ] as const)
      ellipse(canvas, x, y, 3.5, 3.5, "#FFF7E0")
  },
  party_slippers(canvas) {
    for (const side of [-1, 1]) {
      const slipper = () => {
        cut(canvas, "M-17 -28Q0 -50 17 -28Q20 0 15 34Q0 48 -15 34Q-20 0 -17 -28Z", "#F7D9B8")
        cut(canvas, "M-19 -24Q0 -54 19 -24Q22 -6 18 6Q0 -4 -18 6Q-22 -6 -19 -24Z", papers.pink)
        ellipse(canvas, 0, -20, 9, 9, papers.white)
      }
      // The slipper is symmetrical, so opposite turns are enough to make a pair.
      at(canvas, side * 22, 0, slipper, 0.98, side * 7)
    }
  },
  throwing_pillow(canvas) {
    at(canvas, 0, 42, () => partyThings.pillow!.paint(canvas, tint(papers.sky, 0.25)), 0.78)
  },
  /** Rolled up, with two belts. */
  sleeping_bag(canvas) {
    const cloth = "#4AA5EE"
    stroke(canvas, "M-4 -28C-4 -48 26 -48 26 -28", "#A9683F", 6)
    cut(canvas, "M-24 -30H30A17 30 0 0 1 30 30H-24Z", cloth)
    fill(canvas, "M-24 -30H30Q36 -30 40 -20H-24Z", tint(cloth, 0.3))
    for (const x of [-2, 24]) fill(canvas, `M${x - 4} -30H${x + 4}V30H${x - 4}Z`, "#A9683F")
    for (const x of [-2, 24]) stroke(canvas, `M${x - 5} -6H${x + 5}V6H${x - 5}Z`, gold, 4)
    // The pale end has the same half height of 30 as the roll and hides its straight left edge.
    // The spiral painted on it shows the layers of cloth.
    lift(canvas, () => ellipse(canvas, -24, 0, 19, 30, "#FFE9C4"), { down: 1, blur: 2 })
    stroke(
      canvas,
      "M-24 -23C-39 -23 -39 23 -24 23C-11 23 -11 -13 -24 -13C-32 -13 -32 12 -24 12C-18 12 -18 -3 -23 -3",
      cloth,
      5,
    )
  },
  race_medal(canvas) {
    cut(canvas, "M-26 -46H-4L10 -4L-8 4ZM26 -46H4L-10 -4L8 4Z", "#2BB8A8")
    // The disc starts at y 16 - 29 = -13 and so covers the ends of the ribbons, which reach down
    // to 4.
    lift(canvas, () => ellipse(canvas, 0, 16, 29, 29, bronze))
    ellipse(canvas, 0, 15, 24, 24, gold)
    // A five-pointed star from ten points 36 degrees apart, alternating between 16 and 7 from the
    // centre at y 16. Point 0 is the upper tip, "0.0 0.0", and point 1 is the notch "4.1 10.3".
    const points = Array.from({ length: 10 }, (_, i) => {
      const [turn, reach] = [(i * Math.PI) / 5 - Math.PI / 2, i % 2 ? 7 : 16]
      return `${(reach * Math.cos(turn)).toFixed(1)} ${(16 + reach * Math.sin(turn)).toFixed(1)}`
    })
    fill(canvas, `M${points.join("L")}Z`, "#FFF7E0")
  },
}

export const eventGoods: Family[] = [
  familyOfGoods(goods),
  // Everyday prizes, because the frog festival's wheel has no slots behind them, and goods that are also shown on white.
  tintedGoods({
    "price-tag": "#2F9E62",
    ticket: "#E2574A",
    "bow-tie-ribbon": "#E0508F",
    wheat: "#F5B82E",
    "stone-tablet": "#8C93A8",
    "locked-chest": "#A06038",
    "scroll-unfurled": "#C7601C",
    ocarina: "#E5574A",
    feather: "#1F9E93",
    rose: "#E5484D",
    "metal-bar": "#8C9BB8",
    "firework-rocket": "#E5574A",
  }),
]
