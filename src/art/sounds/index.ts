import { AudioClip } from "../../engine/assets/Asset"
import { addMaker } from "../../engine/assets/makers"
import { tune, tuneSeconds } from "./music"
import { notesOf, speech } from "./sounds"
import { type Note, render } from "./synth"

/** Generated sounds and music. Their duration is known at once; the samples are computed when they are first played. */
addMaker({ kind: "audio", paths: /^audio\/sound\/([\w.-]+)$/, make: (path, [, name]) => clipOf(path, notesOf(name!)) })

// The guide's voice is in the music folder.
addMaker({
  kind: "audio",
  paths: /^audio\/music\/((?:guide|yindao|voice|tw|hk)_?[\w.-]*)$/,
  make: (path, [, name]) => clipOf(path, speech(name!)),
})

addMaker({
  kind: "audio",
  paths: /^audio\/music\/([\w.-]+)$/,
  make: (path, [, name]) =>
    new AudioClip(path, tuneSeconds(name!), {
      samples() {
        const { notes, seconds } = tune(name!)
        return render(notes, seconds, true)
      },
    }),
})

function clipOf(path: string, notes: Note[]): AudioClip {
  const seconds = Math.max(...notes.map(({ at, seconds }) => at + seconds))
  return new AudioClip(path, seconds, { samples: () => render(notes, seconds) })
}
