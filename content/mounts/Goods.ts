/*
 * Lists the goods that belong to mounts: those of the found mounts, built by `goodsOf`, and one
 * bridle written by hand. Its icon comes from `tamed[1]`, Old Tusk, so it depends on the order
 * there.
 */
import { goodsOf } from "../foundLooks"
import { found, pictureOf, tamed } from "./mounts"

const MOUNT = 27

export default [
  ...goodsOf(found, pictureOf, MOUNT, [
    "It follows whoever holds this. More of them make the mount stronger.",
    "Es folgt dem, der das hier hält. Weitere machen das Reittier stärker.",
  ]),
  {
    id: 27002,
    name: { en: "Old Tusk's bridle", de: "Zaumzeug des Alten Hauers" },
    type: MOUNT,
    quality: 3,
    effect: [2],
    icon: pictureOf(tamed[1]!),
    icon_group: "icon_mount",
    desc: { en: "He wears it as a favour.", de: "Er trägt es aus Gefälligkeit." },
  },
]
