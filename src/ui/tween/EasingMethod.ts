/** The standard easing curves. */
export enum EasingMethod {
  /**
   * Each value is an index into `curves`: two single curves, four for each family, then the last
   * two. CUBIC_IN, for example, is 2 + 4 = 6. Change the order only together with the lists below.
   */
  LINEAR,
  CONSTANT,
  QUAD_IN,
  QUAD_OUT,
  QUAD_IN_OUT,
  QUAD_OUT_IN,
  CUBIC_IN,
  CUBIC_OUT,
  CUBIC_IN_OUT,
  CUBIC_OUT_IN,
  QUART_IN,
  QUART_OUT,
  QUART_IN_OUT,
  QUART_OUT_IN,
  QUINT_IN,
  QUINT_OUT,
  QUINT_IN_OUT,
  QUINT_OUT_IN,
  SINE_IN,
  SINE_OUT,
  SINE_IN_OUT,
  SINE_OUT_IN,
  EXPO_IN,
  EXPO_OUT,
  EXPO_IN_OUT,
  EXPO_OUT_IN,
  CIRC_IN,
  CIRC_OUT,
  CIRC_IN_OUT,
  CIRC_OUT_IN,
  ELASTIC_IN,
  ELASTIC_OUT,
  ELASTIC_IN_OUT,
  ELASTIC_OUT_IN,
  BACK_IN,
  BACK_OUT,
  BACK_IN_OUT,
  BACK_OUT_IN,
  BOUNCE_IN,
  BOUNCE_OUT,
  BOUNCE_IN_OUT,
  BOUNCE_OUT_IN,
  SMOOTH,
  FADE,
}

type Curve = (progress: number) => number

const OVERSHOOT = 1.70158
const power =
  (n: number): Curve =>
  t =>
    t ** n

/** The "in" curve of each family, in the order of `EasingMethod`. The other three curves are derived from it. */
const families: Curve[] = [
  power(2),
  power(3),
  power(4),
  power(5),
  t => 1 - Math.cos((t * Math.PI) / 2),
  t => (t === 0 ? 0 : 2 ** (10 * t - 10)),
  t => 1 - Math.sqrt(1 - t * t),
  t => (t === 0 || t === 1 ? t : -(2 ** (10 * t - 10)) * Math.sin((t * 10 - 10.75) * ((2 * Math.PI) / 3))),
  t => (OVERSHOOT + 1) * t ** 3 - OVERSHOOT * t * t,
  t => 1 - bounceOut(1 - t),
]

/**
 * CONSTANT stays at 0 even at the end, so a tween with it keeps reporting its start value.
 */
const curves: Curve[] = [t => t, () => 0]
for (const into of families) {
  const out: Curve = t => 1 - into(1 - t)
  // The order must be in, out, in-out, out-in, as in the enum.
  curves.push(into, out, joined(into, out), joined(out, into))
}
// Both curves have a slope of 0 at either end.
curves.push(
  t => t * t * (3 - 2 * t),
  t => t ** 3 * (t * (t * 6 - 15) + 10),
)

export function easingFn(method: EasingMethod): Curve {
  return curves[method]!
}

function joined(first: Curve, second: Curve): Curve {
  // Each half runs a whole curve at half size. QUAD_IN_OUT gives 0.25 / 2 = 0.125 at 0.25, and
  // 0.75 / 2 + 0.5 = 0.875 at 0.75.
  return t => (t < 0.5 ? first(t * 2) / 2 : second(t * 2 - 1) / 2 + 0.5)
}

function bounceOut(t: number): number {
  // Four parabolas that meet at the value 1, as 7.5625 is 2.75 squared.
  if (t < 1 / 2.75) return 7.5625 * t * t
  if (t < 2 / 2.75) return 7.5625 * (t - 1.5 / 2.75) ** 2 + 0.75
  if (t < 2.5 / 2.75) return 7.5625 * (t - 2.25 / 2.75) ** 2 + 0.9375
  return 7.5625 * (t - 2.625 / 2.75) ** 2 + 0.984375
}
