/*
 * Runs the real `audioMgr` against generated clips and a speaker that only logs. A request passes
 * the limits, the clip maker and an audio source, and ends as an entry such as "sound/tap 1" in
 * `played`. The tests share one manager, so they advance it by frames and let earlier sounds run
 * out before each test.
 */
import { beforeAll, beforeEach, expect, test } from "vitest"
import { AudioClip } from "../../engine/assets/Asset"
import { addMaker } from "../../engine/assets/makers"
import { AudioSource } from "../../engine/components/AudioSource"
import { frames, startUi } from "../testing/uiStage"

const played: string[] = []
const sounds: Record<number, object> = {
  1: { path: "limited", cd: 0, max: 2 },
  2: { path: "slow", cd: 1000, max: 0 },
}

beforeAll(() => {
  startUi()
  // Clips last 2 seconds. A name ending in "gone" gives null, which makes the load fail.
  addMaker({
    kind: "audio",
    paths: /^audio\/(.*)/,
    make: (path, [, name]) => (name!.endsWith("gone") ? null : new AudioClip(path, 2, { url: name! })),
  })
  AudioSource.speaker = {
    play({ sound }, volume) {
      played.push(`${"url" in sound && sound.url} ${volume}`)
      return { setVolume: volume => played.push(`volume ${volume}`), stop() {} }
    },
  }
  Object.assign(globalThis, { configSound: { getDataByKey: (id: number) => sounds[id] } })
  audioMgr.init()
})

beforeEach(async () => {
  audioMgr.setSoundVolume(1)
  // Sounds left from the previous test need frames to end, otherwise they would still count
  // towards `max`.
  await frames(50)
  played.length = 0
})

test("a sound that is requested again within 5 frames plays once; at volume 0 none plays", async () => {
  audioMgr.playSound("tap")
  await frames()
  audioMgr.playSound("tap")
  await frames(4)
  // The ignored request didn't update `info.frame`, so this one is 5 frames after the first and
  // plays.
  audioMgr.playSound("tap")
  await frames(5)
  expect(played).toEqual(["sound/tap 1", "sound/tap 1"])
  audioMgr.setSoundVolume(0)
  audioMgr.playSound("other")
  expect(audioMgr.soundInfos.has("other")).toBe(false)
})

test("the limits of a sound's table row are kept: simultaneous instances and interval", async () => {
  // `num` starts at 1 and is 3 after two plays, so the third request exceeds `max` 2.
  for (let i = 0; i < 3; i++) {
    audioMgr.playSoundById(1)
    await frames(5)
  }
  expect(played).toHaveLength(2)
  await frames(10)
  audioMgr.playSoundById(1)
  await frames(2)
  expect(played).toHaveLength(3)
  audioMgr.playSoundById(2)
  await frames(5)
  // Refused by `cd`, which leaves `info.time` unchanged: the next request is still measured from
  // the first play.
  audioMgr.playSoundById(2)
  await frames(5)
  audioMgr.playSoundById(2)
  await frames()
  expect(played.filter(sound => sound.startsWith("sound/slow"))).toHaveLength(2)
})

test("a sound that fails to load doesn't count towards its limits", async () => {
  for (let i = 0; i < 2; i++) {
    audioMgr.playSound("gone")
    await frames(6)
    // A failed load sets the remaining time to 0, so `update` soon removes the clip and lowers
    // `num` again.
    expect(audioMgr.clips).toHaveLength(0)
  }
})

test("new music replaces the current one, the tutorial's voice doesn't, and replayMusic restarts it", async () => {
  const town = {}
  audioMgr.playMusic("town", town)
  await frames(2)
  audioMgr.playMusic("forest")
  audioMgr.playGuideSound("hello")
  // No effect, because other music has replaced it.
  audioMgr.endMusic(town)
  await frames(2)
  audioMgr.setMusicVolume(1.7)
  expect(audioMgr.musicVolume).toBe(1)
  audioMgr.playSoundById(1)
  await frames(2)
  // Kept because `replayMusic` destroys this source's node and creates another.
  const { musicSource } = audioMgr
  audioMgr.replayMusic()
  await frames(2)
  expect(played).toEqual(["music/town 1", "music/forest 1", "music/hello 1", "sound/limited 1", "music/forest 1"])
  expect([audioMgr.musicSource!.playing, musicSource!.isValid]).toEqual([true, false])
  await frames(30)
  expect(audioMgr.clips).toHaveLength(0)
})

test("interrupted music continues, in whatever order the later ones end", () => {
  const [farm, festival, fight] = [{}, {}, {}]
  const current = () => audioMgr.curMusic?.url.split("/").at(-1)
  audioMgr.playMusic("road")
  audioMgr.playMusic("farm", farm)
  audioMgr.playMusic("festival", festival)
  // The farm changes its music while the festival covers it.
  audioMgr.playMusic("theft", farm, false)
  // Setting an existing key keeps its place in the map, so the festival is still last.
  expect(current()).toBe("festival")
  audioMgr.playMusic("fight", fight)
  audioMgr.endMusic(festival)
  expect(current()).toBe("fight")
  audioMgr.endMusic(fight)
  expect(current()).toBe("theft")
  audioMgr.endMusic(farm)
  expect(current()).toBe("road")
})
