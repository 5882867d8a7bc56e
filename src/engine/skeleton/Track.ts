import type { Animation } from "./Animation"

/** Callbacks of a track. They may start another animation on the track. */
export interface TrackListener {
  /** The track has passed an event of its animation; `index` is into `Animation.events`. */
  onEvent(track: Track, index: number): void
  /** The animation has ended. Called after each round of a looping animation. */
  onEnd(track: Track): void
  /** The next animation of the queue begins. */
  onNext(track: Track): void
}

/** Plays a queue of animations. */
export class Track {
  loop = false
  /** The current position in the animation, in seconds. */
  time = 0
  readonly #queue: { animation: Animation; loop: boolean }[] = []
  #ended = false
  /** Counts started animations, to notice when a callback starts another one. */
  #started = 0

  constructor(
    public animation: Animation,
    private readonly listener: TrackListener,
  ) {}

  /** Whether the pose won't change any more. */
  get isStill(): boolean {
    return !this.#queue.length && (this.animation.duration === 0 || (this.#ended && !this.loop))
  }

  /** Plays an animation immediately and clears the queue. */
  play(animation: Animation, loop: boolean): void {
    this.#queue.length = 0
    this.#begin(animation, loop)
  }

  /** Adds an animation to the queue. */
  add(animation: Animation, loop: boolean): void {
    this.#queue.push({ animation, loop })
  }

  advance(seconds: number): void {
    const { listener } = this
    for (;;) {
      const started = this.#started
      const { time } = this
      const { duration } = this.animation
      const until = time + seconds
      if (!this.#ended) this.#emitEvents(time, until)
      if (started !== this.#started) return
      this.time = until < duration ? until : duration
      if (until < duration) return
      if (!this.#ended) {
        this.#ended = true
        listener.onEnd(this)
        if (started !== this.#started) return
      }
      const next = this.#queue.shift()
      if (next) {
        this.#begin(next.animation, next.loop)
        listener.onNext(this)
      } else if (this.loop && duration) {
        this.time = 0
        this.#ended = false
      } else return
      seconds = until - duration
    }
  }

  #begin(animation: Animation, loop: boolean): void {
    this.animation = animation
    this.loop = loop
    this.time = 0
    this.#ended = false
    this.#started++
  }

  #emitEvents(from: number, to: number): void {
    const { events } = this.animation
    const started = this.#started
    for (let i = 0; i < events.length && started === this.#started; i++) {
      const { time } = events[i]!
      if ((time > from || (!time && !from)) && time <= to) this.listener.onEvent(this, i)
    }
  }
}
